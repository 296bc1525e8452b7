import type { FileRecord } from './FileRecords';

/** What a file without a priority counts as: it goes before all that have one. */
const NO_PRIORITY = 10;

/**
 * The files in the order in which a full cache gives them up: those of earlier versions as they were saved, then those
 * that matter least, the oldest of them first.
 */
export function leastNeeded(
  files: readonly [url: string, record: FileRecord][],
  isCurrent: (url: string) => boolean,
): [url: string, record: FileRecord][] {
  const old = files.filter(([url]) => !isCurrent(url));
  const priorityOf = ({ loadPriority = NO_PRIORITY }: FileRecord) => loadPriority;
  const current = files
    .filter(([url]) => isCurrent(url))
    .sort(([, a], [, b]) => priorityOf(b) - priorityOf(a) || a.times - b.times);
  return [...old, ...current];
}
