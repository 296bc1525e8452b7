import { Node } from '../display/Node';
import { guard } from '../kernel/errors';
import { fillPage } from './build';
import { registerKind } from './kinds';
import type { Layout } from './Layout';
import { layoutOf } from './layouts';
import { timelinesOf } from './PageTimeline';
import { skinsOf } from './skins';

declare module './kinds' {
  interface Components {
    View: View;
  }
}

/** What a page class says about its layout. */
interface PageClass {
  /** The path of the layout. */
  readonly uiPage?: string;
  /** The layout itself, for pages that show before the layout file has arrived. */
  readonly uiView?: Layout;
}

/**
 * A page. Its constructor builds the display tree of its layout; nodes that the layout names, and its timelines, are
 * members of the page from then on. Derived classes declare them with `declare`.
 */
export class View extends Node {
  /** Hears of every page that has been built. */
  static onBuilt: (page: View) => void = () => {};

  /** The path of the layout, when it came from the layout file. */
  _viewUIPath?: string;
  /** Every picture that the layout shows at some time. */
  skins: readonly string[] = [];

  constructor() {
    super();
    this.createChildren();
    View.onBuilt(this);
  }

  /** Runs once, when the page is destroyed and before its nodes are. */
  onViewDestroy(): void {}

  protected createChildren(): void {
    const { uiPage, uiView } = this.constructor as PageClass;
    if (uiView) this.createView(uiView, uiPage ?? '');
    else if (uiPage) this.loadPage(uiPage);
  }

  /** Builds the page from its entry in the layout file. */
  protected loadPage(path: string): void {
    const layout = layoutOf(path);
    if (!layout) throw new Error(`There is no layout for the page "${path}".`);
    this._viewUIPath = path;
    this.createView(layout, path);
  }

  /** `path` names the layout in errors. */
  protected createView(layout: Layout, path: string): void {
    this.skins = skinsOf(layout);
    const nodes = fillPage(this, layout, path);
    Object.assign(this, Object.fromEntries(timelinesOf(this, layout, nodes)));
  }

  override destroy(): void {
    if (this.destroyed) return;
    const hook = this.onViewDestroy;
    this.onViewDestroy = () => {};
    guard(this, hook);
    super.destroy();
  }
}

registerKind('View', View);
