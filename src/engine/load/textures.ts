import { Texture } from 'pixi.js';
import type { Claim } from '../kernel/ownership';
import { formatUrl, urls } from './formatUrl';
import { loadUntilDone } from './load';
import { atlasMap, getRes, loadedMap } from './resources';
import { hold } from './textureLife';

export type { Texture } from 'pixi.js';

export interface TextureOptions {
  /** 0 is served first, 4 last; 1 by default. */
  priority?: number;
  /** The group with which the image is released. */
  group?: string;
  /** The file's scale relative to its displayed size. */
  scale?: number;
  /** Keeps the image smooth where it is shown at less than half its size. */
  mipmaps?: boolean;
  /** 1 keeps the file out of the host's persistent file cache. */
  saveMode?: 0 | 1;
}

/** The texture of a loaded image or atlas frame, sized in design units; null when it isn't loaded. */
export function getTexture(path: string): Texture | null {
  const data = getRes(path);
  return data instanceof Texture ? data : null;
}

type TextureCallback<O> = (this: O, texture: Texture | null) => void;

/**
 * Gets a texture, loading its file or atlas if needed. `done` gets null on failure. It is called synchronously for a
 * loaded texture, and never for a destroyed owner.
 */
export function requestTexture<O extends object>(
  path: string,
  owner: O,
  done: TextureCallback<O>,
  options: TextureOptions = {},
): void {
  const { scale, ...rest } = options;
  const loaded = (data: unknown) => done.call(owner, data instanceof Texture ? data : null);
  const loadFile = () => loadUntilDone(path, owner, loaded, { ...rest, type: 'image', srcScaleRate: scale });
  const atlas = getTexture(path) ? null : urls.atlasOf(path);
  if (!atlas || getRes(atlas)) loadFile();
  else loadUntilDone(atlas, owner, loadFile, { priority: rest.priority, group: rest.group });
}

const NOTHING: Claim = { end() {} };

/** Keeps a loaded texture alive until the claim ends or its owner is released. */
export function holdTexture(path: string, owner: object): Claim {
  const texture = getTexture(path);
  return texture ? hold(texture, owner) : NOTHING;
}

/** The textures of a loaded atlas, in order, kept alive until the owner is released. */
export function atlasTextures(path: string, owner: object): Texture[] {
  const textures = (atlasMap.get(formatUrl(path)) ?? []).map((url) => loadedMap.get(url) as Texture);
  for (const texture of textures) hold(texture, owner);
  return textures;
}
