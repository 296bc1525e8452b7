/** How resource paths map to URLs. The game fills this in during start-up. */
export const urls = {
  /** The base URL of downloaded resources; empty until the login provides it. */
  basePath: '',
  /** The name of the CDN folder under which each compressed texture format has a subfolder. */
  gameRoot: '',
  /** Maps a path to its published, versioned name. */
  customFormat: (path: string): string => path,
  /** The atlas that holds an image, so that requesting the image loads the atlas; null if it is in none. */
  atlasOf: (_path: string): string | null => null,
};

/** Turns a path like `game/common/coin.png` into its URL. Full URLs and packaged files stay unchanged. */
export function formatUrl(path: string): string {
  if (!path) return 'null path';
  if (path.indexOf(':') > 0) return path;
  const name = urls.customFormat(path);
  if (name.startsWith('/') || name.includes('wxlocal')) return name;
  return urls.basePath + name;
}
