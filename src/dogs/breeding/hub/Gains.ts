import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock, type Node } from '#engine';
import type { UserInfoView } from '#hud/widgets';
import { wayBetween } from '#ui/fly/pointIn';
import type { ShownAmount } from '#ui/fly/ShownAmount';
import type { Hub } from './Hub';
import type { KindBox } from './KindBox';

const FLIGHT_MS = 2500;
const COUNT_MS = 1500;

/** Flies coins and dog food from the yard to the currency bar. */
export class Gains {
  constructor(
    private readonly hub: Hub,
    private readonly bar: UserInfoView,
  ) {}

  showGetCoin(box: KindBox | undefined, goldNum: number): void {
    if (!box) return;
    notify('FLY_COIN', this.flight(box.gold, this.bar.imgCoin));
    this.holdBack(this.bar.coins, goldNum, T.COIN);
  }

  showGetDogFood(amount: number): void {
    notify('FLY_IMG', {
      ...this.flight(this.hub.dogFood, this.bar.imgDogFood),
      resUrl: 'top_num/icon_dogfood.png',
    });
    this.holdBack(this.bar.dogFood, amount, T.DOG_FOOD);
  }

  /** Two bursts from a kind's bubble. The counter follows the server's response. */
  flyCollectedCoins({ gold }: KindBox): void {
    for (let burst = 0; burst < 2; burst++)
      notify('FLY_COIN', { ...this.flight(gold, this.bar.imgCoin), offScaleX: 1 });
  }

  private flight(from: Node, endNode: Node) {
    const spread = { itemNum: 10, itemScale: 1, offScaleX: 0.6, offScaleY: 1, fadeScale: 0 };
    return { parent: this.bar, endNode, ...spread, ...wayBetween(this.bar, from, endNode) };
  }

  /** The counter leaves a gain out until it has landed. */
  private holdBack(counter: ShownAmount, gain: number, type: T): void {
    clock.once(FLIGHT_MS, this.bar, counter.differ(-Math.min(gain, counter.value)));
    clock.once(FLIGHT_MS + COUNT_MS, this.hub, () => notify('REQ_SYNC_PROP', [type]));
  }
}
