/** A point that a smooth line runs through; `sharp` makes it a corner. */
export type Point = readonly [x: number, y: number, sharp?: 1];

/** Points written as "x,y x,y"; a "!" makes a corner. */
export function points(text: string): Point[] {
  return text.split(/\s+/).map((word) => {
    const [x, y] = word.split(',');
    return [Number(x), Number.parseFloat(y!), word.endsWith('!') ? 1 : undefined];
  });
}

const TENSION = 0.36;
const fixed = (value: number): string => String(Math.round(value * 10) / 10);

/** The tangent at each point, derived from its neighbours so that unevenly spaced points stay smooth. */
function tangents(points: readonly Point[], closed: boolean): [number, number][] {
  const count = points.length;
  return points.map((point, i) => {
    if (point[2] || (!closed && (i === 0 || i === count - 1))) return [0, 0];
    const before = points[(i + count - 1) % count]!;
    const after = points[(i + 1) % count]!;
    const x = after[0] - before[0];
    const y = after[1] - before[1];
    const length = Math.hypot(x, y) || 1;
    return [x / length, y / length];
  });
}

/**
 * Path data of a smooth curve through the points. `steps` limits it to the first segments, which leaves a limb's
 * outline open where it joins the body.
 */
export function curve(
  points: readonly Point[],
  closed = true,
  steps = closed ? points.length : points.length - 1,
) {
  const along = tangents(points, closed);
  let path = `M${fixed(points[0]![0])} ${fixed(points[0]![1])}`;
  for (let i = 0; i < steps; i++) {
    const next = (i + 1) % points.length;
    const [x, y] = points[i]!;
    const [toX, toY] = points[next]!;
    const reach = Math.hypot(toX - x, toY - y) * TENSION;
    const numbers = [
      x + along[i]![0] * reach,
      y + along[i]![1] * reach,
      toX - along[next]![0] * reach,
      toY - along[next]![1] * reach,
      toX,
      toY,
    ];
    path += `C${numbers.map(fixed).join(' ')}`;
  }
  return closed && steps === points.length ? `${path}Z` : path;
}

/** Mirrors the right half of a shape, given from top to bottom, into the whole shape. */
export function whole(half: readonly Point[]): Point[] {
  const inner = half.filter(([x]) => x !== 0);
  return [...half, ...mirrored(inner).reverse()];
}

/** A whole shape from the written points of its right half. */
export const half = (text: string): Point[] => whole(points(text));

export function mirrored(points: readonly Point[]): Point[] {
  return points.map(([x, y, sharp]) => [-x, y, sharp]);
}

export function moved(points: readonly Point[], x: number, y: number, scaleX = 1, scaleY = scaleX): Point[] {
  return points.map(([px, py, sharp]) => [px * scaleX + x, py * scaleY + y, sharp]);
}

export function turned(points: readonly Point[], degrees: number, x = 0, y = 0): Point[] {
  const angle = (degrees * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return points.map(([px, py, sharp]) => [
    x + (px - x) * cos - (py - y) * sin,
    y + (px - x) * sin + (py - y) * cos,
    sharp,
  ]);
}

/** Evenly spaced points on a closed curve, each with its outward normal. */
function around(
  points: readonly Point[],
  count: number,
): { x: number; y: number; outX: number; outY: number }[] {
  const along = tangents(points, true);
  const dense: [number, number][] = [];
  points.forEach(([x, y], i) => {
    const next = (i + 1) % points.length;
    const [toX, toY] = points[next]!;
    const reach = Math.hypot(toX - x, toY - y) * TENSION;
    for (let step = 0; step < 24; step++) {
      const t = step / 24;
      const u = 1 - t;
      const at = (from: number, to: number, leave: number, arrive: number): number =>
        u ** 3 * from +
        3 * u * u * t * (from + leave * reach) +
        3 * u * t * t * (to - arrive * reach) +
        t ** 3 * to;
      dense.push([at(x, toX, along[i]![0], along[next]![0]), at(y, toY, along[i]![1], along[next]![1])]);
    }
  });
  const lengths = dense.map(([x, y], i) => {
    const [toX, toY] = dense[(i + 1) % dense.length]!;
    return Math.hypot(toX - x, toY - y);
  });
  const total = lengths.reduce((sum, length) => sum + length, 0);
  const turn = dense.reduce((sum, [x, y], i) => {
    const [toX, toY] = dense[(i + 1) % dense.length]!;
    return sum + x * toY - toX * y;
  }, 0);
  const out = Math.sign(turn);
  let passed = 0;
  let i = 0;
  return Array.from({ length: count }, (_, k) => {
    while (passed + lengths[i]! < (total * k) / count) passed += lengths[i++]!;
    const [x, y] = dense[i]!;
    const [toX, toY] = dense[(i + 1) % dense.length]!;
    const length = lengths[i]! || 1;
    return { x, y, outX: (out * (toY - y)) / length, outY: (-out * (toX - x)) / length };
  });
}

/** The shape with an edge of `count` round curls. */
export function curly(points: readonly Point[], count: number, height: number): Point[] {
  return around(points, count * 4).flatMap(({ x, y, outX, outY }, i): Point[] => {
    const rise = i % 4 === 0 ? 0 : i % 4 === 2 ? height : height * 0.72;
    return [[x + outX * rise, y + outY * rise, i % 4 === 0 ? 1 : undefined]];
  });
}
