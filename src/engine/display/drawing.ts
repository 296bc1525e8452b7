import type { Filter, WebGLRenderer } from 'pixi.js';

export const drawing = {
  /** The renderer, for code that renders outside the frame loop; null in Node.js. */
  renderer: null as WebGLRenderer | null,
  /** False runs frames without rendering them, for tools that render only the frame they need. */
  everyFrame: true,
};

/** Makes a filter use the resolution and antialiasing of its render target. */
export function sharp<F extends Filter>(filter: F): F {
  filter.resolution = 'inherit';
  filter.antialias = 'inherit';
  return filter;
}
