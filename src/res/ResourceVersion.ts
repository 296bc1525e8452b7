import { loadOne, urls } from '#engine';

/** Published names by the paths that code uses. */
export type Manifest = Readonly<Record<string, string>>;

/** The later half is enciphered; the login deciphers it and appends it. */
interface SplitManifest {
  local: Manifest;
  external: string;
}

/** Under which name each resource was published: it changes with the file, so that no cache shows an old one. */
export class ResourceVersion {
  /** Null while there is no list: every path is then a name as it stands. */
  static manifest: Map<string, string> | null = null;
  /** The half that is still to be deciphered. */
  static encryptedExternalRes = '';

  static get isEncryptedData(): boolean {
    return ResourceVersion.encryptedExternalRes !== '';
  }

  /** Loads the list and applies it to every load from then on; `done` runs whether or not there is one. */
  static enable<O extends object>(file: string, owner: O, done: (this: O) => void): void {
    urls.customFormat = ResourceVersion.addVersionPrefix;
    const loaded = (data: unknown) => {
      ResourceVersion.onManifestLoaded(data as Manifest | SplitManifest | null);
      done.call(owner);
    };
    loadOne(file, owner, loaded, { type: 'json', cache: false });
  }

  static onManifestLoaded(list: Manifest | SplitManifest | null): void {
    const split = isSplit(list);
    const local = split ? list.local : list;
    ResourceVersion.encryptedExternalRes = split ? list.external : '';
    ResourceVersion.manifest = local && new Map(Object.entries(local));
    if (!list) console.warn('资源版本清单文件不存在，不使用资源版本管理。忽略ERR_FILE_NOT_FOUND错误。');
  }

  /** The published name of a path, or the path itself. */
  static addVersionPrefix(path: string): string {
    return ResourceVersion.manifest?.get(path) ?? path;
  }

  /** Adds names, in place of those that it has for the same paths. */
  static appendManifest(list: Manifest | null | undefined): void {
    if (!list) return;
    ResourceVersion.manifest ??= new Map();
    for (const [path, name] of Object.entries(list)) ResourceVersion.manifest.set(path, name);
  }
}

function isSplit(list: Manifest | SplitManifest | null): list is SplitManifest {
  return list?.local != null && list.external != null;
}
