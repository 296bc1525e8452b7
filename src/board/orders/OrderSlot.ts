/*
 * Draws one sub-order into a fixed page node and animates its delivery. The page passes fresh data
 * to `show` on each refresh, and the mediator reads `sub`, `needsHelp` and `button` when a click
 * comes. While `playCommit` runs it owns the node: `show` then only records the new data, and the
 * end of the animation draws it.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { ANI_FRAME_INTERVAL as F, type Label, type PartOf, Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import { centreIn } from '#ui/fly/pointIn';
import type * as ui from '#ui/pages';
import { removeShareId, setShareId } from '#ui/shareMark';
import { helpShareId } from './askForFruit';
import { getFruitConfig } from './fruits';
import { canCommit, fruitOwned, type SubOrder } from './OrderMgr';
import { OrderState } from './wire';

type SlotNode = PartOf<ui.game.main.OrderUI['boxGoods'], 'goods01'>;

const COMMIT = { skin: 'commonColorful/btn_mengwu00.png', text: 100384, strokeColor: '#347800' } as const;
const HELP = { skin: 'main/order/btn_mengwu01.png', text: 100383, strokeColor: '#AF3D19' } as const;

const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });

/** One sub-order: its fruit, how much of it the player has, and the button to deliver it or ask for help. */
export class OrderSlot {
  /** Undefined while the slot is empty. */
  sub: SubOrder | undefined;
  /**
   * While true, `show` must not draw, or the tick would replace the button before the animation
   * gets there.
   */
  private isAnimating = false;

  constructor(private readonly node: SlotNode) {}

  get button() {
    return this.node.getChildByName('btn_dont');
  }

  get icon() {
    return this.node.getChildByName('img_icon');
  }

  /**
   * Excludes `canCommit`, so a click either delivers or asks for help; neither holds once the
   * state has left NOT_COMPLETE.
   */
  get needsHelp(): boolean {
    return this.sub?.state === OrderState.NOT_COMPLETE && !canCommit(this.sub);
  }

  show(sub: SubOrder | undefined): void {
    const { node, button } = this;
    const fruit = sub && getFruitConfig()[sub.itemType];
    this.sub = fruit && fruit.iUse > 0 ? sub : undefined;
    if (this.isAnimating) return;
    // Has to come before the lines that set the tick and the button, as it makes both visible in a
    // filled slot.
    for (const child of node.children) child.visible = this.sub !== undefined;
    if (!this.sub || !fruit) return;
    const { state, needCount } = this.sub;
    const isDone = state === OrderState.COMPLETE;
    const { skin, text, strokeColor } = this.needsHelp ? HELP : COMMIT;
    this.icon.skin = ResManager.getResDir(getItemIcon(fruit.iItem));
    // Capped at the need: 7 owned of 5 reads 5/5, 3 owned reads 3/5. A completed one reads 5/5
    // whatever the bag now holds.
    node.getChildByName('num').text =
      `${isDone ? needCount : Math.min(fruitOwned(this.sub), needCount)}/${needCount}`;
    node.getChildByName('carry').visible = isDone;
    button.visible = !isDone;
    button.skin = ResManager.getResDir(skin);
    button.label = GameLanguage.getTextById(text);
    button.labelStyle = { strokeColor };
    // The button is reused, so a mark from an earlier call has to go first.
    removeShareId(button);
    if (this.needsHelp) setShareId(button, helpShareId(), 0, { x: -10, y: -10 }, { width: 40, height: 40 });
  }

  /** The fruit and the button swell, the gain floats up, and a tick replaces the button. */
  playCommit(gain: Label, ended: () => void): void {
    const { node, button, icon } = this;
    const tick = Object.assign(node.getChildByName('carry'), scaled(0.5), { alpha: 0, visible: true });
    const { x, y } = centreIn(gain.parent!, icon);
    Object.assign(gain, scaled(0.7), { x, y, alpha: 0 });
    this.isAnimating = true;
    const steps = () => new Timeline(node);
    steps()
      .append(icon, scaled(1.2), 5 * F)
      .append(icon, scaled(1), 5 * F)
      .play();
    steps()
      .append(button, scaled(1.2), 7 * F, 'circOut')
      .append(button, scaled(1), 3 * F)
      .append(button, { alpha: 0 }, 3 * F, undefined, 18 * F)
      .play();
    // Read with the last argument as a delay, both timelines of the label take 37 frames,
    // 9+4+11+13 and 4+26+7, so it fades out as its rise ends.
    steps()
      .append(gain, scaled(1.2), 9 * F, 'circOut')
      .append(gain, scaled(1), 4 * F)
      .append(gain, { y: y - 40 }, 13 * F, undefined, 11 * F)
      .play();
    steps()
      .append(gain, { alpha: 1 }, 4 * F)
      .append(gain, { alpha: 0 }, 7 * F, undefined, 26 * F)
      .play();
    const last = steps()
      .wait(30 * F)
      .append(tick, scaled(1.2), 7 * F)
      .beside(tick, { alpha: 1 }, 4 * F)
      .append(tick, scaled(1), 3 * F);
    // The tick's timeline is the longest, 30+7+3 = 40 frames, so its end closes the whole
    // animation. The button has faded to 0 and needs its alpha back for a later order.
    last.play().once('complete', node, () => {
      this.isAnimating = false;
      button.alpha = 1;
      this.show(this.sub);
      ended();
    });
  }
}
