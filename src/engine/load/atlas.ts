import { device } from '../host/device';
import { formatUrl } from './formatUrl';
import type { ImageResource } from './ImageResource';
import { atlasMap, keep } from './resources';
import { atlasUrl, compressedUrl } from './textureForm';
import { discard, makeTexture } from './textureLife';
import type { End, Transfer } from './transfer';

/** An atlas description: the page and rectangle of each image. */
export interface AtlasData {
  frames: Record<
    string,
    {
      /** In pixels of the page `idx`. */
      frame: { x: number; y: number; w: number; h: number; idx?: number };
      /** The frame's offset in the untrimmed image, and that image's size, in design units. */
      spriteSourceSize: { x: number; y: number };
      sourceSize: { w: number; h: number };
    }
  >;
  meta: {
    /** The page files next to the description, separated by commas. */
    image: string;
    /** The prefix of the image paths; defaults to the atlas's folder. */
    prefix?: string;
    /** Pixels per design unit. */
    scale?: number;
  };
}

/** Atlases whose compressed version failed to load; they load uncompressed for the rest of the run. */
export const loadImageTypeResMap = new Map<string, false>();

/** Loads an atlas: the description, then its pages in parallel, and creates a texture for each image. */
export function loadAtlas(transfer: Transfer, path: string, done: End<AtlasData>): void {
  const url = formatUrl(path);
  const compressed = device.loadImageType === 'pvr' && !loadImageTypeResMap.has(url);
  const failed = (error?: string) => {
    if (!compressed) return done(null, error);
    loadImageTypeResMap.set(url, false);
    loadAtlas(transfer, path, done);
  };
  transfer.file(compressed ? atlasUrl(url) : url, false, (text, error) => {
    const atlas = text === null ? null : readAtlas(text as string);
    if (!atlas) return failed(text === null ? error : `${url} describes no atlas.`);
    loadPages(transfer, path, atlas, compressed, (pages, error) => {
      if (!pages) return failed(error);
      cut(atlas, pages, url, folderOf(path));
      done(atlas);
    });
  });
}

function readAtlas(text: string): AtlasData | null {
  try {
    const atlas = JSON.parse(text) as Partial<AtlasData> | null;
    return atlas?.frames && typeof atlas.meta?.image === 'string' ? (atlas as AtlasData) : null;
  } catch {
    return null;
  }
}

const folderOf = (path: string): string => path.slice(0, path.lastIndexOf('/') + 1);

function loadPages(
  transfer: Transfer,
  path: string,
  { meta }: AtlasData,
  compressed: boolean,
  done: End<ImageResource[]>,
): void {
  const names = meta.image.split(',');
  const pages: ImageResource[] = [];
  let left = names.length;
  let over = false;
  for (const [i, name] of names.entries()) {
    const got: End<ImageResource> = (image, error) => {
      if (image) pages[i] = image;
      if (over) {
        if (image) discard(image);
        return;
      }
      if (!image) {
        over = true;
        for (const page of pages) if (page) discard(page);
        return done(null, error);
      }
      left--;
      if (left === 0) done(pages);
    };
    const url = formatUrl(folderOf(path) + name.trim());
    if (compressed) transfer.compressedImage(compressedUrl(url), meta.scale ?? 1, got);
    else transfer.image(url, meta.scale ?? 1, got);
  }
}

function cut({ frames, meta }: AtlasData, pages: ImageResource[], url: string, folder: string): void {
  const parts: string[] = [];
  for (const [name, { frame, spriteSourceSize, sourceSize }] of Object.entries(frames)) {
    const page = pages[frame.idx ?? 0];
    if (!page) continue;
    const part = formatUrl((meta.prefix ?? folder) + name);
    keep(part, makeTexture(page, { frame, offset: spriteSourceSize, size: sourceSize }));
    parts.push(part);
  }
  atlasMap.set(url, parts);
}
