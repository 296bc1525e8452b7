import {
  type IMediator,
  type INotification,
  Mediator,
} from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade, notify } from '#core/GameFacade';
import { UI_ZORDER_NORMAL } from '#core/layers';
import type { NotificationHandlers, NotificationName } from '#core/Notifications';
import { getRunningScene, getToScene } from '#core/scene/currentScene';
import { guard, type Node, release, type View } from '#engine';
import type { UI_LAYOUT } from './placement';
import { UIScene } from './UIScene';

export interface ShowArgs {
  layout?: UI_LAYOUT;
  /** Plays the page-open sound now and the page-close sound when the mediator is removed. */
  autoSound?: boolean;
}

/** The class of a page's mediator. */
export interface MediatorClass<V extends Node, M extends VexaMediator<V> = VexaMediator<V>> {
  /** The name it is registered under. Only one mediator per name can be registered at a time. */
  readonly NAME: string;
  new (view: V): M;
}

/**
 * Base class of mediators: binds one view to the facade. It receives no notifications once the view is destroyed, or
 * while the view's scene is being left. Whatever it owns is released when it is removed.
 */
export class VexaMediator<V extends Node = Node> extends Mediator {
  /** What the mediator listens for. */
  readonly notifications: NotificationHandlers = {};
  destroyed = false;
  /** The view's z-order; set it in `init` or later. */
  zOrder = UI_ZORDER_NORMAL;
  private autoSound = false;

  constructor(view: V, name = new.target.NAME) {
    super(name, view);
  }

  /** Registers a mediator that lives as long as the page. Nothing is registered if the name is taken. */
  static registerViewMediator<V extends View, M extends VexaMediator<V>>(
    page: V & { mediatorName?: string },
    mediatorClass: MediatorClass<V, M>,
  ): M | null {
    const facade = GameFacade.getInstance();
    const { NAME } = mediatorClass;
    if (!NAME || NAME === Mediator.NAME) return refuse('meclass.NAME is undefined');
    if (facade.hasMediator(NAME)) return refuse(`${NAME} is exist`);
    const mediator = new mediatorClass(page);
    facade.registerMediator(mediator);
    // Lets the page's components look up its mediator.
    page.mediatorName ??= NAME;
    const before = page.onViewDestroy;
    page.onViewDestroy = () => {
      before.call(page);
      if (facade.retrieveMediator(NAME) === mediator) facade.removeMediator(NAME);
    };
    return mediator;
  }

  get view(): V {
    return this.viewComponent as V;
  }

  getView(): V {
    return this.view;
  }

  /** Runs when the mediator is registered, which a page does first in its own `init`. */
  init(): void {}

  override listNotificationInterests(): string[] {
    return Object.keys(this.notifications);
  }

  override handleNotification({ name, body }: INotification): void {
    const { view } = this;
    if (view.destroyed) return;
    if (view.parent instanceof UIScene && view.parent.sceneType !== getToScene()) return;
    const handler = this.notifications[name as NotificationName] as ((body: unknown) => void) | undefined;
    if (handler) guard(this, handler, body);
  }

  override onRegister(): void {
    this.destroyed = false;
    this.zOrder = UI_ZORDER_NORMAL;
    this.autoSound = false;
    this.init();
  }

  override onRemove(): void {
    this.destroyed = true;
    getRunningScene()?.autoRemoveChild(this.view);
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
    getRunningScene()?.addChildByLayout(this.view, args.layout);
    this.onShowEnd(args);
  }
}

/** Returns the mediator registered under a name, if any. */
export function getMediator<M extends IMediator>(name: string): M | null {
  return GameFacade.getInstance().retrieveMediator(name) as M | null;
}

function refuse(why: string): null {
  notify('SHOW_MSG', { text: `[registerViewMediator error] ${why}` });
  return null;
}
