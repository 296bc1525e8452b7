/*
 * Animates the balloons of the cat's flight through a level: they sink in closed, one is picked,
 * and they burst to show a reward or an eagle. A balloon is known by its index throughout, so
 * `contents` must be in the order of the children of `mainBallonBox`. A `null` content stands for
 * the eagle. `close` undoes what `open` and `reveal` leave behind and therefore comes before the
 * next level. The caller learns of a tap through `pick` and of the end of the show through
 * `ended`.
 */
import { clock, type Image, type Label, type Node, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import type { BalloonContent } from './rules';

type Page = ui.game.operatingActivities.CatAdventure.CatAdventureMainUI;

/**
 * All balloons start at once but take 520, 590, 660 and 730 ms, so they land one after another
 * from the left.
 */
const ENTER = { from: -460, ms: 520, apart: 70 };
const BURST_MS = 180;
const OTHERS_AFTER_MS = 380;
/**
 * Must outlast the slowest balloon. The others burst at 380, show their contents at 560 and finish
 * fading at 760, which leaves 190 ms to look at them.
 */
const END_MS = 950;

/** The four balloons of a level. */
export class Balloons {
  private readonly boxes: readonly Node[];

  constructor(
    private readonly page: Page,
    pick: (index: number) => void,
  ) {
    // The inner `box` is moved, not its place, so y = 0 is the resting position wherever the
    // layout puts the balloon.
    this.boxes = page.mainBallonBox.children.map((place) => place.getChildByName('box')!);
    for (const [i, box] of this.boxes.entries()) box.onClick(page, () => pick(i));
  }

  /** Lets fresh balloons sink into view. */
  close(isGold: boolean): void {
    const skin = ResManager.getResDir(`catAdventure/balloon${isGold ? '_gold' : ''}.png`);
    for (const [i, box] of this.boxes.entries()) {
      const part = partsOf(box);
      part.goods.visible = part.eagle.visible = part.burst.visible = false;
      part.balloon.visible = true;
      part.balloon.skin = skin;
      // Balloons that weren't picked were faded to 0.6 by `open`.
      box.alpha = 1;
      box.y = ENTER.from;
      tween(box, { y: 0 }, ENTER.ms + i * ENTER.apart, 'backOut');
    }
  }

  /** Shows what the balloons hold, without an animation. */
  reveal(contents: readonly BalloonContent[]): void {
    // A missing entry is shown like `null`, as an eagle.
    for (const [i, box] of this.boxes.entries()) show(box, contents[i] ?? null);
  }

  /** Bursts the picked balloon, then the others, and calls `ended` when all have been seen. */
  open(picked: number, contents: readonly BalloonContent[], ended: () => void): void {
    for (const [i, box] of this.boxes.entries()) {
      const burst = () => {
        const part = partsOf(box);
        part.balloon.visible = false;
        part.burst.visible = true;
        // Starts again from 0.4 each time, so `close` needn't reset the scale.
        tween(part.burst.scale(0.4), { scaleX: 1, scaleY: 1 }, BURST_MS, 'backOut');
        clock.once(BURST_MS, box, () => show(box, contents[i] ?? null));
        if (i !== picked) tween(box, { alpha: 0.6 }, OTHERS_AFTER_MS);
      };
      if (i === picked) burst();
      else clock.once(OTHERS_AFTER_MS, box, burst);
    }
    clock.once(END_MS, this.page, ended);
  }

  /** Where the reward of a balloon is. */
  goodsAt(index: number): Node {
    return partsOf(this.boxes[index]!).icon;
  }
}

/**
 * Puts a balloon into its final state, whether it was burst before or not.
 */
function show(box: Node, content: BalloonContent): void {
  const { balloon, burst, goods, eagle, icon, amount } = partsOf(box);
  balloon.visible = burst.visible = false;
  goods.visible = content !== null;
  eagle.visible = content === null;
  // The old icon and amount may stay, as their parent `goods` is hidden.
  if (!content) return;
  icon.skin = ResManager.getResDir(content.icon);
  amount.text = makeSplitNumberText(content.amount);
}

/**
 * The names must match those that the layout gives to the parts of a balloon. `boxEagle` is an
 * image in spite of its name.
 */
function partsOf(box: Node) {
  const goods = box.getChildByName('boxGoods')!;
  return {
    balloon: box.getChildByName<Image>('imgBalloon')!,
    burst: box.getChildByName<Image>('imgBurst')!,
    eagle: box.getChildByName<Image>('boxEagle')!,
    goods,
    icon: goods.getChildByName<Image>('goodImg')!,
    amount: goods.getChildByName<Label>('goodsNum')!,
  };
}
