import { getRunningScene } from '#core/scene/currentScene';
import { clock, stage, View } from '#engine';
import { Session } from '#server/Session';
import { around } from './around';
import { isEntering } from './entering';
import { stopwatch } from './stopwatch';

/** Responses and timers fill a page during this many frames after its first. */
const FILLING_FRAMES = 30;

let framesLeft = 0;

/** Whether a page has been built and not drawn yet. */
export const awaitsFirstFrame = (): boolean => framesLeft > FILLING_FRAMES;

/**
 * Times every page that is built from now on, as laps of the stopwatch.
 *
 * The first lap is all work of the main thread from the page's constructor, which runs as soon as its bundle has loaded,
 * to the end of the next frame: building, filling, layout, painting texts, uploading the bundle's images and submitting
 * the frame, with the scene behind the page. Each following frame is a lap too, since texts beyond the paint budget and
 * the server's responses arrive in those.
 *
 * Left out are waiting, the server's work, rasterising, which is the job of a graphics card, and the views that a scene
 * builds behind its loading cover.
 */
export function timeOpenings(): void {
  let page = '';
  stage.on('SCENE_LEFT', stopwatch, () => {
    framesLeft = 0;
  });

  around(View.prototype, 'createChildren', (build, view) => {
    if (isEntering || !getRunningScene()) return build();
    // Further views before the first frame are parts of the page.
    if (!awaitsFirstFrame()) page = view.constructor.name;
    framesLeft = 1 + FILLING_FRAMES;
    stopwatch.start();
    // The page's caller goes on to fill it, until the running script ends.
    queueMicrotask(() => stopwatch.stop());
    build();
  });

  around(clock, 'tick', (tick) => {
    if (framesLeft > 0) stopwatch.start();
    tick();
    if (stopwatch.isRunning) stopwatch.lap(page);
    if (framesLeft > 0) framesLeft--;
  });

  around(Session.prototype, 'receive', (receive) => {
    const { isRunning } = stopwatch;
    stopwatch.stop();
    receive();
    if (isRunning) stopwatch.start();
  });
}
