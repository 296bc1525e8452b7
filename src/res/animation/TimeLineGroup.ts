import { EventDispatcher, isEnded, type Node, Timeline } from '#engine';

/** Plays a subtree's timelines as one. Each pass lasts as long as the longest, and emits 'complete' once. */
abstract class TimeLineGroup extends EventDispatcher {
  destroyed = false;
  /** Members that have ended since the last 'complete'. */
  completeIndex = 0;
  loop = false;
  protected readonly members: Timeline[];

  constructor(
    readonly root: Node | null,
    timelines: readonly Timeline[],
  ) {
    super();
    // An empty group must still complete, so that listeners don't wait forever.
    this.members = timelines.length > 0 ? [...timelines] : [new Timeline()];
    const longest = Math.max(...this.members.map(({ cursor }) => cursor));
    for (const member of this.members) {
      member.cursor = longest;
      member.on('complete', this, this.onMemberComplete);
    }
  }

  play(loop = false): void {
    if (this.destroyed) return;
    if (!this.root || isEnded(this.root)) {
      this.destroy();
      return;
    }
    this.loop = loop;
    this.completeIndex = 0;
    for (const member of this.members) member.play(0, loop);
  }

  /** Stops and rewinds to the start. */
  stop(): void {
    for (const member of this.members) member.reset();
  }

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    for (const member of this.members) member.destroy();
    this.members.length = 0;
    this.offAll();
  }

  private onMemberComplete(): void {
    this.completeIndex++;
    if (this.completeIndex < this.members.length) return;
    this.completeIndex = 0;
    this.event('complete');
  }
}

/** The timelines of nodes found by name. Those that only set values are left out, unless all do. */
export class TimeLineList extends TimeLineGroup {
  constructor(root: Node | null, timelines: readonly Timeline[]) {
    const moving = timelines.filter(({ frames }) => frames > 0);
    super(root, moving.length > 0 ? moving : timelines);
  }
}

/** The timelines of nodes matched by child index. */
export class AllChildsTimeLine extends TimeLineGroup {}
