/*
 * Draws the bank's page from `BreedBank`, the player's VIP time and the tutorial flags, and keeps
 * no figures of its own. Opening draws everything once; after that the mediator calls the update
 * method for whatever changed. Level and VIP changes can be animated: then the method only starts
 * the timeline, and the timeline's `complete` event calls it again without animation to draw the
 * new state. That makes the listeners set in `init` part of every animated update.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { BREEDERS_BONUS_DAYS, BREEDERS_CARD_OFFER, TOP_UPS_LEFT } from '#config/TextId';
import { ShowBigWNumber, ShowKNumber } from '#config/text/shortNumbers';
import { getTimeHourBySecond } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import * as ui from '#ui/pages';
import { DAY_SECONDS } from '#util/time/durations';
import { setImage } from '../components/parts';
import { PetManager } from '../model/PetManager';
import { breedArgs } from '../model/tables';
import { BreedBank } from './BreedBank';
import { DogOfflineMediator } from './DogOfflineMediator';
import { topUpPrice, vipExtra } from './rules';

declare module '#core/Notifications' {
  interface Notifications {
    /** Checks whether the guide to the opening events is due. */
    QUERY_OPEN_SERVER_GUIDE: void;
  }
}

const LEVEL_UP_GUIDE = 10052;

const player = () => PlayerProxy.getCurPlayerProxy();

/** Shows what the bank holds, its level and a VIP's extra, and offers to top it up. */
export class DogOfflineView extends ui.game.petBreed.DogOffLineUI {
  static readonly mediator = DogOfflineMediator;

  override init(): void {
    // During the animation the page still shows the old level and worth; this redraw brings in the
    // new ones.
    this.progress03.on('complete', this, () => this.updateLevel());
    this.vip.on('complete', this, () => this.updateVip());
    // The box may be hidden only once its closing animation has ended, or the animation would not
    // be seen.
    this.close_tips.on('complete', this, () => {
      this.Box_tips.visible = false;
    });
    super.init();
  }

  override openView(): void {
    super.openView();
    // The page is reused, so a top-up box left open at the last closing would otherwise still be
    // there.
    this.Box_tips.visible = false;
    this.updateIdleTime();
    this.updateLevel();
    this.updateVip();
    this.updateBuyCnt();
  }

  override openComplete(): void {
    const { guide_dog_earnings_levelup, guide_dog_earnings_1 } = player().guides.guideData;
    // Starts only for a player who has neither levelled up nor collected in the tutorial; either
    // flag is enough to stop it.
    if (!guide_dog_earnings_levelup && !guide_dog_earnings_1) notify('TRIGGER_GUIDE', LEVEL_UP_GUIDE);
  }

  /** The page is kept for the next opening. */
  override closeComplete(): void {
    this.visible = false;
    if (player().guides.guideData.guide_dog_earnings_1) notify('QUERY_OPEN_SERVER_GUIDE');
  }

  updateIdleTime(): void {
    const bank = BreedBank.getInstance();
    const [coins, food] = [bank.getBankCoin(), bank.getBankDogfood()];
    // This is the dog food's idle time, so buying time for the coin store does not change it. It
    // is not capped either, and can pass the maximum beside it while the amounts stand still.
    this.Num_OffLine_time.text = getTimeHourBySecond(bank.getBankIdleTime('ALL_DOGFOOD'));
    this.Gold_Total.text = ShowKNumber(coins);
    this.dogfood_Total.text = food;
    this.labVipGold.text = ShowKNumber(vipExtra(coins));
    this.labVipFood.text = vipExtra(food);
  }

  updateLevel(doAni = false): void {
    // Both looping hints are stopped first, since the state that chose one of them may have
    // changed.
    this.progress01.reset();
    this.progress02.reset();
    if (doAni) {
      // The button goes away during the animation, so the player cannot ask for the next level
      // before its needs are drawn.
      this.btnUp.visible = false;
      this.progress03.play();
      notify('PLAY_EFFECT', 'ui_dog_levelup');
      return;
    }
    const { bankLevel, levelRow } = BreedBank.getInstance();
    // The table gives the upper bound in units of ten thousand: 2 becomes 20,000, which is shown
    // as "2W". A missing row counts as 0.
    const [worth, needed] = [
      PetManager.getInstance().getAllPetPrice(),
      (levelRow?.iEvaluateRegion[1] ?? 0) * 10_000,
    ];
    this.Title_level.text = `Lv.${bankLevel}`;
    this.text_Num.text = `${ShowBigWNumber(worth)}/${ShowBigWNumber(needed)}`;
    // The case of no worth is taken apart because 0 / 0, with the level's row missing, would give
    // NaN.
    this.level_progressbar.value = worth === 0 ? 0 : worth / needed;
    const isFull = this.level_progressbar.value === 1;
    this.btnUp.visible = isFull;
    this.labLevelHint.visible = !isFull;
    // A full bar makes the button pulse, and any other sends the sparkle along the bar. Both
    // repeat until the next update.
    (isFull ? this.progress02 : this.progress01).play(0, true);
  }

  /** Without the card, the extra is grey: what it would add. */
  updateVip(doAni = false): void {
    const seconds = player().vip.breedVIPSeconds;
    const isVip = seconds > 0;
    // An animation is played only if the card is active; otherwise the panel is drawn directly
    // even when `doAni` is set.
    if (doAni && isVip) return void this.vip.play();
    const image = (on: string, off: string) => `petBreed/offline/${isVip ? on : off}.png`;
    setImage(this.img_banner, image('img_leiji_01', 'img_leiji_02'));
    setImage(this.vipoff, image('img_vip_on', 'img_vip'));
    for (const plate of [this.pnlVipGold, this.pnlVipFood])
      setImage(plate, image('img_number_02', 'img_number_01'));
    this.Title_total.text = GameLanguage.getFormatTextByTextID(
      isVip ? BREEDERS_BONUS_DAYS : BREEDERS_CARD_OFFER,
      {
        num: Math.floor(seconds / DAY_SECONDS),
      },
    );
    this.imgVipGold.gray = this.imgVipFood.gray = !isVip;
    this.img_vip.visible = isVip;
    // The maximum depends on the card, so it is written here and not with the idle time.
    this.num_Max.text = `/ ${getTimeHourBySecond(BreedBank.getInstance().getBankMaxIdleTime())}`;
  }

  updateBuyCnt(): void {
    const { bankBuyCnt } = BreedBank.getInstance();
    const max_cnt = breedArgs().MAX_BANK_IDLE_TIME_BUY_CNT;
    // Until the first collection is recorded, the price is worked out as for the tutorial, which
    // the first test below sees as "0".
    const isTutorial = !player().guides.guideData.guide_dog_earnings_1;
    this.labBuyCnt.text = GameLanguage.getFormatTextByTextID(TOP_UPS_LEFT, {
      buy_cnt: max_cnt - bankBuyCnt,
      max_cnt,
    });
    this.labGoldNum.text = topUpPrice(
      getGeneralConfig('breed_pet/pet_bank_buy') ?? [],
      bankBuyCnt,
      isTutorial,
    );
  }

  openTips(): void {
    this.Box_tips.visible = true;
    this.open_tips.play();
  }

  closeTips(): void {
    // Does nothing while the box is hidden, so the closing animation cannot play on its own.
    if (this.Box_tips.visible) this.close_tips.play();
  }
}
