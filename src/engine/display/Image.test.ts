/*
 * Drives `Image` through a fake texture loader and a hand-advanced clock, and checks the quads
 * that `StretchSprite` builds. Paths in `loaded` are answered inside the request itself, which
 * exercises the synchronous branch of the `skin` setter. Other paths wait in `loads`, in request
 * order, until a test calls `done`, with null for a failure. `held` shows which paths are claimed
 * at that moment.
 */
import { Texture, TextureSource } from 'pixi.js';
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { clock } from '../kernel/Clock';
import { Image } from './Image';
import { StretchSprite } from './StretchSprite';

type Done = (texture: Texture | null) => void;

/** Loads that the test completes by hand, and textures that are already loaded. */
const loads: { path: string; done: Done }[] = [];
const loaded = new Map<string, Texture>();
const held = new Set<string>();

// Vitest hoists this call above the imports, so the functions may touch `loaded`, `loads` and
// `held` only when called; by then these are initialised.
vi.mock('../load/textures', () => ({
  requestTexture(path: string, owner: object, done: Done) {
    const texture = loaded.get(path);
    if (texture) done.call(owner, texture);
    else loads.push({ path, done: (late) => done.call(owner, late) });
  },
  holdTexture(path: string) {
    held.add(path);
    return { end: () => held.delete(path) };
  },
}));
// The worker runs other test files next.
afterAll(() => vi.doUnmock('../load/textures'));

const texture = (width: number, height: number) =>
  new Texture({ source: new TextureSource({ width, height }) });

beforeEach(() => {
  loaded.set('there.png', texture(40, 20));
});
afterEach(() => {
  loads.length = 0;
  loaded.clear();
  held.clear();
});

function recordEvents(image: Image): string[] {
  const events: string[] = [];
  image.on('loaded', image, () => events.push('loaded'));
  image.on('cleared', image, () => events.push('cleared'));
  return events;
}

it('shows the skin that was set last, even when an earlier load finishes later', () => {
  const image = new Image('slow.png');
  const events = recordEvents(image);
  image.skin = 'there.png';
  expect([image.skin, image.width, image.height]).toEqual(['there.png', 40, 20]);
  // The late result is dropped, because `arrived` compares the skin it was requested for with the
  // current path. No claim is taken for it either.
  loads[0]!.done(texture(99, 99));
  expect([image.width, [...held], events]).toEqual([40, ['there.png'], ['loaded']]);
  // Nothing arrives synchronously here, so the setter itself ends the old claim, empties the
  // display and fires 'cleared'.
  image.skin = 'slow.png';
  expect([image.width, [...held]]).toEqual([0, []]);
  loads[1]!.done(texture(99, 99));
  image.skin = '';
  expect(events).toEqual(['loaded', 'cleared', 'loaded', 'cleared']);
});

it('falls back to the default skin, then to a placeholder, and keeps its own path', () => {
  const image = new Image();
  image.defaultSkin = 'there.png';
  image.skin = 'https://players/1.png';
  loads[0]!.done(null);
  expect([image.skin, image.width]).toEqual(['https://players/1.png', 40]);
  image.defaultSkin = '';
  image.skin = 'gone.png';
  loads[1]!.done(null);
  expect([image.isLoaded, image.width > 0]).toEqual([false, true]);
  image.skin = 'there.png';
  expect([image.isLoaded, image.width]).toEqual([true, 40]);
});

it('requests a missing file again, after growing pauses, until another one is set', () => {
  const image = new Image('gone.png');
  loads.at(-1)!.done(null);
  clock.advance(1900);
  expect(loads).toHaveLength(1);
  // The first pause is 2000 ms: no request at 1900, one by 2100. The second failure doubles the
  // pause to 4000, so the third request comes between 3900 and 4100.
  clock.advance(200);
  loads.at(-1)!.done(null);
  clock.advance(3900);
  expect(loads).toHaveLength(2);
  clock.advance(200);
  loads.at(-1)!.done(texture(99, 99));
  expect([image.width, image.isMissing, loads.length]).toEqual([99, false, 3]);
  image.skin = 'slow.png';
  loads.at(-1)!.done(null);
  image.skin = 'there.png';
  // Even if the timer from the failure of slow.png fires now, `retry` requests nothing once the
  // tile is gone, so the count stays at 4.
  clock.advance(60_000);
  expect([image.width, loads.length]).toEqual([40, 4]);
});

it('stretches the texture to the layout size, but not the children', () => {
  const image = new Image('there.png').size(80, 80);
  const child = image.addChild(new Image('there.png'));
  expect(image.display.visualBounds).toEqual({ minX: 0, minY: 0, maxX: 80, maxY: 80 });
  // A world scale of 1 shows that stretching is not done through the image's transform, which
  // children would inherit.
  expect([child.width, child.display.worldTransform.a]).toEqual([40, 1]);
  image.width = undefined;
  expect([image.width, image.height]).toEqual([40, 80]);
});

it('keeps the edges of a nine-slice image, trimmed or not', () => {
  const source = new TextureSource({ width: 100, height: 100 });
  const picture = new StretchSprite();
  // 30 by 30 with 5 trimmed off on the left.
  picture.texture = new Texture({
    source,
    frame: { x: 10, y: 0, width: 25, height: 30 } as never,
    orig: { x: 0, y: 0, width: 30, height: 30 } as never,
    trim: { x: 5, y: 0, width: 25, height: 30 } as never,
  });
  picture.slice({ top: 10, right: 10, bottom: 10, left: 10 });
  picture.stretch(90, 60);
  const { count, positions, uvs } = picture.quads;
  // A quad takes eight numbers, x and y for four corners, so `quad * 8` finds a left edge.
  // Trimming moves the first from 0 to 5; the last column starts at 90 - 10 = 80. Original x 10
  // lies at 10 + 10 - 5 = 15 in the atlas, hence 0.15.
  const lefts = (values: number[]) => [0, 1, 2].map((quad) => Number(values[quad * 8]!.toFixed(3)));
  expect([count, lefts(positions), lefts(uvs)]).toEqual([9, [5, 10, 80], [0.1, 0.15, 0.25]]);
});

it('cuts a round image to the circle in its box, without showing its neighbours in the atlas', () => {
  const picture = new StretchSprite();
  // 40 by 20 with 15 trimmed off on the left.
  picture.texture = new Texture({
    source: new TextureSource({ width: 100, height: 100 }),
    frame: { x: 50, y: 0, width: 25, height: 20 } as never,
    orig: { x: 0, y: 0, width: 40, height: 20 } as never,
    trim: { x: 15, y: 0, width: 25, height: 20 } as never,
  });
  picture.round = true;
  picture.stretch(80, 40);
  const extent = (values: number[]) =>
    [0, 1].flatMap((axis) => {
      const along = values.filter((_, i) => i % 2 === axis);
      return [Math.min(...along), Math.max(...along)].map((value) => Number(value.toFixed(3)));
    });
  // The circle spans x 20 to 60 of the 80 by 40 box, but the trimmed picture starts at 15 * 2 =
  // 30. The right end, 60, is original x 30, so atlas x 50 + 30 - 15 = 65.
  expect(extent(picture.quads.positions)).toEqual([30, 60, 0, 40]);
  expect(extent(picture.quads.uvs)).toEqual([0.5, 0.65, 0, 0.2]);
});
