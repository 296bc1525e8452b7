import { notify } from '#core/GameFacade';
import { Timeline, type Touch, View } from '#engine';
import type { BundleName } from '#res/AssetsBundle';
import { ExtendViewFullScreenHit } from '#util/display/pages';
import { type MediatorClass, VexaMediator } from '../VexaMediator';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A page has closed and is kept for reuse. */
    pageClosed: [];
  }
}

/** The static members of a page class. */
export interface PageClass<V extends BaseUIView = BaseUIView> {
  new (): V;
  /** The bundle to load before the page is built. Defaults to the page's own files. */
  readonly BUNDLE_NAME?: BundleName;
  /** The path of its layout. */
  readonly uiPage?: string;
  /** The mediator that drives the page from `init` until the page is destroyed. */
  readonly mediator?: MediatorClass<V>;
  /** Set if the page has loaded the common dog images, and not those of the yard (see `checkParentResPath`). */
  readonly showsCommonDogs?: boolean;
}

/**
 * Base class of pages. Opening and closing play the layout's `open` and `close` timelines, if any, and their sounds.
 */
export class BaseUIView extends View {
  /** Whether the page is closing; its buttons are disabled meanwhile. */
  closing = false;
  /** Whether the page was to close before it had opened, perhaps by its own `init`. Then it is never shown. */
  isUnwanted = false;
  /** Whether the page blocks the scene while it is visible. Automatic throwing pauses, and pop-ups wait. */
  coversScene = false;
  /** Whether pop-ups that open by themselves wait for the page, although the scene beneath it stays in use. */
  holdsPopUps = false;

  /** Starts the page once it is built: its mediator, its buttons. */
  init(): void {
    const { mediator } = this.constructor as PageClass<this>;
    this.timeline('open')?.on('complete', this, this.openComplete);
    this.timeline('close')?.on('complete', this, this.closed);
    if (mediator) VexaMediator.registerViewMediator(this, mediator);
  }

  /** Blocks all touches from reaching anything below the page. */
  coverScreen(): void {
    this.coversScene = true;
    ExtendViewFullScreenHit(this);
    this.on('press', this, this.onMouseDown);
    this.on('click', this, this.onMouseDown);
  }

  onMouseDown(touch: Touch): void {
    touch.stopPropagation();
  }

  /** Whether the player has the page before them. What arrives for one that has gone or is closing shows elsewhere. */
  get isOpen(): boolean {
    return this.visible && !this.closing && !this.destroyed;
  }

  /** Shows the page. Does nothing if it is already visible. */
  openView(): void {
    if (this.isOpen) return;
    this.visible = true;
    this.closing = this.disabled = false;
    this.timeline('open')?.play();
    this.playOpenSound();
  }

  /** Closes the page; `closeComplete` runs after the closing animation. */
  closeView(): void {
    if (!this.isOpen) {
      this.isUnwanted = true;
      return;
    }
    this.closing = this.disabled = true;
    this.playCloseSound();
    const close = this.timeline('close');
    if (close) close.play();
    else this.closed();
  }

  /** For subclasses: the page has opened. */
  openComplete(): void {}

  /** Runs once the page has closed. Reusable pages override it to hide instead of being destroyed. */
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
