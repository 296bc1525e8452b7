import { isAdultDogItem } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { type Image, type Label, type Node, own, type Timeline, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { iconOf } from '#ui/reward/AwardItem';
import type { AdoptLevel } from './tables';
import type { AdoptDraw } from './wire';

/** The item type of the golden retriever, the champion. */
const CHAMPION = 50105;
const SPIN_MS = 2500;
const SETTLE_MS = 200;
const FULL_TURNS = 13;
/** How far from a slot's middle the wheel may stop, as a share of the slot. */
const SPREAD = 0.4;
/** How many degrees before or behind that place it first comes to rest. */
const MISS = 10;

const upTo = (limit: number): number => limit * (2 * Math.random() - 1);

/** The prize wheel. The champion has the first slot, the level's other prizes follow clockwise. */
export class AdoptionWheel {
  private prizes: number[] = [];
  private spinning: Timeline | null = null;

  constructor(private readonly page: ui.game.operatingActivities.KingDog.KingDogsUI) {}

  show(level: number, { iRewardID }: AdoptLevel): void {
    if (this.spinning) return;
    this.page.boxContext.skin = ResManager.getResDir(`adoption/wheel_${level}.png`);
    const items = [{ type: CHAMPION, amount: 1 }, ...getRewardContentByRewardId(iRewardID)];
    this.prizes = items.map(({ type }) => type);
    for (const [place, slot] of this.page.boxContext.children.entries()) {
      const item = items[place];
      slot.visible = item !== undefined;
      if (!item) continue;
      slot.getChildByName('light')!.visible = false;
      slot.getChildByName<Image>('icon')!.skin = iconOf(item);
      slot.getChildByName<Label>('num')!.text = item.amount > 1 ? item.amount : '';
    }
  }

  /** Turns to a draw's prize. `ended` also runs if the page closes first. */
  spin({ reward_list: [prize] }: AdoptDraw, ended: () => void): void {
    const { boxContext, pointer } = this.page;
    const isDog = prize && isAdultDogItem(prize.type);
    const place = isDog ? 0 : this.prizes.indexOf(prize?.type ?? 0);
    if (place < 0) return ended();
    const step = 360 / this.prizes.length;
    const target = 360 * FULL_TURNS - step * (place + upTo(SPREAD));
    boxContext.rotation %= 360;
    notify('PLAY_EFFECT', 'ui_pet_turnplate_start');
    pointer.play();
    const finish = once(this.page, () => {
      this.spinning = null;
      ended();
    });
    this.spinning = tween(boxContext, { rotation: target - upTo(MISS) }, SPIN_MS, 'cubicOut');
    this.spinning.append(boxContext, { rotation: target }, SETTLE_MS).on('complete', this.page, () => {
      notify('PLAY_EFFECT', 'ui_pet_turnplate_end');
      boxContext.children[place]!.getChildByName('light')!.visible = true;
      finish();
    });
  }
}

/** Runs an action once: when the result is called, or when the owner ends. */
function once(owner: Node, action: () => void): () => void {
  let isDone = false;
  const run = () => {
    if (isDone) return;
    isDone = true;
    action();
  };
  own(owner, { end: run });
  return run;
}
