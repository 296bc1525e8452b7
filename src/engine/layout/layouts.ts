import type { Layout } from './Layout';

let layouts: Record<string, Layout> = {};

/** Installs the layouts of all pages by their path. */
export function useLayouts(all: Record<string, Layout>): void {
  layouts = all;
}

/** Whether the layout file has been installed in this run. */
export function hasLayouts(): boolean {
  return Object.keys(layouts).length > 0;
}

/** The layout of a page: by its path ("game/home/Upgrade") or its class ("ui.game.home/Upgrade"). */
export function layoutOf(page: string): Layout | undefined {
  return layouts[page] ?? layouts[page.replace('ui.', '').replace('.', '/')];
}
