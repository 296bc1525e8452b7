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

/** The static members by which a page class specifies its layout. */
interface PageClass {
  /** The path of the layout. */
  readonly uiPage?: string;
  /** An inline layout, for pages shown before the layout file has loaded. */
  readonly uiView?: Layout;
}

/**
 * A page. The constructor builds the display tree from its layout and exposes the named nodes and timelines as
 * members. Subclasses declare those members with `declare`.
 */
export class View extends Node {
  /** Called for every page once it is built. */
  static onBuilt: (page: View) => void = () => {};

  /** The path of the layout, when it came from the layout file. */
  _viewUIPath?: string;

  constructor() {
    super();
    this.createChildren();
    View.onBuilt(this);
  }

  /** The path of every image that the layout uses, including in keyframes. */
  get skins(): readonly string[] {
    return this.builtFrom ? skinsOf(this.builtFrom) : [];
  }

  /** Called once when the page is destroyed, while its nodes are still alive. */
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
