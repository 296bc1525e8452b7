/*
 * Shows one kind's machine at a time and redraws itself whenever the kind changes. `initOpenKind`
 * must come first, because it supplies the list that the arrows walk through; it and `stepKind`
 * both end in `showUI`, which sets `showKind` before anything that reads it. The mediator sets
 * `isRolling` when a draw is requested, and `playRollAni` clears it when the results have been
 * shown or skipped. Closing stops the clocks and forces a running show to its end.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { BREED_TOYS_HINT, MACHINE_TITLE, TRAIT_ACCESSORIES_HINT } from '#config/TextId';
import { getShortDayHourMinCNBySecondV3 } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { TimeLeft } from '#market/parts/TimeLeft';
import { TIER_BADGES } from '#market/tiered/enums';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { toBigNumberString } from '#util/text/numberTexts';
import { setImage } from '../../components/parts';
import { gambleKindOf } from '../../drawLimits/rules';
import { kindRow } from '../../model/tables';
import { rulesOf, ticketCount } from '../DogAccessoryMgr';
import { kindName } from '../parts';
import { sendReqQueryDogDevelopData } from '../requests';
import { giftOffer, type RollResult, type ShowKind } from '../wire';
import { DogAccessoryShopMediator } from './DogAccessoryShopMediator';
import { RollShow } from './RollShow';

/** The breed that presents each machine. */
const HOSTS = { accessory: 1004, toy: 1002 };

/** The draw page. Its arrows step through the kinds that are open. */
export class DogAccessoryShopView extends ui.game.petBreed.AccessoriesShopUI {
  static readonly mediator = DogAccessoryShopMediator;

  /**
   * Requests, counters and the red point all take their kind from here, so it must change before
   * they are refreshed.
   */
  showKind: ShowKind = 'accessory';
  /** From a draw's request until the end of its animation. */
  isRolling = false;
  readonly giftCountdown = new TimeLeft(this.time, getShortDayHourMinCNBySecondV3);
  private openKinds: readonly ShowKind[] = [];
  private readonly show = new RollShow(this);

  /** Shows the wanted kind if it is open, otherwise the first. */
  initOpenKind(kinds: readonly ShowKind[], wanted?: ShowKind): void {
    this.openKinds = kinds;
    this.loop_shop.play(0, true);
    // The list must hold at least one kind, as its first entry is the fallback. Without a `wanted`
    // kind nothing matches, so the first is shown.
    this.showUI(kinds.find((kind) => kind === wanted) ?? kinds[0]!);
  }

  stepKind(step: 1 | -1): void {
    // Outside the list the lookup gives undefined and the step is ignored. With two open kinds and
    // the second on show, a step of 1 looks up index 2 and nothing changes.
    const kind = this.openKinds[this.openKinds.indexOf(this.showKind) + step];
    if (!kind) return;
    this.showUI(kind);
    this.wiggle.play();
  }

  updateCounters(): void {
    const { diamond_cnt } = PlayerProxy.getCurPlayerProxy().bag;
    this.imgTicket.getChildByName('labNum').text = toBigNumberString(ticketCount(this.showKind));
    this.imgDiamond.getChildByName('labNum').text = toBigNumberString(diamond_cnt);
  }

  updateRedPoint(): void {
    this.imgRed.visible = isBadgeOn(...TIER_BADGES[giftOffer(this.showKind)]);
  }

  /** Ends the roll and calls `done`: after the animation, or at once if the page no longer shows the kind. */
  playRollAni(kind: ShowKind, results: readonly RollResult[], done: () => void): void {
    // Both branches below must reach this, or the draw buttons would stay blocked and the caller
    // would wait for `done`.
    const end = () => {
      this.isRolling = false;
      done();
    };
    if (this.visible && kind === this.showKind && results.length > 0)
      this.show.play(rulesOf(kind), results, end);
    else end();
  }

  override closeComplete(): void {
    // The page is hidden before the show is finished at the bottom, so results that arrive from
    // now on take the direct branch of `playRollAni` and start no animation.
    this.visible = this.tipsBuy.visible = false;
    this.loop_shop.stop();
    this.giftCountdown.stop();
    // Ends a running roll early, so its callback still clears `isRolling` and the page can draw
    // again when it is next opened.
    this.show.finish();
  }

  private showUI(kind: ShowKind): void {
    const { args, isPerTrait } = rulesOf(kind);
    const ticket = getItemIcon(args.TICKET_ITEM_TYPE);
    this.showKind = kind;
    this.labTitle.text = GameLanguage.getFormatTextByTextID(MACHINE_TITLE, { name: kindName(kind) });
    this.labHint.text = GameLanguage.getTextById(isPerTrait ? TRAIT_ACCESSORIES_HINT : BREED_TOYS_HINT);
    this.labLimit.gambleKind = gambleKindOf(kind);
    this.labLimit.doUpdate();
    setImage(this.imgRoom, `Accessories/pages/${kind}_room.png`);
    setImage(this.boxGacha, `Accessories/pages/${kind}_machine.png`);
    setImage(this.imgHost, kindRow(HOSTS[kind])?.cAdultFullSrc);
    setImage(this.imgTicket.getChildByName('imgIcon'), ticket);
    for (const button of [this.buyBtn1, this.buyBtn10]) setImage(button.getChildByName('imgTicket'), ticket);
    // Each arrow disappears at its end of the list; with a single open kind both do.
    this.btnLeft.visible = kind !== this.openKinds[0];
    this.btnRight.visible = kind !== this.openKinds.at(-1);
    // Replaces the previous kind's countdown, which would otherwise run on. The mediator starts
    // the new one when the data for this kind arrives with a countdown.
    this.giftCountdown.start(0);
    this.updateCounters();
    this.updateRedPoint();
    for (const key of TIER_BADGES[giftOffer(kind)]) {
      notify('PULL_RED_POINT_DATA', key);
      notify('CHECK_COMMON_RED_POINT', key);
    }
    // Besides the kind's data, this leads to fresh ticket and diamond counts, so the numbers set
    // above are provisional.
    sendReqQueryDogDevelopData(kind);
  }
}
