import { perPlayer } from '#core/playerChange';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, Handler, reportError, stage } from '#engine';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { type Ending, openView } from '#scene/view/openView';

/** Above every other page. */
const LAYER = Number.MAX_VALUE;
const HAND_OVER_MS = 100;
/** A page destroyed with its scene sooner than this counts as not seen. */
const GLANCE_MS = 500;

/** A reward to show to the player. */
export interface Award<V extends BaseUIView> {
  Page: PageClass<V>;
  /** Fills and opens the page, which runs `done` when the player closes it. */
  present(view: V, done: Handler): void;
  /** The sender's completion handler. It runs exactly once, even if the page fails. */
  callback?: Handler;
  /** The minimum delay after the previous award. */
  pause?: number;
}

interface Entry {
  readonly pause: number;
  readonly done: Handler;
  open(ended: (how: Ending) => void): void;
  /** The page once it is open, and the time from which it counts as seen. */
  view: BaseUIView | null;
  seenBy: number;
}

/**
 * Shows awards one after another. A failed page or a scene change never blocks the queue: unseen awards are shown in
 * the next scene, except in the login scene, where they wait.
 */
export class AwardQueue {
  private readonly waiting: Entry[] = [];
  private showing: Entry | null = null;

  constructor() {
    stage.on('SCENE_LEFT', this, this.changeScene);
  }

  add<V extends BaseUIView>({ Page, present, callback, pause = HAND_OVER_MS }: Award<V>): void {
    const done = Handler.once(null, () => callback?.run());
    const opened = (view: V) => {
      entry.view = view;
      entry.seenBy = clock.now + GLANCE_MS;
      try {
        present(view, done);
      } catch (error) {
        reportError(error, view);
        view.destroy();
      }
    };
    const entry: Entry = {
      pause,
      done,
      open: (ended) => openView(Page, { layer: LAYER, hidden: true, opened, ended }),
      view: null,
      seenBy: Number.POSITIVE_INFINITY,
    };
    this.waiting.push(entry);
    if (!clock.has(this, this.showNext)) this.showNext();
  }

  private showNext(): void {
    const scene = getRunningScene();
    if (this.showing || !scene || !isStaying(scene) || scene.sceneType === SceneEnum.LOGIN) return;
    const entry = this.waiting.shift();
    if (!entry) return;
    this.showing = entry;
    entry.open((how) => this.goOn(entry, how));
  }

  private goOn(entry: Entry, how: Ending): void {
    this.showing = null;
    const comesAgain = how === 'left' && clock.now < entry.seenBy && !entry.view?.closing;
    if (comesAgain) this.waiting.unshift(entry);
    clock.once(this.waiting[0]?.pause ?? HAND_OVER_MS, this, this.showNext);
    if (!comesAgain) entry.done.run();
  }

  /** Ends the current award, even if the old scene is cached for later. */
  private changeScene(): void {
    this.showing?.view?.destroy();
    clock.once(HAND_OVER_MS, this, this.showNext);
  }
}

export const awardQueue = perPlayer(() => new AwardQueue());
