import { Texture } from 'pixi.js';
import { formatUrl } from './formatUrl';
import { imageOf } from './ImageResource';
import { resourceManager } from './ResourceManager';
import { dropTexture } from './textureLife';

/** Everything that has been loaded, by address. */
export const loadedMap = new Map<string, unknown>();
/** The textures of each atlas, by addresses. */
export const atlasMap = new Map<string, string[]>();
const groupMap = new Map<string, Set<string>>();
/** Resources that stay for the whole run. */
const common = new Set<string>();
resourceManager.isCommon = (url) => common.has(url);

/** What was loaded from a path; undefined when nothing was, or it has been cleared. */
export function getRes(path: string): unknown {
  return loadedMap.get(formatUrl(path));
}

/** Puts an address into a group, with which it is released. Resident ones stay out. */
export function setGroup(path: string, group: string): void {
  const url = formatUrl(path);
  if (common.has(url)) return;
  groupMap.set(group, (groupMap.get(group) ?? new Set()).add(url));
}

/** Makes a resource stay for the whole run; no clearing touches it. */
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
 * Drops a loaded resource. Textures that something shows live until nothing does; `force` frees their graphics memory at
 * once unless they are on screen.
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

/** Frees the graphics memory of a resource's textures, unless they are on screen; they come back when they are next drawn. */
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

/** Keeps what a load has brought, in place of what stood there. */
export function keep(url: string, data: unknown): void {
  if (loadedMap.get(url) !== data) forget(url);
  loadedMap.set(url, data);
}
