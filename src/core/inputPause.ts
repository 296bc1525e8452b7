import { clock, pointer } from '#engine';

const PAUSE_MS = 4000;

/** Keeps weak devices from taking touches for a time, while they have more to do than they can. 0 ends that at once. */
export function pausePlayerMouiseEnable(delay = PAUSE_MS): void {
  clock.clear(pointer, enable);
  pointer.playerMouseEnable = delay <= 0;
  if (delay > 0) clock.once(delay, pointer, enable);
}

function enable(): void {
  pointer.playerMouseEnable = true;
}
