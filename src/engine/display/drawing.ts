import type { WebGLRenderer } from 'pixi.js';

/** The renderer, for what draws outside the frame; null where nothing is drawn, as in Node.js. */
export const drawing: { renderer: WebGLRenderer | null } = { renderer: null };
