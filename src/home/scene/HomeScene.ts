/*
 * Takes a home from covered to usable. `init` lays a background over the scene and starts the base
 * class's loading, and the map is added once the opening animation completes. The reveal waits for
 * both the files and the map. Then the scene is marked usable, the cover fades, the held-back
 * services start, and `loadCompete` adds the pages and tells the other features. Whether the home
 * is a visit, fixed in the constructor, decides which pages are added.
 */
import { GameFacade, notify } from '#core/GameFacade';
import { pausePlayerMouiseEnable } from '#core/inputPause';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getFromScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { ANI_FRAME_INTERVAL, clock, device, frames, type Node, tween } from '#engine';
import { UserInfoView } from '#hud/widgets';
import { GameLogger } from '#log/GameLogger';
import type { HomeSceneData } from '#scene/SceneCommand';
import { EntryScene } from '#ui/entry/EntryScene';
import { homeParts } from '../homeParts';
import { HomeMapView } from '../map/HomeMapView';
import { announceHome, prepareLowEndDevice, reportLoad, startLoadTimer, startServices } from './entry';
import { HomeSceneMediator } from './HomeSceneMediator';
import { HomeZOrder } from './HomeZOrder';

/** The image that covers the home until it is ready: that of the scene which the player comes from. */
const BACKGROUNDS: { readonly [S in SceneEnum]?: string } = {
  [SceneEnum.LOGIN]: 'secenani/img_loading_bg.jpg',
  [SceneEnum.PET_BREED_SCENE]: 'sceneBg/img_gougouhouyuan_bg.png',
  [SceneEnum.GAME_SCENE]: 'sceneBg/img_main_bg.jpg',
};
const FADE_MS = 30 * ANI_FRAME_INTERVAL;

/** One house of a home: the player's own, or one that is visited. */
export class HomeScene extends EntryScene {
  static readonly NAME = 'HomeScene';
  override readonly sceneType = SceneEnum.HOME_SCENE;
  override readonly isVisit: boolean;
  protected override readonly group = 'HOME_BASE';
  /** Whether the home is usable. */
  sceneLoadingFinished = false;
  homeMap: HomeMapView | null = null;
  private controlView: Node | null = null;
  private homeUserBtn: Node | null = null;
  /** The scene is revealed once its files and its map have both loaded, in either order. */
  private pendingLoads = 2;

  constructor(readonly home: HomeSceneData) {
    super();
    this.isVisit = !home.isOwnHouse;
  }

  override init(): void {
    GameLogger.Log('HomeScene start loading');
    frames.rate = 'fast';
    const from = getFromScene();
    this.createDefaultSceneBg(BACKGROUNDS[from] ?? 'sceneBg/img_home_bg.jpg');
    // After login the cover lies at the pop-up layer. Otherwise it lies at 6, above the map at 5
    // but below the controls at 10.
    this.sceneBg!.zOrder = from === SceneEnum.LOGIN ? UI_ZORDER_POPUP : HomeZOrder.background;
    if (device.isPerformanceLevelLow) prepareLowEndDevice();
    super.init();
  }

  /** Hides the map and the player's controls while a full-screen page covers them, and shows them again. */
  fullScreenViewOpenUpdateLocalView(visible: boolean): void {
    for (const view of [this.homeMap, this.controlView, this.homeUserBtn]) if (view) view.visible = visible;
  }

  /**
   * Called once for the files and once for the map. The first call takes the count from 2 to 1 and
   * does nothing; the second reaches 0 and reveals the scene.
   */
  override playPrepairFinishAni(): void {
    if (--this.pendingLoads <= 0) super.playPrepairFinishAni();
  }

  protected override onPrepairStarAniCompelete(): void {
    // `reportLoad` subtracts this start time, so it must be set before either outcome can be
    // reported.
    startLoadTimer();
    const map = this.addChild(new HomeMapView());
    this.homeMap = map;
    map.zOrder = HomeZOrder.map;
    this.addFullScreenUI(map);
    // Listens before `init`, so that a map which completes at once isn't missed.
    map.once('EVENT_LOAD_MAP_COMPLETE', this, () => clock.frameOnce(1, this, this.playPrepairFinishAni));
    map.init();
    super.onPrepairStarAniCompelete();
  }

  protected override onPreloadFailed(): void {
    reportLoad(false);
  }

  protected override createFirstViews(): void {
    // An absent part gives undefined, which `addPage` turns into null, so the home works without
    // it.
    if (!this.isVisit) this.controlView = this.addPage(homeParts.controlBar?.(), HomeZOrder.controls);
    const bar = new UserInfoView();
    bar.zOrder = HomeZOrder.currencyBar;
    this.addChildToTopLeft(bar);
    GameFacade.getInstance().registerSceneMediator(new HomeSceneMediator(this));
  }

  protected override onPrepairFinishAniCompelete(): void {
    super.onPrepairFinishAniCompelete();
    // Set before `loadCompete`, because the callback and the listeners to the notification may
    // rely on it.
    this.sceneLoadingFinished = true;
    GameLogger.Log('HomeScene end loading');
    this.fadeOutBackground();
    startServices(this);
    this.loadCompete();
    if (device.isPerformanceLevelLow) pausePlayerMouiseEnable();
  }

  private loadCompete(): void {
    reportLoad(true);
    if (this.isVisit) this.addPage(homeParts.visitorPage?.(this.home.houseUserId), HomeZOrder.controls);
    else {
      this.homeUserBtn = this.addPage(homeParts.buildingOverlay?.(), HomeZOrder.overlay);
      homeParts.runEntryChecks?.();
    }
    // Sent only after the pages have been added, so listeners can find them. The caller's callback
    // comes last, when the home has been announced.
    notify('HOME_SCENE_LOAD_COMPLETE');
    announceHome();
    this.home.callback?.();
  }

  private addPage(page: Node | undefined, zOrder: number): Node | null {
    if (!page) return null;
    page.zOrder = zOrder;
    this.addChildRelativePos(page);
    return page;
  }

  private fadeOutBackground(): void {
    const background = this.sceneBg;
    // The scene lets go of the background first, since from here the tween owns it and destroys it
    // when the fade completes.
    this.sceneBg = null;
    if (!background) return;
    // While it fades, the image would otherwise still take touches meant for the home below.
    background.mouseEnabled = false;
    tween(background, { alpha: 0 }, FADE_MS).once('complete', background, background.destroy);
  }
}
