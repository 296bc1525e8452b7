import { ResManager } from './ResManager';

/** Downloads files to the device in advance. */
export class WXResUpdater {
  /** Downloads images first, and stops after a failure. `done` receives whether all files succeeded. */
  static update<O extends object>(
    list: readonly string[],
    owner: O,
    done: (this: O, ok: boolean) => void,
    progress: (part: number) => void = () => {},
  ): void {
    const images = list.filter(ResManager.isImage);
    const others = list.filter((path) => !images.includes(path));
    const partOf = (files: readonly string[], before: number) => (part: number) =>
      progress(list.length > 0 ? (before + part * files.length) / list.length : 1);
    const onImagesLoaded = (ok: boolean) => {
      if (ok) ResManager.downloadFiles(others, owner, done, partOf(others, images.length));
      else done.call(owner, false);
    };
    ResManager.downloadFiles(images, owner, onImagesLoaded, partOf(images, 0));
  }
}
