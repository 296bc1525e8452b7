import { Container } from 'pixi.js';
import { app, clock, Node } from '#engine';
import { resourceManager } from '#engine/load/ResourceManager';
import { heap } from './heap';

const GPU_KINDS = ['Buffer', 'Framebuffer', 'Program', 'Renderbuffer', 'Texture', 'VertexArray'] as const;

/**
 * Starts watching what a scene can leave behind. Returns a function that counts the nodes and display objects still in
 * memory, the timers, the images and the GPU objects.
 */
export function watchObjects(): () => Promise<number> {
  const counters = [
    watchChildren(Node.prototype, 'addChildAt'),
    watchChildren(Container.prototype, 'addChild'),
    watchGpuObjects(),
    () => clock.timerCount,
    () => resourceManager.count,
  ];
  return async () => {
    // A weak reference holds its object until the end of the task that made it.
    await new Promise((resolve) => setTimeout(resolve));
    heap();
    return counters.reduce((sum, count) => sum + count(), 0);
  };
}

/** Watches every child that is passed to a method. Returns a function that counts those still in memory. */
function watchChildren<M extends string>(
  prototype: Record<M, (...args: never[]) => unknown>,
  method: M,
): () => number {
  const seen = new WeakSet<object>();
  const watched: WeakRef<object>[] = [];
  const add = prototype[method];
  prototype[method] = function (this: unknown, child, ...rest) {
    if (!seen.has(child)) watched.push(new WeakRef(child));
    seen.add(child);
    return add.call(this, child, ...rest);
  };
  return () => watched.filter((one) => one.deref()).length;
}

function watchGpuObjects(): () => number {
  const gl = app.renderer!.gl as unknown as Record<string, (object?: unknown) => unknown>;
  const live = new Set<unknown>();
  for (const kind of GPU_KINDS) {
    const [create, remove] = [gl[`create${kind}`]!, gl[`delete${kind}`]!];
    gl[`create${kind}`] = () => {
      const object = create.call(gl);
      live.add(object);
      return object;
    };
    gl[`delete${kind}`] = (object) => {
      live.delete(object);
      remove.call(gl, object);
    };
  }
  return () => live.size;
}
