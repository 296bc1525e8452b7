import type { Filter, WebGLRenderer } from 'pixi.js';

/** The renderer, for code that renders outside the frame loop; null in Node.js. */
export const drawing: { renderer: WebGLRenderer | null } = { renderer: null };

/** Makes a filter use the resolution and antialiasing of its render target. */
export function sharp<F extends Filter>(filter: F): F {
  filter.resolution = 'inherit';
  filter.antialias = 'inherit';
  return filter;
}
