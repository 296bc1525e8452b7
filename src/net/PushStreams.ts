import { gameConfig } from '#core/gameConfig';
import { clock, Handler } from '#engine';
import { CMD } from './CMD';
import { GameConnection } from './GameConnection';
import { backToLogin, LOGIN_ERROR } from './LoginError';
import { dispatchPush } from './pushes';
import { type CtrlField, isControl } from './Requests';
import type { Reply } from './SocketData';

const { finish_stream, stop_stream, replace_stream } = CMD.CTRL_SUB_TYPE;
const ENDINGS: readonly string[] = [finish_stream, stop_stream, replace_stream];
/** The world channel carries messages only. */
const WORLD_MESSAGES: readonly string[] = [CMD.SUB.channel_info, CMD.SUB.push_msg, CMD.SUB.world_chat_msg];
const REGISTER_DELAY = 1000;

/** Manages the two push streams from the server: the player's own, and the world channel. */
export class PushStreams {
  static register(): void {
    const connection = GameConnection.getInstance();
    connection.stopStream();
    const common = Handler.many(PushStreams, PushStreams.reponseStreamCommon);
    if (!gameConfig.isRegStream) return connection.registerStreamCallback(common);
    const world = Handler.many(PushStreams, PushStreams.reponseStreamWorldChannel);
    connection.sendRequest(CMD.MAIN.stream, CMD.SUB.register_common, {}, common);
    connection.sendRequest(CMD.MAIN.stream, CMD.SUB.register_world_channel, {}, world);
  }

  static reponseStreamCommon(_ok: boolean, packet: Reply, ctrl: CtrlField): void {
    const ended = endingOf(packet, ctrl);
    if (ended === replace_stream) {
      GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
      backToLogin(LOGIN_ERROR.REPLACE_ACCOUNT);
    } else if (ended) PushStreams.registerSoon();
    else dispatchPush(packet);
  }

  static reponseStreamWorldChannel(_ok: boolean, packet: Reply, ctrl: CtrlField): void {
    const ended = endingOf(packet, ctrl);
    if (ended && ended !== stop_stream && ended !== replace_stream) PushStreams.registerSoon();
    else if (packet.cmd === CMD.MAIN.msg && WORLD_MESSAGES.includes(packet.sub_cmd ?? ''))
      dispatchPush(packet);
  }

  static stopAndRegisterNewStrream(): void {
    if (GameConnection.getInstance().authFinished) PushStreams.register();
  }

  /** Debounced, so that a burst of ended streams causes only one registration. */
  private static registerSoon(): void {
    clock.once(REGISTER_DELAY, PushStreams, PushStreams.stopAndRegisterNewStrream);
  }
}

/** How a packet ends its stream; undefined for a pushed command. */
function endingOf({ cmd, ret }: Reply, ctrl: CtrlField): string | undefined {
  const isRefusal = !cmd && Number(ret ?? 0) !== 0;
  if (!isControl(ctrl)) return isRefusal ? finish_stream : undefined;
  if (ctrl.type === CMD.CTRL_TYPE.stream && ENDINGS.includes(ctrl.sub_type)) return ctrl.sub_type;
  // A control packet without a command, such as "not signed in", rejects the registration itself.
  return cmd ? undefined : finish_stream;
}
