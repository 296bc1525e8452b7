/*
 * Flies one like at a time across the strip, with the visitor's head, a random text and the first
 * reward. The caller picks an idle tip and a lane that no tip blocks, then calls `fly`, which
 * fills the box, places it beyond the right edge and moves it out on the left. Visibility doubles
 * as the busy flag: it goes on at the start and off on arrival.
 */
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { type Image, instanceViewChildComponentEx, type Label, type Node, tween } from '#engine';
import { ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import { getChildEx } from '#scene/lookup';
import { showHead } from '#ui/components/showHead';
import { PetVisitorMgr } from '../PetVisitorMgr';
import type { VisitRecord } from '../wire';

/** In units per second. */
const FLY_SPEED = 100;
const GAP = 16;

/** A like that crosses the screen from right to left. It is reused once it has left. */
export class FlyTip {
  readonly target: Node;

  constructor(private readonly screen: Node) {
    this.target = screen.addChild(instanceViewChildComponentEx('game/petBreed/petVisitortips', 'msgBox')!);
  }

  get isFlying(): boolean {
    return this.target.visible;
  }

  /** Whether its end has yet to enter the screen in this lane. */
  blocks(lane: number): boolean {
    // On a screen 1000 wide, a tip 400 wide at x 700 ends at 1100 and blocks its lane; at x 599 it
    // ends at 999 and the lane is free.
    const { x, y, width } = this.target;
    return this.isFlying && y === lane && x + width >= this.screen.width;
  }

  fly(like: VisitRecord, lane: number): void {
    const { target, screen } = this;
    // Has to come first, as it sets the width that the distance is reckoned from. A tip 400 wide
    // on a screen of 1000 covers 1400 units in 14000 ms. Since the speed is the same for all, a
    // later tip never catches up in its lane.
    this.setData(like);
    target.pos(screen.width, lane);
    target.visible = true;
    const duration = ((screen.width + target.width) / FLY_SPEED) * 1000;
    tween(target, { x: -target.width }, duration).once('complete', target, () => {
      target.visible = false;
    });
  }

  private setData(like: VisitRecord): void {
    const [reward] = like.msg_meta.reward_list ?? [];
    const [text, item] = [this.part<Label>('text01'), this.part('boxItem')];
    showHead(this.part('msgHead'), like.user_id, like, 'PetVisitorFlyTipView');
    text.text = PetVisitorMgr.getInstance().getRandomVisitorLikeText();
    item.x = text.x + text.width + GAP;
    item.visible = reward !== undefined;
    // With the text at 96 and 200 wide, the item starts at 312. An item 116 wide makes the tip 444
    // wide; without a reward it ends at 312.
    this.target.width = item.x + (reward ? item.width + GAP : 0);
    if (!reward) return;
    this.part<Image>('imgRewards').skin = ImageUrlMapMgr.getItemImgUrl(reward.type);
    this.part<Label>('textNum').text = `+${toBigNumberShortString(reward.amount)}`;
  }

  private part<T extends Node>(name: string): T {
    return getChildEx<T>(this.target, name)!;
  }
}
