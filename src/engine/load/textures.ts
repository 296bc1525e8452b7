import type { Texture } from 'pixi.js';
import type { Claim } from '../kernel/ownership';

export type { Texture } from 'pixi.js';

export interface TextureOptions {
  /** 0 is served first, 4 last; 1 by default. */
  priority?: number;
  /** The group with which the picture is released. */
  group?: string;
  /** The scale at which the file was made, relative to its size on show. */
  scale?: number;
}

/** A loaded picture or atlas part, trimmed and sized in design units; null when it isn't loaded. */
export function getTexture(_path: string): Texture | null {
  return null;
}

/**
 * Gets a picture, loading it when needed; a loaded one comes inside the call. `done` gets null on failure and never
 * runs for an ended owner.
 */
export function requestTexture<O extends object>(
  _path: string,
  _owner: O,
  _done: (this: O, texture: Texture | null) => void,
  _options?: TextureOptions,
): void {}

/** Keeps a loaded picture alive until the claim or its owner ends; for whatever shows it. */
export function holdTexture(_path: string, _owner: object): Claim {
  return { end() {} };
}
