import { clock } from '#engine';
import { sizeOf } from '#engine/host/headless';
import { memoryStore } from '#engine/host/plain';
import type { MiniHost } from '#platform/miniHost';
import type { InnerAudio } from '#res/minigame/hostInterface';
import { MiniGameFiles, respond } from './MiniGameFiles';

/** The response for a URL: a file, an HTTP status, or `cut` for a dropped connection. */
export type Served = string | Uint8Array | number | 'cut' | undefined;

/** A host's sound object. Every sound lasts one second. */
class FakeAudio implements InnerAudio {
  src = '';
  startTime = 0;
  currentTime = 0;
  loop = false;
  volume = 1;
  playing = false;
  /** Reports that the file can't be played. */
  fail = () => {};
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
  onEnded(listener: () => void): void {
    this.ended = listener;
  }
  onError(listener: () => void): void {
    this.fail = listener;
  }
  private end(): void {
    this.playing = false;
    this.ended();
  }
}

/**
 * The phone under a mini-game host: files with a quota, downloads, images, sounds and storage. All callbacks run on the
 * engine's clock. `StandIn` has the host's services for players.
 *
 *     const device = new MiniGameDevice((url) => images[url]);
 *     initMiniAdpter(device);
 */
export class MiniGameDevice implements MiniHost {
  readonly env = { USER_DATA_PATH: 'wxfile://usr' };
  readonly sounds: FakeAudio[] = [];
  /** The URLs that have been downloaded. */
  readonly downloads: string[] = [];
  private readonly store = memoryStore();
  system = { windowWidth: 390, windowHeight: 844, pixelRatio: 3, platform: 'ios', model: 'iPhone 12' };

  constructor(
    private readonly serve: (url: string) => Served,
    /** Pass the files of an earlier host to simulate a restart on the same device. */
    readonly files = new MiniGameFiles('wxfile://usr'),
  ) {}

  getFileSystemManager = () => this.files;
  getSystemInfoSync = () => this.system;
  getStorageSync = (key: string) => this.store.getItem(key) ?? '';
  setStorageSync = this.store.setItem;
  removeStorageSync = this.store.removeItem;
  clearStorageSync = this.store.clear;

  downloadFile: MiniHost['downloadFile'] = ({ url, ...calls }) => {
    this.downloads.push(url);
    respond(calls, () => {
      const served = this.serve(url);
      if (served === 'cut') throw new Error('downloadFile:fail connection lost');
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
          if (!size) throw new Error('not an image');
          Object.assign(image, size);
        };
        respond({ success: () => image.onload(), fail: () => image.onerror() }, decode);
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
