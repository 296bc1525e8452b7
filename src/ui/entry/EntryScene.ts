import { GameLanguage } from '#config/GameLanguage';
import { RESOURCES_MISSING } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { isStaying } from '#core/scene/currentScene';
import { toLogin } from '#core/scene/toLogin';
import { clock, device, Handler, Image, imageOf, RESIDENT, reportError, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { GroupName } from '#res/AssetsBundle';
import { AssetsManager } from '#res/AssetsManager';
import { DownloadRetry } from '#res/DownloadRetry';
import { ResManager } from '#res/ResManager';
import { releaseOldScene } from '#scene/oldScene';
import { UIScene } from '#scene/UIScene';
import { isSceneCovered } from '#scene/view/PopUpQueue';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { StartTipLoading, StopTipLoading } from '../waiting/StartTipLoading';
import { homeDiary, isDiaryDue } from './homeDiary';
import { LoginDaysUI, SecenAniUI } from './pages';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player has been shown today's page of the home's diary. */
    HOME_DIARY_SHOWN: void;
  }
}

/** Above every view of a scene. */
const COVER_ZORDER = 1_000_000;
const TIP_MS = 2000;
/** How long the screen may stay empty, on a slow network, before the waiting indicator appears. */
const EMPTY_MS = 1000;
/** Entering the scene fails after this timeout. */
const TIMEOUT_MS = 135_000;
/** Low-end devices delay removing the cover until the scene has settled. */
const LATE_REMOVAL_MS = 4000;
/** The minimum size of a background. */
const BACKGROUND_SIZE = 1600;

/** A scene that shows a cover page while it loads its bundle group. The cover is skipped if all files are cached. */
export class EntryScene extends UIScene {
  /** The bundle group that must load before the scene is shown. */
  protected readonly group: GroupName | null = null;
  private page: SecenAniUI | LoginDaysUI | null = null;
  private finishWanted = false;
  private isWaiting = false;
  private readonly retry = new DownloadRetry<EntryScene>(this, this.loadGroup);

  override init(): void {
    this.on('anyPress', this, this.noteUse);
    this.playPrepairStartAni();
  }

  /** For subclasses: builds the first views, once the group is loaded. */
  protected createFirstViews(): void {}

  /** For subclasses: the group has failed to load, and will be tried again. */
  protected onPreloadFailed(): void {}

  /** Creates a background image, hidden until the scene is shown. Its texture stays in memory. */
  protected createDefaultSceneBg(skin: string, width = 1024, height = 1024): void {
    const background = new Image();
    this.sceneBg = background;
    background.once('loaded', background, () => keep(background));
    background.skin = skin.includes('wxlocal') ? skin : ResManager.getResDir(skin);
    // Use a fixed size, whatever the texture's resolution.
    background.size(width, height);
    background.mouseEnabled = true;
    background.visible = false;
    background.zOrder = -1;
    this.addChildToCenter(background);
    const cover = () => {
      const size = Math.max(BACKGROUND_SIZE, this.width, this.height);
      background.scale(size / width, size / height);
    };
    this.on('EVENT_REFRESH_UI', background, cover);
    cover();
  }

  /** Covers the scene and starts loading. A scene that reloads in place calls this again. */
  playPrepairStartAni(): void {
    if (this.page) return;
    clock.timeout(TIMEOUT_MS, this, this.giveUp);
    clock.once(EMPTY_MS, this, this.showWaiting);
    const loadingRes = this.group ? AssetsManager.getBundleGroupAssets(this.group) : [];
    this.resources.scene_origin_res = loadingRes;
    const isLocal = AssetsManager.checkResExistsLocal(loadingRes);
    LocalStorageMgr.setJSON('PACKAGE_OPENED', true);
    const Page = isDiaryDue() ? LoginDaysUI : SecenAniUI;
    if (isLocal && Page !== LoginDaysUI) {
      this.showBackground();
      this.onPrepairStarAniCompelete();
      return;
    }
    const loaded = (ok: boolean) => {
      // Leaving the scene has cancelled the load.
      if (!isStaying(this)) return;
      const page = ok ? attempt(() => new Page()) : null;
      if (page) this.cover(page);
      // Enter the scene even if the cover can't be built.
      else this.onPrepairStarAniCompelete();
    };
    AssetsManager.loadAssets(AssetsManager.getBundleAssets(Page.BUNDLE_NAME), this, loaded, { priority: 0 });
  }

