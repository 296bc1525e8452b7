import { Timeline, type Touch, View } from '#engine';
import type { BundleName } from '#res/AssetsBundle';
import { ExtendViewFullScreenHit } from '#util/display/pages';
import { notify } from '../GameFacade';
import { type MediatorClass, VexaMediator } from '../VexaMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A page has closed and is kept for the next time. */
    pageClosed: [];
  }
}

/** What a page class says about its pages. */
export interface PageClass<V extends BaseUIView = BaseUIView> {
  new (): V;
  /** What is loaded before a page is built; without it the page's own files are. */
  readonly BUNDLE_NAME?: BundleName;
  /** The path of its layout. */
  readonly uiPage?: string;
  /** Drives the page from `init` on, and goes with it. */
  readonly mediator?: MediatorClass<V>;
}

/**
 * The base of every page. A page opens and closes with the timelines `open` and `close` of its layout, where it has
 * them, and with their sounds.
 */
export class BaseUIView extends View {
  /** The page is on its way out, and its buttons are dead. */
  closing = false;

  /** Starts the page once it is built: its mediator, its buttons. */
  init(): void {
    const { mediator } = this.constructor as PageClass<this>;
    this.timeline('open')?.on('complete', this, this.openComplete);
    this.timeline('close')?.on('complete', this, this.closed);
    if (mediator) VexaMediator.registerViewMediator(this, mediator);
  }

  /** Takes every touch on the screen, so that none reaches what lies below. */
  coverScreen(): void {
    ExtendViewFullScreenHit(this);
    this.on('press', this, this.onMouseDown);
    this.on('click', this, this.onMouseDown);
  }

  onMouseDown(touch: Touch): void {
    touch.stopPropagation();
  }

  /** Shows the page. One that is on show already stays as it is. */
  openView(): void {
    if (this.visible && !this.closing) return;
    this.visible = true;
    this.closing = this.disabled = false;
    this.timeline('open')?.play();
    this.playOpenSound();
  }

  /** Closes the page; `closeComplete` ends it once that has been seen. */
  closeView(): void {
    if (!this.visible || this.closing) return;
    this.closing = this.disabled = true;
    this.playCloseSound();
    const close = this.timeline('close');
    if (close) close.play();
    else this.closed();
  }

  /** For subclasses: the page has opened. */
  openComplete(): void {}

  /** The page has closed. One that is used again hides instead. */
  closeComplete(): void {
    this.destroy();
  }

  playOpenSound(): void {
    notify('PLAY_EFFECT', 'ui_page_open');
  }

  playCloseSound(): void {
    notify('PLAY_EFFECT', 'ui_page_close');
  }

  private closed(): void {
    this.closeComplete();
    if (this.destroyed) return;
    this.closing = false;
    this.event('pageClosed');
  }

  private timeline(name: string): Timeline | null {
    const member = (this as unknown as Record<string, unknown>)[name];
    return member instanceof Timeline ? member : null;
  }
}
