/*
 * Connects the page with the server's replies. Buying and taking a free marble both end in `land`,
 * which runs the animation, then redraws the page, then announces new marbles. `isLanding` is set
 * from the reply to the end of the animation; meanwhile it blocks refreshing, looking, buying,
 * choosing and full redraws. Merge rewards that the page has had no time to show are shown when it
 * is removed.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import type { NotificationHandlers } from '#core/Notifications';
import { holdClicks, type Node } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import { VexaMediator } from '#scene/VexaMediator';
import { openOverActivity } from '../framework/frame';
import { ScoreRewards } from '../framework/ScoreRewards';
import { FreeMarblesView } from './FreeMarblesView';
import { showMergeReward } from './Landing';
import { MarbleCardView } from './MarbleCardView';
import type { MarblesHandbookView } from './MarblesHandbookView';
import { args, marbleRow, marbles, unlockedBy } from './marbles';
import { sendReqBuyMarble, sendReqMarbles, sendReqRefreshShop } from './requests';
import { UnlockedMarblesView } from './UnlockedMarblesView';
import type { Arrival, Merge } from './wire';

const THROTTLE = 500;

/** Runs the shop and the bag: one marble is on its way at a time. */
export class MarblesHandbookMediator extends VexaMediator<MarblesHandbookView> {
  static override readonly NAME = 'MarblesHandbookMediator';

  override readonly notifications: NotificationHandlers = {
    UPDATE_MARBLES: () => this.update(),
    SELL_MARBLE_RET: (cell: number) => this.view.flyStars(cell),
    UPDATE_COIN: () => this.view.updateCoins(),
    RESYNC_PLAYER: sendReqMarbles,
    BUY_ITEM_SUCCESS: sendReqMarbles,
    CASH_BUY_ITEM_SUCCESS: sendReqMarbles,
    // The day's refreshes begin again, the first one free.
    NEW_DAY: sendReqMarbles,
  };

  private isLanding = false;
  private readonly rewards = new ScoreRewards(this.view, {
    request: 'marbles_handbook/get_score_reward',
    states: () => marbles().score?.status,
    // Writes the new score and status back before handing over the rewards, so that `states` reads
    // what is true after the claim.
    claimed: ({ score, status, reward_ids, reward_list }) => {
      marbles().score = { score, status, reward_ids };
      return reward_list;
    },
    goal: (index) => getGeneralConfig('marbles_handbook/reward_info')![index]!.iScore,
  });

  override init(): void {
    const { view } = this;
    view.btnRefreshShop.onClick(this, () => this.isLanding || sendReqRefreshShop(view.shop.buttons), {
      throttle: THROTTLE,
    });
    view.boxFreeDonut.onClick(this, this.chooseFree, { throttle: THROTTLE });
    view.onLook = (id, cell) => this.isLanding || this.showCard(id, cell);
    view.onBuy = (slot) => {
      if (this.isLanding) return;
      // Read at the tap, so that the marble that flies is the one the player saw, whatever the
      // shop holds once the reply is here.
      const id = marbles().shop!.shop_marbles[slot]!;
      sendReqBuyMarble(slot, view.shop.buttons, (arrival) => {
        if (!view.destroyed) view.shop.empty(slot);
        this.land(id, view.shop.slot(slot), arrival);
      });
    };
    view.updateView();
    sendReqMarbles();
  }

  override onRemove(): void {
    // `Landing` drops a merge from this list just before showing its reward, so what is left here
    // hasn't been shown yet.
    showRewards(this.view.landing.merges);
    super.onRemove();
  }

  private update(): void {
    // A redraw now would show the final bag before the marbles have reached it. `land` calls this
    // method again at the end, which makes up for the updates skipped here.
    if (this.isLanding) return;
    this.view.updateView();
    this.rewards.claim();
  }

  private land(id: number, from: Node, arrival: Arrival): void {
    const { view } = this;
    // The reply has come after the page was closed. Nothing can fly any more, but the rewards
    // still have to be shown.
    if (view.destroyed) return showRewards(arrival.merges);
    const release = holdClicks(...view.shop.buttons);
    this.isLanding = true;
    view.landing.start(id, from, arrival, () => {
      release();
      // Cleared before `update`, which would otherwise return at once.
      this.isLanding = false;
      this.update();
      this.showNews(arrival.new_marbles);
    });
  }

  /** Shows the best of the new marbles, and then what the shop sells from now on because of them. */
  private showNews(newMarbles: readonly number[]): void {
    // Takes the last one for the best, so it relies on the order of the list. An empty list gives
    // undefined, and no card.
    const best = newMarbles.at(-1);
    const unlocked = unlockedBy(newMarbles);
    const showUnlocked = () => {
      if (unlocked.length > 0 && this.view.isOpen)
        openOverActivity(UnlockedMarblesView, { opened: (page) => page.show(unlocked) });
    };
    // A new marble of level 1 gets no card. Otherwise the popup for the shop waits until the card
    // is closed, so that the two don't cover each other.
    if (best && marbleRow(best)!.iLevel > 1) this.showCard(best, undefined, true, showUnlocked);
    else showUnlocked();
  }

  private showCard(id: number, cell?: number, isNew = false, ended?: () => void): void {
    const opened = (page: MarbleCardView) => page.show(id, cell, isNew);
    openOverActivity(MarbleCardView, { opened, ended });
  }

  private chooseFree(): void {
    const { view } = this;
    const isReady = (marbles().shop?.reward_refreshed_cnt ?? 0) >= args()!.MARBLES_UNIVERSAL_HOODLE_REQUIRED;
    if (!isReady || this.isLanding) return;
    const taken = (id: number, arrival: Arrival) => this.land(id, view.boxFreeDonut, arrival);
    // Nothing is bought until the player has chosen.
    const ended = holdClicks(...view.shop.buttons);
    GameMessageMgr.ask(
      'marbles_handbook/get_free_marble_list',
      {},
      ({ free_list }) =>
        openOverActivity(FreeMarblesView, { opened: (page) => page.show(free_list, taken), ended }),
      {
        page: view,
        onRefused: (refusal) => {
          // The popup hasn't opened, so it can't release the buttons by ending. Without this call
          // they would stay held after a refusal.
          ended();
          showReason(refusal);
        },
      },
    );
  }
}

/** Shows the rewards of merges that the player has missed by leaving. */
function showRewards(merges: readonly Merge[]): void {
  for (const merge of merges) showMergeReward(merge);
}
