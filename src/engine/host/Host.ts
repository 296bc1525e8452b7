import type { AudioOutput } from './AudioOutput';
import { browserDevice, browserHost } from './browser/browserHost';
import { device } from './device';
import { plainHost } from './plain';
import type { TextEditOptions, TextEditor } from './TextEditor';

/** The screen size in host pixels, and the device pixel ratio. */
export interface ScreenSize {
  width: number;
  height: number;
  pixelRatio: number;
}

/** A touch or mouse event, in host pixels from the screen's top left corner. */
export interface HostPointer {
  kind: 'down' | 'move' | 'up' | 'cancel' | 'wheel';
  id: number;
  x: number;
  y: number;
  /** 0 for touches and the main button, 2 for the right one. */
  button: number;
  /** Milliseconds on any monotonic clock. */
  time?: number;
  /** True for a mouse, which hovers even when no button is down. */
  hovers?: boolean;
  wheelX?: number;
  wheelY?: number;
}

/** Hints for hosts with a persistent file cache. */
export interface FileHints {
  /** 0 is the highest priority, 4 the lowest. */
  priority?: number;
  /** 1 keeps the file out of the cache. */
  saveMode?: 0 | 1;
}

export interface HttpRequest extends FileHints {
  url: string;
  method: 'GET' | 'POST';
  headers?: Record<string, string>;
  body?: string | Uint8Array;
  binary?: boolean;
  /** Reports download progress, 0 to 1, whenever data arrives; 0 while the total size is unknown. */
  progress?: (part: number) => void;
}

export interface HttpResponse {
  /** The HTTP status; 0 when there was no response. */
  status: number;
  /** Text, or bytes when `binary` was requested; null without a response. */
  data: string | ArrayBuffer | null;
  /** Why there was no response. */
  error?: string;
}

/** A decoded image. It has pixels only on hosts that render. */
export interface HostImage {
  width: number;
  height: number;
  /** What the renderer uploads: an image element, a bitmap, a canvas. */
  pixels?: TexImageSource;
}

/** A string store. Any operation may throw, as in a browser whose storage is full or blocked. */
export interface KeyValueStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
}

/**
 * The services that the client needs from its environment. Hosts differ, so every operation is optional and callers
 * check for it (`host.vibrate?.()`). Features add their own by declaration merging.
 */
export interface Host {
  screenSize?: () => ScreenSize;
  /** Runs `step` before the next display frame. Without it, the clock is advanced manually. */
  nextFrame?: (step: (time: number) => void) => void;
  onResize?: (changed: () => void) => void;
  onVisibility?: (changed: (visible: boolean) => void) => void;
  onPointer?: (moved: (pointer: HostPointer) => void) => void;
  /** Subscribes to uncaught errors. */
  onUncaught?: (listener: (error: unknown) => void) => void;

  /** The on-screen canvas; without one nothing is rendered. */
  mainCanvas?: () => HTMLCanvasElement;
  /** Creates an offscreen canvas. */
  createCanvas?: (width: number, height: number) => HTMLCanvasElement;
  /** The width of one line of text in a CSS font, such as `bold 24px Game Text`. */
  measureText?: (text: string, font: string) => number;
  /** Opens a native text field over the canvas. */
  editText?: (options: TextEditOptions) => TextEditor;

  /** Sends a request and calls `done` once. Returns a function that cancels it. */
  send?: (request: HttpRequest, done: (response: HttpResponse) => void) => () => void;
  /** Loads an image and calls `done` once. Returns a function that cancels the load. */
  loadImage?: (
    url: string,
    done: (image: HostImage | null) => void,
    hints?: FileHints,
    progress?: (part: number) => void,
  ) => () => void;
  /** Downloads a file, as text or binary, into the host's cache. `ended` runs on success and on failure. */
  prefetch?: (url: string, asText: boolean, ended: () => void) => void;
  /** Removes an unusable file from the host's cache. */
  dropFile?: (url: string) => void;
  /** Registers a font file under a family name. */
  loadFont?: (family: string, data: ArrayBuffer, done: (ok: boolean) => void) => void;
  storage?: KeyValueStore;
  audio?: AudioOutput;

  /** The user's preferred language as a tag, such as `zh-TW`. */
  language?: () => string;
  /** Restarts the client. */
  restart?: () => void;
  /** Disables console output for the rest of the run. */
  silenceConsole?: () => void;
  /** The web page that runs the client. */
  page?: {
    /** The query of its address. */
    query(): Record<string, string>;
    /** Drops names from the query, which a reload would otherwise repeat. */
    forget(names: readonly string[]): void;
    /** Its address with another query. */
    linkTo(query: Readonly<Record<string, string>>): string;
  };
  readClipboard?: (done: (text: string) => void) => void;
  writeClipboard?: (text: string, done?: (ok: boolean) => void) => void;
  /** Writes bytes to a temporary file and passes its URL to `done`. */
  saveTemporary?: (data: Uint8Array, type: string, done: (address: string | null) => void) => void;
}

/** The current host. A channel overrides individual operations with `useHost`. */
export const host: Host = plainHost();
if (typeof document !== 'undefined') {
  for (const [name, operation] of Object.entries(browserHost())) {
    if (operation) Object.assign(host, { [name]: operation });
  }
  Object.assign(device, browserDevice());
}

/** Overrides host operations. Returns a function that restores them, for tests. */
export function useHost(operations: Host): () => void {
  const before = { ...host };
  Object.assign(host, operations);
  return () => {
    for (const key of Object.keys(host) as (keyof Host)[]) delete host[key];
    Object.assign(host, before);
  };
}
