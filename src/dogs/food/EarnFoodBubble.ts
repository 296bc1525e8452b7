import { GameLanguage } from '#config/GameLanguage';
import { FOOD_HELP_TODAY, type TextId } from '#config/TextId';
import { listen } from '#core/listen';
import type { Label, Node, Timeline } from '#engine';
import { DogFoodShare } from '../DogFoodShare';
import { PetMessageHandler, type ShareCounts } from '../PetMessageHandler';
import { offerDogFood } from './dogFood';

type Page = Node & { earnFoodBox: Node; unlockBtn: Node; normalNum: Label; qipao: Timeline };

/** The bubble that offers to ask friends for dog food. */
export class EarnFoodBubble {
  /** `viewName` names the page in the share's report. */
  constructor(
    private readonly page: Page,
    viewName: string,
    private readonly countText: TextId = FOOD_HELP_TODAY,
  ) {
    page.earnFoodBox.onClick(page, () => this.hide());
    page.unlockBtn.onClick(page, () => DogFoodShare.getInstance().onRequireDogFood(viewName));
    listen(page, {
      PLATFORM_ON_SHOW: () => DogFoodShare.getInstance().show_dog_food_share_tip(),
      BREED_PET_GET_SHARE_DOGFOOD: (counts) => counts && this.showCounts(counts),
    });
  }

  /** Offers a way to get dog food: the shop, or else this bubble. */
  offerDogFood(): void {
    offerDogFood(() => {
      this.page.earnFoodBox.visible = true;
      this.page.normalNum.visible = false;
      this.page.qipao.play();
      PetMessageHandler.sendReqGetShareDogFood();
    });
  }

  hide(): void {
    this.page.earnFoodBox.visible = false;
  }

  private showCounts({ cur_cnt, max_cnt }: ShareCounts): void {
    this.page.normalNum.visible = true;
    this.page.normalNum.text = GameLanguage.getFormatTextByTextID(this.countText, {
      val0: cur_cnt,
      val1: max_cnt,
    });
  }
}
