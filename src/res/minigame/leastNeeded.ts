import type { FileRecord } from './FileRecords';

/** The default priority: such files are evicted before all that have one. */
const NO_PRIORITY = 10;

/** Sorts files into eviction order: those of earlier versions in the order saved, then by priority, oldest first. */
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
