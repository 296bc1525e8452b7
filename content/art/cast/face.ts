/*
 * Draws a hairless head as an SVG string from a person's features and a mood. The mood is
 * translated separately for eyes, brows and mouth, and moods without a case of their own fall back
 * to the smiling form. Paired parts are drawn through a side of -1 or 1 that multiplies x, so they
 * mirror around x 0.
 */
import { eye } from '../dogs/face';
import { area, clip, ellipse, line, P, shade, solid } from '../kit';

export type Expression = 'happy' | 'laughing' | 'surprised' | 'sad' | 'wink';

export interface Features {
  skin: string;
  iris: string;
  brows: string;
  /** Half the width of the jaw. */
  jaw?: number;
  eyeSize?: number;
  hasLashes?: boolean;
}

const pair = (draw: (side: number) => string): string => draw(-1) + draw(1);

function mouth(mood: Expression): string {
  if (mood === 'sad') return line('M-15 70Q0 57 15 70', 5.5);
  if (mood === 'surprised') return solid(ellipse(0, 68, 11, 14), '#8c2f35', { line: 5, shade: 0, light: 0 });
  const [w, deep] = mood === 'laughing' ? [27, 96] : [21, 84];
  // For a smile w is 21 and deep 84, so the lips span -21 to 21 and the mouth's lowest point is
  // 74.
  const open = `M${-w} 54Q0 60 ${w} 54Q${w - 3} ${deep - 10} 0 ${deep - 10}Q${3 - w} ${deep - 10} ${-w} 54Z`;
  const inside =
    area(ellipse(0, deep - 8, w * 0.62, 14), '#ff7d86') + area('M-30 50H30V61Q0 66 -30 61Z', P.white);
  // Tongue and teeth are larger than the opening, so they are clipped to it, and the outline goes
  // last to cover the cut edges.
  return area(open, '#8c2f35') + clip(open, inside) + line(open, 5);
}

/** A person's head without hair, about 220 wide, around the point between the eyes. */
export function face(
  { skin, iris, brows, jaw = 100, eyeSize = 18, hasLashes }: Features,
  mood: Expression,
): string {
  // Only the lower half follows jaw: at 100 the corners lie at 96 and -96. The left-hand terms are
  // the negated right-hand ones, so change both together.
  const skull = `M0 -104C66 -104 104 -62 104 -4C104 20 ${jaw + 6} 40 ${jaw - 4} 60C${jaw - 22} 96 44 108 0 108C-44 108 ${22 - jaw} 96 ${4 - jaw} 60C${-jaw - 6} 40 -104 20 -104 -4C-104 -62 -66 -104 0 -104Z`;
  const cheeks = pair((side) => area(ellipse(side * 68, 50, 19, 12), P.blush, 0.65));
  const oneEye = (side: number) => {
    // A wink shuts only the eye at positive x; the other is drawn as happy.
    const isShut = mood === 'laughing' || (mood === 'wink' && side > 0);
    const x = side * 46;
    const lashes =
      hasLashes && !isShut ? line(`M${x - side * 14} -3Q${x + side * 6} -16 ${x + side * 25} 2`, 6) : '';
    const look = isShut ? 'laughing' : mood === 'wink' ? 'happy' : mood;
    return eye({ x, y: 14, r: eyeSize, iris, halo: '', mood: look, line: 6 }, side) + lashes;
  };
  const [inner, outer] = { sad: [-34, -20], surprised: [-36, -34] }[mood as string] ?? [-26, -24];
  return (
    pair((side) => solid(ellipse(side * 104, 22, 17, 21), skin, { depth: 5 })) +
    solid(skull, skin, { line: 7, depth: 11, shade: 0.13, inside: cheeks }) +
    pair(oneEye) +
    pair((side) =>
      line(
        `M${side * 30} ${inner}Q${side * 46} ${Math.min(inner!, outer!) - 6} ${side * 62} ${outer}`,
        6,
        brows,
      ),
    ) +
    line('M-5 40Q0 45 5 40', 4.5, shade(skin, -0.35)) +
    mouth(mood)
  );
}
