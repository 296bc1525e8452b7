// The entry script of the journeys: the game itself, and what they find its controls and read its texts with.
import '../src/main';
import { app, clock, type Point } from '#engine';
import { drawing } from '#engine/display/drawing';
import { findControl, textsOn } from './findControl';

/** Software rendering is slow, so only one frame in this many is drawn. */
const DRAWN_FRAME = 60;
/** A control is at rest when it has moved less than `DRIFT` pixels in this many frames. */
const REST_FRAMES = 8;
const DRIFT = 3;

declare global {
  /** Finds the first of the named controls that a player can tap, if it is at rest. */
  var locate: (names: readonly string[]) => Promise<Point | undefined>;
  /** All texts on the screen, or on the first visible node with this name. */
  var readTexts: (name?: string) => string[];
}

globalThis.readTexts = textsOn;

globalThis.locate = async (names) => {
  const from = findControl(names);
  for (let frame = 0; frame < REST_FRAMES; frame++) await new Promise(requestAnimationFrame);
  const to = findControl(names);
  return from && to && Math.hypot(to.x - from.x, to.y - from.y) < DRIFT ? to : undefined;
};

clock.each('sync', () => {
  drawing.everyFrame = clock.frame % DRAWN_FRAME === 0;
  // A software renderer samples every texture of a batch for every pixel.
  if (app.renderer) app.renderer.limits.maxBatchableTextures = 1;
});
