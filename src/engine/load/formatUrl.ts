/** How the paths that code uses become addresses. The game sets the parts when it knows them. */
export const urls = {
  /** Where downloaded resources lie; empty until the login has told it. */
  basePath: '',
  /** Puts the published, versioned name in place of a path. */
  customFormat: (path: string): string => path,
  /** The atlas that holds a picture, so that one that is asked for alone comes with it; null for all others. */
  atlasOf: (_path: string): string | null => null,
};

/** Turns a path like `game/common/coin.png` into its address. Whole addresses and packaged files stay as they are. */
export function formatUrl(path: string): string {
  if (!path) return 'null path';
  if (path.indexOf(':') > 0) return path;
  const name = urls.customFormat(path);
  if (name.startsWith('/') || name.includes('wxlocal')) return name;
  return urls.basePath + name;
}
