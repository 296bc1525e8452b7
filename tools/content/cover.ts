import { documentOf } from '../art/draw';
import type { Report } from './sources';

/** The image that `index.html` shows before any script has run. */
export async function buildCover(report: Report): Promise<Record<string, string>> {
  try {
    const { htmlCover } = await import('#content/art/login/htmlCover');
    return { 'cover.svg': documentOf(htmlCover()) };
  } catch (error) {
    report(`cover.svg: ${(error as Error).message}`);
    return {};
  }
}
