/*
 * Measures what building a page from a layout costs. One benchmark compares it with the same page
 * made by hand in PixiJS, the other takes the heap growth over many pages that are built and
 * destroyed. Both load the image first, which keeps loading out of the measurement. The imports
 * without names are there for their side effects: a layout can use Image, Label and Box only once
 * these kinds are registered.
 */
import 'pixi.js/text';
import { Container, Sprite, Text, type Texture } from 'pixi.js';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { compare } from '#tools/bench/compare';
import { heap } from '#tools/bench/heap';
import { requestTexture } from '../load/textures';
import '../display/Image';
import '../text/Label';
import '../widgets/Box';
import { buildNode } from './build';
import type { LayoutNode } from './Layout';

const IMAGE_URL = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"/>')}`;
const ROWS = 50;

/** A page of 50 rows, each a box with three images and two labels: 301 nodes. */
const layout: LayoutNode = {
  type: 'Box',
  props: { width: 720, height: 1280 },
  child: Array.from({ length: ROWS }, (_, row) => ({
    type: 'Box',
    props: { name: `row${row}`, x: 20, y: row * 24 },
    child: [
      { type: 'Image', props: { x: 5, y: 6, skin: IMAGE_URL } },
      { type: 'Image', props: { x: 100, y: 6, skin: IMAGE_URL, scaleX: 0.5, scaleY: 0.5 } },
      { type: 'Image', props: { x: 200, y: 6, skin: IMAGE_URL, alpha: 0.5 } },
      { type: 'Label', props: { x: 300, y: 2, text: 'Name', fontSize: 24 } },
      { type: 'Label', props: { x: 500, y: 2, text: 'Value', fontSize: 24 } },
    ],
  })),
};

/** The same page in plain PixiJS. */
function buildByHand(texture: Texture): Container {
  // Must match the layout above node for node, or the comparison means nothing; the single scale
  // of 0.5 stands for both scaleX and scaleY.
  const page = new Container();
  for (let row = 0; row < ROWS; row++) {
    const box = page.addChild(new Container({ label: `row${row}`, x: 20, y: row * 24 }));
    box.addChild(new Sprite({ texture, x: 5, y: 6 }));
    box.addChild(new Sprite({ texture, x: 100, y: 6, scale: 0.5 }));
    box.addChild(new Sprite({ texture, x: 200, y: 6, alpha: 0.5 }));
    box.addChild(new Text({ text: 'Name', style: { fontSize: 24 }, x: 300, y: 2 }));
    box.addChild(new Text({ text: 'Value', style: { fontSize: 24 }, x: 500, y: 2 }));
  }
  return page;
}

function loadTexture(): Promise<Texture> {
  return new Promise((resolve, reject) => {
    requestTexture(IMAGE_URL, {}, (texture) =>
      texture ? resolve(texture) : reject(new Error('The image failed to load')),
    );
  });
}

function churn(pages: number): void {
  for (let count = 0; count < pages; count++) buildNode(layout).destroy();
}

export default {
  'page of 300 nodes': {
    aim: 1.5,
    async run() {
      const texture = await loadTexture();
      // PixiJS leaves children alive unless told otherwise. The texture isn't destroyed with them,
      // so each round can use it again.
      return compare(
        () => buildNode(layout).destroy(),
        () => buildByHand(texture).destroy({ children: true }),
      );
    },
  },
  'heap after 500 pages': {
    aim: 100,
    unit: 'kB',
    async run() {
      await loadTexture();
      // Fills the caches that are kept per layout and kind, so that the difference below shows
      // only what further pages leave behind.
      churn(100);
      const before = heap();
      churn(500);
      return (heap() - before) / 1000;
    },
  },
} satisfies Benchmarks;
