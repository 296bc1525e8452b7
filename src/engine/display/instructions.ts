import type { Container, TextureSource } from 'pixi.js';

let isStale = false;

/** Forces a rebuild of the render instructions of a container and of the render groups below it. */
export function invalidateInstructions(container: Container): void {
  const group = container.renderGroup ?? container.parentRenderGroup;
  if (group) group.structureDidChange = true;
  for (const child of container.children) invalidateInstructions(child);
}

/**
 * Destroys a texture's source. A batch keeps binding the sources that its sprites once showed until it is rebuilt, and a
 * destroyed one would throw in every frame.
 */
export function destroySource(source: TextureSource): void {
  source.destroy();
  isStale = true;
}

/** Call before drawing a frame. */
export function dropDestroyedSources(root: Container): void {
  if (isStale) invalidateInstructions(root);
  isStale = false;
}
