import type { Node, Timeline } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';

const FILE = 'ani/dog_fight.ani';

/** Plays the moves of a battle on one node. Each starts from the node's place in the layout. */
export class Motions {
  private readonly home: Pick<Node, 'x' | 'y' | 'scaleX' | 'scaleY' | 'rotation'>;
  private current: Timeline | null = null;

  /** `path` names the node in the animation file. */
  constructor(
    private readonly node: Node,
    private readonly path: string,
  ) {
    const { x, y, scaleX, scaleY, rotation } = node;
    this.home = { x, y, scaleX, scaleY, rotation };
  }

  play(name: string, complete?: () => void): void {
    const { node, home, path } = this;
    this.current?.destroy();
    Object.assign(node, home);
    const url = ResManager.getResDir(FILE);
    this.current = AniProxy.getTimeLineFromAni(node, url, name, `adultDog01.${path}`);
    if (!this.current) return complete?.();
    if (complete) this.current.once('complete', node, complete);
    this.current.play();
  }
}
