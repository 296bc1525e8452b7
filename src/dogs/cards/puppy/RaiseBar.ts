/*
 * Keeps the lower part of the puppy card in step with one dog: the bowls for raises done, the food
 * cost with and without discount, and a button that is either ready or counting down. `show`
 * stores the dog and refreshes these parts; the discount arrives separately through
 * `updateBreedPetDiscount`, which redraws the costs. A one-second loop started in the constructor
 * refreshes just the button.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { RAISE } from '#config/TextId';
import { Now } from '#core/serverTime';
import { clock } from '#engine';
import { UserBuffMgr } from '#player/buffs/UserBuffMgr';
import type * as ui from '#ui/pages';
import { showTimeBySecond } from '#util/time/durations';
import { setImage } from '../../components/parts';
import { dogFood, showFoodCost } from '../../food/dogFood';
import { EarnFoodBubble } from '../../food/EarnFoodBubble';
import { canRaise, discounted, RAISE_INTERVAL, RAISES } from '../../model/rules';
import type { PetBreedInfo } from '../../model/wire';
import { skinButton } from '../skinButton';

/** The rank buffs that give a discount, the best first. */
const RANK_BUFFS = ['13010301', '13010302', '13010303'];

/** The lower part of the puppy card: how far the puppy has grown, and what its next raise costs. */
export class RaiseBar {
  readonly bubble: EarnFoodBubble;
  private dog: PetBreedInfo | null = null;
  /** In percent. */
  private discount = 0;

  constructor(private readonly page: ui.game.petBreed.BreedUI) {
    this.bubble = new EarnFoodBubble(page, 'PetBreedInfoView');
    clock.loop(1000, page.btnOdds, () => this.updateButton());
  }

  /** The full cost of the next raise; undefined if there is none. */
  get cost(): number | undefined {
    // Rows are looked up by the number of the coming raise: after 2 raises this reads row 3. No
    // dog, no table or no such row gives undefined.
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
    // Without a next raise the two cost labels keep their last text.
    if (cost === undefined) return;
    showFoodCost(page.textNum, cost);
    showFoodCost(page.textNumNew, discounted(cost, discount));
  }

  updateBreedPetDiscount(percent: number): void {
    // `findIndex` gives -1 when no buff is held, so rank 0 means none. Holding just the second
    // buff gives rank 2 and `icon_rankbuff_title02.png`.
    const rank = RANK_BUFFS.findIndex((buff) => UserBuffMgr.getInstance().has_buff(buff)) + 1;
    this.discount = percent;
    setImage(
      this.page.iconRankbuffTitle,
      percent > 0 && rank ? `petBreed/icon_rankbuff_title0${rank}.png` : '',
    );
    this.updateBreedDogfood();
  }

  private updateUpgradeTimes(done: number): void {
    const { part5 } = this.page;
    part5.getChildByName('num').text = `${done}/${RAISES}`;
    for (let stage = 1; stage <= RAISES; stage++) {
      const bowl = part5.getChildByName(`bgStage0${stage}`)!;
      // With 2 raises done, bowls 1 and 2 fade and the arrow stands over bowl 3.
      bowl.alpha = stage <= done ? 0.2 : 1;
      bowl.getChildByName('stage')!.visible = stage === done + 1;
    }
  }

  /** While the puppy is still full, the button counts down to its next raise. */
  private updateButton(): void {
    const { dog } = this;
    const now = Now() / 1000;
    // The loop starts in the constructor, so it can tick before `show` has set a dog.
    if (!dog) return;
    const mustWait = this.cost !== undefined && !canRaise(dog, now);
    const text = mustWait
      ? showTimeBySecond(dog.last_upgrade_time + RAISE_INTERVAL - now)
      : GameLanguage.getTextById(RAISE);
    skinButton(this.page.btnOdds, !mustWait, text);
  }
}
