import { Node } from '../display/Node';
import type { Layout } from './Layout';

/** A page: its constructor builds the display tree of its layout, with members for named nodes and timelines. */
export class View extends Node {
  /** The path of the page's layout. */
  static readonly uiPage?: string;
  /** The layout itself, for pages that show before the layout file has arrived. */
  static readonly uiView?: Layout;

  /** The layout path that the page was built from. */
  _viewUIPath = '';
  /** Runs once, when the page is destroyed. */
  onViewDestroy: (() => void) | null = null;

  constructor() {
    super();
    this.createChildren();
  }

  protected createChildren(): void {}
}
