import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { TICKET_COUNT } from '#config/TextId';
import { listen } from '#core/listen';
import { findView } from '#scene/view/openView';
import * as ui from '#ui/pages';
import { arenaMgr } from './ArenaMgr';
import { ArenaSelectRankView } from './ArenaSelectRankView';
import { buyTickets, querySelectRank } from './requests';
import { ticketPrice } from './rules';

const THROTTLE = 200;
/** How many tickets a purchase has. */
const TICKETS = 3;

/** Sells tickets for further challenges. Their price rises with those bought today. */
export class ArenaPKShopView extends ui.game.dogBattle.PKShopUI {
  /** The tickets bought before, on which the price depends. */
  private bought = 0;

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView, { throttle: THROTTLE });
    this.btnBuyGEMS.onClick(this, this.buy, { throttle: THROTTLE });
    listen(this, {
      ARENA_PKSHOP_CLOSE_VIEW: () => this.closeView(),
      // A new day starts over with the lowest price.
      SHOW_ARENA_SELECT_RANK: () => this.showPrice(),
    });
    this.showPrice();
  }

  private showPrice(): void {
    this.bought = arenaMgr().arena_challenge?.pay_cnt ?? 0;
    const tiers = getGeneralConfig('pet_arena/args')?.ARENA_TICKET_PRICE ?? [];
    const total = ticketPrice(tiers, this.bought, TICKETS);
    this.boxFilter.getChildByName('goodsNum').text = GameLanguage.getFormatTextByTextID(TICKET_COUNT, {
      num: TICKETS,
    });
    this.boxPrice.getChildByName('laNum').text = Math.ceil(total / TICKETS);
    this.btnBuyGEMS.getChildByName('labPrice').text = total;
    this.btnBuyGEMS.visible = total > 0;
  }

  /** The shop closes once the player has seen the tickets. Until then, its price is out of date. */
  private buy(): void {
    buyTickets(TICKETS, this.bought, () => {
      if (!this.destroyed) this.btnBuyGEMS.disabled = true;
    });
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  override closeComplete(): void {
    super.closeComplete();
    // The opponents' buttons show whether a challenge is free.
    const list = findView(ArenaSelectRankView);
    if (list) querySelectRank(false, { page: list });
  }
}
