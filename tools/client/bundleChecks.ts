import type { Plugin } from 'vite';

/** Fails the build when the first script contains code of an area that is meant to load after login. */
export const checkFirstScript: Plugin = {
  name: 'check-first-script',
  generateBundle(_, bundle) {
    const modulesOf = (isEntry: boolean) =>
      Object.values(bundle).flatMap((file) =>
        file.type === 'chunk' && file.isEntry === isEntry ? file.moduleIds : [],
      );
    const gameAreas = modulesOf(false).flatMap((id) => /^(.*\/src\/\w+\/)feature\.ts$/.exec(id)?.[1] ?? []);
    const misplaced = modulesOf(true).filter((id) => gameAreas.some((area) => id.startsWith(area)));
    if (misplaced.length)
      this.error(`Imported before login (see docs/architecture.md):\n${misplaced.join('\n')}`);
  },
};

/** Look-behind in regular expressions, and static blocks. */
const TOO_NEW = /(\(\?<[=!]|\bstatic ?\{).{0,120}/;

/**
 * Fails the build on syntax that iOS before 16.4 can't parse. A lower build target is no remedy: it leaves regular
 * expressions alone and rewrites all class fields, which doubles the time to build a page.
 */
export const checkSyntax: Plugin = {
  name: 'check-syntax',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) {
      const found = file.type === 'chunk' && TOO_NEW.exec(file.code);
      if (found) this.error(`iOS 15 can't parse ${file.fileName}: ${found[0]}`);
    }
  },
};
