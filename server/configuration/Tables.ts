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
