import { Container, Sprite, Texture } from 'pixi.js';
import { app } from '#engine';

/**
 * Copies every visible image and text of a scene into plain PixiJS sprites, in the same order and places. Returns one
 * frame of scrolling those of its map. The copy has no render groups, so it recomputes every sprite that moves.
 */
export function bareMap(scene: Container, map: Container): () => void {
  const root = new Container();
  const world = root.addChild(new Container());
  const copy = (from: Container, into: Container) => {
    if (!from.visible) return;
    const { texture } = from as Sprite;
    if (texture instanceof Texture && texture !== Texture.EMPTY)
      into.addChild(new Sprite(texture)).setFromMatrix(from.getGlobalTransform());
    for (const child of from.children) copy(child, child === map ? world : into);
  };
  copy(scene, root);
  let frame = 0;
  return () => {
    world.x = 200 * Math.sin(frame++ / 18);
    app.renderer!.render(root);
  };
}
