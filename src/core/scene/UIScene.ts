import { ANI_FRAME_INTERVAL, clock, Image, Node, stage, tween } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { removeArrayElement } from '#util/lists';
import { getRunningScene } from './currentScene';
import {
  fill,
  fillBelowNotch,
  type Placement,
  Placements,
  placeView,
  type Size,
  UI_LAYOUT,
} from './placement';
import { SceneEnum } from './SceneEnum';
import { SceneResources } from './SceneResources';
import { getUIScale } from './screen';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A scene has placed its views anew. */
    EVENT_REFRESH_UI: [];
    /** Nothing covers a scene any more: it can be played. */
    SCENE_ENTERED: [scene: UIScene];
  }
}

const BACKGROUND_FADE_MS = 20 * ANI_FRAME_INTERVAL;

/**
 * The base of every scene. It covers the stage, works in design units whatever the screen, and places each view by
 * the rule it was added with, again whenever the stage changes size.
 */
export class UIScene extends Node {
  /** Every scene that is alive, in the order of construction. */
  static readonly scenes: readonly UIScene[] = [];

  readonly sceneType: SceneEnum = SceneEnum.ADAPTUI;
  /** The player is a guest here: only what belongs to a visit comes up. */
  readonly isVisit: boolean = false;
  /** What was loaded for the scene, and what of it may go. */
  readonly resources = new SceneResources(this);
  /** The picture behind everything. */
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

  /** Has a view that is on the scene already cover it. */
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

  /** Adds a view by the rule that holds another one. */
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

  /** A picture that covers the scene behind its views and keeps touches from what lies below. */
  addBg(skin = 'b180.png', zOrder = -1): Image {
    const picture = new Image();
    picture.skin = skin;
    picture.mouseEnabled = true;
    picture.zOrder = zOrder;
    this.addChild(picture);
    this.addFullScreenUI(picture);
    return picture;
  }

  /** Takes over the background of a scene that is being left, so that something is there while this one is built. */
  getSceneBgFrom(scene = getRunningScene()): void {
    const background = scene?.sceneBg;
    if (!background || background.destroyed) return;
    scene.sceneBg = null;
    scene.autoRemoveChild(background);
    this.sceneBg = background;
    background.visible = true;
    this.addChildToCenter(background);
  }

  /** Lets a background that was taken over fade away. */
  clearScreenBg(): void {
    const background = this.sceneBg;
    this.sceneBg = null;
    if (!background) return;
    const fade = tween(background, { alpha: 0 }, BACKGROUND_FADE_MS);
    fade.once('complete', background, background.destroy);
  }

  /** Takes a view out of its rule and off the scene. A view of another scene is left alone. */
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

  /** Also a view that ends, or goes by itself, leaves the scene's books. */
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
