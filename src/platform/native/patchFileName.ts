/** Where a patch has a build file such as "version". The language's suffix and the extension follow. */
export function patchFileName(name: string, patchVersion: string): string {
  return `version/${name}_${patchVersion}`;
}
