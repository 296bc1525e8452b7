import { clock, pointer } from '#engine';

const PAUSE_MS = 4000;

/** Blocks touch input on low-end devices for `delay` ms while they are overloaded. 0 unblocks it immediately. */
export function pausePlayerMouiseEnable(delay = PAUSE_MS): void {
  clock.clear(pointer, enable);
  pointer.playerMouseEnable = delay <= 0;
  if (delay > 0) clock.once(delay, pointer, enable);
}

function enable(): void {
  pointer.playerMouseEnable = true;
}
