/*
 * Translates the functions of a mini-game host into the operations that the engine expects:
 * visibility, touches, canvases, storage, clipboard and text input. The host is probed once, when
 * miniGameScreen builds its result, which initMiniAdpter then merges with the file and sound
 * services. Events and answers travel back through callbacks that the engine passes in. Text input
 * is the one part with a life cycle: its listeners last from the opening of the keyboard until the
 * host reports completion.
 */
import { type Host, type HostPointer, type TextEditOptions, type TextEditor, textMeter } from '#engine';
import type { HostCalls, MiniHost } from '#platform/miniHost';

/**
 * Merging these members into the shared host type lets the code here use them through MiniHost.
 */
declare module '#platform/miniHost' {
  interface MiniHost extends ScreenHost {}
}

/** The length limit passed to the host's keyboard. Each input field applies its own limit. */
const MAX_LENGTH = 140;

interface HostTouch {
  identifier: number;
  clientX: number;
  clientY: number;
}

type Touched = (event: { changedTouches: HostTouch[]; timeStamp?: number }) => void;
type Typed = (listener: (input: { value: string }) => void) => void;

/** Screen, touches, keyboard and storage of a mini-game host. */
export interface ScreenHost {
  /** The first canvas is the screen. */
  createCanvas?(): HTMLCanvasElement;
  onWindowResize?(listener: () => void): void;
  onTouchStart?(listener: Touched): void;
  onTouchMove?(listener: Touched): void;
  onTouchEnd?(listener: Touched): void;
  onTouchCancel?(listener: Touched): void;
  showKeyboard?(options: {
    defaultValue: string;
    maxLength: number;
    multiple: boolean;
    confirmHold: boolean;
    confirmType: 'done';
  }): void;
  hideKeyboard?(): void;
  onKeyboardInput?: Typed;
  offKeyboardInput?: Typed;
  onKeyboardConfirm?: Typed;
  offKeyboardConfirm?: Typed;
  onKeyboardComplete?: Typed;
  offKeyboardComplete?: Typed;
  getStorageSync?(key: string): string;
  setStorageSync?(key: string, value: string): void;
  setStorage?(options: { key: string; data: string } & HostCalls): void;
  removeStorageSync?(key: string): void;
  clearStorageSync?(): void;
  onError?(listener: (text: string) => void): void;
  /** Whether the host shows its console. */
  setEnableDebug?(options: { enableDebug: boolean }): void;
  getClipboardData?(calls: HostCalls<{ data: string }>): void;
  setClipboardData?(options: { data: string } & HostCalls): void;
}

/** Implements the engine's screen and input services on a mini-game host, omitting those that the host lacks. */
export function miniGameScreen(host: MiniHost): Host {
  // These operations are present on every host and simply have no effect where its function is
  // absent. The ones added below appear only if the host supports them.
  const operations: Host = {
    onVisibility: (changed) => {
      host.onShow?.(() => changed(true));
      host.onHide?.(() => changed(false));
    },
    onPointer: (moved) => {
      host.onTouchStart?.(report('down', moved));
      host.onTouchMove?.(report('move', moved));
      host.onTouchEnd?.(report('up', moved));
      host.onTouchCancel?.(report('cancel', moved));
    },
    onUncaught: (listener) => host.onError?.(listener),
    silenceConsole: () => host.setEnableDebug?.({ enableDebug: false }),
    readClipboard: (done) => {
      // The caller gets an answer in every case: an empty text if there is no clipboard or reading
      // it fails.
      if (!host.getClipboardData) return done('');
      host.getClipboardData({ success: ({ data }) => done(data), fail: () => done('') });
    },
  };
  if (host.getSystemInfoSync) {
    // Asks the host at each call, so the size is current after the window has been resized.
    operations.screenSize = () => {
      const { windowWidth, windowHeight, pixelRatio } = host.getSystemInfoSync!();
      return { width: windowWidth, height: windowHeight, pixelRatio };
    };
  }
  // Testing with typeof avoids a ReferenceError where this global doesn't exist.
  if (typeof requestAnimationFrame === 'function') {
    operations.nextFrame = (step) => void requestAnimationFrame(step);
  }
  if (host.onWindowResize) operations.onResize = (changed) => host.onWindowResize!(changed);
  if (host.createCanvas) Object.assign(operations, canvases(host.createCanvas));
  if (host.showKeyboard) operations.editText = (options) => editText(host, options);
  // The presence of getStorageSync is taken to mean that the other three functions exist too.
  if (host.getStorageSync) {
    operations.storage = {
      getItem: (key) => host.getStorageSync!(key),
      setItem: (key, value) => host.setStorageSync!(key, value),
      removeItem: (key) => host.removeStorageSync!(key),
      clear: () => host.clearStorageSync!(),
    };
  }
  if (host.setStorage) {
    operations.storeLater = (key, data, done) =>
      host.setStorage!({ key, data, success: () => done(true), fail: () => done(false) });
  }
  if (host.setClipboardData) {
    operations.writeClipboard = (data, done) =>
      host.setClipboardData!({ data, success: () => done?.(true), fail: () => done?.(false) });
  }
  return operations;
}

/**
 * Builds the host's listener for one kind of touch event. Each changed touch becomes a call of its
 * own: two fingers landing together give two 'down' pointers, told apart by id.
 */
function report(kind: HostPointer['kind'], moved: (pointer: HostPointer) => void): Touched {
  return ({ changedTouches, timeStamp }) => {
    for (const { identifier, clientX, clientY } of changedTouches) {
      moved({ kind, id: identifier, x: clientX, y: clientY, button: 0, time: timeStamp });
    }
  };
}

function canvases(create: () => HTMLCanvasElement): Host {
  // Created right away and kept, because the first canvas is the screen. If textMeter or the
  // engine called create earlier, one of them would get the screen instead.
  const main = create();
  return {
    mainCanvas: () => main,
    createCanvas: (width, height) => Object.assign(create(), { width, height }),
    measureText: textMeter(create),
  };
}

/** The host shows the text above its own keyboard, and the game's input field mirrors it. */
function editText(host: MiniHost, options: TextEditOptions): TextEditor {
  const { text, multiline = false, onInput, onConfirm, onClose } = options;
  const typed = ({ value }: { value: string }) => {
    // The text returned by onInput is the one that counts; it may differ from what was typed, for
    // example when the field applies its own limit.
    editor.text = onInput(value);
  };
  const confirmed = () => onConfirm?.();
  // Ends the edit. The listeners are removed first, so that the next field's typing doesn't reach
  // this one. Removal needs the same function objects as registration, which is why they are named
  // constants.
  const closed = () => {
    host.offKeyboardInput?.(typed);
    host.offKeyboardConfirm?.(confirmed);
    host.offKeyboardComplete?.(closed);
    onClose(editor.text);
  };
  // Must be initialised before the keyboard can send events, since typed and closed use it.
  // Calling close merely asks the host to hide the keyboard; onClose follows when the host reports
  // completion.
  const editor: TextEditor = { text, place: () => {}, close: () => host.hideKeyboard?.() };
  host.onKeyboardInput?.(typed);
  host.onKeyboardConfirm?.(confirmed);
  host.onKeyboardComplete?.(closed);
  host.showKeyboard!({
    defaultValue: text,
    maxLength: MAX_LENGTH,
    multiple: multiline,
    confirmHold: false,
    confirmType: 'done',
  });
  return editor;
}
