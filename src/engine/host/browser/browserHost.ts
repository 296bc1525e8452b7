/*
 * Implements the host operations with browser APIs. `Host.ts` calls `browserHost` once while it
 * loads, if there is a document, and copies over the operations that are set; an undefined one
 * leaves the plain host's entry in place. The rendering canvas and the pointer events share one
 * lazily found element.
 */
import { reportError } from '../../kernel/errors';
import { deviceOf } from '../device';
import type { Host } from '../Host';
import { silenceConsole } from '../plain';
import { textMeter } from '../textMeter';
import { editText } from './editText';
import { sendRequest } from './http';
import { loadImage } from './images';
import { watchPointers } from './pointers';
import { webAudio } from './webAudio';

let canvas: HTMLCanvasElement | undefined;

/** The page's canvas, created on first use. */
function mainCanvas(): HTMLCanvasElement {
  // A canvas already in the page is preferred; otherwise a new one is appended to the body, which
  // must exist by then.
  canvas ??= document.querySelector('canvas') ?? document.body.appendChild(document.createElement('canvas'));
  return canvas;
}

function createCanvas(width: number, height: number): HTMLCanvasElement {
  const drawing = document.createElement('canvas');
  drawing.width = width;
  drawing.height = height;
  return drawing;
}

function loadFont(family: string, data: ArrayBuffer, done: (ok: boolean) => void): void {
  // The face is registered before `done`, so that text drawn there can use it. With the failure
  // handler as second argument, an exception from `done(true)` doesn't also call `done(false)`.
  new FontFace(family, data).load().then(
    (face) => {
      document.fonts.add(face);
      done(true);
    },
    () => done(false),
  );
}

/** The host operations of a browser. */
export function browserHost(): Host {
  return {
    screenSize: () => ({ width: innerWidth, height: innerHeight, pixelRatio: devicePixelRatio || 1 }),
    // Runs `step` for one frame only; a loop has to ask again each time.
    nextFrame: (step) => void requestAnimationFrame(step),
    onResize: (changed) => addEventListener('resize', changed),
    onVisibility: (changed) =>
      document.addEventListener('visibilitychange', () => changed(document.visibilityState === 'visible')),
    onPointer: (moved) => watchPointers(mainCanvas(), moved),
    onUncaught: (listener) => {
      // Errors from cross-origin scripts have no error object.
      addEventListener('error', ({ error }) => error && listener(error));
      // An unhandled rejection is reported, but isn't fatal.
      addEventListener('unhandledrejection', ({ reason }) => reportError(reason));
    },
    mainCanvas,
    createCanvas,
    measureText: textMeter(() => createCanvas(1, 1)),
    editText,
    send: sendRequest,
    loadImage,
    loadFont,
    storage: localStore(),
    audio: 'AudioContext' in globalThis ? webAudio() : undefined,
    language: () => navigator.language,
    restart: () => location.reload(),
    silenceConsole,
    page: {
      query: () => Object.fromEntries(new URLSearchParams(location.search)),
      forget: (names) => {
        const address = new URL(location.href);
        for (const name of names) address.searchParams.delete(name);
        // Changes the address without reloading or adding a history entry.
        history.replaceState(null, '', address);
      },
      // A relative address that starts with `?` keeps the path but replaces the whole query and
      // drops the fragment.
      linkTo: (query) => new URL(`?${new URLSearchParams(query)}`, location.href).href,
    },
    readClipboard: (done) => {
      // Browsers leave out `navigator.clipboard` on insecure pages; the result is then an empty
      // string, as when permission is refused.
      const reading = navigator.clipboard?.readText() ?? Promise.resolve('');
      reading.then(done, () => done(''));
    },
    writeClipboard: (text, done) => {
      // A missing clipboard becomes a rejection, so `done` gets false by the same route as a
      // refused write.
      const writing = navigator.clipboard?.writeText(text) ?? Promise.reject();
      writing.then(
        () => done?.(true),
        () => done?.(false),
      );
    },
    saveTemporary: (data, type, done) => done(URL.createObjectURL(new Blob([data as BlobPart], { type }))),
  };
}

/** The browser's storage. Even reading the property can throw when cookies are blocked. */
function localStore(): Host['storage'] {
  try {
    return window.localStorage;
  } catch {
    return undefined;
  }
}

/** The kind of device this browser runs on. */
export const browserDevice = () => deviceOf(navigator.userAgent, navigator.maxTouchPoints);
