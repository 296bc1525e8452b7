import { resolve } from 'node:path';
import type { Plugin } from 'vite';

const REPLACEMENTS: Record<string, string> = {
  'node:crypto': 'crypto.ts',
  'node:zlib': 'zlib.ts',
  '#tools/content/readTables': 'readTables.ts',
};
const STUB = '\0stub:';

/**
 * Lets the game server run inside the tour's page. The modules in this folder replace those that it needs from Node.js;
 * any other Node.js module can be imported, but its functions throw.
 */
export const serverInPage: Plugin = {
  name: 'server-in-page',
  enforce: 'pre',
  resolveId: {
    filter: { id: /^(node:|#tools\/content\/readTables$)/ },
    handler: (id) => (id in REPLACEMENTS ? resolve('tools/tour/node', REPLACEMENTS[id]!) : STUB + id),
  },
  load: {
    filter: { id: new RegExp(`^${STUB}`) },
    async handler(id) {
      const module = id.slice(STUB.length);
      const names = Object.keys(await import(module)).filter((name) => /^(?!default$)\w+$/.test(name));
      const stub = (name: string) =>
        `export function ${name}() { throw new Error('${module} has no ${name} in the tour'); }`;
      return names.map(stub).join('\n');
    },
  },
};
