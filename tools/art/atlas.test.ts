/*
 * Checks that packed boxes stay apart and on their page, and that an atlas built from drawings
 * points to the right pixels. The second part really renders, through a cache folder made for this
 * run.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, describe, expect, it } from 'vitest';
import { area, box, down, picture } from '#content/art/kit/index';
import { buildAtlas } from './atlas';
import { pack } from './pack';

const cache = mkdtempSync(join(tmpdir(), 'atlas-'));
afterAll(() => rmSync(cache, { recursive: true }));

describe('pack', () => {
  it('keeps boxes apart and within their page, and opens pages as needed', () => {
    // Repeatable mixed sizes, 8 to 68 wide and 8 to 54 high, too many for one page.
    const boxes = Array.from({ length: 90 }, (_, i) => ({ w: 8 + ((i * 37) % 61), h: 8 + ((i * 53) % 47) }));
    const spots = pack(boxes, 200, 200);
    expect(Math.max(...spots.map(({ page }) => page))).toBeGreaterThan(0);
    spots.forEach((a, i) => {
      expect(a.x + boxes[i]!.w).toBeLessThanOrEqual(200);
      expect(a.y + boxes[i]!.h).toBeLessThanOrEqual(200);
      // Looks only at later boxes, so each pair is compared once. Boxes may touch, as the
      // comparisons are strict.
      const overlapping = spots.findIndex(
        (b, j) =>
          j > i &&
          a.page === b.page &&
          a.x < b.x + boxes[j]!.w &&
          b.x < a.x + boxes[i]!.w &&
          a.y < b.y + boxes[j]!.h &&
          b.y < a.y + boxes[i]!.h,
      );
      expect(overlapping).toBe(-1);
    });
  });

  it('throws when an image is larger than a page', () => {
    expect(() => pack([{ w: 300, h: 10 }], 200, 200)).toThrow('too large for an atlas');
  });
});

describe('buildAtlas', () => {
  const red = picture(60, 40, area(box(20, 10, 30, 20), '#ff0000'));
  const blue = picture(30, 30, area(box(0, 0, 30, 30), down('#0000ff', '#0000ff')));

  it('trims transparent edges, records the offset, and stores identical drawings once', async () => {
    // `again` is a copy, so sharing a frame must come from equal drawings, not from the same
    // object.
    const named = [
      { name: 'red', picture: red },
      { name: 'again', picture: { ...red } },
      { name: 'blue', picture: blue },
    ];
    const { pages, frames } = await buildAtlas(named, 1.5, cache);
    // At scale 1.5 the 30 by 20 box takes 45 by 30 pixels, while the offset and the full size stay
    // in design units.
    expect(frames['red.png']).toMatchObject({
      frame: { w: 45, h: 30, idx: 0 },
      spriteSourceSize: { x: 20, y: 10 },
      sourceSize: { w: 60, h: 40 },
    });
    expect(frames['again.png']).toEqual(frames['red.png']);
    const { x, y, w, h } = frames['blue.png']!.frame;
    const { data, info } = await sharp(pages[0])
      .ensureAlpha()
      .extract({ left: x, top: y, width: w, height: h })
      .raw()
      .toBuffer({ resolveWithObject: true });
    // The first and last pixels must be opaque blue, which ties the recorded frame to what is on
    // the page.
    expect([...data.subarray(0, 4)]).toEqual([0, 0, 255, 255]);
    expect([...data.subarray(info.width * info.height * 4 - 4)]).toEqual([0, 0, 255, 255]);
  });
});
