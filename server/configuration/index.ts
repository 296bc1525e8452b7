/*
 * The handlers only read the server's tables: one lists digests and sizes without content, the
 * others send content by name.
 */
import { listOf, text } from '../check';
import type { Feature } from '../Feature';
import { Refused } from '../refusals';

/** Serves the configuration tables. The client requests those whose digest has changed. */
export const configuration: Feature = {
  handlers: {
    'conf/get_conf_md5': (_, { server }) =>
      Object.fromEntries([...server.tables].map(([name, { md5, size }]) => [name, { md5, size }])),

    'conf/get_batch_conf': ({ file_names }, { server }) => {
      const batch_confs: Record<string, { md5: string; content: unknown }> = {};
      for (const name of listOf(file_names, text, 1000)) {
        // An unknown name is left out, so it doesn't spoil the rest of the batch; the request for
        // a single table refuses it instead.
        const table = server.tables.get(name);
        if (table) batch_confs[name] = { md5: table.md5, content: table.content };
      }
      return { batch_confs };
    },

    'conf/get_specific_conf': ({ file_name }, { server }) => {
      const table = server.tables.get(text(file_name));
      if (!table) throw new Refused(`there is no table ${file_name}`);
      return { file_name, specific_conf: table.content };
    },
  },
};
