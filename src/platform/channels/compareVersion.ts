/** Compares dotted versions from the left; negative if the first is older. Of two that start alike, the shorter is older. */
export function compareVersion(first: string, second: string): number {
  const [ours, theirs] = [partsOf(first), partsOf(second)];
  const at = ours.findIndex((part, index) => index < theirs.length && part !== theirs[index]);
  return at < 0 ? ours.length - theirs.length : ours[at]! - theirs[at]!;
}

const partsOf = (version: string): number[] => version.split('.').map((part) => Number.parseInt(part, 10));
