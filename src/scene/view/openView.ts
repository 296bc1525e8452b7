import { RESOURCES_MISSING } from '#config/TextId';
import { tip } from '#config/tip';
import { UI_ZORDER_NORMAL, WAITING_ORDER } from '#core/layers';
import { getRunningScene, isStaying } from '#core/scene/currentScene';
import {
  type Claim,
  clock,
  disown,
  followsTap,
  guard,
  hasUploads,
  holdClicks,
  layoutOf,
  own,
  prepareLayout,
  reportError,
  stage,
} from '#engine';
import type { BundleName } from '#res/AssetsBundle';
import { AssetsManager } from '#res/AssetsManager';
import type { UI_LAYOUT } from '../placement';
import type { UIScene } from '../UIScene';
import type { BaseUIView, PageClass } from './BaseUIView';
import { coveringPages, rise } from './pageLayers';
import { opensUnasked } from './unasked';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A page's bundle has loaded, and `openView` is about to build it. */
    pageOpening: [Page: new () => BaseUIView, options: OpenOptions<never>];
  }
}

/** How an opening ended: the page was closed, it couldn't be built, or its scene was left. */
export type Ending = 'closed' | 'failed' | 'left';

export interface OpenOptions<V> {
  /** The bundle to load first. Defaults to the class's bundle, or else the page's own files. */
  bundle?: BundleName;
  layer?: number;
  layout?: UI_LAYOUT;
  /** False lets touches outside the page through, for banners and bars. */
  modal?: boolean;
  /** Adds the page without showing it; its mediator shows it later. */
  hidden?: boolean;
  /** The page stays below those that the player has opened over it. */
  keepsPlace?: boolean;
  /** Receives the page once it is in the scene; immediately if it was already open. */
  opened?: (view: V) => void;
  /** Always runs exactly once, so use it to continue whatever was waiting for the page. */
  ended?: (how: Ending) => void;
}

/** The pages that are open or loading, at most one per class. */
const openings = new Map<object, unknown>();

/** A tap so soon after a page has opened by itself was meant for the scene. */
const DEAF_MS = 400;
/** How often a page that has given way looks whether the other has closed. */
const GIVE_WAY_MS = 100;

function openingOf<V extends BaseUIView>(Page: PageClass<V>): Opening<V> | undefined {
  return openings.get(Page) as Opening<V> | undefined;
}

/**
 * Opens a page over the running scene: loads its bundle, builds and places it, and starts its mediator. A page that is
 * open already comes to the front, unless `keepsPlace` is set.
 *
 *     openView(MonthlyGiftView, { bundle: 'MonthlyGift', layer: UI_ZORDER_POPUP, ended: end });
 */
export function openView<V extends BaseUIView>(Page: PageClass<V>, options: OpenOptions<V> = {}): void {
  if (openingOf(Page)?.join(options)) return;
  const scene = getRunningScene();
  if (scene && isStaying(scene)) new Opening(Page, scene, options).start();
  else options.ended?.('left');
}

/** Closes a page, or cancels it if it is still loading. */
export function closeView<V extends BaseUIView>(Page: PageClass<V>): void {
  openingOf(Page)?.close();
}

/** The page of a class while it is on the scene. */
export function findView<V extends BaseUIView>(Page: PageClass<V>): V | null {
  return openingOf(Page)?.view ?? null;
}

/** Whether a page has been requested that isn't on the scene yet. One that gives way to another doesn't count. */
export function isPageLoading(): boolean {
  return loadingPages().some((opening) => !opening.givesWay);
}

const loadingPages = () => ([...openings.values()] as Opening<BaseUIView>[]).filter(({ view }) => !view);

let lastCoverEnd = Number.NEGATIVE_INFINITY;

/** How long ago a page that covered the scene last closed, in milliseconds. */
export function timeSinceCover(): number {
  return clock.now - lastCoverEnd;
}

/** Tracks a page from the `openView` call until it closes. Owned by the scene at first, then by the page. */
class Opening<V extends BaseUIView> implements Claim {
  destroyed = false;
  view: V | null = null;
  private retried = false;
  /** Each frame uploads one image. Without these, the page's first frame would have to upload all that are left. */
  private framesToWait = 3;
  /** The callers whose `ended` callback hasn't run yet. */
  private waiting: OpenOptions<V>[];
  /** The pages that were open during the tap that asks for this one. It must not open beneath them. */
  private tapped: readonly BaseUIView[] = [];
  /** Whether the page opens by itself, and covers the scene. */
  private isUnasked = false;

  constructor(
    private readonly Page: PageClass<V>,
    private readonly scene: UIScene,
    private readonly options: OpenOptions<V>,
  ) {
    this.waiting = [options];
    this.noteAsker(options);
  }

