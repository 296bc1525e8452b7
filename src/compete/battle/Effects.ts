import { Box, FrameAnimation, type Node } from '#engine';
import { ResManager } from '#res/ResManager';
import type { Force } from './BattlePetObj';

const FILE = 'ani/dog_fight1.ani';
/** The length of the drawn bolt, and the share of the distance between two dogs that it covers. */
const BOLT = 795;
const SHARE = 0.8;
/** From a dog's box to its chest, and to where a blow lands on either side. */
const CHEST = { x: 75, y: 90 };
const HIT = { attacker: { x: 50, y: 80, scaleX: 1 }, defender: { x: 80, y: 80, scaleX: -1 } };

/** The lights of a battle, over all dogs but the leaping one. One set serves all, because only one dog acts at a time. */
export class Effects {
  private readonly holder: Box;
  private readonly bolt: FrameAnimation;
  private readonly bonus: FrameAnimation;
  private readonly flash: FrameAnimation;

  /** `field` has the dogs' boxes. */
  constructor(field: Node) {
    const layer = field.addChild(new Box());
    layer.mouseEnabled = false;
    this.holder = layer.addChild(new Box());
    this.bolt = effect(this.holder);
    this.bonus = effect(layer);
    this.flash = effect(layer);
  }

  /** A bolt from one dog towards another, and the sign of a strengthened blow halfway. */
  strike(from: Node, to: Node, name: 'lightning' | 'lightning2', isStrengthened: boolean): void {
    const { holder, bolt, bonus } = this;
    const [x, y] = [to.x - from.x, to.y - from.y];
    holder.pos(from.x + CHEST.x + x / 2, from.y + CHEST.y + y / 2);
    holder.scale((Math.hypot(x, y) * SHARE) / BOLT, 0.7);
    holder.rotation = (Math.atan2(y, x) * 180) / Math.PI;
    bolt.play(0, false, name);
    if (!isStrengthened) return;
    bonus.pos(holder.x, holder.y);
    bonus.play(0, false, 'jiacheng');
  }

  /** The moment at which a dog is hit. */
  hit({ x, y }: Node, force: Force, name: 'hit' | 'crit'): void {
    const { flash } = this;
    const place = HIT[force];
    flash.pos(x + place.x, y + place.y);
    flash.scaleX = place.scaleX;
    flash.play(0, false, name);
  }
}

/** Its images are invisible until it plays. */
function effect(parent: Node): FrameAnimation {
  const animation = parent.addChild(new FrameAnimation());
  animation.load(ResManager.getResDir(FILE));
  return animation;
}
