import type { Md5List } from './storedTables';

export interface TableFile {
  filename: string;
  size: number;
}

/** The most bytes of tables in one request; a table that has as many goes alone. */
const BATCH_BYTES = 500_000;
/** What a table counts as when the server doesn't tell. */
const UNKNOWN_SIZE = 50_000;

/** The files with their sizes, the smallest first. */
export function bySize(files: readonly string[], list: Md5List): TableFile[] {
  const sized = files.map((filename) => {
    const size = list[filename]?.size ?? 0;
    return { filename, size: size > 0 ? size : UNKNOWN_SIZE };
  });
  return sized.sort((a, b) => a.size - b.size);
}

/** The files of each request: large ones lead, small ones fill the room that they leave. Takes what `bySize` gives. */
export function buildBatches(files: readonly TableFile[]): string[][] {
  const batches: string[][] = [];
  let first = 0;
  let last = files.length - 1;
  for (; last >= 0 && files[last]!.size >= BATCH_BYTES; last--) batches.push([files[last]!.filename]);
  while (first <= last) {
    const batch: string[] = [];
    let room = BATCH_BYTES;
    const take = ({ filename, size }: TableFile) => {
      batch.push(filename);
      room -= size;
    };
    while (first <= last && files[last]!.size <= room) take(files[last--]!);
    while (first <= last && files[first]!.size <= room) take(files[first++]!);
    batches.push(batch);
  }
  return batches;
}
