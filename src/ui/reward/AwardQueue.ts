import { perPlayer } from '#core/playerChange';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, Handler, reportError, stage } from '#engine';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { type Ending, openView } from '#scene/view/openView';

/** Above every other page. */
const LAYER = Number.MAX_VALUE;
const HAND_OVER_MS = 100;
/** A page that goes with its scene sooner than this hasn't been seen. */
const GLANCE_MS = 500;

/** A gain that a page tells the player of. */
export interface Award<V extends BaseUIView> {
  Page: PageClass<V>;
  /** Fills and opens the page, which runs `done` when the player closes it. */
  present(view: V, done: Handler): void;
  /** The sender's end handler: it runs once, whatever becomes of the page. */
  callback?: Handler;
  /** How long after the one before it may come. */
  pause?: number;
}

interface Entry {
  readonly pause: number;
  readonly done: Handler;
  open(ended: (how: Ending) => void): void;
  /** Its page, once it is there, and when the player will have seen it. */
  view: BaseUIView | null;
  seenBy: number;
}

/**
 * Shows awards one after another. None holds up the next: not one whose page fails, nor one whose scene is left. Those
 * that haven't been seen by then come up in the next scene; at the login they wait.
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

  /** The old scene may be kept for later, but what it shows now ends. */
  private changeScene(): void {
    this.showing?.view?.destroy();
    clock.once(HAND_OVER_MS, this, this.showNext);
  }
}

export const awardQueue = perPlayer(() => new AwardQueue());
