import {
  type IMediator,
  type INotification,
  Mediator,
} from '@puremvc/puremvc-typescript-multicore-framework';
import { type Node, release } from '#engine';
import { GameFacade, notify } from './GameFacade';
import { UI_ZORDER_NORMAL } from './layers';
import type { NotificationHandlers, NotificationName } from './Notifications';
import { getRunningScene, getToScene } from './scene/currentScene';
import { UIScene } from './scene/UIScene';

/** The layout rules that `showView` accepts; the centre is the default. */
export enum UI_LAYOUT {
  CENTER,
  BOTTOM,
  TOP,
  LEFT,
  RIGHT,
  RELATIVE_POS,
}

export interface ShowArgs {
  layout?: UI_LAYOUT;
  /** Plays the page-open sound now and the page-close sound when the mediator goes. */
  autoSound?: boolean;
}

/** The names of the registered mediators, in the order of registration. */
export const ALL_MEDIATORS: string[] = [];

/**
 * The base of every mediator: binds one view to the facade. Its notifications stop when the view is destroyed, and
 * while the view sits in a scene that is being left. As an owner it ends with its registration.
 */
export class VexaMediator<V extends Node = Node> extends Mediator {
  /** What the mediator listens for. */
  readonly notifications: NotificationHandlers = {};
  destroyed = false;
  /** The view's level; set it in `init` or later. */
  zOrder = UI_ZORDER_NORMAL;
  private autoSound = false;

  constructor(name: string, view: V) {
    super(name, view);
  }

  get view(): V {
    return this.viewComponent as V;
  }

  getView(): V {
    return this.view;
  }

  /** Runs when the mediator is registered: binds the view's buttons and fills it. */
  init(): void {}

  override listNotificationInterests(): string[] {
    return Object.keys(this.notifications);
  }

  override handleNotification({ name, body }: INotification): void {
    const { view } = this;
    if (view?.destroyed) return;
    if (view?.parent instanceof UIScene && view.parent.sceneType !== getToScene()) return;
    const handler = this.notifications[name as NotificationName] as ((body: unknown) => void) | undefined;
    handler?.call(this, body);
  }

  override onRegister(): void {
    this.destroyed = false;
    this.zOrder = UI_ZORDER_NORMAL;
    this.autoSound = false;
    if (!ALL_MEDIATORS.includes(this.name)) ALL_MEDIATORS.push(this.name);
    this.init();
  }

  override onRemove(): void {
    this.destroyed = true;
    const index = ALL_MEDIATORS.indexOf(this.name);
    if (index >= 0) ALL_MEDIATORS.splice(index, 1);
    if (this.view) getRunningScene()?.autoRemoveChild(this.view);
    release(this);
    if (this.autoSound) notify('PLAY_EFFECT', 'ui_page_close');
  }

  /** For subclasses: the first and the last step of `showView`. */
  onShowViewBegin(_args: ShowArgs): void {}

  onShowEnd({ autoSound }: ShowArgs): void {
    if (!autoSound) return;
    this.autoSound = true;
    notify('PLAY_EFFECT', 'ui_page_open');
  }

  /** Places the view in the running scene. */
  showView(args: ShowArgs = {}): void {
    this.onShowViewBegin(args);
    this.view.zOrder = this.zOrder;
    const scene = getRunningScene();
    if (args.layout === UI_LAYOUT.BOTTOM) scene?.addChildToBottom(this.view);
    else if (args.layout === UI_LAYOUT.TOP) scene?.addChildToTop(this.view);
    else if (args.layout === UI_LAYOUT.LEFT) scene?.addChildToLeft(this.view);
    else if (args.layout === UI_LAYOUT.RIGHT) scene?.addChildToRight(this.view);
    else if (args.layout === UI_LAYOUT.RELATIVE_POS) scene?.addChildRelativePos(this.view);
    else scene?.addChildToCenter(this.view);
    this.onShowEnd(args);
  }
}

/** A mediator that is still registered under a name. */
export function getMediator<M extends IMediator>(name: string): M | null {
  return GameFacade.getInstance().retrieveMediator(name) as M | null;
}
