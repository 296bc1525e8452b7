import { Container, Sprite, Texture } from 'pixi.js';
import { app } from '#engine';

/** Copies the images of a map into plain PixiJS. Returns one frame of scrolling them. */
export function bareMap(map: Container): () => void {
  const root = new Container();
  const world = root.addChild(new Container());
  const copy = (from: Container) => {
    const { texture } = from as Sprite;
    if (texture && texture !== Texture.EMPTY) world.addChild(new Sprite({ texture, x: from.x, y: from.y }));
    for (const child of from.children) copy(child);
  };
  copy(map);
  let frame = 0;
  return () => {
    world.x = 200 * Math.sin(frame++ / 18);
    app.renderer!.render(root);
  };
}
