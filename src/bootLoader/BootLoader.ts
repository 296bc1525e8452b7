import { type BootGlobals, tryOr } from './BootRuntime';
import { planUpdate } from './fileLists';
import { startLoadGame } from './gameScript';
import { type LoaderView, loaderView } from './loaderView';
import { PatchDownload } from './PatchDownload';
import { PatchStore } from './PatchStore';
import { Shell } from './Shell';
import { showDownload, showFailureBox, showSplash, showUpdateBox, showVersions } from './screens';

type Callback = 'ready_update_patch' | 'retry_update_patch' | 'progress_bar_finished';

/** One boot of the app: updates the files that the game needs, then starts the game. */
export class BootLoader {
  private readonly shell: Shell;
  private readonly view: LoaderView;
  private readonly store: PatchStore;
  /** The shell's callbacks that are awaited. Any other one is ignored, so that no step runs twice. */
  private readonly awaited = new Map<string, () => void>();

  constructor(private readonly globals: BootGlobals) {
    this.shell = new Shell(globals.nativeRuntime);
    this.view = loaderView(this.shell);
    this.store = new PatchStore(globals.nativeRuntime);
  }

  async start(): Promise<void> {
    const { globals, shell, store, view } = this;
    showSplash(view);
    tryOr(undefined, () => this.showVersions());
    globals.scriptloaderCallback = (type) => this.onCallback(type);

    const lists = store.readLists();
    const { atBoot, deferred } = planUpdate(lists, globals.pack_type === 0);
    store.defer(deferred);
    const commit = () => store.commit(shell.value('patchVersion'), lists.current);
    if (atBoot.length > 0) await this.update(new PatchDownload(globals.nativeRuntime, view, atBoot), commit);
    else commit();

    if (!shell.exists) return;
    while (!(await startLoadGame(globals.nativeRuntime, shell, store))) {
      await this.offerRetry();
      view.setSplashVisible(true);
    }
  }

  private async update(download: PatchDownload, commit: () => void): Promise<void> {
    const confirmed = this.callback('ready_update_patch');
    showUpdateBox(this.view, download.info.allFileSize);
    await confirmed;
    // The bar is animated by the shell, and may finish before the download does.
    const barFinished = this.callback('progress_bar_finished');
    showDownload(this.view, true);
    while (!(await download.startUpdateFiles())) {
      await this.offerRetry();
      showDownload(this.view, false);
    }
    commit();
    await barFinished;
  }

  /** Shows the failure box, and resolves when the player confirms it. */
  private offerRetry(): Promise<void> {
    const confirmed = this.callback('retry_update_patch');
    showFailureBox(this.view);
    return confirmed;
  }

  private showVersions(): void {
    const { curVersion } = this.globals.localPatchInfoData!;
    const { clientVer } = JSON.parse(this.shell.value('gameConfig')) as { clientVer: string };
    showVersions(this.view, clientVer, curVersion);
  }

  private callback(type: Callback): Promise<void> {
    return new Promise((resolve) => this.awaited.set(type, resolve));
  }

  private onCallback(type: string): void {
    console.log(`scriptloaderCallback ${type}`);
    this.awaited.get(type)?.();
    this.awaited.delete(type);
  }
}
