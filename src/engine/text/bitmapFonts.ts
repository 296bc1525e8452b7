import { release } from '../kernel/ownership';
import { parsers } from '../load/Loader';
import { loadUntilDone } from '../load/load';
import { clearRes } from '../load/resources';
import { holdTexture, requestTexture, type Texture } from '../load/textures';
import { fontChanges } from './fontChanges';

/** A glyph's rectangle in the font's image and its metrics in a line, in page units. */
export interface Glyph {
  x: number;
  y: number;
  width: number;
  height: number;
  xOffset: number;
  yOffset: number;
  xAdvance: number;
}

interface FontDescription {
  /** The size at which the letters were drawn. */
  size: number;
  lineHeight: number;
  /** Image pixels per unit. */
  scale: number;
  glyphs: Map<string, Glyph>;
}

/** A font whose glyphs are images. Labels select it by name like any other font. */
export interface BitmapFont extends FontDescription {
  texture: Texture;
}

const fonts = new Map<string, BitmapFont & { path: string }>();

export function getBitmapFont(name: string): BitmapFont | undefined {
  return fonts.get(name);
}

/**
 * Loads a `.fnt` file and the `.png` next to it, and registers the font under a name. `done` gets whether that
 * succeeded. An already registered font is left unchanged.
 */
export function registerBitmapFont<O extends object>(
  name: string,
  path: string,
  owner: O,
  done: (this: O, ok: boolean) => void = () => {},
): void {
  const isRegistered = () => fonts.get(name)?.path === path;
  if (isRegistered()) return done.call(owner, true);
  const page = pageOf(path);
  loadUntilDone(path, owner, (data) => {
    if (!data) return done.call(owner, false);
    const description = data as FontDescription;
    const drawn = (texture: Texture | null) => {
      if (texture && !isRegistered()) {
        unregisterBitmapFont(name);
        const font = { ...description, texture, path };
        fonts.set(name, font);
        // Keep the texture until the font is unregistered, regardless of who loaded it.
        holdTexture(page, font);
        fontChanges.count++;
      }
      done.call(owner, texture !== null);
    };
    requestTexture(page, owner, drawn, { scale: description.scale });
  });
}

/** Unregisters a font and releases its texture. */
export function unregisterBitmapFont(name: string): void {
  const font = fonts.get(name);
  if (!font) return;
  fonts.delete(name);
  fontChanges.count++;
  release(font);
  clearRes(font.path);
  clearRes(pageOf(font.path));
}

const pageOf = (path: string): string => path.replace(/\.fnt$/, '.png');

/**
 * Parses an XML font description: flat elements with numeric attributes, in image pixels. The `scale` attribute of
 * the `common` element gives the pixels per unit.
 */
function readFont(xml: string): FontDescription | null {
  const elements = [...xml.matchAll(/<(info|common|char)\s([^>]*)>/g)].map(([, element, attributes = '']) => {
    const values = new Map(
      [...attributes.matchAll(/(\w+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
    );
    return { element, value: (key: string) => Number(values.get(key) ?? 0) };
  });
  const find = (name: string) => elements.find(({ element }) => element === name);
  const common = find('common')?.value;
  const scale = common?.('scale') || 1;
  const glyphs = new Map<string, Glyph>();
  for (const { element, value } of elements) {
    if (element !== 'char') continue;
    glyphs.set(String.fromCodePoint(value('id')), {
      x: value('x') / scale,
      y: value('y') / scale,
      width: value('width') / scale,
      height: value('height') / scale,
      xOffset: value('xoffset') / scale,
      yOffset: value('yoffset') / scale,
      xAdvance: value('xadvance') / scale,
    });
  }
  if (glyphs.size === 0) return null;
  const lineHeight = (common?.('lineHeight') ?? 0) / scale;
  const size = Math.abs(find('info')?.value('size') ?? 0) / scale || lineHeight;
  return { size, lineHeight, scale, glyphs };
}

parsers.set('font', (file, done, path) => {
  const font = readFont(file as string);
  done(font, font ? undefined : `${path} describes no font.`);
});
