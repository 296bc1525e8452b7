/*
 * Groups the splash view's operations into the screens that `BootLoader` and `PatchDownload` show:
 * splash, update box, download and failure box. The functions keep no state, so each sets the
 * visibility of the parts that the previous screen may have left behind.
 */
import type { LoaderView } from './loaderView';
import type { UpdateInfo } from './PatchDownload';

const KB = 1024;
const MB = 1024 * KB;

/**
 * Rounds down, so an unfinished download never reads as 100: two of three files give 66.66.
 */
const twoDecimals = (value: number): number => Math.floor(value * 100) / 100;

export function showSplash(view: LoaderView): void {
  view.setSplashVisible(true);
  view.setTipsVisible(false);
  view.setTipsContent('start load game scripts');
  view.setMsgBoxVisible(false);
  view.setProgressBarMax(100);
  view.setProgressBarFinishedCallbackTime(1);
}

export function showVersions(view: LoaderView, clientVer: string, curVersion: string): void {
  view.setVersionContent(`引擎号:1.0.${clientVer}\n版本号:${curVersion}`);
}

/** Asks the player to confirm a download of so many bytes. */
export function showUpdateBox(view: LoaderView, bytes: number): void {
  view.setTipsVisible(false);
  view.setSplashVisible(false);
  view.setMsgBoxContent(
    `我们发现最新版本, 本次更新需要下载${twoDecimals(bytes / MB)}MB的资源,点击确认即可进行下载,点击关闭退出游戏,建议在WIFI环境下进行下载。`,
  );
  view.setPatchSize(twoDecimals(bytes / KB));
  view.setErrorCode('READY_UPDATE_PATCH');
  view.setMsgBoxVisible(true);
  // Ten seconds plus half a second for each whole megabyte: 1.5 MB gives 10,500 ms.
  view.setProgressBarAnimationDuration(10_000 + Math.floor(bytes / MB) * 500);
}

/** The bar's own animation starts with the first attempt only. */
export function showDownload(view: LoaderView, isFirstAttempt: boolean): void {
  view.setTipsVisible(true);
  if (isFirstAttempt) {
    // Stopping first makes the animation start afresh.
    view.stopVirtualProcess();
    view.startVirtualProcess();
  }
  view.setProgressVisible(true);
}

export function showProgress(view: LoaderView, info: UpdateInfo): void {
  const [done, total] = [info.downloadedSize, info.allFileSize].map((bytes) => twoDecimals(bytes / MB));
  // The bar counts files while the text counts bytes, so a large file moves the bar no further
  // than a small one. The count isn't zero, as an update runs only when files are listed.
  view.updateProgressValue(twoDecimals((info.downloadedCount / info.allUpdateCount) * 100));
  view.setTipsContent(`正在下载: ${done}M /${total}M`);
}

export function showFailureBox(view: LoaderView): void {
  view.setTipsVisible(false);
  view.setSplashVisible(false);
  view.setMsgBoxContent('下载失败,请保证当前网络环境顺畅');
  view.setErrorCode('UPDATE_FAILED_TOO_MUCH');
  view.setMsgBoxVisible(true);
  view.stopVirtualProcess();
}
