/** A line of a file list, `/game/ani/bgAni34e14d74.atlas:2048`: a path that ends in a content hash, and a size in bytes. */
export interface ListedFile {
  path: string;
  size: number;
}

/** The texts of the three file lists. */
export interface FileLists {
  /** The files at the last finished update. */
  installed: string;
  /** The files that the patch location has now. */
  current: string;
  /** The files of the app's package. */
  packaged: string;
}

const HASH_LENGTH = 8;

export function linesOf(text: string): string[] {
  return text.split('\n').flatMap((line) => line.trim() || []);
}

/** Splits a path at its dots: the stem is `baseName` and `hash`, the type follows. */
export function partsOf(path: string): { stem: string; baseName: string; hash: string; type: string } {
  const [stem = '', type = ''] = path.split('.');
  return { stem, baseName: stem.slice(0, -HASH_LENGTH), hash: stem.slice(-HASH_LENGTH), type };
}

/** Whether the runtime would run this file. */
export function isCode(path: string): boolean {
  return ['html', 'js'].includes(partsOf(path).type);
}

/** Divides the changed files into those to download at boot and those that the game loads in the background. */
export function planUpdate(
  lists: FileLists,
  isFullMode: boolean,
): { atBoot: ListedFile[]; deferred: string[] } {
  const installed = new Set(linesOf(lists.installed));
  const changed = linesOf(lists.current)
    .filter((line) => !installed.has(line))
    .flatMap(parseLine);
  const packaged = new Set(linesOf(lists.packaged).map((line) => partsOf(line.split(':')[0]!).baseName));
  const isNeeded = ({ path }: ListedFile) =>
    isFullMode ||
    isCode(path) ||
    /^\/(version\/|uiLayout)/.test(path) ||
    packaged.has(partsOf(path).baseName);
  return {
    atBoot: changed.filter(isNeeded),
    deferred: changed.filter((file) => !isNeeded(file)).map(({ path }) => path),
  };
}

/** Returns nothing for a malformed line. */
function parseLine(line: string): ListedFile[] {
  const [, path, size] = /^(\/[^:]+):(\d+)$/.exec(line) ?? [];
  return path ? [{ path, size: Number(size) }] : [];
}
