import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';

/** Keeps the cover of `index.html` visible, in place of the empty canvas, until the first scene has something to draw. */
export function keepCoverUntilFirstPage(): void {
  const cover = globalThis.document?.getElementById?.('cover');
  if (!cover) return;
  const { classList } = document.documentElement;
  classList.add('starting');
  const stop = clock.each('draw', () => {
    if (!getRunningScene()?.children.length) return;
    stop();
    classList.remove('starting');
    cover.remove();
  });
}
