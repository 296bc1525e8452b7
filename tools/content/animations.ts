/*
 * Turns layout modules that hold animations into JSON strings keyed by output path; a module
 * without animations is reported and left out, while the others are still built.
 */
import type { Layout } from '#engine';
import { loadSources, type Report } from './sources';

const FOLDER = 'content/ani/';

/** The animation files by name: `content/ani/tips.ts` is `game/ani/tips.ani`, and `content/ani/cat.sk.ts` a skeleton. */
export async function buildAnimations(report: Report): Promise<Record<string, string>> {
  const sources = await loadSources<{ default?: Layout }>(FOLDER, '.ts', report);
  const files: Record<string, string> = {};
  for (const { file, module } of sources) {
    // Skipped before the check below, so kit modules may lack animations without causing a report.
    if (file.includes('/kit/')) continue;
    if (!module.default?.animations) report(`${file}: has no animations in its default export`);
    else files[`game/ani/${nameOf(file)}`] = JSON.stringify(module.default);
  }
  return files;
}

function nameOf(file: string): string {
  const name = file.slice(FOLDER.length, -'.ts'.length);
  return name.endsWith('.sk') ? name : `${name}.ani`;
}
