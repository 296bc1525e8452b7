import sharp from 'sharp';
import type { Picture } from '#content/art/kit/picture';
import { documentOf, draw } from './draw';
import { pack, type Size } from './pack';

/** Padding around every image, so that none bleeds into its neighbour when scaled. */
const GAP = 2;
/** The largest texture size that every phone supports. */
const MAX_SIDE = 2048;

export interface Named {
  readonly name: string;
  readonly picture: Picture;
}

export interface Frame {
  /** In pixels of the page `idx`. */
  frame: { x: number; y: number; w: number; h: number; idx: number };
  /** What was cut off on the left and top, in design units. */
  spriteSourceSize: { x: number; y: number };
  sourceSize: { w: number; h: number };
}

export interface Atlas {
  /** The pages as PNG, in the order of `meta.image`. */
  pages: Buffer[];
  frames: Record<string, Frame>;
}

/** Tries several page widths and picks the one that wastes the least space. */
function layOut(boxes: readonly Size[]): { width: number; spots: ReturnType<typeof pack> } {
  const area = boxes.reduce((sum, box) => sum + box.w * box.h, 0);
  const widest = Math.max(...boxes.map((box) => box.w));
  const tries = [1, 1.08, 1.18, 1.3, 1.45].map((slack) => {
    const width = Math.min(MAX_SIDE, Math.max(widest, Math.ceil(Math.sqrt(area) * slack)));
    const spots = pack(boxes, width, MAX_SIDE);
    const pages = Math.max(...spots.map((spot) => spot.page)) + 1;
    const last = Math.max(...spots.map((spot, i) => (spot.page === pages - 1 ? spot.y + boxes[i]!.h : 0)));
    return { width, spots, cost: ((pages - 1) * MAX_SIDE + last) * width };
  });
  return tries.reduce((best, next) => (next.cost < best.cost ? next : best));
}

/** Renders images and packs them into an atlas; identical drawings share one frame. */
export async function buildAtlas(pictures: readonly Named[], scale: number, cache: string): Promise<Atlas> {
  const documents = pictures.map(({ picture }) => documentOf(picture));
  const drawings = [...new Set(documents)];
  const rasters = await Promise.all(drawings.map((svg) => draw(svg, scale, true, cache)));
  const boxes = rasters.map(({ w, h }) => ({ w: w + GAP, h: h + GAP }));
  const { width, spots } = layOut(boxes);
  const pageCount = Math.max(...spots.map((spot) => spot.page)) + 1;
  const pages = Array.from({ length: pageCount }, (_, page) => {
    const here = rasters
      .map((raster, i) => ({ raster, spot: spots[i]! }))
      .filter(({ spot }) => spot.page === page);
    const height = Math.max(...here.map(({ raster, spot }) => spot.y + raster.h));
    return sharp({ create: { width, height, channels: 4, background: '#00000000' } })
      .composite(here.map(({ raster, spot }) => ({ input: raster.png, left: spot.x, top: spot.y })))
      .png(PALETTE)
      .toBuffer();
  });
  const frames = pictures.map(({ name, picture }, at): [string, Frame] => {
    const i = drawings.indexOf(documents[at]!);
    const { x, y, w, h } = rasters[i]!;
    return [
      `${name}.png`,
      {
        frame: { x: spots[i]!.x, y: spots[i]!.y, w, h, idx: spots[i]!.page },
        spriteSourceSize: { x: round(x / scale), y: round(y / scale) },
        sourceSize: { w: picture.w, h: picture.h },
      },
    ];
  });
  return { pages: await Promise.all(pages), frames: Object.fromEntries(frames) };
}

/** Flat vector art looks the same with 256 colours, at about a third of the size. */
export const PALETTE = { palette: true, quality: 96, effort: 8, dither: 0.6, compressionLevel: 9 } as const;

const round = (value: number): number => Math.round(value * 100) / 100;
