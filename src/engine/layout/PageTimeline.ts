/*
 * Turns layout keyframes into the tracks of a playable timeline. The timelines of one page share a
 * node map and an array of siblings. The first `play` or `goto` builds the tracks; `play` also
 * marks the matching tracks of running siblings as yielded to the timeline that starts.
 */
import type { Node } from '../display/Node';
import { easeOf } from '../motion/eases';
import { Timeline } from '../motion/Timeline';
import { Track } from '../motion/Track';
import type { Keyframe, Layout, LayoutAnimation } from './Layout';
import { remember } from './remember';

/** A page's nodes by `compId`. */
export type AnimatedNodes = ReadonlyMap<number, Node>;

/** A page timeline, defined by keyframes in the layout. On starting, it takes over properties from running ones. */
export class PageTimeline extends Timeline {
  private loaded = false;

  constructor(
    page: Node,
    private readonly animation: LayoutAnimation,
    private readonly nodes: AnimatedNodes,
    private readonly siblings: readonly PageTimeline[],
  ) {
    super(page, 1000 / animation.frameRate);
    this.cursor = lastFrame(animation) * this.frameMs;
  }

  /**
   * Loading comes first because siblings compare their tracks with this timeline's; with none
   * built yet, they would yield nothing.
   */
  override play(...how: Parameters<Timeline['play']>): this {
    this.load();
    for (const sibling of this.siblings) {
      if (sibling !== this && sibling.isPlaying) sibling.yieldTo(this);
    }
    return super.play(...how);
  }

  override goto(position: number | string): this {
    this.load();
    return super.goto(position);
  }

  /** Builds the steps lazily, since many timelines never play. */
  private load(): void {
    if (this.loaded) return;
    this.loaded = true;
    for (const { target, keyframes } of this.animation.nodes) {
      const node = this.nodes.get(target);
      if (!node) continue;
      for (const [property, frames] of Object.entries(keyframes)) {
        const track = new Track(node, property);
        this.tracks.push(track);
        this.write(track, frames);
      }
    }
  }

  /**
   * Keyframes must be in ascending order, as each segment starts where the previous one ended. At
   * 40 ms per frame, keyframes 0, 10 and 15 give 0 to 0, 0 to 400 and 400 to 600 ms; `tween:
   * false` on the last makes it a jump at 600.
   */
  private write(track: Track, keyframes: readonly Keyframe[]): void {
    let start = 0;
    for (const { index, value, tweenMethod, tween, label } of keyframes) {
      const end = index * this.frameMs;
      track.add(tween === false ? end : start, end, value, easeOf(tweenMethod));
      // A label that occurs in several tracks keeps the time of its first occurrence.
      if (label && !this.labels.has(label)) this.labels.set(label, end);
      start = end;
    }
  }

  private yieldTo(other: PageTimeline): void {
    for (const track of this.tracks) {
      if (other.tracks.some((one) => one.target === track.target && one.property === track.property)) {
        track.yieldedTo = other;
      }
    }
  }
}

/** The timelines of a page by their names. */
export function timelinesOf(
  page: Node,
  { animations = [] }: Layout,
  nodes: AnimatedNodes,
): Map<string, PageTimeline> {
  const siblings: PageTimeline[] = [];
  // The array is passed on while it is still being filled; `play` reads it later, when it holds
  // all the page's timelines, including the one playing.
  for (const animation of animations) siblings.push(new PageTimeline(page, animation, nodes, siblings));
  return new Map(animations.map(({ name }, index) => [name, siblings[index]!]));
}

const lastFrame = remember((animation: LayoutAnimation): number => {
  const chains = animation.nodes.flatMap(({ keyframes }) => Object.values(keyframes));
  // Relies on each chain ending with its highest index: chains ending at 12 and 30 give 30.
  // Without keyframes the result is 0.
  return Math.max(0, ...chains.map((keyframes) => keyframes.at(-1)?.index ?? 0));
});
