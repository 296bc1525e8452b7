/*
 * Draws a dog on four legs, standing or at one moment of its walk. `body` turns the phase into a
 * bob, a wag and four leg phases, and returns the neck's place along with the drawing, so that
 * `walk` can set the head on it. The ground is y 0 and up is negative. Far legs and tail are
 * painted before the trunk, near legs after it.
 */
import { area, ellipse, put, shade, shadow, solid } from '#content/art/kit/index';
import { curly, curve, type Point, turned } from './curve';
import { collar, type Figure, limb, marksOf } from './figure';
import { head } from './head';
import { tail } from './tail';

/** Where a foot is in its step: it pushes back on the ground, then swings forward through the air. */
function step(phase: number): { swing: number; lift: number } {
  // Phase 0 has the foot fully forward, 0.25 under the hip and 0.5 fully back, all with no lift.
  // At 0.75 it passes the hip again with a lift of 1. Cosine and sine repeat, so phases above 1
  // need no wrapping.
  const angle = phase * 2 * Math.PI;
  return { swing: Math.cos(angle), lift: Math.max(0, -Math.sin(angle)) };
}

/** A leg from its hip at (x, y) to the ground. */
function leg(dog: Figure, x: number, y: number, phase: number, far: boolean): string {
  const { look, line: width, detail } = dog;
  const { swing, lift } = step(phase);
  // The hip's height is also the leg's length, so the foot stays on the ground while the body
  // bobs. A hip at -70 gives 70, or 58 at full lift with legs of 40 or more.
  const long = -y - lift * Math.min(12, look.body.legs * 0.3);
  const w = look.body.legs < 40 ? 17 : 16;
  const reach = swing * Math.min(24, 8 + look.body.legs * 0.25);
  const coat = far ? shade(look.coat, -0.2) : look.coat;
  const paw = far ? shade(look.pale, -0.16) : look.pale;
  // The hip points ignore `reach`, the middle ones take about half and the foot takes all of it,
  // which bends the leg from a fixed hip.
  const shape: Point[] = [
    [w + 2, -8],
    [w - 1 + reach * 0.5, long * 0.5],
    [w + reach, long - 18],
    [w + 10 + reach, long - 8],
    [w + 4 + reach, long + 2],
    [-w + 2 + reach, long + 2],
    [-w + reach, long - 14],
    [-w + reach * 0.4, long * 0.5],
    [-w - 4, -8],
  ];
  const posed = turned(shape, lift * 10, 0, 0);
  const sock = area(`M-90 ${long - 26}L90 ${long - 30}V${long + 40}H-90Z`, paw);
  const marks = far ? '' : marksOf(look, 8, 140);
  return put(x, y, limb(posed, coat, far ? detail : width * 0.9, 1, sock + marks));
}

/** The body of a dog on its four legs, and where its neck is. */
export function body(dog: Figure, phase: number | null): { svg: string; x: number; y: number; beat: number } {
  const { look, child, line: width } = dog;
  const small = 1 - child * 0.22;
  const length = look.body.length * small;
  const legs = look.body.legs * (1 - child * 0.3);
  const thick = look.body.chest * 1.28 * (1 - child * 0.1);
  // Two beats in one cycle, one for each diagonal pair of legs. A positive beat moves the body
  // down, as y grows downwards.
  const beat = phase === null ? 0 : Math.sin(phase * 4 * Math.PI);
  const bob = beat * 3;
  const [rump, front] = [-length / 2, length / 2];
  const belly = -legs + bob;
  const back = belly - thick;
  const trunk: Point[] = [
    [rump + 10, back + 6],
    [0, back + 4],
    [front - 16, back - 6],
    [front + 16, back + thick * 0.3],
    [front + 8, belly - 8],
    [front - 30, belly + 2],
    [rump + 34, belly - 6],
    [rump, belly - 4],
    [rump - 14, back + thick * 0.42],
  ];
  // A standing dog gets 0.25 for all legs, where swing and lift are both 0. When walking, a near
  // front leg shares its phase with the far hind leg, and the other two are half a cycle away.
  const at = (offset: number): number => (phase === null ? 0.25 : phase + offset);
  const hip = belly - thick * 0.3;
  const marks = marksOf(look, 20, belly + 70);
  const breast = look.bib ? area(ellipse(front + 6, belly - 14, 44, 52), look.pale) : '';
  const wag = phase === null ? 0 : Math.sin(phase * 2 * Math.PI) * 9;
  const svg = [
    shadow(0, 2, length * 0.62 + 16, 10),
    leg(dog, front - 14, hip, at(0.5), true),
    leg(dog, rump + 26, hip, at(0), true),
    put(rump, back + thick * 0.34, `<g transform="scale(-1 1)">${tail(dog)}</g>`, {
      scale: 0.92 * (1 - child * 0.2),
      turn: wag,
    }),
    solid(curve(look.curls ? curly(trunk, 17, look.curls) : trunk), look.coat, {
      line: width,
      depth: 14,
      inside: marks + breast,
    }),
    leg(dog, front - 28, hip, at(0), false),
    leg(dog, rump + 14, hip, at(0.5), false),
    dog.collar ? put(front + 4, back + 6, collar(dog, 44, 0), { turn: -8 }) : '',
  ].join('');
  return { svg, x: front, y: back, beat };
}

/** A dog that walks to the right; `phase` runs from 0 to 1 through two steps. Without one it stands still. */
export function walk(dog: Figure, phase: number | null = null): string {
  const { svg, x, y, beat } = body(dog, phase);
  // `y` already holds three units of bob per beat, so taking two off leaves the head moving by
  // one, steadier than the body.
  return svg + put(x + 12, y - 38 - beat * 2, head(dog, 0.7, beat * 4), { turn: beat * 1.5 });
}
