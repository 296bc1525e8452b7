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
