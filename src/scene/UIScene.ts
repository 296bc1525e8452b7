import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { getUIScale } from '#core/scene/screen';
import { ANI_FRAME_INTERVAL, clock, Image, Node, stage, tween } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { removeArrayElement } from '#util/lists';
import {
  fill,
  fillBelowNotch,
  type Placement,
  Placements,
  placeView,
  type Size,
  UI_LAYOUT,
} from './placement';
import { SceneResources } from './SceneResources';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A scene has laid out its views again. */
    EVENT_REFRESH_UI: [];
    /** A scene is no longer covered, and all its views and mediators exist. */
    SCENE_ENTERED: [scene: UIScene];
  }
}

const BACKGROUND_FADE_MS = 20 * ANI_FRAME_INTERVAL;

/**
 * Base class of scenes. A scene fills the stage, uses design units on every screen, and lays out each view by its
 * placement rule whenever the stage is resized.
 */
export class UIScene extends Node {
  /** Every scene that is alive, in the order of construction. */
  static readonly scenes: readonly UIScene[] = [];

  readonly sceneType: SceneEnum = SceneEnum.ADAPTUI;
  /** Whether the player is visiting someone else, in which case only views meant for visitors are shown. */
  readonly isVisit: boolean = false;
  /** Whether the player has touched the scene itself, and not only the pages that greet them. */
  isInUse = false;
  /** Whether the scrolling banner shows tips here. */
  readonly shouldRollScreen: boolean = false;
  /** Where the scrolling banner lies below the notch, if its usual place would collide with the scene's title. */
  readonly bannerPlace: { x: number; y: number } | undefined;
  /** Tracks the resources loaded for the scene. */
  readonly resources = new SceneResources(this);
  /** The background image. */
  sceneBg: Image | null = null;
  private readonly placements = new Placements();
  /** The views on the scene, the one added last on top. */
  private readonly sceneUiStack: Node[] = [];

  constructor() {
    super();
    stage.on('resize', this, this.onScreenResize);
    this.onScreenResize();
    (UIScene.scenes as UIScene[]).push(this);
  }

  /** Starts the scene, once it is the running one. */
  init(): void {}

  /** The scene's area in design units. */
  getUIRect(): Size {
    return { width: this.width, height: this.height };
  }

  // Adding views

  addChildByLayout(view: Node, layout = UI_LAYOUT.CENTER): void {
    if (this.addByRule(view, layout)) this.onScreenResize();
  }

  /** Without `resize`, the other views keep their places until the next layout. */
  addChildToCenter(view: Node | null, resize = true): void {
    if (this.addByRule(view, 'center') && resize) this.onScreenResize();
  }

  addChildToBottom(view: Node | null): void {
    this.addByRule(view, 'bottom');
  }

  addChildToTop(view: Node | null): void {
    this.addByRule(view, 'top');
  }

  addChildToLeft(view: Node | null): void {
    this.addByRule(view, 'left');
  }

  addChildToRight(view: Node | null): void {
    this.addByRule(view, 'right');
  }

  addChildToTopLeft(view: Node | null): void {
    this.addByRule(view, 'topLeft');
  }

  addChildToTopRight(view: Node | null): void {
    this.addByRule(view, 'topRight');
  }

  addChildToBottomLeft(view: Node | null): void {
    this.addByRule(view, 'bottomLeft');
  }

  addChildToBottomRight(view: Node | null): void {
    this.addByRule(view, 'bottomRight');
  }

  /** A page that fills the scene and grows with it, below the notch. */
  addChildRelativePos(view: Node | null): void {
    if (this.addByRule(view, 'relative')) this.onScreenResize();
  }

  /** Makes a view that is already in the scene cover all of it. */
  addFullScreenUI(view: Node | null): void {
    if (!view) return GameLogger.LogError('addFullScreenUI child is null');
    fill(view, this.getUIRect());
    this.placements.add(view, 'fullScreen');
    clock.frameOnce(1, this, this.onScreenResize);
  }

