import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { CoinBoardMediator } from './CoinBoardMediator';
import { StrengthOffers } from './StrengthOffers';

/** Holding a press this long starts continuous throwing. */
const HOLD_MS = 300;
const EVENTS = [T.GIFT_ITEM, T.DAMAGE_ITEM, T.GUESS_ITEM];

/** Drives the classic board: one knife per press, and more while the press is held. */
export class GameUIViewMediator extends CoinBoardMediator {
  static override readonly NAME = 'GameUIViewMediator';

  protected readonly bagItems = {
    onEntry: [...EVENTS, T.SUPER_DAMAGE_ITEM, T.SUPER_RED_BAG, T.GROUP_RED_BAG, T.AD_COIN, T.SHARE_COIN],
    betweenTurns: EVENTS,
  };
  protected readonly offers = new StrengthOffers();

  /** Every turn pays for its hits, also one that leaves a crown. */
  override get hasFailed(): boolean {
    return false;
  }

  onMouseDown(): void {
    this.throwLoop.start(HOLD_MS);
  }

  override onMouseUp(): void {
    this.stopAutoShoot();
  }

  protected queryCurInfo(): void {
    notify('QUERY_INFO');
  }

  protected commitInfo(isFinish: boolean): void {
    notify(isFinish ? 'COMMIT_INFO' : 'SYNC_INFO');
  }
}
