import { loadAll, loadOne } from '../load/load';
import type { TextureOptions } from '../load/textures';
import { Image } from './Image';
import { Node } from './Node';

/** The parts of the Tiled editor's JSON format that are read: an orthogonal map whose tiles are separate images. */
export interface TiledFile {
  /** In tiles. */
  width: number;
  height: number;
  tilewidth: number;
  tileheight: number;
  layers: readonly TiledLayer[];
  tilesets: readonly { firstgid: number; tiles: readonly TiledTile[] }[];
  /** "atlases" lists the atlases to load with the map, joined by commas. */
  properties?: readonly { name: string; value: unknown }[];
}

interface TiledLayer {
  name: string;
  /** A tile layer's tile ids, row by row; 0 is empty. */
  data?: readonly number[];
  /** An object layer's tiles, placed by their bottom left corners. */
  objects?: readonly { gid?: number; x: number; y: number; width: number; height: number }[];
}

interface TiledTile {
  id: number;
  /** Relative to the map file. */
  image: string;
  imagewidth: number;
  imageheight: number;
}

/**
 * A map made with the Tiled editor. Each of its layers is a child, found by name, to which more nodes can be added. The
 * map's viewport starts at its parent's origin, and scrolls without touching any child.
 */
export class TiledMap extends Node {
  constructor() {
    super();
    this.cacheAs = 'normal';
  }

  /** Loads a map with its atlases, and builds its layers. `done` may run synchronously. */
  load<O extends object>(
    path: string,
    owner: O,
    done: (this: O, ok: boolean) => void,
    options: TextureOptions = {},
  ): void {
    const { group, priority } = options;
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    const withFile = (data: unknown) => {
      const file = data as TiledFile | null;
      if (!file?.layers || !file.tilesets) return done.call(owner, false);
      const atlases = String(file.properties?.find(({ name }) => name === 'atlases')?.value ?? '');
      const withAtlases = (ok: boolean) => {
        if (this.destroyed) return;
        if (ok) this.build(file, folder, options);
        done.call(owner, ok);
      };
      const paths = atlases.split(',').flatMap((atlas) => (atlas ? folder + atlas : []));
      loadAll(paths, owner, withAtlases, { group, priority });
    };
    loadOne(path, owner, withFile, { type: 'json', group, priority });
  }

  /** Scrolls so that this point of the map is the viewport's top left corner. */
  moveViewPort(x: number, y: number): void {
    this.pos(-x * this.scaleX, -y * this.scaleY);
  }

  private build(file: TiledFile, folder: string, options: TextureOptions): void {
    const { width, height, tilewidth, tileheight } = file;
    const tiles = new Map(
      file.tilesets.flatMap(({ firstgid, tiles }) => tiles.map((tile) => [firstgid + tile.id, tile])),
    );
    this.destroyChildren();
    this.size(width * tilewidth, height * tileheight);
    for (const { name, data = [], objects = [] } of file.layers) {
      const layer = this.addChild(new Node());
      layer.childName = name;
      const add = (gid: number, left: number, bottom: number, size?: { width: number; height: number }) => {
        const tile = tiles.get(gid);
        if (!tile) return;
        const image = layer.addChild(new Image());
        image.loadOptions = options;
        image.size(size?.width ?? tile.imagewidth, size?.height ?? tile.imageheight);
        image.pos(left, bottom - image.height);
        image.skin = folder + tile.image;
      };
      for (const [i, gid] of data.entries())
        add(gid, (i % width) * tilewidth, (Math.floor(i / width) + 1) * tileheight);
      for (const object of objects) add(object.gid ?? 0, object.x, object.y, object);
    }
  }
}
