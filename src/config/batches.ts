import type { Md5List } from './storedTables';

export interface TableFile {
  filename: string;
  size: number;
}

/** The maximum table bytes per request. A table of this size or more gets its own request. */
const BATCH_BYTES = 500_000;
/** The size assumed for a table when the server reports none. */
const UNKNOWN_SIZE = 50_000;

/** The files with their sizes, the smallest first. */
export function bySize(files: readonly string[], list: Md5List): TableFile[] {
  const sized = files.map((filename) => {
    const size = list[filename]?.size ?? 0;
    return { filename, size: size > 0 ? size : UNKNOWN_SIZE };
  });
  return sized.sort((a, b) => a.size - b.size);
}

/** Groups the result of `bySize` into requests: each starts with a large file and is filled up with small ones. */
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
