import { many, sparkle } from '../bg/nature';
import { figure } from '../dogs/figure';
import type { Age, Look, Mood } from '../dogs/look';
import { sit } from '../dogs/sit';
import { area, around, clear, ellipse, P, type Picture, picture, put, shadow, spot } from '../kit';
import { plate } from '../market/backdrops';

interface Pose {
  drawing?: typeof sit;
  age?: Age;
  mood?: Mood;
}

/** A dog with its shadow, standing on a point. Its outline is equally wide at every scale. */
export function dog(x: number, y: number, look: Look, scale: number, pose: Pose = {}): string {
  const { drawing = sit, age = 'adult', mood = 'laughing' } = pose;
  const body = drawing(figure(look, { age, mood, line: 4.5 / scale }));
  return shadow(x, y - 2, 130 * scale) + put(x, y, body, { scale });
}

/** Sparkles spread evenly over an area. */
export const sparkles = (w: number, h: number, count: number, colour?: string): string =>
  many(count, (i) =>
    put(24 + ((i * 151) % (w - 48)), 24 + ((i * 67) % (h - 48)), sparkle(colour), {
      scale: 0.6 + (i % 3) * 0.3,
    }),
  );

/** White rays and a glow around a point. Keep them short: the renderer crashes on a clip far larger than its image. */
export function sunburst(x: number, y: number, radius: number): string {
  const rays = many(16, (i) => `M0 0L${around(i * 22.5 - 5.5, radius)}L${around(i * 22.5 + 5.5, radius)}Z`);
  const glow = area(ellipse(0, 0, radius * 0.7), spot(P.cream, clear(P.cream, 0)));
  return put(x, y, area(rays, P.white, 0.18) + glow);
}

/** A scene in a rounded frame. */
export const banner = (w: number, h: number, sky: string, scene: string): Picture =>
  picture(w, h, plate(w, h, sky, scene));
