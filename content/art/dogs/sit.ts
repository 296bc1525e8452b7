import { area, line, P, put, shade, shadow, solid } from '#content/art/kit/index';
import { curve, mirrored, moved, type Point, whole } from './curve';
import { head, patches } from './head';
import type { Age, Look, Mood } from './look';
import { tail } from './tail';

/** The tufts of longer fur below the neck, over the shoulders. */
function ruff(look: Look, chest: number, tall: number): string {
  const w = chest * 0.8;
  const top = -tall;
  const tufts = whole([
    [0, top],
    [w, top + 10],
    [w * 0.94, top + 56, 1],
    [w * 0.66, top + 54],
    [w * 0.52, top + 84, 1],
    [w * 0.28, top + 78],
    [0, top + 102, 1],
  ]);
  return solid(curve(tufts), look.pale, { line: 0, depth: 8, light: 0 });
}

export interface SitOptions {
  age?: Age;
  mood?: Mood;
  line?: number;
  collar?: boolean;
}

/** A sitting dog seen from the front; the ground below it is the origin. */
export function sit(
  look: Look,
  { age = 'adult', mood = 'happy', line: width = 8, collar = true }: SitOptions = {},
): string {
  const child = age === 'puppy' ? 1 : age === 'young' ? 0.5 : 0;
  const { chest: fullChest, hips: fullHips, height } = look.body;
  const tall = height * (1 - child * 0.36);
  const chest = fullChest * (1 - child * 0.14);
  const hips = fullHips * (1 - child * 0.14);
  const detail = width * 0.72;

  const trunk = whole([
    [0, -tall - 12],
    [chest * 0.72, -tall],
    [chest, -tall * 0.66],
    [hips * 0.92, -tall * 0.34],
    [hips * 0.96, -24],
    [hips * 0.7, -2],
    [0, 0],
  ]);
  const marks = (look.trunk ?? []).map((patch) => ({
    ...patch,
    points: moved(patch.points, 0, 0, tall / height),
  }));

  const thigh: Point[] = [
    [hips * 0.62, -84],
    [hips * 1.02, -62],
    [hips * 1.08, -22],
    [hips * 0.8, -4],
    [hips * 0.46, -16],
    [hips * 0.4, -56],
  ];
  const foot: Point[] = [
    [hips * 0.5, -18],
    [hips * 0.8, -28],
    [hips * 1.1, -18],
    [hips * 1.12, -2],
    [hips * 0.8, 4],
    [hips * 0.48, 0],
  ];
  const legX = chest * 0.42;
  const shoulder = -Math.min(tall * 0.56, 100);
  const leg: Point[] = [
    [legX + 18, shoulder],
    [legX + 18, -30],
    [legX + 25, -12],
    [legX + 16, 4],
    [legX - 16, 4],
    [legX - 25, -12],
    [legX - 18, -30],
    [legX - 16, shoulder],
  ];
  const paws = look.paws ?? look.pale;

  const pair = (draw: (points: readonly Point[]) => string, points: readonly Point[]): string =>
    draw(mirrored(points)) + draw(points);
  const toes = (x: number, y: number): string => line(`M${x - 6} ${y}v9M${x + 7} ${y}v9`, detail * 0.8);

  const neck = chest * 0.82;
  const band = `M${-neck} ${-tall + 6}Q0 ${-tall + 56} ${neck} ${-tall + 6}L${neck + 3} ${-tall + 26}Q0 ${-tall + 80} ${-neck - 3} ${-tall + 26}Z`;
  return [
    shadow(0, 2, hips * 1.25, 12),
    put(hips * 0.78, -34, tail(look, width), { scale: 1 - child * 0.22 }),
    solid(curve(trunk), look.coat, { line: width, depth: 14, inside: patches(marks) }),
    pair(
      (points) =>
        solid(curve(points), look.coat, { line: 0, light: 0 }) + line(curve(points, true, 6), detail),
      thigh,
    ),
    pair((points) => solid(curve(points), paws, { line: detail }), foot),
    area(`M${-legX} -70H${legX}V-2H${-legX}Z`, shade(look.coat, -0.34)),
    pair((points) => {
      const fill = look.leg ?? look.coat;
      const sock = area(`M-200 ${-34}Q0 ${-46} 200 ${-34}V20H-200Z`, paws);
      return (
        solid(curve(points), fill, { line: 0, depth: 7, light: 0.3, inside: sock }) +
        line(curve(points, true, 7), width * 0.9)
      );
    }, leg),
    look.ruff ? ruff(look, chest, tall) : '',
    toes(legX, -8),
    toes(-legX, -8),
    collar
      ? solid(band, look.collar, { line: detail, depth: 5 }) +
        solid(`M-15 ${-tall + 72}a15 15 0 1 0 30 0a15 15 0 1 0 -30 0Z`, P.gold.base, {
          line: detail,
          depth: 5,
        })
      : '',
    put(0, -tall - 63 + child * 6, head(look, { age, mood, line: width }), { turn: -2 }),
  ].join('');
}
