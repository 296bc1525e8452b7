import { loadOne, urls } from '#engine';

/** Published names by the paths that code uses. */
export type Manifest = Readonly<Record<string, string>>;

/** A manifest whose second half is encrypted. The login decrypts and appends it. */
interface SplitManifest {
  local: Manifest;
  external: string;
}

/**
 * Maps resource paths to their published names, which change with the content so that caches never serve stale files.
 */
export class ResourceVersion {
  /** Null without a manifest, in which case paths are used unchanged. */
  static manifest: Map<string, string> | null = null;
  /** The half that hasn't been decrypted yet. */
  static encryptedExternalRes = '';

  static get isEncryptedData(): boolean {
    return ResourceVersion.encryptedExternalRes !== '';
  }

  /** Loads the manifest and applies it to all later loads. `done` runs even if there is no manifest. */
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

  /** Adds entries to the manifest, overriding those with the same paths. */
  static appendManifest(list: Manifest | null | undefined): void {
    if (!list) return;
    ResourceVersion.manifest ??= new Map();
    for (const [path, name] of Object.entries(list)) ResourceVersion.manifest.set(path, name);
  }
}

function isSplit(list: Manifest | SplitManifest | null): list is SplitManifest {
  return list?.local != null && list.external != null;
}
