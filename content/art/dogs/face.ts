/*
 * Draws the features of a dog's face as SVG strings: one eye, the nose and the mouth. The
 * functions share no state, and a caller passes the same mood to the eyes and the mouth to get a
 * matching expression. Shapes scale with the eye's `r` or the feature's `w`, while stroke widths
 * are passed separately.
 */
import { area, clip, ellipse, line, mix, P } from '#content/art/kit/index';
import type { Mood } from './look';

export interface Eye {
  x: number;
  y: number;
  /** Half the width of the eye. */
  r: number;
  iris: string;
  /** Colour around the line of a closed eye on a dark coat. */
  halo: string;
  mood: Mood;
  line: number;
}

/** A large glossy eye; `side` is -1 for the left one. Both have their highlight at the top left. */
export function eye({ x, y, r, iris, halo, mood, line: width }: Eye, side: number): string {
  if (mood === 'asleep' || mood === 'laughing') {
    // Offsets of the lid's ends and of its control point. With `r` 20, sleep gives 2 and 19, a lid
    // that sags to 10.5 below the centre; laughing gives 10 and -23, an arch that rises to 6.5
    // above it.
    const [ends, middle] = mood === 'asleep' ? [2, r * 0.95] : [r * 0.5, -r * 1.15];
    const lid = `M${x - r} ${y + ends}Q${x} ${y + middle} ${x + r} ${y + ends}`;
    // The halo goes underneath and is wider, so it shows on both sides of the lid. An empty halo
    // is skipped.
    return (halo ? line(lid, width * 2.3, halo) : '') + line(lid, width * 1.1);
  }
  const tall = r * (mood === 'surprised' ? 1.3 : 1.2);
  const shape = ellipse(x, y, r, tall);
  // Lowers the iris and pupil but not the two main highlights, so a sad eye looks down.
  const look = mood === 'sad' ? r * 0.12 : 0;
  // Painted from back to front. A sad eye's iris reaches 1.04 times `tall` below the centre, past
  // the outline, so these shapes need the clip.
  const inside = [
    area(ellipse(x, y + tall * 0.1 + look, r * 0.84, tall * 0.84), mix(iris, P.eye, 0.35)),
    area(ellipse(x, y + tall * 0.52 + look, r * 0.62, tall * 0.4), iris),
    area(ellipse(x, y + look, r * 0.52, tall * 0.54), P.eye),
    area(ellipse(x - r * 0.3, y - tall * 0.36, r * 0.37, r * 0.4), '#ffffff'),
    area(ellipse(x + r * 0.38, y + tall * 0.4, r * 0.17), '#ffffff', 0.95),
    mood === 'sad' ? area(ellipse(x - r * 0.28, y + tall * 0.5, r * 0.26, r * 0.2), '#ffffff', 0.85) : '',
  ].join('');
  // `side` mirrors the stroke so that it slopes down towards the nose on both eyes. It is wider
  // than the eye and therefore stays outside the clip.
  const lid =
    mood === 'angry'
      ? line(
          `M${x - side * r * 1.25} ${y - tall * 0.42}L${x + side * r * 1.1} ${y - tall * 1.02}`,
          width * 1.2,
        )
      : '';
  return area(shape, P.eye) + clip(shape, inside) + lid;
}

/** The nose, its middle at the given point. */
export function nose(x: number, y: number, w: number, fill: string): string {
  const h = w * 0.7;
  const d = `M${x - w / 2} ${y - h * 0.2}Q${x - w * 0.42} ${y - h / 2} ${x} ${y - h / 2}Q${x + w * 0.42} ${y - h / 2} ${x + w / 2} ${y - h * 0.2}Q${x + w * 0.46} ${y + h * 0.3} ${x} ${y + h / 2}Q${x - w * 0.46} ${y + h * 0.3} ${x - w / 2} ${y - h * 0.2}Z`;
  return area(d, fill) + area(ellipse(x - w * 0.16, y - h * 0.24, w * 0.17, h * 0.13), '#ffffff', 0.75);
}

/** The mouth below the nose; `w` is half its width. */
export function mouth(x: number, y: number, w: number, mood: Mood, width: number): string {
  const drop = w * 0.28;
  const lips = `M${x - w} ${y + drop * 0.5}Q${x - w * 0.55} ${y + drop * 2.6} ${x} ${y + drop}Q${x + w * 0.55} ${y + drop * 2.6} ${x + w} ${y + drop * 0.5}`;
  const philtrum = `M${x} ${y - w * 0.2}V${y + drop}`;
  switch (mood) {
    case 'happy':
    case 'laughing': {
      // How far the open mouth hangs: with `w` 20, 28 when happy and 35 when laughing. The tongue
      // is centred just below that depth, so the clip leaves only its upper part.
      const deep = w * (mood === 'laughing' ? 1.75 : 1.4);
      const open = `M${x - w * 0.66} ${y + drop * 1.55}Q${x - w * 0.3} ${y + drop * 1.9} ${x} ${y + drop}Q${x + w * 0.3} ${y + drop * 1.9} ${x + w * 0.66} ${y + drop * 1.55}Q${x + w * 0.62} ${y + deep} ${x} ${y + deep}Q${x - w * 0.62} ${y + deep} ${x - w * 0.66} ${y + drop * 1.55}Z`;
      const tongue = area(ellipse(x, y + deep * 1.02, w * 0.44, deep * 0.46), '#ff7d86');
      return (
        area(open, '#8c2f35') +
        clip(open, tongue) +
        line(open, width * 0.8) +
        line(lips, width) +
        line(philtrum, width)
      );
    }
    case 'sad':
      return line(
        `M${x - w * 0.7} ${y + drop * 2.6}Q${x} ${y - drop * 0.2} ${x + w * 0.7} ${y + drop * 2.6}`,
        width,
      );
    case 'surprised':
      return (
        area(ellipse(x, y + w * 0.5, w * 0.32, w * 0.4), '#8c2f35') +
        line(ellipse(x, y + w * 0.5, w * 0.32, w * 0.4), width * 0.8)
      );
    case 'angry':
      return line(
        `M${x - w * 0.6} ${y + drop * 2}Q${x - w * 0.3} ${y + drop * 0.8} ${x} ${y + drop * 1.6}Q${x + w * 0.3} ${y + drop * 0.8} ${x + w * 0.6} ${y + drop * 2}`,
        width,
      );
    // A sleeping dog also gets this plain closed mouth.
    default:
      return line(lips, width) + line(philtrum, width);
  }
}
