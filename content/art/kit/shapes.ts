/** Path data (`d`) of common shapes, for `solid`, `clip` and plain `path` elements. */

const n = (value: number): string => String(Math.round(value * 100) / 100);

export const ellipse = (cx: number, cy: number, rx: number, ry = rx): string =>
  `M${n(cx - rx)} ${n(cy)}a${n(rx)} ${n(ry)} 0 1 1 ${n(rx * 2)} 0a${n(rx)} ${n(ry)} 0 1 1 ${n(-rx * 2)} 0Z`;

/** An ellipse that is a hole in the shape whose path data it is added to. */
export const hole = (cx: number, cy: number, rx: number, ry = rx): string =>
  `M${n(cx - rx)} ${n(cy)}a${n(rx)} ${n(ry)} 0 1 0 ${n(rx * 2)} 0a${n(rx)} ${n(ry)} 0 1 0 ${n(-rx * 2)} 0Z`;

export function box(x: number, y: number, w: number, h: number, r = 0): string {
  const c = Math.min(r, w / 2, h / 2);
  const corner = (dx: number, dy: number): string => `a${n(c)} ${n(c)} 0 0 1 ${n(dx)} ${n(dy)}`;
  return `M${n(x + c)} ${n(y)}h${n(w - 2 * c)}${corner(c, c)}v${n(h - 2 * c)}${corner(-c, c)}h${n(2 * c - w)}${corner(-c, -c)}v${n(2 * c - h)}${corner(c, -c)}Z`;
}

export type Point = readonly [x: number, y: number];

/** A closed shape through the given corners, each rounded by up to `r`. */
export function rounded(points: readonly Point[], r: number): string {
  const steps = points.map((corner, i) => {
    const towards = (other: Point): string => {
      const length = Math.hypot(other[0] - corner[0], other[1] - corner[1]);
      const part = Math.min(r / length, 0.5);
      return `${n(corner[0] + (other[0] - corner[0]) * part)} ${n(corner[1] + (other[1] - corner[1]) * part)}`;
    };
    const before = points.at(i - 1)!;
    const after = points[(i + 1) % points.length]!;
    return `${i ? 'L' : 'M'}${towards(before)}Q${n(corner[0])} ${n(corner[1])} ${towards(after)}`;
  });
  return `${steps.join('')}Z`;
}

/** The point at `angle` (degrees, 0 is up, clockwise) and `radius` around a centre. */
export function around(angle: number, radius: number, cx = 0, cy = 0): Point {
  const a = ((angle - 90) * Math.PI) / 180;
  return [cx + Math.cos(a) * radius, cy + Math.sin(a) * radius];
}

/** A star with rounded tips; `inner` is the radius of its notches. */
export const star = (
  cx: number,
  cy: number,
  outer: number,
  inner: number,
  tips = 5,
  r = outer * 0.2,
): string =>
  rounded(
    Array.from({ length: tips * 2 }, (_, i) => around((i * 180) / tips, i % 2 ? inner : outer, cx, cy)),
    r,
  );

/** A smooth closed curve through all points. */
export function smooth(points: readonly Point[], tension = 1 / 6): string {
  const at = (i: number): Point => points[(i + points.length) % points.length]!;
  const curves = points.map((_, i) => {
    const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    return `C${n(b[0] + (c[0] - a[0]) * tension)} ${n(b[1] + (c[1] - a[1]) * tension)} ${n(c[0] - (d[0] - b[0]) * tension)} ${n(c[1] - (d[1] - b[1]) * tension)} ${n(c[0])} ${n(c[1])}`;
  });
  return `M${n(at(0)[0])} ${n(at(0)[1])}${curves.join('')}Z`;
}

/** Points of a round thing with soft lumps: icing that ran, tree tops, bushes, fleece. */
export function lumps(
  centre: Point,
  rx: number,
  ry: number,
  depth: number,
  count: number,
  seed = 0,
): Point[] {
  return Array.from({ length: count }, (_, i) => {
    const size = depth * (0.6 + 0.4 * Math.sin(i * 2.4 + seed));
    const at = (part: number, out: number): Point => {
      const [x, y] = around(((i + part) * 360) / count, 1);
      return [centre[0] + x * (rx + out * size), centre[1] + y * (ry + out * size)];
    };
    return [at(0, -1), at(0.27, 0.75), at(0.5, 1), at(0.73, 0.75)];
  }).flat();
}
