/*
 * Switches one bed between its empty and its occupied look and runs the puppy's motion. PuppyBeds
 * calls show on every draw, with a puppy or null. At most one head animation is current: animate
 * destroys the old one before it loads the next, and both the idle loop and the birth go through
 * it.
 */
import { type Image, type Node, Timeline } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import { setImage } from '../../components/parts';
import type { PlayerPetData } from '../../model/PlayerPetData';
import { kindRow } from '../../model/tables';

/** One bed: a puppy that looks out of it, or the button to mate. */
export class PuppyBed {
  readonly btnAdd: Node;
  readonly boxPuppy: Node;
  readonly iconPrompt: Node;
  /**
   * Tap handlers in PuppyBeds read this at the moment of the tap, so it must match what the bed
   * shows.
   */
  puppy: PlayerPetData | null = null;
  private readonly head: Image;
  private motion: Timeline | null = null;

  constructor(private readonly node: Node) {
    this.btnAdd = getChildEx(node, 'btnAdd')!;
    this.boxPuppy = getChildEx(node, 'boxPuppy')!;
    this.iconPrompt = getChildEx(node, 'iconPrompt')!;
    this.head = getChildEx(node, 'head')!;
    const swell = { scaleX: 1.1, scaleY: 1.1 };
    new Timeline(node)
      .append(getChildEx(node, 'heart')!, swell, 700, 'sineInOut')
      .beside(this.iconPrompt, swell, 700, 'sineInOut')
      .play(0, true, 'alternate');
  }

  show(puppy: PlayerPetData | null): void {
    // Read before the field is overwritten. The idle loop starts only when an empty bed is filled,
    // so redraws don't restart it, and a change from one puppy to another keeps it running.
    const wasEmpty = !this.puppy;
    this.puppy = puppy;
    this.btnAdd.visible = !puppy;
    this.boxPuppy.visible = !!puppy;
    this.updatePrompt();
    if (!puppy) return void this.motion?.destroy();
    setImage(this.head, kindRow(puppy.getPetType())?.cPuppySrc);
    setImage(getChildEx(this.node, 'foot'), `yard/dogs/${puppy.getPetType()}_foot.png`);
    if (wasEmpty) this.idle();
  }

  updatePrompt(): void {
    this.iconPrompt.visible = this.puppy?.canUpgrade() ?? false;
  }

  /**
   * Plays once and then returns to idling. It replaces the idle loop that show has started just
   * before.
   */
  playBirth(): void {
    this.animate('ani2')
      ?.once('complete', this.node, () => this.idle())
      .play();
  }

  private idle(): void {
    const timeline = this.animate('ani1');
    // A rate between 0.8 and 1.2 keeps neighbouring beds from moving in step.
    if (timeline) timeline.play(0, true).rate = 0.8 + Math.random() * 0.4;
  }

  private animate(name: string): Timeline | null {
    this.motion?.destroy();
    // A timeline can be destroyed halfway, so the head is put back to its plain pose first.
    this.head.scale(1).rotation = 0;
    this.motion = AniProxy.getTimeLineFromAni(
      this.head,
      ResManager.getResDir('ani/puppy.ani'),
      name,
      'box.head',
    );
    return this.motion;
  }
}