  /** The scene is covered, or needs no cover. */
  protected onPrepairStarAniCompelete(): void {
    releaseOldScene();
    this.loadGroup();
  }

  /** Removes the cover and reveals the scene. */
  playPrepairFinishAni(): void {
    const { page } = this;
    this.endWaiting();
    this.showBackground();
    if (!page) return this.finished();
    this.finishWanted = page.startani.isPlaying;
    if (this.finishWanted) return;
    if (page instanceof LoginDaysUI) {
      homeDiary.showed = 1;
      notify('HOME_DIARY_SHOWN');
    } else page.tipsBox.visible = false;
    clock.clear(page, page.showText);
    page.loading.stop();
    page.endani.once('complete', this, this.finished).play();
  }

  /** The scene has been entered. Subclasses build their remaining views and start their checks and music. */
  protected onPrepairFinishAniCompelete(): void {
    notify('TRIGGER_ROLLSCREEN_MSG');
  }

  private cover(page: SecenAniUI | LoginDaysUI): void {
    this.page = page;
    this.endWaiting();
    page.zOrder = COVER_ZORDER;
    this.addChildToCenter(page);
    page.showText();
    clock.loop(TIP_MS, page, page.showText);
    page.loading.play(0, true);
    page.startani.once('complete', this, this.covered).play();
    notify('PLAY_EFFECT', 'ui_sceneswitch_start');
  }

  private covered(): void {
    this.onPrepairStarAniCompelete();
    if (this.finishWanted) this.playPrepairFinishAni();
  }

  private loadGroup(): void {
    if (this.group) AssetsManager.loadBundleGroupAssets(this.group, this, this.loaded);
    else this.loaded(true);
  }

  private loaded(ok: boolean): void {
    if (!ok) this.onPreloadFailed();
    if (!this.retry.check(ok)) return;
    this.createFirstViews();
    this.playPrepairFinishAni();
  }

  private finished(): void {
    const { page } = this;
    // A reload from now on creates a new cover.
    this.page = null;
    this.isInUse = false;
    this.onPrepairFinishAniCompelete();
    if (this.destroyed) return;
    // Only now: a hook that throws leaves the scene half built, and the player must be offered a way out.
    clock.clear(this, this.giveUp);
    stage.event('SCENE_ENTERED', this);
    if (page && device.isPerformanceLevelLow) clock.once(LATE_REMOVAL_MS, page, page.destroy);
    else page?.destroy();
  }

  private noteUse(): void {
    this.isInUse ||= !isSceneCovered();
  }

  /** Prompts the player to log in again, which restarts the game. */
  private giveUp(): void {
    GameLogger.LogError(`the scene ${this.sceneType} could not be entered`);
    const onConfirm = Handler.once(null, toLogin);
    notify('SHOW_MSG', { text: GameLanguage.getTextById(RESOURCES_MISSING), key: 'scene_failed', onConfirm });
  }

  private showWaiting(): void {
    this.isWaiting = true;
    StartTipLoading('', false);
  }

  private endWaiting(): void {
    clock.clear(this, this.showWaiting);
    if (this.isWaiting) StopTipLoading();
    this.isWaiting = false;
  }

  private showBackground(): void {
    if (this.sceneBg) this.sceneBg.visible = true;
  }
}

function attempt<T>(build: () => T): T | null {
  try {
    return build();
  } catch (error) {
    reportError(error);
    return null;
  }
}

/** Protects a background's texture from garbage collection. */
function keep(background: Image): void {
  const resource = imageOf(background.display.texture);
  if (resource) resource.garbageMode = RESIDENT;
}
