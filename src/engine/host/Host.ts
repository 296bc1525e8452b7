import type { AudioOutput } from './AudioOutput';
import { browserDevice, browserHost } from './browser/browserHost';
import { device } from './device';
import { plainHost } from './plain';
import type { TextEditOptions, TextEditor } from './TextEditor';

/** The screen in host pixels, with the device's own pixels for each of them. */
export interface ScreenSize {
  width: number;
  height: number;
  pixelRatio: number;
}

/** A change of a touch or the mouse, in host pixels from the screen's top left corner. */
export interface HostPointer {
  kind: 'down' | 'move' | 'up' | 'cancel' | 'wheel';
  id: number;
  x: number;
  y: number;
  /** 0 for touches and the main button, 2 for the right one. */
  button: number;
  /** Milliseconds on any steady clock. */
  time?: number;
  /** A mouse: it lies over something also while it isn't down. */
  hovers?: boolean;
  wheelX?: number;
  wheelY?: number;
}

/** How a host with a lasting file cache treats a file. */
export interface FileHints {
  /** 0 matters most, 4 least. */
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
  /** Hears of the part that has arrived, 0 to 1, whenever more has come; 0 while the whole is unknown. */
  progress?: (part: number) => void;
}

export interface HttpResponse {
  /** The HTTP status; 0 when no answer came. */
  status: number;
  /** Text, or bytes when `binary` was asked for; null without an answer. */
  data: string | ArrayBuffer | null;
  /** Why no answer came. */
  error?: string;
}

/** A decoded picture. Only hosts that draw give it pixels. */
export interface HostImage {
  width: number;
  height: number;
  /** What the renderer uploads: an image element, a bitmap, a canvas. */
  pixels?: TexImageSource;
}

/** Text by key. An operation may throw, as a browser's does when it is full or forbidden. */
export interface KeyValueStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
}

/**
 * What the client asks of the program it runs in. Every operation is optional, since hosts differ; callers test for
 * one before they use it (`host.vibrate?.()`). A feature adds its own by declaration merging.
 */
export interface Host {
  screenSize?: () => ScreenSize;
  /** Runs a step before the next display frame; without it the clock is advanced by hand. */
  nextFrame?: (step: (time: number) => void) => void;
  onResize?: (changed: () => void) => void;
  onVisibility?: (changed: (visible: boolean) => void) => void;
  onPointer?: (moved: (pointer: HostPointer) => void) => void;
  /** Tells of errors that nothing has caught. */
  onUncaught?: (listener: (error: unknown) => void) => void;

  /** The canvas on the screen; without one nothing is drawn. */
  mainCanvas?: () => HTMLCanvasElement;
  /** A canvas to draw on unseen. */
  createCanvas?: (width: number, height: number) => HTMLCanvasElement;
  /** The width of one line of text in a CSS font, such as `bold 24px Game Text`. */
  measureText?: (text: string, font: string) => number;
  /** Opens the device's own text field over the canvas. */
  editText?: (options: TextEditOptions) => TextEditor;

  /** Sends a request and answers once, unless the returned function cancels it before. */
  send?: (request: HttpRequest, done: (response: HttpResponse) => void) => () => void;
  /** Loads a picture and answers once, unless the returned function stops it before. */
  loadImage?: (
    url: string,
    done: (image: HostImage | null) => void,
    hints?: FileHints,
    progress?: (part: number) => void,
  ) => () => void;
  /** Fetches a file into the host's own cache, as text or as it is, and tells when that has ended, well or not. */
  prefetch?: (url: string, asText: boolean, ended: () => void) => void;
  /** Forgets the copy that the host keeps of a file: it couldn't be used. */
  dropFile?: (url: string) => void;
  /** Makes a font file usable under a family name. */
  loadFont?: (family: string, data: ArrayBuffer, done: (ok: boolean) => void) => void;
  storage?: KeyValueStore;
  audio?: AudioOutput;

  /** Has the client start anew from its first line. */
  restart?: () => void;
  /** Ends the output of the console for the rest of the run. */
  silenceConsole?: () => void;
  readClipboard?: (done: (text: string) => void) => void;
  writeClipboard?: (text: string, done?: (ok: boolean) => void) => void;
  /** Keeps bytes in a temporary file and gives its address. */
  saveTemporary?: (data: Uint8Array, type: string, done: (address: string | null) => void) => void;
}

/** The host that the client runs in; a channel replaces single operations with `useHost`. */
export const host: Host = plainHost();
if (typeof document !== 'undefined') {
  for (const [name, operation] of Object.entries(browserHost())) {
    if (operation) Object.assign(host, { [name]: operation });
  }
  Object.assign(device, browserDevice());
}

/** Puts operations in place of the present ones; returns the way back, which tests take. */
export function useHost(operations: Host): () => void {
  const before = { ...host };
  Object.assign(host, operations);
  return () => {
    for (const key of Object.keys(host) as (keyof Host)[]) delete host[key];
    Object.assign(host, before);
  };
}
