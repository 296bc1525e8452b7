import {
  ANI_FRAME_INTERVAL as F,
  type Image,
  type Label,
  type Node,
  type ProgressBar,
  Timeline,
  tween,
} from '#engine';
import { getChildEx } from '#scene/lookup';
import { showGrade } from '../../components/parts';
import { DogPuppet } from './DogPuppet';

/** One kind on the lawn: its dog, the grade of its best adult, and its coin bubble. */
export class KindBox {
  readonly puppet: DogPuppet;
  readonly touch: Node;
  readonly gold: Node;
  /** The best grade that has been celebrated; a higher one gets an animation. */
  bestScore = 0;
  private readonly progressCoin: ProgressBar;
  private readonly iconLv: Image;
  private readonly iconLvAfter: Image;
  private lvTimeline: Timeline[] = [];

  constructor(
    readonly kind: string,
    readonly node: Node,
  ) {
    this.puppet = new DogPuppet(this.part('figure'));
    this.touch = this.part('touch');
    this.gold = this.part('gold');
    this.progressCoin = this.part('progressCoin');
    this.iconLv = this.part('iconLv');
    this.iconLvAfter = this.part('iconLvAfter');
  }

  /** Grade 0 hides the kind. */
  draw(grade: number): void {
    this.node.visible = this.puppet.isAwake = grade > 0;
    this.bestScore = Math.min(this.bestScore, grade);
    if (grade === 0 || this.lvTimeline.some((timeline) => timeline.isPlaying)) return;
    this.iconLvAfter.visible = false;
    Object.assign(this.iconLv, { visible: true, alpha: 1 });
    showGrade(this.iconLv, grade);
  }

  /** `fill` is how full the coin store is, from 0 to 1. */
  drawBubble(isShown: boolean, fill: number): void {
    if (isShown && !this.gold.visible) {
      this.gold.alpha = 0;
      tween(this.gold, { alpha: 1 }, 300);
    }
    this.gold.visible = isShown;
    this.progressCoin.value = fill;
  }

  /** Stamps a better grade over the old one. */
  showLvAnim(grade: number): void {
    const { iconLv, iconLvAfter, bestScore } = this;
    if (bestScore >= grade) return;
    this.bestScore = grade;
    for (const timeline of this.lvTimeline) timeline.destroy();
    iconLv.visible = bestScore > 0;
    if (bestScore > 0) showGrade(iconLv, bestScore);
    Object.assign(iconLvAfter, { visible: true, alpha: 0 });
    showGrade(iconLvAfter, grade);
    const [small, large] = [
      { scaleX: 0.8, scaleY: 0.8 },
      { scaleX: 2, scaleY: 2 },
    ];
    this.lvTimeline = [
      tween(iconLv, { alpha: 1, ...small }, 22 * F).append(iconLv, { alpha: 0 }, 3 * F),
      tween(iconLvAfter, large, 18 * F).append(iconLvAfter, { alpha: 1, ...small }, 5 * F),
    ];
  }

  showCoinShare(coins: number): void {
    const label = this.part<Label>('labGold');
    label.text = `+${coins}`;
    rise(label);
  }

  showGetStar(addedStar: number): void {
    this.part<Label>('addStarLabel').text = `+${addedStar}`;
    rise(this.part('addstar'));
  }

  private part<T extends Node>(name: string): T {
    return getChildEx<T>(this.node, name)!;
  }
}

/** Floats a gain up from the dog's head. */
export function rise(gain: Node): void {
  new Timeline(gain)
    .append(gain, { y: 60, alpha: 0 }, 0)
    .append(gain, { y: -20, alpha: 1 }, 350, 'backOut')
    .append(gain, { y: -70, alpha: 0 }, 400, 'quadIn', 900)
    .play();
}
