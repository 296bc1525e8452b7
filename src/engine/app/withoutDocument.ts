import { type Adapter, DOMAdapter, type ICanvas } from 'pixi.js';
import { host } from '../host/Host';

/** Gives PixiJS a DOM adapter for hosts without a document. It needs no loading functions: the engine has its own. */
export function adaptRenderer(canvas: HTMLCanvasElement): void {
  // PixiJS listens for a lost context, but a host's canvas has no events.
  canvas.addEventListener ??= () => {};
  const createCanvas = (width = 1, height = 1) => host.createCanvas!(width, height) as ICanvas;
  const missing = () => {
    throw new Error('This host has no document.');
  };
  const adapter: Adapter = {
    createCanvas,
    createImage: missing,
    getCanvasRenderingContext2D: () => globalThis.CanvasRenderingContext2D ?? class {},
    getWebGLRenderingContext: () => globalThis.WebGLRenderingContext ?? class {},
    getNavigator: () => navigator,
    getBaseUrl: () => '',
    getFontFaceSet: () => null,
    fetch: missing,
    parseXML: missing,
  };
  DOMAdapter.set(adapter);
}