  start(): void {
    openings.set(this.Page, this);
    own(this.scene, this);
    this.scene.resources.clear_scene_ext_res(this.assets);
    this.load();
    // Prepare the layout while the bundle loads, so that building the page has less to do.
    const layout = !this.view && layoutOf(this.Page.uiPage ?? '');
    if (layout) prepareLayout(layout);
  }

  /** Adds another caller for the same page. Returns false if the page is closing. */
  join(options: OpenOptions<V>): boolean {
    const { view } = this;
    if (view?.closing) {
      view.destroy();
      return false;
    }
    this.waiting.push(options);
    if (!view?.visible) this.noteAsker(options);
    if (view) {
      if (!options.keepsPlace) this.scene.addToScene(view);
      this.show(options);
    }
    return true;
  }

  close(): void {
    if (this.view) this.view.closeView();
    else this.finish('closed');
  }

  /** The scene or the page has ended. */
  end(): void {
    this.finish(isStaying(this.scene) ? 'closed' : 'left');
  }

  /**
   * Whether the player has asked for another page while this one was loading. A reward, which lies above all pages, doesn't
   * give way: those that the player claims meanwhile would have to wait behind it.
   */
  get givesWay(): boolean {
    const { layer = UI_ZORDER_NORMAL } = this.options;
    if (!this.isUnasked || this.view || layer > WAITING_ORDER) return false;
    return coveringPages().length > 0 || loadingPages().some((other) => !other.isUnasked);
  }

  private get assets(): readonly string[] {
    const { BUNDLE_NAME, uiPage = '' } = this.Page;
    const bundle = this.options.bundle ?? BUNDLE_NAME;
    return bundle ? AssetsManager.getBundleAssets(bundle) : AssetsManager.getUIAssets(uiPage);
  }

  private load(): void {
    AssetsManager.loadAssets(this.assets, this, this.loaded);
  }

  private loaded(ok: boolean): void {
    if (!isStaying(this.scene)) this.finish('left');
    else if (ok && hasUploads() && this.framesToWait > 0) {
      this.framesToWait--;
      clock.frameOnce(1, this, () => this.loaded(ok));
    } else if (this.givesWay) this.giveWay();
    else if (ok) this.build();
    else if (this.retried) {
      tip(RESOURCES_MISSING, 'page_not_loaded');
      this.finish('failed');
    } else {
      // The load may have been cancelled to free memory for another page.
      this.retried = true;
      clock.frameOnce(1, this, this.load);
    }
  }

  /** The other page may free the files of this one, or cancel their load. They are loaded again once it has closed. */
  private giveWay(): void {
    if (this.givesWay) clock.once(GIVE_WAY_MS, this, this.giveWay);
    else this.load();
  }

  private build(): void {
    const { scene, options } = this;
    stage.event('pageOpening', this.Page, options);
    try {
      const view = new this.Page();
      this.view = view;
      disown(scene, this);
      own(view, this);
      view.on('pageClosed', this, this.reportEnd);
      view.visible = false;
      view.zOrder = options.layer ?? UI_ZORDER_NORMAL;
      if (options.modal !== false) view.coverScreen();
      view.init();
      if (view.isUnwanted) view.destroy();
      if (view.destroyed) return;
      scene.addChildByLayout(view, options.layout);
    } catch (error) {
      reportError(error);
      this.finish('failed');
      this.view?.destroy();
      return;
    }
    for (const options of [...this.waiting]) this.show(options);
  }

  private show({ layer, keepsPlace, hidden, opened }: OpenOptions<V>): void {
    const { view } = this;
    if (!view || view.destroyed) return;
    if (layer !== undefined) view.zOrder = layer;
    if (!keepsPlace) clock.callLater(this, this.rise);
    if (!hidden) guard(view, view.openView);
    if (this.isUnasked) clock.once(DEAF_MS, view, holdClicks(view));
    if (opened) guard(view, opened, view);
  }

  private noteAsker({ keepsPlace, modal }: OpenOptions<V>): void {
    this.isUnasked = opensUnasked() && modal !== false;
    if (followsTap() && !keepsPlace && modal !== false) this.tapped = coveringPages();
  }

  /** Runs at the end of the frame: a page that gives way to this one has closed by then. */
  private rise(): void {
    rise(this.view!, this.tapped);
  }

  private finish(how: Ending): void {
    if (this.destroyed) return;
    this.destroyed = true;
    openings.delete(this.Page);
    disown(this.scene, this);
    if (how === 'closed') clock.frameOnce(1, this.scene, freeClosedPages, this.scene);
    this.reportEnd(how);
  }

  private reportEnd(how: Ending = 'closed'): void {
    if (this.view?.coversScene) lastCoverEnd = clock.now;
    const callers = this.waiting;
    this.waiting = [];
    for (const { ended } of callers) if (ended) guard(null, ended, how);
  }
}

/** On low-end devices, frees what closed pages needed. A page that is loading frees it by itself, and needs its queue. */
function freeClosedPages(scene: UIScene): void {
  if (!isPageLoading()) scene.resources.clear_scene_ext_res();
}
