import type { Layout } from '#engine';
import { isRecord } from '#util/json';

type Layouts = Record<string, Layout>;

/** The start of a line that holds one page, as the content build writes them. */
const PAGE_LINE = /^"([^"]+)":\{/;

/** The layouts by page path, from JSON or its percent-encoded text; null if the content is invalid. */
export function parseLayouts(content: unknown): Layouts | null {
  try {
    const layouts = typeof content === 'string' ? (byLine(content) ?? parse(content)) : content;
    return isRecord(layouts) && Object.keys(layouts).length > 0 ? (layouts as Layouts) : null;
  } catch {
    return null;
  }
}

const parse = (text: string): unknown => JSON.parse(decodeURIComponent(text));

/**
 * Reads a file that has a page on each line; null for any other. A page is parsed when it is first used, since parsing all
 * of them would be the longest task of the start-up.
 */
function byLine(text: string): Layouts | null {
  const lines = text.split('\n');
  if (lines.shift() !== '{' || lines.pop() !== '}') return null;
  const layouts: Layouts = {};
  for (const line of lines) {
    const path = PAGE_LINE.exec(line)?.[1];
    if (!path) return null;
    let layout: unknown;
    const get = () => {
      layout ??= parse(line.slice(path.length + 3, line.lastIndexOf('}') + 1));
      return layout;
    };
    Object.defineProperty(layouts, decodeURIComponent(path), { get, enumerable: true });
  }
  return layouts;
}
