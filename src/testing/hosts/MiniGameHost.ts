import { clock } from '#engine';
import { sizeOf } from '#engine/host/headless';
import { memoryStore } from '#engine/host/plain';
import type { LaunchOptions, MiniHost } from '#platform/miniHost';
import type { InnerAudio } from '#res/minigame/hostInterface';
import { answer, MiniGameFiles } from './MiniGameFiles';

/** What an address gives: a file, an HTTP status, or `cut` for a line that breaks. */
export type Served = string | Uint8Array | number | 'cut' | undefined;

/** A sound as the host plays it; it takes a second. */
class FakeAudio implements InnerAudio {
  src = '';
  startTime = 0;
  currentTime = 0;
  loop = false;
  volume = 1;
  playing = false;
  private ended = () => {};

  play(): void {
    this.playing = true;
    if (!this.loop) clock.once(1000, this, this.end);
  }
  stop(): void {
    this.playing = false;
    clock.clearAll(this);
  }
  destroy(): void {
    this.stop();
  }
  onEnded(heard: () => void): void {
    this.ended = heard;
  }
  onError(): void {}
  private end(): void {
    this.playing = false;
    this.ended();
  }
}

/**
 * A mini-game host without a device: files with a quota, downloads, pictures, sounds, storage, launch options, showing
 * and hiding. Everything answers with the engine's clock.
 *
 *     const device = new MiniGameHost((url) => pictures[url]);
 *     initMiniAdpter(device);
 */
export class MiniGameHost implements MiniHost {
  readonly env = { USER_DATA_PATH: 'wxfile://usr' };
  readonly sounds: FakeAudio[] = [];
  /** The addresses that have been downloaded. */
  readonly downloads: string[] = [];
  readonly store = memoryStore();
  launch: LaunchOptions = { scene: 1001, query: {} };
  clipboard = '';
  system = { windowWidth: 390, windowHeight: 844, pixelRatio: 3, platform: 'ios', model: 'iPhone 12' };

  private readonly shown: ((options: LaunchOptions) => void)[] = [];
  private readonly hidden: (() => void)[] = [];

  constructor(
    private readonly serve: (url: string) => Served,
    /** Another run on the same device has the files of the one before. */
    readonly files = new MiniGameFiles('wxfile://usr'),
  ) {}

  /** The player comes back, perhaps through a link. */
  show(options = this.launch): void {
    for (const heard of this.shown) heard(options);
  }
  hide(): void {
    for (const heard of this.hidden) heard();
  }

  getFileSystemManager = () => this.files;
  getSystemInfoSync = () => this.system;
  getLaunchOptionsSync = () => this.launch;
  onShow = (heard: (options: LaunchOptions) => void) => void this.shown.push(heard);
  onHide = (heard: () => void) => void this.hidden.push(heard);
  getStorageSync = (key: string) => this.store.getItem(key) ?? '';
  setStorageSync = this.store.setItem;
  removeStorageSync = this.store.removeItem;
  clearStorageSync = this.store.clear;
  getClipboardData: MiniHost['getClipboardData'] = (calls) => answer(calls, () => ({ data: this.clipboard }));

  downloadFile: MiniHost['downloadFile'] = ({ url, ...calls }) => {
    this.downloads.push(url);
    answer(calls, () => {
      const served = this.serve(url);
      if (served === 'cut') throw new Error('downloadFile:fail the line is cut');
      const tempFilePath = this.files.temporaryPath(url.split('.').pop() ?? '');
      if (served === undefined || typeof served === 'number')
        return { statusCode: served ?? 404, tempFilePath };
      this.files.put(tempFilePath, served);
      return { statusCode: 200, tempFilePath };
    });
    return undefined;
  };

  createImage = (): HTMLImageElement => {
    const { files } = this;
    const image = {
      width: 0,
      height: 0,
      onload: () => {},
      onerror: () => {},
      set src(path: string) {
        const decode = () => {
          const size = sizeOf(files.get(path));
          if (!size) throw new Error('no picture');
          Object.assign(image, size);
        };
        answer({ success: () => image.onload(), fail: () => image.onerror() }, decode);
      },
    };
    return image as unknown as HTMLImageElement;
  };

  createInnerAudioContext = (): InnerAudio => {
    const audio = new FakeAudio();
    this.sounds.push(audio);
    return audio;
  };
}