  /** Sizes a view that is on the scene already, once, to the scene below the notch. */
  addAutoLayoutUI(view: Node | null): void {
    if (!view) return GameLogger.LogError('addAutoLayoutUI child is null');
    fillBelowNotch(view, this.getUIRect());
    this.placements.add(view, 'autoLayout');
    clock.frameOnce(5, this, this.onScreenResize);
  }

  /** Adds a view with the same placement rule as an existing one. */
  addChildToSameUI(existing: Node | null, added: Node | null): void {
    if (!existing || !added) return GameLogger.LogError('addChildToSameUI existView or addedView is null');
    const rule = this.placements.ruleOf(existing);
    if (rule === 'fullScreen' || rule === 'autoLayout') {
      this.addToScene(added);
      if (rule === 'fullScreen') this.addFullScreenUI(added);
      else this.addAutoLayoutUI(added);
    } else if (rule) {
      this.addByRule(added, rule);
      this.onScreenResize();
    }
  }

  /** Adds a background image that covers the scene and blocks touches from reaching anything below. */
  addBg(skin = 'b180.png', zOrder = -1): Image {
    const image = new Image();
    image.skin = skin;
    image.mouseEnabled = true;
    image.zOrder = zOrder;
    this.addChild(image);
    this.addFullScreenUI(image);
    return image;
  }

  /** Takes over the previous scene's background, so that the screen isn't empty while this one is built. */
  getSceneBgFrom(scene = getRunningScene()): void {
    const background = scene?.sceneBg;
    if (!background || background.destroyed) return;
    scene.sceneBg = null;
    scene.autoRemoveChild(background);
    this.sceneBg = background;
    background.visible = true;
    this.addChildToCenter(background);
  }

  /** Fades out a background that was taken over. */
  clearScreenBg(): void {
    const background = this.sceneBg;
    this.sceneBg = null;
    if (!background) return;
    const fade = tween(background, { alpha: 0 }, BACKGROUND_FADE_MS);
    fade.once('complete', background, background.destroy);
  }

  /** Removes a view and its placement rule. Views of other scenes are ignored. */
  autoRemoveChild(view: Node | null): void {
    if (!view) return GameLogger.LogError('autoRemoveChild view is null');
    this.placements.remove(view);
    this.removeFromScene(view);
  }

  /** Puts a view on top of the scene; one that is here already comes to the front. */
  addToScene(view: Node): void {
    removeArrayElement(this.sceneUiStack, view);
    this.sceneUiStack.push(view);
    this.addChild(view);
  }

  removeFromScene(view: Node): void {
    this.removeChild(view);
  }

  /** Also unregisters views that are destroyed or remove themselves. */
  override removeChild<T extends Node>(child: T): T {
    removeArrayElement(this.sceneUiStack, child);
    return super.removeChild(child);
  }

  /** The views on the scene, the top one last. */
  get views(): readonly Node[] {
    return this.sceneUiStack;
  }

  /** The view n places below the top one. */
  getSceneNumTopUi(n: number): Node | null {
    return this.sceneUiStack.at(-1 - n) ?? null;
  }

  // Layout

  /** Fits the scene to the stage and places its views. */
  onScreenResize(): void {
    const scale = getUIScale();
    this.size(stage.width / scale, stage.height / scale);
    this.anchorX = this.anchorY = 0.5;
    this.scale(scale);
    this.pos(stage.width / 2, stage.height / 2);
    this.placements.apply(this.getUIRect());
    this.event('EVENT_REFRESH_UI');
  }

  override destroy(): void {
    removeArrayElement(UIScene.scenes as UIScene[], this);
    super.destroy();
  }

  private addByRule(view: Node | null, rule: Placement): view is Node {
    if (!view) {
      GameLogger.LogError('posChild child==null');
      return false;
    }
    this.addToScene(view);
    this.placements.add(view, rule);
    placeView(view, rule, this.getUIRect());
    return true;
  }
}
