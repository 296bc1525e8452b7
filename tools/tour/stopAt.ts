import { clock, frames, stage } from '#engine';

/** Lets time go by at once and then stand still, so that a picture shows one moment of a motion. */
export function stopAt(ms: number): void {
  // What isn't seen isn't drawn.
  stage.visible = false;
  clock.advance(ms);
  stage.visible = true;
  frames.rate = 'sleep';
  const draw = () => {
    clock.tick(0);
    requestAnimationFrame(draw);
  };
  draw();
}
