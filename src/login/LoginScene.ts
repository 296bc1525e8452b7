import { GameLanguage } from '#config/GameLanguage';
import { RESOURCES_MISSING } from '#config/TextId';
import { GameFacade, notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import {
  device,
  type FrameAnimation,
  getBitmapFont,
  type ProgressBar,
  registerBitmapFont,
  unregisterBitmapFont,
} from '#engine';
import { GameLogger } from '#log/GameLogger';
import { AppLoaderView } from '#platform/native/AppLoaderView';
import { AppSDK } from '#platform/native/AppSDK';
import { stopAddictionCheck } from '#platform/playWindow';
import { sdkPlatform } from '#platform/sdkPlatform';
import { createSkeleton } from '#res/animation/createSkeleton';
import { ResLoader } from '#res/ResLoader';
import { RES, ResManager } from '#res/ResManager';
import { UIScene } from '#scene/UIScene';
import { openView } from '#scene/view/openView';
import { LoginSceneMediator } from './LoginSceneMediator';
import { LoginUI } from './LoginUI';
import { loadLoginAssets, useChannelFont } from './loginAssets';
import { type OpeningStory, openingStory } from './openingStory';
import { loginSettings } from './settings';

const FONT = 'font_loading';
const SKELETON = 'spine/maogou.sk';
/** The index of the characters' idle animation. */
const WAITING = 1;
const BAR_STEP = 0.02;

/**
 * The scene shown from start-up until the first game scene, and after every return to the login. Its mediator handles
 * all requests and loading.
 */
export class LoginScene extends UIScene {
  static readonly NAME = 'LoginScene';
  static readonly EVENT_LOAD_FINISH = 'EVENT_LOAD_FINISH';
  override readonly sceneType = SceneEnum.LOGIN;

  /** The loading bar's target, from 0 to 1. */
  loadingValue = 0;
  /** The folder of the character animations. */
  skeResUrl = loginSettings.skeResUrl;
  readonly innerSkeResUrl = loginSettings.innerSkeResUrl;
  /** Whether the character animations are loaded and playing. */
  skeletonComplete = false;
  dogSkeleton: FrameAnimation | null = null;
  readonly resLoader = new ResLoader();
  novicePlotView: OpeningStory | null = null;
  private isStoryLoading = false;
  private page: LoginUI | null = null;

  /** Receives the reason for returning to the login, if any. */
  constructor(readonly sceneCreateData?: unknown) {
    super();
    this.childName = LoginScene.NAME;
    this.getSceneBgFrom();
  }

  override init(): void {
    stopAddictionCheck();
    let left = 2;
    const loaded = () => {
      if (--left === 0) this.loadCompete();
    };
    const font = ResManager.getResDir('login/bitmap/font_loading.fnt', RES.LOCAL, true);
    if (getBitmapFont(FONT)) loaded();
    else registerBitmapFont(FONT, font, this, loaded);
    // Show the page even if some assets fail to load.
    loadLoginAssets(this, (ok) => {
      if (!ok) notify('SHOW_TIPS', { text: GameLanguage.getTextById(RESOURCES_MISSING) });
      loaded();
    });
  }

  /** The login page. Only the mediator uses this, and it is created after the page. */
  get view(): LoginUI {
    return this.page!;
  }

  get loadingBar(): ProgressBar | null {
    return this.page?.progressBar ?? null;
  }

  /** How long the player sees the cover before the login may start by itself. */
  get autoStartTime(): number {
    return this.page?.boxBefore.visible ? 1000 : 1;
  }

  private loadCompete(): void {
    const channel = sdkPlatform();
    if (channel instanceof AppSDK) channel.checkSilentLoadList();
    const page = new LoginUI();
    this.page = page;
    useChannelFont(this);
    page.init();
    this.on('EVENT_REFRESH_UI', page, () => page.coverWidth(this.width));
    this.addChildToCenter(page);
    this.showSkeleton();
    GameFacade.getInstance().registerSceneMediator(new LoginSceneMediator(this));
    this.clearScreenBg();
    if (device.native) AppLoaderView.hide();
  }

  // The characters

  showSkeleton(): void {
    const { dogParent, imgHead01, imgHead02 } = this.view;
    this.dogSkeleton = createSkeleton(this.skeResUrl + SKELETON, dogParent, (skeleton) => {
      this.skeletonComplete = true;
      skeleton.pos(0.2 * dogParent.width - 57, dogParent.height + 82).scale(1.58);
      skeleton.play(0, true, WAITING);
      imgHead01.visible = imgHead02.visible = false;
    });
  }

  /** Testers who are still waiting for the characters get them from the internal network. */
  useInnerSkeleton(): void {
    if (this.skeletonComplete || this.skeResUrl === this.innerSkeResUrl) return;
    this.skeResUrl = this.innerSkeResUrl;
    this.dogSkeleton?.destroy();
    this.showSkeleton();
  }

  /** Plays the characters' cheering animation. */
  cheer(): void {
    const { dogSkeleton } = this;
    if (!this.skeletonComplete || !dogSkeleton) return;
    dogSkeleton.play();
    dogSkeleton.once('complete', this, () => dogSkeleton.play(0, true, WAITING));
  }

  // The loading bar

  /** Raises the bar's target; it never decreases. Values above 1 are treated as percentages. */
  updateLoadingBar(value: number): void {
    GameLogger.Log(`updateLoadingBar:${value}`);
    if (!this.page) return;
    this.loadingValue = Math.max(this.loadingValue, value > 1 ? value / 100 : value);
  }

  /** One step of the bar towards its target. */
  doProgress(): void {
    const { loadingBar } = this;
    if (!loadingBar) return;
    if (loadingBar.value < this.loadingValue) {
      loadingBar.value = Math.min(loadingBar.value + BAR_STEP, this.loadingValue);
      const percent = Math.min(100, Math.floor(loadingBar.value * 100 + 1e-6));
      this.view.progressLabel.text = loadingBar.visible ? `${percent}%` : '';
    }
    if (loadingBar.value !== 1) return;
    GameLogger.Log('loadingBar finished');
    loadingBar.event('EVENT_LOAD_FINISH', 1);
  }

  resetLoadingBar(): void {
    if (this.loadingBar) this.loadingBar.value = 0;
    this.loadingValue = 0;
  }

  /** A puppy runs along with the bar. */
  loadingItemAnimate(): void {
    const { imgRunner, progressBar } = this.view;
    imgRunner.x = progressBar.x + progressBar.width * progressBar.value;
    imgRunner.rotation = 8 * Math.sin(progressBar.value * 60);
  }

  showLoadingBar(): void {
    const { boxIP, boxInput, boxProgress, progressBar, progressValueItem } = this.view;
    boxIP.visible = boxInput.visible = false;
    boxProgress.visible = progressValueItem.visible = true;
    progressBar.visible = !(device.native && device.ios);
  }

  hideLoadingBarShowLoginBtn(): void {
    const { boxIP, boxInput, boxProgress, progressValueItem } = this.view;
    boxProgress.visible = progressValueItem.visible = false;
    boxIP.visible = true;
    boxInput.visible = false;
  }

  updateCommonLoginBtn(visible: boolean): void {
    this.view.btnCommonLogin.visible = visible;
    if (visible) this.view.boxInput.visible = false;
  }

  showAgeTips(visible: boolean): void {
    this.view.imgAge.visible = visible;
  }

  setLoadingTips(text: string): void {
    this.view.labText.text = text;
  }

  // The opening story

  startNovicePlot(): void {
    const { Page } = openingStory;
    if (!Page) return;
    if (this.novicePlotView) return notify('START_PLOT');
    this.isStoryLoading = true;
    openView(Page, {
      bundle: 'NovicePlot',
      layer: Number.MAX_VALUE,
      opened: (view) => {
        this.isStoryLoading = false;
        this.novicePlotView = view;
        notify('START_PLOT');
      },
      ended: () => {
        this.isStoryLoading = false;
      },
    });
  }

  /** Also true while its images load, so that a fast login doesn't overtake the story. */
  get isStoryOn(): boolean {
    return this.isStoryLoading || this.novicePlotView?.isEnd() === false;
  }

  skipNovicePlot(): void {
    if (this.novicePlotView) notify('SKIP_PLOT');
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.resLoader.destroy();
    unregisterBitmapFont(FONT);
    super.destroy();
  }
}
