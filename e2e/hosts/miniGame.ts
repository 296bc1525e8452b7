import type { SocketTask } from '#net/openSocket';
import { type MiniHost, miniHost } from '#platform/miniHost';
import type { FileSystem } from '#res/minigame/hostInterface';
import { HOST_GLOBALS, type StandInName } from '#testing/hosts/globals';
import { standIn as host } from './standIn';

// A worker that runs a mini-game package as its host would: with the host's and the language's globals, and no others.

declare const CHANNEL: StandInName;

export type ToWorker = { canvas: OffscreenCanvas } | { touch: 'Start' | 'End'; x: number; y: number };

/**
 * Names that survive the removal of the globals. Uint8Array and TypeError match, for example,
 * while fetch and WebAssembly don't.
 */
const LANGUAGE =
  /^(globalThis|undefined|NaN|Infinity|Object|Boolean|Symbol|Number|BigInt|Math|Date|String|RegExp|JSON|Promise|Reflect|Proxy|DataView|(Weak)?(Map|Set)|WeakRef|FinalizationRegistry|\w*Array(Buffer)?|\w*Error|is(NaN|Finite)|parse(Int|Float)|(en|de)codeURI(Component)?|Function)$/;
const OF_HOSTS = /^(console|(set|clear)(Timeout|Interval)|(request|cancel)AnimationFrame)$/;

const scope = globalThis as typeof globalThis & { importScripts(url: string): void };
const { WebSocket, OffscreenCanvas, Response } = scope;
/**
 * These functions need the worker's scope as their receiver, so they are bound to it before their
 * names are deleted.
 */
const [fetch, createImageBitmap, importScripts, listen] = [
  scope.fetch.bind(scope),
  scope.createImageBitmap.bind(scope),
  scope.importScripts.bind(scope),
  scope.addEventListener.bind(scope),
];

/** Downloaded and written files. Every other path must be in the package. */
const files = new Map<string, Blob>();

async function read(path: string): Promise<Blob> {
  // A written file hides the packaged one with the same path, until it is unlinked.
  if (files.has(path)) return files.get(path)!;
  const response = await fetch(`/package/${path}`);
  // The promise of fetch also resolves for a 404, so a missing file has to be turned into a
  // failure here.
  if (!response.ok) throw { errMsg: `no such file ${path}` };
  return response.blob();
}

const fileSystem: FileSystem = {
  // Paths are plain keys of the map, so a folder needs no creating.
  mkdirSync() {},
  readdirSync: () => [],
  readFileSync: (path) => {
    throw new Error(`no such file ${path}`);
  },
  unlinkSync: (path) => files.delete(path),
  readFile: host.operation(
    'readFile',
    async ({ filePath, encoding }: Parameters<FileSystem['readFile']>[0]) => {
      const file = await read(filePath);
      // Whatever encoding is named, the text is decoded as UTF-8. Without one, the caller gets the
      // bytes.
      return { data: await (encoding ? file.text() : file.arrayBuffer()) };
    },
  ),
  writeFile: host.operation(
    'writeFile',
    async ({ filePath, data }): Promise<unknown> => files.set(filePath, await new Response(data).blob()),
  ),
  copyFile: host.operation(
    'copyFile',
    async ({ srcPath, destPath }): Promise<unknown> => files.set(destPath, await read(srcPath)),
  ),
  getFileInfo: host.operation('getFileInfo', ({ filePath }: Parameters<FileSystem['getFileInfo']>[0]) =>
    read(filePath),
  ),
  unlink: host.operation('unlink', ({ filePath }): unknown => files.delete(filePath)),
  rmdir: host.operation('rmdir', () => ({})),
};

/** An image that WebGL can upload: a canvas that draws the file given as its `src`. */
function createImage(): HTMLImageElement {
  const canvas = new OffscreenCanvas(1, 1);
  const image = canvas as unknown as { onload(): void; onerror(): void };
  const draw = (bitmap: ImageBitmap) => {
    // Setting a canvas's size clears it, so this must come before the drawing.
    Object.assign(canvas, { width: bitmap.width, height: bitmap.height });
    canvas.getContext('2d', { willReadFrequently: true })!.drawImage(bitmap, 0, 0);
    image.onload();
  };
  // Failures to read or decode end in onerror. An error thrown by draw, or by the onload handler
  // it calls, doesn't, because both handlers are passed to the same then.
  const set = (path: string) =>
    void read(path)
      .then((file) => createImageBitmap(file))
      .then(draw, () => image.onerror());
  return Object.defineProperty(canvas, 'src', { set }) as unknown as HTMLImageElement;
}

