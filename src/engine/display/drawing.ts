import type { Filter, WebGLRenderer } from 'pixi.js';

/** The renderer, for what draws outside the frame; null where nothing is drawn, as in Node.js. */
export const drawing: { renderer: WebGLRenderer | null } = { renderer: null };

/** As fine as the screen it ends on. */
export function sharp<F extends Filter>(filter: F): F {
  filter.resolution = 'inherit';
  filter.antialias = 'inherit';
  return filter;
}
