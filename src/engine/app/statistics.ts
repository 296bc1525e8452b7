import { clock } from '../kernel/Clock';
import { resourceManager } from '../load/ResourceManager';
import { stage } from '../Stage';

declare module '../kernel/Events' {
  interface Events {
    /** The last frame's draw calls, sent once a second while statistics are enabled. */
    set_draw_call: [calls: number];
  }
}

const PERIOD_MS = 1000;

/** Rendering statistics of the last second. Collected only after `enable`. */
class Statistics {
  fps = 0;
  /** Triangles of the last frame. */
  triangles = 0;
  drawCalls = 0;

  private enabled = false;
  private gl: WebGL2RenderingContext | null = null;
  private frames = 0;
  private since = 0;
  private frameTriangles = 0;
  private frameCalls = 0;

  /** Bytes of GPU memory used by textures. */
  get memory(): number {
    return resourceManager.memorySize;
  }

  /** Sets the WebGL context to measure. Called by `startApp`. */
  watch(gl: WebGL2RenderingContext): void {
    this.gl = gl;
    if (this.enabled) this.countCalls(gl);
  }

  enable(): void {
    if (this.enabled) return;
    this.enabled = true;
    this.since = clock.now;
    if (this.gl) this.countCalls(this.gl);
    clock.each('draw', () => this.endFrame());
  }

  private countCalls(gl: WebGL2RenderingContext): void {
    const count = (mode: number, vertices: number) => {
      this.frameCalls++;
      if (mode === gl.TRIANGLES) this.frameTriangles += vertices / 3;
      else if (mode === gl.TRIANGLE_STRIP) this.frameTriangles += vertices - 2;
    };
    const { drawElements, drawArrays } = gl;
    gl.drawElements = (mode, vertices, type, offset) => {
      count(mode, vertices);
      drawElements.call(gl, mode, vertices, type, offset);
    };
    gl.drawArrays = (mode, first, vertices) => {
      count(mode, vertices);
      drawArrays.call(gl, mode, first, vertices);
    };
  }

  private endFrame(): void {
    this.frames++;
    this.triangles = this.frameTriangles;
    this.drawCalls = this.frameCalls;
    this.frameTriangles = this.frameCalls = 0;
    const passed = clock.now - this.since;
    if (passed < PERIOD_MS) return;
    this.fps = Math.round((this.frames * 1000) / passed);
    this.frames = 0;
    this.since = clock.now;
    stage.event('set_draw_call', this.drawCalls);
  }
}

export const statistics = new Statistics();
