import { getRunningScene } from '#core/scene/currentScene';
import { app, type Host, host, stage, useHost } from '#engine';
import { LoginScene } from '#login/LoginScene';
import { loadImage as loadUndecoded } from '../../tour/loadImage';
import { around } from './around';
import { isEntering } from './entering';
import { awaitsFirstFrame } from './timeOpenings';

/**
 * Spares the software graphics card what isn't measured: frames are submitted but not rasterised, and images that are
 * in no page's bundle are neither decoded nor uploaded.
 */
export function useLightGraphics(): void {
  const gl = WebGL2RenderingContext.prototype;
  Object.assign(gl, { drawElements() {}, clear() {}, blitFramebuffer() {} });
  document.head.insertAdjacentHTML('beforeend', '<style>canvas { display: none }</style>');

  const loadDecoded = host.loadImage!;
  const loadImage: Host['loadImage'] = (...args) => (isUntimed() ? loadUndecoded! : loadDecoded)(...args);
  useHost({ loadImage });
  around(gl, 'texImage2D', (upload, _, args) => args.at(-1) instanceof HTMLImageElement || upload());
  stage.once('SCENE_ENTERED', gl, growTransferBuffer);
}

/**
 * Whether an image that is requested now is a scene's, or one that a page requests once it is built. In the game, such an
 * image arrives after the page's first frame; here the clock waits for it.
 */
function isUntimed(): boolean {
  return isEntering || getRunningScene() instanceof LoginScene || awaitsFirstFrame();
}

/** The skipped uploads would have grown the browser's buffer for uploads to its full size. */
export function growTransferBuffer(): void {
  const gl = app.renderer!.gl;
  const bound = gl.getParameter(gl.TEXTURE_BINDING_2D);
  // One upload of nearly the buffer's 16 MB. Many small ones grow it only while the graphics card lags behind.
  const [width, height] = [2048, 2040];
  const pixels = new Uint8Array(width * height * 4);
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture());
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  gl.bindTexture(gl.TEXTURE_2D, bound);
}
