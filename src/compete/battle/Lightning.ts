import { Box, FrameAnimation, type Node } from '#engine';
import { ResManager } from '#res/ResManager';

const FILE = 'ani/dog_fight1.ani';
/** The length of the drawn bolt, and the share of the distance between two dogs that it covers. */
const BOLT = 795;
const SHARE = 0.8;
/** From a dog's box to its chest. */
const CHEST = { x: 75, y: 90 };

export function battleEffect(parent: Node, x = 0, y = 0): FrameAnimation {
  const effect = parent.addChild(new FrameAnimation());
  effect.pos(x, y);
  effect.visible = false;
  effect.mouseEnabled = false;
  effect.load(ResManager.getResDir(FILE));
  return effect;
}

export function playEffect(effect: FrameAnimation, name: string): void {
  effect.visible = true;
  effect.play(0, false, name);
}

/** A bolt from one dog towards another, and the sign of a strengthened blow halfway. */
export class Lightning {
  private readonly holder: Box;
  private readonly bolt: FrameAnimation;
  private readonly bonus: FrameAnimation;

  constructor(private readonly dogBox: Node) {
    this.holder = dogBox.addChild(new Box());
    this.bolt = battleEffect(this.holder);
    this.bonus = battleEffect(dogBox);
  }

  strike(target: Node, name: 'lightning' | 'lightning2', isStrengthened: boolean): void {
    const { holder, dogBox } = this;
    const [x, y] = [target.x - dogBox.x, target.y - dogBox.y];
    holder.pos(CHEST.x + x / 2, CHEST.y + y / 2);
    holder.scale((Math.hypot(x, y) * SHARE) / BOLT, 0.7);
    holder.rotation = (Math.atan2(y, x) * 180) / Math.PI;
    playEffect(this.bolt, name);
    if (!isStrengthened) return;
    this.bonus.pos(holder.x, holder.y);
    playEffect(this.bonus, 'jiacheng');
  }
}
