/*
 * Turns notifications into updates of the page's two panels. A draw result first holds back the
 * coin and dog food amounts, then spins the wheel, and then hands out the progress rewards at once
 * and the prize a little later, as a reveal or a plain award. A composition plays its animation on
 * the wardrobe panel before any reveal. In both cases the choice to reveal is made when the result
 * arrives, not when the animation ends.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { clock } from '#engine';
import { sendReqStartItemGuide } from '#hud/guide/requests';
import { statesGuideMgr } from '#hud/guide/tasks/statesGuideMgr';
import type { UserInfoViewMediator } from '#hud/widgets';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import type { AwardItem } from '#ui/reward/AwardItem';
import { showProtection } from '../shop/showProtection';
import type { DrawPetClothesView } from './DrawPetClothesView';
import { GetPetClothesView } from './reveal/GetPetClothesView';
import { isPetClothesItem, Wardrobe } from './Wardrobe';
import type { DrawResult } from './wire';

const ENTRY_GUIDE = 10043;
const GUIDE_DELAY_MS = 600;
const REWARD_DELAY_MS = 500;

/** Presents the results of draws and compositions, and keeps both tabs up to date. */
export class DrawPetClothesMediator extends VexaMediator<DrawPetClothesView> {
  static override readonly NAME = 'DrawPetClothesMediator';

  override readonly notifications: NotificationHandlers = {
    EVENT_ON_DRAW_CLOTHES_RESULT: (result) => this.startDraw(result),
    EVENT_ON_DRAW_ROUND_INFO: () => this.view.drawPanel.updateDrawInfo(),
    EVENT_GET_COMMON_REWARD_END: () => this.view.drawPanel.updateDrawRate(true),
    [EVENT_UPDATE_PLAYER_PROP(T.PET_CLOTHES_TICKET)]: () => this.view.drawPanel.renderPriceBox(),
    UPDATE_DIAMOND: () => this.view.drawPanel.renderPriceBox(),
    UPDATE_BREED_PET_LOCK_DATA: () => this.view.drawPanel.showKinds(),
    EVENT_ON_PET_WARDROBEINFO: () => this.view.wardrobePanel.showClothesCompose(),
    EVENT_ON_COMPOE_CLOTHES_ARRIVE: ({ compose_id }) => this.showComposition(compose_id),
  };

  override init(): void {
    const guide = statesGuideMgr.getInstance().curItemGuide;
    // Without a current guide the first comparison is already unequal, so past this line `guide`
    // is defined.
    if (guide?.guide_id !== ENTRY_GUIDE || guide.guide_index !== 1) return;
    clock.once(GUIDE_DELAY_MS, this, () => sendReqStartItemGuide(2, guide.item_type));
  }

  private startDraw(result: DrawResult): void {
    const { reward_list, progress_reward_list, protect_reward } = result;
    const clothesId = reward_list.find(({ type }) => isPetClothesItem(type))?.type;
    // Settled before the spin, since the wardrobe's contents can change while the wheel turns.
    const isRevealed = clothesId !== undefined && deservesReveal(clothesId);
    const showGains = this.holdGains();
    showProtection(protect_reward);
    this.view.drawPanel.spin(result, () => {
      const showPrize = () => {
        showGains();
        // The page may be gone when the reveal calls back, so the callback checks `destroyed`
        // before it touches the panel.
        if (isRevealed)
          GetPetClothesView.showView(
            clothesId,
            this.view,
            () => this.view.destroyed || this.view.drawPanel.updateDrawRate(true),
          );
        else showRewards(reward_list);
      };
      showRewards(progress_reward_list);
      // The progress rewards come first; the delay keeps the prize from being announced in the
      // same moment.
      clock.once(REWARD_DELAY_MS, this, showPrize);
    });
  }

  /** Otherwise the currency bar would give the prize away while the wheel turns. Closing the page also ends it. */
  private holdGains(): () => void {
    const bar = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.userInfoView;
    const holds = [bar?.coins, bar?.dogFood].map((amount) => amount?.hold());
    const showGains = () => {
      for (const end of holds) end?.();
    };
    // This listener stays after the spin has ended the holds, so `end` can run a second time when
    // the page is removed and must tolerate that.
    if (bar) this.view.once('removed', bar, showGains);
    return showGains;
  }

  private showComposition(clothesId: number): void {
    const isRevealed = deservesReveal(clothesId);
    this.view.wardrobePanel.playCompose(
      clothesId,
      () => isRevealed && GetPetClothesView.showView(clothesId, this.view),
    );
  }
}

/** New clothes get their pop-up unless the wardrobe already has two that are as good. */
function deservesReveal(clothesId: number): boolean {
  // Compares prices within one kind: beside owned clothes worth 100 and 300, new ones worth 200
  // are revealed, as only one is as good, but new ones worth 100 are not.
  return Wardrobe.getInstance().getBetterClothes(clothesId).length < 2;
}

function showRewards(data: AwardItem[] = []): void {
  if (data.length > 0) notify('COMMON_GET_AWARD', { data });
}
