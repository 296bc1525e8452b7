import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { perPlayer, playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { sdkPlatform } from '#platform/sdkPlatform';
import { logShare } from '#platform/share/logShare';
import { ResManager } from '#res/ResManager';

const TITLE = 30000057;
const SHARED = 61200004;
const SHARE_HELP_DOG_FOOD = 'SHARE_HELP_DOG_FOOD';

/** Asks friends for dog food through the channel's sharing. */
export class DogFoodShare {
  static readonly getInstance = perPlayer(() => new DogFoodShare());

  /** True from a share until the player has been shown what happens next. */
  dog_food_share_tip = false;

  onRequireDogFood(viewName: string): void {
    const query = `share_type=${SHARE_HELP_DOG_FOOD}&user_id=${playerId()}&share_timestamp=${Now() / 1000}`;
    const imagePath = ResManager.getShareDir('home_share/00005.png');
    sdkPlatform()?.share({ title: getTextById(TITLE), imagePath, query, shareId: String(TITLE) });
    logShare(viewName, SHARE_HELP_DOG_FOOD, { component: 'earn food btn' });
    this.dog_food_share_tip = true;
  }

  /** Call it when the game is shown again. */
  show_dog_food_share_tip(): void {
    if (this.dog_food_share_tip) tip(SHARED);
    this.dog_food_share_tip = false;
  }
}
