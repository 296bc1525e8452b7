import type { ArgsOf, Pushes, PushName, Refusal, ReplyOf, RequestName } from '#net/Requests';
import type { GameServer } from '#server/GameServer';
import type { Session } from '#server/Session';
import type { PlayerState } from '#server/State';

/** Request numbers are unique across test players, so that none is taken for a resend. */
let requests = 0;

/** Another player who is online. There is no client behind them: their frames go straight to the server. */
export class TestPlayer {
  private readonly session: Session;
  private readonly pushed: { name: string; details: unknown }[] = [];
  private reply: unknown;

  constructor(
    readonly server: GameServer,
    readonly userId: string,
  ) {
    this.session = server.connect({
      address: '127.0.0.1',
      send: (data) => this.receive(data),
      close: () => {},
    });
    this.session.signIn(this.player);
    this.request('stream/register_common', {});
    this.request('stream/register_world_channel', {});
  }

  get player(): PlayerState {
    return this.server.state.player(this.userId)!;
  }

  get isOnline(): boolean {
    return this.server.sessionsOf(this.userId).includes(this.session);
  }

  /** Sends a request and returns its reply at once. */
  request<N extends RequestName>(name: N, args: ArgsOf<N>): ReplyOf<N> | Refusal {
    const [cmd, sub_cmd] = name.split('/');
    this.reply = undefined;
    this.session.receive(JSON.stringify({ cmd, sub_cmd, args, session_id: ++requests }));
    return this.reply as ReplyOf<N> | Refusal;
  }

  /** The pushes of that name since this login, the oldest first. */
  pushes<N extends PushName>(name: N): Pushes[N][] {
    return this.pushed.filter((push) => push.name === name).map(({ details }) => details as Pushes[N]);
  }

  /** Goes offline. The next `game.as` signs in again. */
  leave(): void {
    this.server.disconnected(this.session);
  }

  private receive(data: string): void {
    const { cmd, sub_cmd, args, ctrl, ret_details } = JSON.parse(data);
    if (cmd) this.pushed.push({ name: `${cmd}/${sub_cmd}`, details: args.ret_details });
    else this.reply = ctrl ? { reason: `${ctrl.type}/${ctrl.sub_type}`, lost: 'control' } : ret_details;
  }
}
