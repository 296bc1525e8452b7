import type { BootRuntime } from '#bootLoader/BootRuntime';

/** A fake app shell for the boot loader, with a cache folder and a URL cache that outlive a boot. */
export class BootShell implements BootRuntime {
  readonly cacheFolder = '/data';
  readonly values: Record<string, string>;
  readonly files = new Map<string, string>();
  readonly packaged = new Map<string, string>();
  /** The runtime's cache, by URL. */
  readonly cache = new Map<string, string>();
  /** The calls to the splash view, as `component.method(arguments)`. */
  readonly splash: string[] = [];
  /** The paths that were requested from the network. */
  readonly requests: string[] = [];
  /** The scripts that were run. */
  readonly scripts: string[] = [];
  /** The patch location's response for a path; null if the request fails. */
  respond: (path: string) => string | null | Promise<never> = () => null;

  constructor(
    readonly system: string,
    readonly location = 'https://app.local/patch',
  ) {
    this.values = { patchVersion: '1_0_1448618', patchBaseUrl: location, gameConfig: '{"clientVer":"5"}' };
  }

  findClass = () => ({
    call: (method: string, ...args: unknown[]) => this.call(method, args as string[]),
    callWithBack: () => {},
  });
  readText = (path: string) => this.files.get(path) ?? null;
  writeText = (path: string, text: string) => void this.files.set(path, text);
  readPackaged = (path: string) => this.packaged.get(path) ?? null;
  evict = (url: string) => void this.cache.delete(url);
  runScript = (text: string) => void this.scripts.push(text);

  loadText = async (url: string) => {
    if (!this.cache.has(url)) {
      const path = url.slice(this.location.length);
      this.requests.push(path);
      const text = await this.respond(path);
      if (text !== null) this.cache.set(url, text);
    }
    return this.cache.get(url) ?? null;
  };

  download = async (url: string) => {
    const text = await this.loadText(url);
    return text === null ? null : new TextEncoder().encode(text).buffer;
  };

  private call(name: string, args: string[]): string | undefined {
    const isIOS = this.system === 'ios';
    if (name !== (isIOS ? 'updateSplash:' : 'updateSplash'))
      return isIOS
        ? undefined
        : this.values[name.replace(/^get(.)/, (_, first: string) => first.toLowerCase())];
    const [component, method, argsData] = isIOS ? Object.values<string>(JSON.parse(args[0]!)) : args;
    this.splash.push(`${component}.${method}(${JSON.parse(argsData!).args})`);
  }
}
