/*
 * Turns markup into a flat list of parts, each carrying its complete style. One pass over the
 * tokens tracks the current style, while a stack holds those of the enclosing elements: an opening
 * element pushes the current style and derives its own from it, and a closing one pops.
 */
import type { TextStyle } from './TextStyle';

/** A run of marked-up text in one style, or an image, whose size is optional. */
export interface HtmlPart {
  text: string;
  style: TextStyle;
  image?: { skin: string; width?: number; height?: number };
}

/**
 * The last alternative keeps a `<` that starts no element: `1 < 2` gives `1 `, `<` and ` 2`.
 */
const TOKEN = /<(\/?)([a-z]+)\b([^>]*)>|[^<]+|</gi;
const ATTRIBUTE = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
const ENTITIES = new Map(
  Object.entries({ lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' }),
);

/**
 * Parses `<span style>`, `<b>`, `<br>` and `<img src width height>`; of other elements only the text is kept.
 * Callers must escape player input before putting it into markup.
 */
export function readHtml(html: string, base: TextStyle): HtmlPart[] {
  const parts: HtmlPart[] = [];
  const outer: TextStyle[] = [];
  let style = base;
  for (const [token, closing, name, rest = ''] of html.matchAll(TOKEN)) {
    const element = name?.toLowerCase();
    if (!element) parts.push({ text: plain(token), style });
    else if (element === 'br') parts.push({ text: '\n', style });
    else if (element === 'img') parts.push({ text: '', style, image: parseImage(rest) });
    else if (closing) style = outer.pop() ?? base;
    else if (!rest.endsWith('/')) {
      // Pushed even if the style stays the same, since a closing element pops without comparing
      // names.
      outer.push(style);
      style = element === 'b' ? { ...style, bold: true } : styled(style, attributes(rest).get('style') ?? '');
    }
  }
  return parts;
}

function attributes(text: string): Map<string, string> {
  const found = new Map<string, string>();
  for (const [, name, ...values] of text.matchAll(ATTRIBUTE)) {
    // Decoded before the style is split at semicolons, so `&quot;` around a font name doesn't cut
    // its rule in two.
    found.set(name!.toLowerCase(), plain(values.find((value) => value !== undefined) ?? ''));
  }
  return found;
}

function parseImage(rest: string): HtmlPart['image'] {
  const values = attributes(rest);
  // `40px` gives 40; zero or a value without a number counts as no size.
  const length = (name: string) => Number.parseFloat(values.get(name) ?? '') || undefined;
  return { skin: values.get('src') ?? '', width: length('width'), height: length('height') };
}

function styled(style: TextStyle, css: string): TextStyle {
  const next = { ...style };
  for (const rule of css.split(';')) {
    const colon = rule.indexOf(':');
    const value = rule.slice(colon + 1).trim();
    if (colon < 0 || !value) continue;
    const name = rule.slice(0, colon).trim().toLowerCase();
    if (name === 'color') next.color = value;
    else if (name === 'font-family') next.font = value.replace(/["']/g, '');
    else if (name === 'font-size') next.size = Number.parseFloat(value) || next.size;
    else if (name === 'font-weight') next.bold = value === 'bold' || Number(value) >= 600;
  }
  return next;
}

function plain(text: string): string {
  // A single pass, so `&amp;lt;` becomes `&lt;`, not `<`.
  return text.replace(/&(?:#(\d+)|([a-z]+));/gi, (whole, code?: string, name?: string) =>
    code ? String.fromCodePoint(Number(code)) : (ENTITIES.get(name!.toLowerCase()) ?? whole),
  );
}
