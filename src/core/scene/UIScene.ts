import { clock, Node, type Point, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { fill, fillBelowNotch, PLACEMENTS, type Placement, placeView, type Size } from './placement';
import { SceneEnum } from './SceneEnum';
import { getUIScale } from './screen';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A scene has placed its views anew. */
    EVENT_REFRESH_UI: [];
  }
}

/** Every scene that is alive, in the order of construction. */
const scenes: UIScene[] = [];

/**
 * The base of every scene. It covers the stage, works in design units whatever the screen, and places each view by
 * the rule it was added with, again whenever the stage changes size.
 */
export class UIScene extends Node {
  readonly sceneType: SceneEnum = SceneEnum.ADAPTUI;
  private readonly placed: Record<Placement, Node[]>;
  /** The views on the scene, the one added last on top. */
  private readonly sceneUiStack: Node[] = [];

  constructor() {
    super();
    this.placed = Object.fromEntries(PLACEMENTS.map((rule) => [rule, []])) as unknown as typeof this.placed;
    stage.on('resize', this, this.onScreenResize);
    this.onScreenResize();
    scenes.push(this);
  }

  /** Destroys every other scene. */
  static destroyAllScenesExcept(scene: UIScene): void {
    const others = scenes.filter((one) => one !== scene);
    scenes.splice(0, scenes.length, scene);
    for (const other of others) other.destroy();
  }

  static get liveScenes(): readonly UIScene[] {
    return scenes;
  }

  /** The scene's area in design units. */
  getUIRect(): Size {
    return { width: this.width, height: this.height };
  }

  // Adding views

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

  addChildToLeftTop(view: Node | null): void {
    this.addByRule(view, 'leftTop');
  }

  addChildToTopLeft(view: Node | null): void {
    this.addByRule(view, 'topLeft');
  }

  addChildToRightTop(view: Node | null): void {
    this.addByRule(view, 'rightTop');
  }

  addChildToTopRight(view: Node | null): void {
    this.addByRule(view, 'topRight');
  }

  addChildToLeftBottom(view: Node | null): void {
    this.addByRule(view, 'leftBottom');
  }

  addChildToBottomLeft(view: Node | null): void {
    this.addByRule(view, 'bottomLeft');
  }

  addChildToRightBottom(view: Node | null): void {
    this.addByRule(view, 'rightBottom');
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
    this.placed.fullScreen.push(view);
    clock.frameOnce(1, this, this.onScreenResize);
  }

  /** Sizes a view that is on the scene already, once, to the scene below the notch. */
  addAutoLayoutUI(view: Node | null): void {
    if (!view) return GameLogger.LogError('addAutoLayoutUI child is null');
    fillBelowNotch(view, this.getUIRect());
    this.placed.autoLayout.push(view);
    clock.frameOnce(5, this, this.onScreenResize);
  }

  /** Adds a view by the rule that holds another one. */
  addChildToSameUI(existing: Node | null, added: Node | null): void {
    if (!existing || !added) return GameLogger.LogError('addChildToSameUI existView or addedView is null');
    const rule = this.ruleOf(existing);
    if (rule === 'fullScreen' || rule === 'autoLayout') {
      this.addToScene(added);
      if (rule === 'fullScreen') this.addFullScreenUI(added);
      else this.addAutoLayoutUI(added);
    } else if (rule) {
      this.addByRule(added, rule);
      if (rule === 'center' || rule === 'relative') this.onScreenResize();
    }
  }

  /** Takes a view out of its rule and off the scene. A view of another scene is left alone. */
  autoRemoveChild(view: Node | null): void {
    if (!view) return GameLogger.LogError('autoRemoveChild view is null');
    const rule = this.ruleOf(view);
    if (rule) drop(this.placed[rule], view);
    this.removeFromScene(view);
  }

  /** Puts a view on top of the scene; one that is here already comes to the front. */
  addToScene(view: Node): void {
    drop(this.sceneUiStack, view);
    this.sceneUiStack.push(view);
    this.addChild(view);
  }

  removeFromScene(view: Node): void {
    drop(this.sceneUiStack, view);
    this.removeChild(view);
  }

  /** The view n places below the top one. */
  getSceneNumTopUi(n: number): Node | null {
    return this.sceneUiStack.at(-1 - n) ?? null;
  }

  /** The views on the scene, the top one last. */
  get views(): readonly Node[] {
    return this.sceneUiStack;
  }

  // Layout

  /** Fits the scene to the stage and places its views. */
  onScreenResize(): void {
    const scale = getUIScale();
    this.size(stage.width / scale, stage.height / scale);
    this.anchorX = this.anchorY = 0.5;
    this.scale(scale);
    this.pos(stage.width / 2, stage.height / 2);

    const size = this.getUIRect();
    for (const rule of PLACEMENTS) {
      const views = this.placed[rule];
      if (views.some((view) => view.destroyed)) this.placed[rule] = views.filter((view) => !view.destroyed);
      for (const view of this.placed[rule]) placeView(view, rule, size);
    }
    this.refreshUI();
    this.event('EVENT_REFRESH_UI');
  }

  /** For subclasses: runs after every layout. */
  protected refreshUI(): void {}

  override destroy(): void {
    drop(scenes, this);
    super.destroy();
  }

  private addByRule(view: Node | null, rule: Placement): view is Node {
    if (!view) {
      GameLogger.LogError('posChild child==null');
      return false;
    }
    this.addToScene(view);
    if (!this.placed[rule].includes(view)) this.placed[rule].push(view);
    placeView(view, rule, this.getUIRect());
    return true;
  }

  private ruleOf(view: Node): Placement | undefined {
    return PLACEMENTS.find((rule) => this.placed[rule].includes(view));
  }
}

/** A node's middle in the units of the scene that holds it. */
export function getSceneCenter(node: Node): Point {
  let point = { x: node.width / 2, y: node.height / 2 };
  for (let at = node; !(at instanceof UIScene) && at.parent; at = at.parent) point = at.toParent(point);
  return point;
}

/** The view of a scene that a node belongs to; the search ends after 20 levels. */
export function getTopParentView(node: Node): Node | null {
  let at = node;
  for (let level = 0; level < 20; level++) {
    if (!at.parent) return null;
    if (at.parent instanceof UIScene) return at;
    at = at.parent;
  }
  return at;
}

/** The first node of that name below a parent: its own children before anything deeper. */
export function getChildEx(parent: Node | null, name: string): Node | null {
  if (!parent) return null;
  const child = parent.getChildByName(name);
  if (child) return child;
  for (const one of parent.children) {
    const found = getChildEx(one, name);
    if (found) return found;
  }
  return null;
}

function drop<T>(list: T[], item: T): void {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}
