import { notify } from '#core/GameFacade';
import {
  Box,
  FrameAnimation,
  type Handler,
  isHeld,
  type Node,
  type ProgressBar,
  registerKind,
  type Timeline,
  type Touch,
  tween,
} from '#engine';
import { ResManager } from '#res/ResManager';
import { getCompParentView } from '#util/display/pages';
import { throttle } from '#util/throttle';
import { showProgressValueByGrid } from '../showProgressValueByGrid';
import { type GiftTip, type Milestone, showGiftTip } from './giftTip';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.GiftProgressBox': GiftProgressBox;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A gift's reward tip is visible: the page should hide it on the next tap. */
    SHOW_PROGRESS_TIP: void;
  }
}

export interface GiftProgress {
  cur_num: number;
  max_num: number;
  reward_progress: Milestone[];
}

/** What the box needs from its page. */
interface GiftPage extends Node {
  /** Creates a gift node. Its children are the image, "giftCanNotGet" and "giftHasGot", in that order. */
  createProgressItem(): Node;
}

const FILL_MS = 300;
const [LOCKED, CLAIMABLE, CLAIMED] = [0, 1, 2];

/** A progress bar with gifts along it. A press on a gift claims it, or shows what is in it. */
export class GiftProgressBox extends Box {
  /** The gifts in the order of the data. */
  readonly giftItemList: Node[] = [];
  /** Claims a gift. The pressed node's `dataSource` is the gift's index. */
  getRewardFunction: Handler<[touch: Touch]> | null = null;

  /** The glow animation of each gift. */
  private readonly lights: FrameAnimation[] = [];
  private milestones: Milestone[] = [];
  private progress = 0;
  private filling: Timeline | null = null;

  setGetRewardFunction(handler: Handler<[touch: Touch]>): void {
    this.getRewardFunction = handler;
  }

  /** Rebuilds the gifts and empties the bar. */
  initProgressItemList({ reward_progress, max_num }: GiftProgress): void {
    const { bar } = this;
    if (this.milestones.length === 0) bar.value = 0;
    for (const gift of this.giftItemList.splice(0)) gift.destroy();
    this.lights.length = 0;
    this.milestones = reward_progress;
    const page = getCompParentView(this) as GiftPage;
    for (const { index } of reward_progress) {
      const gift = this.addChild(page.createProgressItem());
      gift.pos((bar.width * index) / max_num - gift.width / 2, (bar.height - gift.height) / 4);
      this.giftItemList.push(gift);
      this.lights.push(lightOn(gift));
    }
  }

  /** Fills the bar to the current value, then updates the gifts. Reset the bar before showing a lower value. */
  updateProgress({ cur_num, max_num, reward_progress }: GiftProgress): void {
    const { bar } = this;
    const target = showProgressValueByGrid(max_num > 0 ? cur_num / max_num : 0, bar);
    if (bar.value > target) return;
    this.filling?.destroy();
    this.targetProgressShowNum = bar.value;
    this.filling = tween(bar, { value: target }, FILL_MS, 'linearNone')
      .beside(this as GiftProgressBox, { targetProgressShowNum: target }, FILL_MS)
      .once('complete', this, () => {
        for (const [index, { status }] of reward_progress.entries()) this.updateProgressItem(index, status);
      });
  }

  /** Shows one gift's status. */
  updateProgressItem(index: number, status: number): void {
    const milestone = this.milestones[index];
    if (milestone) milestone.status = status;
    const gift = this.giftItemList[index];
    if (!gift) return;
    gift.visible = true;
    gift.dataSource = index;
    show(gift.getChildByName('giftCanNotGet'), status === LOCKED);
    show(gift.getChildByName('giftHasGot'), status === CLAIMED);
    show(this.lights[index], status === CLAIMABLE);
    gift.mouseEnabled = status >= LOCKED && status <= CLAIMED;
    gift.offAll('press');
    const onPress = status === CLAIMABLE ? this.claim : this.showItemReward;
    if (gift.mouseEnabled) gift.on('press', this, throttle(onPress, 500));
  }

  /** Whether the tip is open that `SHOW_PROGRESS_TIP` has reported, since pages may lie over each other. */
  get isTipShown(): boolean {
    return this.tip.visible;
  }

  hideItemReward(): void {
    this.tip.visible = false;
  }

  resetProgressVaule(): void {
    this.filling?.destroy();
    this.bar.value = 0;
  }

  /** The fraction shown by the label "progressNum", from 0 to 1. */
  get targetProgressShowNum(): number {
    return this.progress;
  }
  set targetProgressShowNum(value: number) {
    this.progress = value;
    const label = this.getChildByName<Node & { text: string }>('progressNum');
    if (label) label.text = `${Math.floor(Math.min(1, value) * 100)}%`;
  }

  private get bar(): ProgressBar {
    return this.getChildByName<ProgressBar>('progressBar')!;
  }

  private get tip(): GiftTip {
    return this.getChildByName('awardTipImage')!;
  }

  private claim(touch: Touch): void {
    if (!isHeld(touch.currentTarget)) this.getRewardFunction?.run(touch);
  }

  private showItemReward({ currentTarget }: Touch): void {
    const milestone = currentTarget && this.milestones[currentTarget.dataSource as number];
    if (!milestone) return;
    showGiftTip(this.tip, milestone, currentTarget);
    notify('SHOW_PROGRESS_TIP');
  }
}

/** Adds a glow, initially hidden, over a gift's image. */
function lightOn(gift: Node): FrameAnimation {
  const light = gift.addChild(new FrameAnimation());
  const image = gift.getChildAt(0)!;
  const { x, y } = image.toParent({ x: image.width / 2, y: image.height / 2 });
  light.pos(x, y);
  light.mouseEnabled = light.visible = false;
  light.load(ResManager.getResDir('ani/liugoulibao.ani'));
  light.play(0, true, 'ani1');
  return light;
}

function show(node: Node | null | undefined, visible: boolean): void {
  if (node) node.visible = visible;
}

registerKind('uibehavior.GiftProgressBox', GiftProgressBox);
