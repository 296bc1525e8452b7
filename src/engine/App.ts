import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import { WebGLRenderer } from 'pixi.js';
import { driveFrames } from './app/frames';
import { fitScreen, type ScreenMode, screen, toStage } from './app/screen';
import { statistics } from './app/statistics';
import { adaptRenderer } from './app/withoutDocument';
import { drawing } from './display/drawing';
import { device } from './host/device';
import { host } from './host/Host';
import { pointer } from './input/pointer';
import { clock } from './kernel/Clock';
import { stage } from './Stage';

declare module './kernel/Events' {
  interface Events {
    /** The client has come to the front of the screen, or left it. */
    visibilitychange: [visible: boolean];
  }
}

/** More device pixels than this cost frames and show nothing. */
const MAX_RESOLUTION = 2;

export interface AppOptions {
  mode?: ScreenMode;
  /** Behind everything. */
  background?: number;
}

/** The running client: its renderer, which a host without a canvas lacks, and the fit of the stage to the screen. */
export const app: { renderer: WebGLRenderer | null; mode: ScreenMode } = { renderer: null, mode: 'full' };

/** Starts drawing and the clock. In Node.js everything runs all the same, drawing aside. */
export async function startApp({ mode = 'full', background = 0xfff6e3 }: AppOptions = {}): Promise<void> {
  app.mode = mode;
  const canvas = host.mainCanvas?.();
  if (canvas) await startDrawing(canvas, background);
  fitStage();
  host.onResize?.(fitStage);
  host.onVisibility?.((visible) => stage.event('visibilitychange', visible));
  host.onPointer?.((event) => pointer.push({ ...event, ...toStage(event.x, event.y) }));
  driveFrames();
}

async function startDrawing(canvas: HTMLCanvasElement, background: number): Promise<void> {
  if (typeof document === 'undefined') adaptRenderer();
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    ...stageOnScreen(),
    background,
    antialias: true,
    // What is imported above is all that the client draws with.
    manageImports: false,
    // Textures belong to the resource manager.
    gcActive: false,
    powerPreference: 'high-performance',
  });
  // Its collection is off, so its time stamps may count our frames: they tell when a texture was last drawn.
  Object.defineProperty(renderer.gc, 'now', { get: () => clock.frame, set: () => {} });
  // It has nothing to do then, and would still ask for frames of its own.
  renderer.scheduler.destroy();
  const { astc, etc } = renderer.context.extensions;
  device.textureFormats = [astc && 'astc', etc && 'etc2'].filter((family) => typeof family === 'string');
  statistics.watch(renderer.gl as WebGL2RenderingContext);
  app.renderer = renderer;
  drawing.renderer = renderer;
  clock.each('draw', () => {
    if (!renderer.context.isLost) renderer.render(stage.display);
  });
}

/** The size of the stage on the present screen, and how finely it is drawn there. */
function stageOnScreen(): { width: number; height: number; resolution: number } | null {
  const size = host.screenSize?.();
  if (!size) return null;
  const { width, height } = fitScreen(size, app.mode);
  return { width, height, resolution: screen.scale * Math.min(size.pixelRatio, MAX_RESOLUTION) };
}

/** Gives the stage its size on the present screen; its `resize` event lays the scenes out anew. */
function fitStage(): void {
  const size = stageOnScreen();
  if (!size) return;
  const { width, height, resolution } = size;
  const { renderer } = app;
  if (renderer) {
    renderer.resize(width, height, resolution);
    placeCanvas(renderer.canvas as HTMLCanvasElement);
  }
  stage.size(width, height);
}

function placeCanvas({ style }: HTMLCanvasElement): void {
  if (!style) return;
  style.position = 'fixed';
  style.left = `${screen.left}px`;
  style.top = `${screen.top}px`;
  style.width = `${screen.width}px`;
  style.height = `${screen.height}px`;
}
