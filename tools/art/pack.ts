export interface Size {
  readonly w: number;
  readonly h: number;
}

export interface Spot {
  x: number;
  y: number;
  page: number;
}

interface Step {
  x: number;
  y: number;
  w: number;
}

/** The lowest place on a skyline where a box fits, leftmost first; undefined when it fits nowhere. */
function lowest(skyline: readonly Step[], box: Size, width: number, height: number): Step | undefined {
  let best: Step | undefined;
  for (let from = 0; from < skyline.length; from++) {
    const x = skyline[from]!.x;
    if (x + box.w > width) break;
    let y = 0;
    for (let i = from; i < skyline.length && skyline[i]!.x < x + box.w; i++) y = Math.max(y, skyline[i]!.y);
    if (y + box.h <= height && (!best || y < best.y)) best = { x, y, w: box.w };
  }
  return best;
}

/** The skyline after a box of height `h` was put at `at`. */
function raise(skyline: readonly Step[], at: Step, h: number): Step[] {
  const end = at.x + at.w;
  const left = skyline
    .filter((step) => step.x < at.x)
    .map((step) => ({ ...step, w: Math.min(step.w, at.x - step.x) }));
  const right = skyline
    .filter((step) => step.x + step.w > end)
    .map((step) => ({ x: Math.max(step.x, end), y: step.y, w: step.x + step.w - Math.max(step.x, end) }));
  return [...left, { x: at.x, y: at.y + h, w: at.w }, ...right];
}

/** Places boxes on pages of at most `width` by `height`, tallest first; the spots come in the order of the boxes. */
export function pack(boxes: readonly Size[], width: number, height: number): Spot[] {
  const spots: Spot[] = boxes.map(() => ({ x: 0, y: 0, page: 0 }));
  const pages: Step[][] = [];
  const order = boxes.map((_, i) => i).sort((a, b) => boxes[b]!.h - boxes[a]!.h || boxes[b]!.w - boxes[a]!.w);
  for (const i of order) {
    const box = boxes[i]!;
    if (box.w > width || box.h > height)
      throw new Error(`An image of ${box.w} x ${box.h} pixels is too large for an atlas`);
    for (let page = 0; ; page++) {
      pages[page] ??= [{ x: 0, y: 0, w: width }];
      const at = lowest(pages[page]!, box, width, height);
      if (!at) continue;
      pages[page] = raise(pages[page]!, at, box.h);
      spots[i] = { x: at.x, y: at.y, page };
      break;
    }
  }
  return spots;
}