function connectSocket({ url }: { url: string }): SocketTask {
  const socket = Object.assign(new WebSocket(url), { binaryType: 'arraybuffer' });
  // on('open') returns a function that sets the socket's onopen, so a second listener for an event
  // replaces the first.
  const on = (event: string) => (listener: unknown) => Object.assign(socket, { [`on${event}`]: listener });
  const send = ({ data }: { data: string }) => socket.send(data);
  return {
    onOpen: on('open'),
    onMessage: on('message'),
    onError: on('error'),
    onClose: on('close'),
    send,
    close: () => socket.close(),
  };
}

/** `fetch` would accept a relative URL, which no host does. */
const fetchAbsolute = (url: string, init?: RequestInit) =>
  /^https?:/.test(url) ? fetch(url, init) : fetch(`/relative/${url}`);

function device(screen: OffscreenCanvas): MiniHost {
  const canvases = [screen];
  const storage = new Map<string, string>();
  const download = host.operation(
    'downloadFile',
    async ({ url }: Parameters<MiniHost['downloadFile'] & {}>[0]) => {
      const response = await fetchAbsolute(url);
      files.set(`tmp/${url}`, await response.blob());
      return { statusCode: response.status, tempFilePath: `tmp/${url}` };
    },
  );
  const request = host.operation('request', async (options: Parameters<MiniHost['request'] & {}>[0]) => {
    const response = await fetchAbsolute(options.url, {
      method: options.method,
      headers: options.header,
      body: options.data,
    });
    return { statusCode: response.status, data: await response.text() };
  });
  return {
    env: { USER_DATA_PATH: 'usr' },
    getFileSystemManager: () => fileSystem,
    downloadFile: (options) => void download(options),
    request: (options) => void request(options),
    connectSocket,
    createImage,
    // The first canvas asked for is the one on the screen. Once that is taken, each call makes a
    // new one off the screen.
    createCanvas: () => (canvases.pop() ?? new OffscreenCanvas(1, 1)) as unknown as HTMLCanvasElement,
    onTouchStart: host.on('touchStart'),
    onTouchEnd: host.on('touchEnd'),
    getStorageSync: (key) => storage.get(key) ?? '',
    setStorageSync: (key, value) => storage.set(key, value),
    setStorage: host.operation('setStorage', ({ key, data }): unknown => storage.set(key, data)),
    removeStorageSync: (key) => storage.delete(key),
  };
}

function removeBrowser(): void {
  const owners = [];
  // Many of a worker's globals are inherited: fetch, for one, sits on a prototype. The walk up the
  // chain stops before Object.prototype, which belongs to the language.
  for (let owner = scope; owner !== Object.prototype; owner = Object.getPrototypeOf(owner))
    owners.push(owner);
  for (const owner of owners) {
    for (const name of Object.getOwnPropertyNames(owner)) {
      // Reflect.deleteProperty returns false for a property that can't be deleted, where the
      // delete operator would throw in a module.
      if (!LANGUAGE.test(name) && !OF_HOSTS.test(name)) Reflect.deleteProperty(owner, name);
    }
  }
  const refuse = () => {
    throw new EvalError('this host runs no generated code');
  };
  // A proxy still gives access to Function.prototype and works with instanceof, but calling it or
  // using new throws.
  scope.Function = new Proxy(Function, { apply: refuse, construct: refuse });
}

listen('message', ({ data }: MessageEvent<ToWorker>) => {
  if ('touch' in data) {
    return host.emit(`touch${data.touch}`, {
      changedTouches: [{ identifier: 0, clientX: data.x, clientY: data.y }],
    });
  }
  // The order matters. The removal would also delete the host's globals if they were there
  // already, miniHost has to find them before the device can be added, and game.js needs both when
  // it starts.
  removeBrowser();
  Object.assign(scope, HOST_GLOBALS[CHANNEL](host));
  Object.assign(miniHost()!, device(data.canvas));
  importScripts('/package/game.js');
});
