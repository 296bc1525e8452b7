/*
 * Shows the dog shop page from its opening animation to the one that destroys it. The init step
 * chains the animations and fills what is the same for both bags; showBag then picks the free or
 * the paid look, and only the paid one gets progress and prices. Draws are started by the
 * mediator, which calls showProgress, showPrices and burst as results arrive. The bag on show is
 * kept in no field: burst and closeView read it from the visibility of boxOrdinary, so showBag has
 * to run before them.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { toBigNumberDecimalString } from '#config/text/shortNumbers';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, Image, type Timeline, tween } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import * as ui from '#ui/pages';
import { Counter } from '../components/Counter';
import { setImage } from '../components/parts';
import { gradeRow, kindRow } from '../model/tables';
import { BreedLocks } from '../unlock/BreedLocks';
import { STARTING_KINDS } from '../unlock/rules';
import { DogShopViewMediator } from './DogShopViewMediator';
import { GiftBag, PET_GIFT_BAG_TYPE } from './GiftBag';
import { checkTenDrawGate, showSinglePrice, showTenPrice } from './prices';
import { TenDraw } from './TenDraw';

/**
 * The time for a bar that fills from empty. A shorter rise takes its share: from 0.2 to 0.6 is two
 * frame intervals.
 */
const FULL_BAR_MS = 5 * ANI_FRAME_INTERVAL;
const HEAD = { width: 136, height: 136, anchorX: 0.5, anchorY: 0.5 };
const FRONT_ROW = 4;

/** The dog shop, with the free bag or the paid one. */
export class DogShopView extends ui.game.petBreed.DogShopUI {
  static readonly mediator = DogShopViewMediator;

  readonly diamonds = new Counter(this.labDiamond);
  readonly tickets = new Counter(this.labTicket);
  readonly tenDraw = new TenDraw(this);
  /**
   * Kept so that the next change of progress can end a tween that is still moving the bar.
   */
  private rising: Timeline | null = null;

  override init(): void {
    this.Ordinary_open.on('complete', this, () => this.Ordinary_daiji.play(0, true));
    this.Advanced_open.on('complete', this, () => this.Advanced_daiji.play(0, true));
    // A burst leads into closeView, whose closing animation in turn destroys the page on the line
    // below.
    for (const burst of [this.Ordinary_close_boom, this.Advanced_boom])
      burst.on('complete', this, this.closeView);
    for (const close of [this.Ordinary_close, this.Advanced_close]) close.on('complete', this, this.destroy);
    showOdds(this.listFreeOdds, 'free');
    showOdds(this.listPaidOdds, 'paid');
    this.placeDogs();
    super.init();
  }

  showBag(bag: PET_GIFT_BAG_TYPE): void {
    const isPaid = bag === PET_GIFT_BAG_TYPE.ADVANCE_BAG;
    this.boxTips.visible = false;
    this.boxOrdinary.visible = !isPaid;
    this.boxAdvanced.visible = this.boxProgress.visible = isPaid;
    (isPaid ? this.Advanced_open : this.Ordinary_open).play();
    if (!isPaid) return;
    this.peek.play(0, true);
    for (const button of [this.buyBtn1, this.buyBtn10, this.btnAgain])
      MarketMgr.getInstance().checkBtnLegalRisk(button);
    this.showProgress();
    this.showPrices();
  }

  showPrices(): void {
    this.buyBtn10.visible = checkTenDrawGate();
    // Alone, the single button sits in the middle; beside the ten draw it moves left.
    this.buyBtn1.centerX = this.buyBtn10.visible ? -169 : 0;
    showSinglePrice(this.buyBtn1);
    for (const button of [this.buyBtn10, this.btnAgain]) showTenPrice(button);
  }

  showProgress(): void {
    const [done, target] = GiftBag.getInstance().getPaidProgress();
    const [reward] = GiftBag.getInstance().getPaidProgressReward();
    // Progress past the target counts as full: 12 of 10 gives 1, and the text below reads 10/10.
    const value = Math.min(1, done / target);
    const rise = value - this.rewardProgress.value;
    // An older tween would go on pulling the bar towards its outdated value.
    this.rising?.destroy();
    // Only a rise is animated. A fall, as when a new round starts, is set at once.
    if (rise > 0) this.rising = tween(this.rewardProgress, { value }, rise * FULL_BAR_MS);
    else this.rewardProgress.value = value;
    this.costNum.text = `${Math.min(done, target)}/${target}`;
    if (value === 1) this.get_targeting.play(0, true);
    else this.get_targeting.reset();
    // Without a reward, the picture and amount stay as they were.
    if (!reward) return;
    setImage(this.targetimg, reward.icon);
    this.goodNum.text = toBigNumberDecimalString(Number(reward.amount));
  }

  /** Bursts the bag open, and then closes the page. */
  burst(): void {
    this.disabled = true;
    // An opening that ran to its end now would start the idle loop in the middle of the burst.
    for (const timeline of [this.Ordinary_open, this.Advanced_open, this.Ordinary_daiji, this.Advanced_daiji])
      timeline.stop();
    (this.boxOrdinary.visible ? this.Ordinary_close_boom : this.Advanced_boom).play();
  }

  override closeView(): void {
    // The burst and the back button both come here, and a running closing animation must not start
    // again.
    if (this.closing) return;
    this.closing = this.disabled = true;
    (this.boxOrdinary.visible ? this.Ordinary_close : this.Advanced_close).play();
    notify('PLAY_EFFECT', 'ui_menu_close');
  }

  override playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_menu_open');
  }

  /** The unlocked kinds look out of the paid bag: four in front, the later ones behind them. */
  private placeDogs(): void {
    const kinds = BreedLocks.getInstance().unlockBreedPetList;
    this.imgNew.visible = kinds.length > STARTING_KINDS.length;
    for (const [i, { pet_type }] of kinds.entries()) {
      // With six kinds, the first four stand at x -168, -56, 56 and 168, and the other two at -56
      // and 56 behind them. The front row is spaced for four even if fewer are unlocked.
      const [column, count, y] =
        i < FRONT_ROW ? [i, FRONT_ROW, -30] : [i - FRONT_ROW, kinds.length - FRONT_ROW, -116];
      // Six heads in the back row would need more than 470 at a spacing of 112, so they move
      // together to about 78.
      const x = (column - (count - 1) / 2) * Math.min(112, 470 / count);
      const head = Object.assign(new Image(), HEAD, { x, y, zOrder: y, rotation: x / 16 });
      setImage(this.boxPet.addChild(head), kindRow(pet_type)?.cAdultSrc);
      // Each pass moves the badge, which ends up beside the last kind in the list.
      this.imgNew.pos(x + 36, y - 56);
    }
  }
}

function showOdds(list: DogShopView['listFreeOdds'], bag: 'free' | 'paid'): void {
  const odds = list.onRender(list, (row, [grade, percent]: [string, number | undefined]) => {
    setImage(row.getChildByName('imgGrade'), gradeRow(Number(grade))?.cLevelSrc);
    row.getChildByName('labPercent').text = `${percent}%`;
  });
  // Integer keys come out in ascending order, so reversing puts the highest grade on top. A
  // missing table leaves the list empty.
  odds.array = Object.entries(getGeneralConfig('pet_market/odds')?.[bag] ?? {}).reverse();
}
