import { perPlayer } from '#core/playerChange';
import type { GuideTaskBase } from './GuideTaskBase';

/** A step of the guide that introduces an item. */
export interface ItemGuide {
  guide_id: number;
  /** Counted from 0. */
  guide_index: number;
  item_type: number;
}

interface GuideTaskClass {
  readonly NAME: string;
  new (): GuideTaskBase;
}

/** The guides that the client decides on, in the order in which they are tried. Features add theirs in `registerHooks`. */
export const guideTaskList: GuideTaskClass[] = [];

/** Starts the guides that the client decides on, and remembers the running item guide. */
export class statesGuideMgr {
  static readonly getInstance = perPlayer(() => new statesGuideMgr());

  curItemGuide: ItemGuide | null = null;
  /** Pushed by the server, but not shown yet. */
  readonly waitingItemGuides: ItemGuide[] = [];
  readonly guideTaskInstanceMap = new Map<string, GuideTaskBase>();

  constructor() {
    for (const Task of guideTaskList) {
      if (this.guideTaskInstanceMap.has(Task.NAME)) continue;
      const task = new Task();
      task.initGuideData();
      this.guideTaskInstanceMap.set(Task.NAME, task);
    }
  }

  /** Starts the first task whose condition holds. Returns whether there was one. */
  triggerPossibleTask(): boolean {
    for (const [name, task] of this.guideTaskInstanceMap) {
      if (task.hasBeenComplete()) this.removeGuideTask(name);
      else if (task.canTrigger()) {
        task.startGuide();
        return true;
      }
    }
    return false;
  }

  removeGuideTask(name: string): void {
    this.guideTaskInstanceMap.get(name)?.remove();
    this.guideTaskInstanceMap.delete(name);
  }
}
