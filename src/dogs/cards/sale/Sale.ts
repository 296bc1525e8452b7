/*
 * Takes a dog's sale from the card's offer to the flying reward. `offer` either shows why the sale
 * is refused or opens a confirmation above the card; confirming records where the prices stood and
 * sends the request. `finish` takes the reward, closes the card and sends coins and food from
 * those recorded points to the counters. The recorded points link the two steps.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, totalOf } from '#config/items';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_TIPS } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { clock, Node, type Point } from '#engine';
import type { UserInfoViewMediator } from '#hud/widgets';
import { getMediator } from '#scene/VexaMediator';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { openView } from '#scene/view/openView';
import { pointIn } from '#ui/fly/pointIn';
import { PetManager } from '../../model/PetManager';
import { saleRefusal } from '../../model/rules';
import type { PetBreedInfo } from '../../model/wire';
import { PetMessageHandler } from '../../PetMessageHandler';
import { PetSellView } from './PetSellView';

const CLOSE_MS = 900;
/** Longer than any flight. */
const FLIGHT_MS = 3000;

/** Sells the dog of a card: asks for confirmation, flies the price to the counters, and closes the card. */
export class Sale {
  /** Where the confirmation showed the price, on the stage. Null unless this card has sold its dog. */
  private starts: { coin: Point; food: Point } | null = null;

  constructor(private readonly card: BaseUIView) {}

  offer(dog: PetBreedInfo): void {
    const dogs = PetManager.getInstance().getPetListInProxy();
    // The refusal is judged against the whole list of dogs, not just the one offered.
    const refusal = saleRefusal(
      dogs.map(({ breedInfo }) => breedInfo),
      dog,
    );
    if (refusal) return tip(refusal, '__can_not_sell_pet');
    const opened = (dialog: PetSellView) =>
      dialog.show(dog, () => {
        // Stored as stage points, so `finish` can use them without the dialog.
        this.starts = { coin: centreOf(dialog.goldImg), food: centreOf(dialog.foodImg) };
        PetMessageHandler.sendReqSellPet(dog.type, dog.index, this.card);
      });
    openView(PetSellView, { layer: this.card.zOrder + 1, opened });
  }

  finish(reward: readonly ItemAmount[]): void {
    const { card, starts } = this;
    // Without a confirmed sale on this card there is nothing to finish, so the card stays open.
    if (!starts) return;
    card.disabled = true;
    // Scheduled before the check for counters and scene, so the card closes even when nothing can
    // fly.
    clock.once(CLOSE_MS, card, card.closeView);
    const counters = getMediator<UserInfoViewMediator>('UserInfoViewMediator')?.view;
    const scene = getRunningScene();
    if (!counters || !scene) return;

    // The flights outlast the card.
    const parent = scene.addChild(new Node());
    parent.zOrder = UI_ZORDER_TIPS;
    // The holder belongs to the scene and removes itself after 3000 ms, well after the card closes
    // at 900 ms.
    clock.once(FLIGHT_MS, parent, parent.destroy);
    const flight = (start: Point, endNode: Node) => {
      // Both ends must be in the holder's coordinates, because the flight is drawn inside it.
      const [from, to] = [parent.globalToLocal(start), pointIn(parent, endNode)];
      return {
        parent,
        itemNum: 10,
        startX: from.x,
        startY: from.y,
        destX: to.x,
        destY: to.y,
        fadeScale: 0,
        endNode,
      };
    };
    // A reward without coins starts no coin flight; food is checked separately below.
    if (totalOf(reward, T.COIN) > 0) {
      notify('FLY_COIN', { ...flight(starts.coin, counters.imgCoin), offScaleX: 1.2, offScaleY: 1.5 });
    }
    if (totalOf(reward, T.DOG_FOOD) > 0) {
      notify('FLY_IMG', {
        ...flight(starts.food, counters.imgDogFood),
        offScaleX: 0.6,
        resUrl: 'top_num/icon_dogfood.png',
      });
    }
  }
}

function centreOf(node: Node): Point {
  // A node of 60 by 40 gives its local point (30, 20), converted to the stage.
  return node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
}
