import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { tip } from '#config/tip';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType, MarketGoodType } from '#market/marketTypes';
import { UserBuffMgr } from '#player/buffs/UserBuffMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { setImage } from '../../components/parts';
import { DogFoodShare } from '../../DogFoodShare';
import { canRaise, discounted, RAISE_INTERVAL, RAISES } from '../../model/rules';
import type { PetBreedInfo } from '../../model/wire';
import { PetMessageHandler, type ShareCounts } from '../../PetMessageHandler';
import { skinButton } from '../skinButton';

const FOOD_SHORT = 101067;
const HELPED_TODAY = 100390;
const RAISE = 61200023;
/** The rank buffs that give a discount, the best first. */
const RANK_BUFFS = ['13010301', '13010302', '13010303'];

/** The lower part of the puppy card: how far the puppy has grown, and what its next raise costs. */
export class RaiseBar {
  private dog: PetBreedInfo | null = null;
  /** In percent. */
  private discount = 0;

  constructor(private readonly page: ui.game.petBreed.BreedUI) {
    page.doBox1.onClick(page, () => this.hideBubble());
    page.unlockBtn.onClick(page, () => DogFoodShare.getInstance().onRequireDogFood('PetBreedInfoView'));
    clock.loop(1000, page.btnOdds, () => this.updateButton());
  }

  /** The full cost of the next raise; undefined if there is none. */
  get cost(): number | undefined {
    return this.dog
      ? getGeneralConfig('breed_pet/upgrade_cost')?.[this.dog.upgrade_times + 1]?.iCost
      : undefined;
  }

  get isAffordable(): boolean {
    return dogFood() >= discounted(this.cost ?? 0, this.discount);
  }

  show(dog: PetBreedInfo): void {
    this.dog = dog;
    this.updateUpgradeTimes(dog.upgrade_times);
    this.updateBreedDogfood();
    this.updateButton();
  }

  updateBreedDogfood(): void {
    const { page, cost, discount } = this;
    page.boxBuffNum.visible = discount > 0;
    if (cost === undefined) return;
    page.textNum.text = `${dogFood()}/${cost}`;
    page.textNumNew.text = `${dogFood()}/${discounted(cost, discount)}`;
  }

  updateBreedPetDiscount(percent: number): void {
    const rank = RANK_BUFFS.findIndex((buff) => UserBuffMgr.getInstance().has_buff(buff)) + 1;
    this.discount = percent;
    setImage(
      this.page.iconRankbuffTitle,
      percent > 0 && rank ? `petBreed/icon_rankbuff_title0${rank}.png` : '',
    );
    this.updateBreedDogfood();
  }

  /** Offers a way to get dog food: the shop, or else asking friends. */
  offerDogFood(): void {
    const market = MarketMgr.getInstance();
    const canBuy = market.getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME;
    if (ModuleSwitchMgr.isModuleOpen('DF_PAY_GUIDE_OPEN') && canBuy) {
      tip(FOOD_SHORT);
      market.check_show_flash_sale_gift(MarketGoodType.SINGLE_DOGFOOD);
    } else if (ModuleSwitchMgr.isModuleOpen('DOGFOOD_SHARE_REWARD_OPEN')) {
      this.page.doBox1.visible = true;
      this.page.normalNum.visible = false;
      this.page.qipao.play();
      PetMessageHandler.sendReqGetShareDogFood();
    } else tip(FOOD_SHORT);
  }

  showShareCounts({ cur_cnt, max_cnt }: ShareCounts): void {
    this.page.normalNum.visible = true;
    this.page.normalNum.text = GameLanguage.getFormatTextByTextID(HELPED_TODAY, {
      val0: cur_cnt,
      val1: max_cnt,
    });
  }

  hideBubble(): void {
    this.page.doBox1.visible = false;
  }

  private updateUpgradeTimes(done: number): void {
    const { part5 } = this.page;
    part5.getChildByName('num').text = `${done}/${RAISES}`;
    for (let stage = 1; stage <= RAISES; stage++) {
      const bowl = part5.getChildByName(`bgStage0${stage}`)!;
      bowl.alpha = stage <= done ? 0.2 : 1;
      bowl.getChildByName('stage')!.visible = stage === done + 1;
    }
  }

  /** While the puppy is still full, the button counts down to its next raise. */
  private updateButton(): void {
    const { dog } = this;
    const now = Now() / 1000;
    if (!dog) return;
    const mustWait = this.cost !== undefined && !canRaise(dog, now);
    const text = mustWait
      ? showTimeBySecond(dog.last_upgrade_time + RAISE_INTERVAL - now)
      : GameLanguage.getTextById(RAISE);
    skinButton(this.page.btnOdds, !mustWait, text);
  }
}

function dogFood(): number {
  return PlayerProxy.getCurPlayerProxy().bag.dogFood;
}
