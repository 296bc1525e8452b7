import { perPlayer, playerId } from '#core/playerChange';
import type { BannerMessage } from '#scene/view/ViewCommand';

const MAX_PENDING_MSG = 20;

/** The messages that wait for the banner. They outlast scenes. */
export class RollScreenDataCollection {
  static readonly getInstance = perPlayer(() => new RollScreenDataCollection());

  pendingMsg: BannerMessage[] = [];

  /** When the queue overflows, the player's own messages move ahead and the oldest of the others is dropped. */
  addMsg(message: BannerMessage): void {
    const all = [...this.pendingMsg, message];
    const [own, others] = [all.filter(isOwn), all.filter((one) => !isOwn(one))];
    this.pendingMsg =
      all.length > MAX_PENDING_MSG ? [...own, ...others.slice(1)].slice(-MAX_PENDING_MSG) : all;
  }

  getMsg(): BannerMessage | undefined {
    return this.pendingMsg.shift();
  }
}

function isOwn({ type, meta }: BannerMessage): boolean {
  return type === 'pet_box' && meta.talker_info.player_id === playerId();
}
