import { ASK_FOR_DOG_FOOD, FOOD_WHEN_OPENED } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { perPlayer } from '#core/playerChange';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { logShare } from '#platform/share/logShare';
import { shareQuery } from '#platform/share/query';
import { ResManager } from '#res/ResManager';

const { SHARE_HELP_DOG_FOOD } = SHARE_TYPE;

/** Asks friends for dog food through the channel's sharing. */
export class DogFoodShare {
  static readonly getInstance = perPlayer(() => new DogFoodShare());

  /** True from a share until the player has been shown what happens next. */
  dog_food_share_tip = false;

  onRequireDogFood(viewName: string): void {
    const query = shareQuery(SHARE_HELP_DOG_FOOD);
    const imagePath = ResManager.getShareDir('home_share/00005.png');
    const message = {
      title: getTextById(ASK_FOR_DOG_FOOD),
      imagePath,
      query,
      shareId: String(ASK_FOR_DOG_FOOD),
    };
    const channel = sdkPlatform();
    const staysInside = channel?.sharesInside() ?? false;
    channel?.share(message, () => staysInside && tip(FOOD_WHEN_OPENED));
    this.dog_food_share_tip = !staysInside;
    logShare(viewName, SHARE_HELP_DOG_FOOD, { component: 'earn food btn' });
  }

  /** Call it when the game is shown again. */
  show_dog_food_share_tip(): void {
    if (this.dog_food_share_tip) tip(FOOD_WHEN_OPENED);
    this.dog_food_share_tip = false;
  }
}
