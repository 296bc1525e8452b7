import { Texture } from 'pixi.js';
import { formatUrl } from './formatUrl';
import { imageOf } from './ImageResource';
import { resourceManager } from './ResourceManager';
import { dropTexture } from './textureLife';

/** All loaded resources, by URL. */
export const loadedMap = new Map<string, unknown>();
/** The URLs of each atlas's textures. */
export const atlasMap = new Map<string, string[]>();
const groupMap = new Map<string, Set<string>>();
/** Resources that stay for the whole run. */
const common = new Set<string>();
resourceManager.isCommon = (url) => common.has(url);

/** The resource loaded from a path; undefined if it isn't loaded. */
export function getRes(path: string): unknown {
  return loadedMap.get(formatUrl(path));
}

/** Adds a resource to a group, to be released with it. Resident resources are skipped. */
export function setGroup(path: string, group: string): void {
  const url = formatUrl(path);
  if (common.has(url)) return;
  groupMap.set(group, (groupMap.get(group) ?? new Set()).add(url));
}

/** Makes a resource resident: it is never cleared. */
export function addCommonGroup(path: string): void {
  const url = formatUrl(path);
  if (common.has(url)) return;
  common.add(url);
  for (const members of groupMap.values()) members.delete(url);
}

export function isCommonRes(path: string): boolean {
  return common.has(formatUrl(path));
}

/**
 * Drops a loaded resource. Textures in use stay alive until their last user is gone. `force` frees their GPU memory
 * immediately, unless they are on screen.
 */
export function clearRes(path: string, force = false): void {
  if (force) clearTextureRes(path);
  clearUrl(formatUrl(path));
}

/** Drops every loaded resource of a group. */
export function clearResByGroup(group: string): void {
  const members = groupMap.get(group) ?? [];
  groupMap.delete(group);
  for (const url of members) clearUrl(url);
}

/** Drops everything but resident resources and packaged files. */
export function clearAllRes(): void {
  for (const url of [...atlasMap.keys(), ...loadedMap.keys()]) if (!url.includes('wxlocal')) clearUrl(url);
}

/**
 * Frees the GPU memory of a resource's textures, unless they are on screen. They are uploaded again when next drawn.
 */
export function clearTextureRes(path: string): void {
  const url = formatUrl(path);
  if (common.has(url)) return;
  const images = new Set(
    (atlasMap.get(url) ?? [url]).map((part) => {
      const data = loadedMap.get(part);
      return data instanceof Texture ? imageOf(data) : undefined;
    }),
  );
  for (const image of images) if (!image?.isOnScreen) image?.releaseResource(true);
}

function clearUrl(url: string): void {
  if (common.has(url)) return;
  for (const part of atlasMap.get(url) ?? []) forget(part);
  atlasMap.delete(url);
  forget(url);
}

function forget(url: string): void {
  const data = loadedMap.get(url);
  loadedMap.delete(url);
  if (data instanceof Texture) dropTexture(data);
}

/** Caches a load's result, replacing the previous one. */
export function keep(url: string, data: unknown): void {
  if (loadedMap.get(url) !== data) forget(url);
  loadedMap.set(url, data);
}
