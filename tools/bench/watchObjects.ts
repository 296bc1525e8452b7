import { Container } from 'pixi.js';
import { app, clock } from '#engine';
import { resourceManager } from '#engine/load/ResourceManager';
import { heap } from './heap';

const GPU_KINDS = ['Buffer', 'Framebuffer', 'Program', 'Renderbuffer', 'Texture', 'VertexArray'] as const;

/**
 * Starts watching what a scene can leave behind. Returns a function that counts the display objects that are still in
 * memory, the timers, the images and the GPU objects.
 */
export function watchObjects(): () => Promise<number> {
  const [displayObjects, gpuObjects] = [watchDisplayObjects(), watchGpuObjects()];
  return async () => {
    // A weak reference holds its object until the end of the task that made it.
    await new Promise((resolve) => setTimeout(resolve));
    heap();
    return displayObjects() + gpuObjects() + clock.timerCount + resourceManager.count;
  };
}

function watchDisplayObjects(): () => number {
  const seen = new WeakSet<Container>();
  const watched: WeakRef<Container>[] = [];
  const { addChild } = Container.prototype;
  Container.prototype.addChild = function (...children) {
    for (const child of children) {
      if (!seen.has(child)) watched.push(new WeakRef(child));
      seen.add(child);
    }
    return addChild.apply(this, children);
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
