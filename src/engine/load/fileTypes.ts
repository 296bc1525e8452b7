const BY_EXTENSION: Record<string, string> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  bmp: 'image',
  gif: 'image',
  svg: 'image',
  pvr: 'pvr',
  ktx: 'ktx',
  pkm: 'pkm',
  atlas: 'atlas',
  plf: 'plf',
  json: 'json',
  ani: 'json',
  fnt: 'font',
  xml: 'xml',
  mp3: 'sound',
  m4a: 'sound',
  wav: 'sound',
  ogg: 'sound',
  ttf: 'ttf',
  otf: 'ttf',
  woff: 'ttf',
  woff2: 'ttf',
  sk: 'arraybuffer',
  bin: 'arraybuffer',
};

/** A URL's file extension, in lower case. */
export function extensionOf(url: string): string {
  const [path] = url.split(/[?#]/, 1);
  return path!.slice(path!.lastIndexOf('.') + 1).toLowerCase();
}

/** The load type of a URL. The extension of a compressed texture overrides the requested type. */
export function loadTypeOf(url: string, requested?: string): string {
  if (url.startsWith('data:image')) return 'image';
  const known = BY_EXTENSION[extensionOf(url)];
  return known === 'pvr' || known === 'ktx' ? known : (requested ?? known ?? 'text');
}

/** Whether a load type is an image type. */
export const isImageType = (type: string | undefined): boolean => type?.includes('image') === true;

const BINARY = new Set(['arraybuffer', 'pvr', 'ktx', 'pkm', 'sound', 'ttf']);
const JSON_TYPES = new Set(['json', 'atlas', 'plf']);

export const isBinaryType = (type: string): boolean => BINARY.has(type);
export const isJsonType = (type: string): boolean => JSON_TYPES.has(type);
