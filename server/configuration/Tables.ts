import { createHash } from 'node:crypto';

export interface Table {
  md5: string;
  size: number;
  content: unknown;
}

/** The configuration tables by file name. */
export type Tables = ReadonlyMap<string, Table>;

export function tablesFrom(contents: Readonly<Record<string, unknown>>): Tables {
  return new Map(
    Object.entries(contents).map(([name, content]) => {
      const text = JSON.stringify(content);
      return [
        name,
        { md5: createHash('md5').update(text).digest('hex'), size: Buffer.byteLength(text), content },
      ];
    }),
  );
}

/** Which knife board players get. */
export type BoardChoice = 'levels' | 'classic';

/** The same tables, with one board switched on for every player. */
export function withBoard(tables: Tables, board: BoardChoice | undefined): Tables {
  if (!board) return tables;
  return withValues(tables, 'module_switch/gray_feature_info', {
    FEATURE_CROWN: board === 'levels' ? 100 : 0,
  });
}

/** The same tables, with some values of one of them replaced. */
export function withValues(tables: Tables, name: string, values: object): Tables {
  return new Map([
    ...tables,
    ...tablesFrom({ [name]: { ...(tables.get(name)?.content as object), ...values } }),
  ]);
}
