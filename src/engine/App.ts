import 'pixi.js/filters';
import 'pixi.js/graphics';
import 'pixi.js/mesh';
import { WebGLRenderer } from 'pixi.js';
import { driveFrames } from './app/frames';
import { keepTablesSmall } from './app/rendererTables';
import { fitScreen, type ScreenMode, screen, toStage } from './app/screen';
import { statistics } from './app/statistics';
import { adaptRenderer } from './app/withoutDocument';
import { drawing } from './display/drawing';
import { dropDestroyedSources } from './display/instructions';
import { device } from './host/device';
import { host } from './host/Host';
import { pointer } from './input/pointer';
import { clock } from './kernel/Clock';
import { uploadInStripsOnChromium } from './load/stripUploader';
import { uploadNext } from './load/uploads';
import { stage } from './Stage';
import { paintBudget } from './text/paintBudget';

declare module './kernel/Events' {
  interface Events {
    /** The client has moved to the foreground or the background. */
    visibilitychange: [visible: boolean];
  }
}

/** A higher device pixel ratio lowers the frame rate without a visible gain. */
const MAX_RESOLUTION = 2;

export interface AppOptions {
  mode?: ScreenMode;
  /** The background colour. */
  background?: number;
}

/** The running client: its renderer (null on a host without a canvas) and how the stage fits the screen. */
export const app: { renderer: WebGLRenderer | null; mode: ScreenMode } = { renderer: null, mode: 'full' };

/** Starts the renderer and the clock. In Node.js everything runs except rendering. */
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
  if (typeof document === 'undefined') adaptRenderer(canvas);
  uploadInStripsOnChromium();
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    ...stageOnScreen(),
    background,
    antialias: true,
    // The imports above are the only renderer extensions that the client needs.
    manageImports: false,
    // Textures belong to the resource manager.
    gcActive: false,
    powerPreference: 'high-performance',
  });
  // PixiJS's texture GC is off, so its timestamps can hold our frame number: the frame a texture was last drawn in.
  Object.defineProperty(renderer.gc, 'now', { get: () => clock.frame, set: () => {} });
  // The scheduler has no work without the GC, but would still request animation frames.
  renderer.scheduler.destroy();
  keepTablesSmall(renderer);
  const { astc, etc } = renderer.context.extensions;
  device.textureFormats = [astc && 'astc', etc && 'etc2'].filter((family) => typeof family === 'string');
  statistics.watch(renderer.gl);
  app.renderer = renderer;
  drawing.renderer = renderer;
  const render = () => renderer.render(stage.display);
  clock.each('draw', () => {
    dropDestroyedSources(stage.display);
    if (!drawing.everyFrame || renderer.context.isLost) return;
    paintBudget.limit(render);
    uploadNext();
  });
}

/** The stage's size and resolution on the current screen. */
function stageOnScreen(): { width: number; height: number; resolution: number } | null {
  const size = host.screenSize?.();
  if (!size) return null;
  const { width, height } = fitScreen(size, app.mode);
  return { width, height, resolution: screen.scale * Math.min(size.pixelRatio, MAX_RESOLUTION) };
}

/** Resizes the stage to the current screen; its `resize` event makes the scenes lay out again. */
function fitStage(): void {
  const size = stageOnScreen();
  if (!size) return;
  const { width, height, resolution } = size;
  const { renderer } = app;
  if (renderer) {
    renderer.resize(width, height, resolution);
    placeCanvas(renderer.canvas);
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
