/*
 * Runs the result page from the birth scene to its closing. The player leaves either by sending
 * the puppy to its bed or by raising it at once, which is possible after checks of the remaining
 * uses, the food and the dogs that may have to make room. Both ways end in leave(), which runs the
 * follow-up step after the page is gone. The `holdsPuppy` flag keeps the puppy from being
 * announced to the yard twice.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import {
  CONFIRM,
  FOOD_SHORT,
  NO_FULL_RAISES_LEFT,
  USES_LEFT,
  VIP_OFFER,
  WELCOME_PUPPY,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { ShowMsg } from '#ui/message/ShowMsg';
import type * as ui from '#ui/pages';
import { dogFood, showFoodCost } from '../../food/dogFood';
import type { Kind, OwnedDog } from '../../model/wire';
import { askAboutDearDogs } from '../../room/askForRoom';
import { requestPetOneCultivation } from '../requests';
import { cultivationCost } from '../rules';
import type { CultivationCheck } from '../wire';
import { Birth } from './Birth';

const EARNINGS_GUIDE = 10050;

/** The result of a mating, from which the player returns or raises the puppy in one click. */
export class SettlementBox {
  /**
   * Null while there is no offer of a one-click raise.
   */
  private offer: CultivationCheck | null = null;
  /** Whether the puppy is still to be sent to its bed. */
  private holdsPuppy = true;

  constructor(
    private readonly page: ui.game.petBreed.petFertilityUI,
    private readonly puppy: OwnedDog,
    isGuide: boolean,
  ) {
    for (const button of [page.returnBtn, page.btnReturn]) {
      button.label = getTextById(WELCOME_PUPPY);
      // During a guide nothing follows the return, so that the earnings guide doesn't start on top
      // of it.
      button.onClick(page, () => this.onReturnBtn(isGuide ? undefined : guideToEarnings));
    }
    page.btnUpgradeBySys.onClick(page, () => this.onBtnUpgradeBySysClick());
  }

  show(parentKinds: readonly Kind[], isNewKind: boolean): void {
    notify('PET_PUPPY_ANIM_HIDE', this.puppy);
    new Birth(this.page).play(this.puppy.breedInfo, parentKinds, isNewKind);
    this.updateBreadCostInfo();
  }

  showOneCultivation(offer: CultivationCheck | null): void {
    const { returnBtn, replaceBox, text02 } = this.page;
    this.offer = offer;
    // Exactly one of the two is visible: the plain return button without an offer, the box with
    // the raise otherwise.
    returnBtn.visible = !offer;
    replaceBox.visible = !!offer;
    if (!offer) return;
    text02.visible = !offer.is_vip;
    // A negative count is shown as 0.
    text02.text = getTextById(USES_LEFT) + Math.max(0, offer.one_cultivation_count);
  }

  updateBreadCostInfo(): void {
    showFoodCost(this.page.num, upgradeCostSum());
  }

  /** Lets the puppy appear in its bed, unless it is there already or is being raised. */
  releasePuppy(): void {
    if (this.holdsPuppy) notify('PET_PUPPY_ANIM_APPEAR', this.puppy);
    this.holdsPuppy = false;
  }

  private onReturnBtn(then?: () => void): void {
    this.releasePuppy();
    this.leave(then);
  }

  private onBtnUpgradeBySysClick(): void {
    const { offer } = this;
    // Uses are checked before food. A VIP passes whatever the count is; another player with a
    // count of 0 gets the VIP offer, even if the food would suffice.
    if (offer && !offer.is_vip && offer.one_cultivation_count <= 0) return offerVip();
    if (dogFood() < upgradeCostSum()) return tip(FOOD_SHORT);
    askAboutDearDogs(this.page, [this.puppy.breedInfo.type], () => this.raiseAtOnce());
  }

  private raiseAtOnce(): void {
    // Cleared before leaving, so that releasePuppy() can't put a puppy to bed while it is being
    // raised. If the raise fails, requestPetOneCultivation makes it appear instead.
    this.holdsPuppy = false;
    // The yard is uncovered until the dog's card opens. The guides go on once that has closed.
    notify('STOP_TRIGGER_GUIDE');
    this.leave(() => {
      requestPetOneCultivation(this.puppy);
      notify('PLAY_EFFECT', 'ui_hint');
    });
  }

  private leave(then?: () => void): void {
    const { page } = this;
    // Set before the closing animation, so that a second click can't start another departure while
    // it plays.
    page.closing = page.disabled = true;
    page.jiaopei2.stop();
    page.jiaopei3.play().once('complete', page, () => {
      page.playCloseSound();
      page.destroy();
      // Runs after destroy(), so it must not use the page any more.
      then?.();
    });
  }
}

function upgradeCostSum(): number {
  // No `done` is passed, so all raises are summed; a missing table costs 0.
  return cultivationCost(getGeneralConfig('breed_pet/upgrade_cost') ?? {});
}

function offerVip(): void {
  // Where recharging is disabled the shop would be no help, so the player just gets a tip.
  if (!MarketMgr.getInstance().platform_enable_recharge()) return tip(NO_FULL_RAISES_LEFT);
  const openShop = Handler.once(null, () => notify('SHOW_MARKET_VIEW', 'boxVip'));
  ShowMsg(getTextById(VIP_OFFER), [getTextById(CONFIRM)], openShop, null, 'one cultivation vip', 1);
}

function guideToEarnings(): void {
  // Only a flag of exactly 0 starts the guide.
  if (PlayerProxy.getCurPlayerProxy().guides.guideData.guide_dog_earnings_click_qipao === 0)
    notify('TRIGGER_GUIDE', EARNINGS_GUIDE);
}
