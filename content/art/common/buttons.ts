/*
 * Draws the small controls of an interface, such as buttons, tabs and switches, as pictures made
 * of svg strings. The strings are joined from back to front, so a shadow or deep edge comes first,
 * then the face, then highlights and symbols; changing that order changes what covers what. The
 * finished string goes to `picture` together with its size. Shapes that are meant to stretch also
 * pass four margins, worked out so that corners and highlights stay outside the stretched middle.
 */
import {
  area,
  box,
  clear,
  down,
  ellipse,
  gloss,
  line,
  mix,
  outline,
  P,
  type Picture,
  picture,
  solid,
  type Tone,
} from '../kit';

/**
 * Shared by `button` and `roundButton` so that both are shaded alike. The gradient ends in a blend
 * of base and dark, not in plain `tone.dark`, which `button` uses for the edge below the face.
 */
const face = (tone: Tone): string =>
  down(mix(tone.light, tone.base, 0.25), [tone.base, 55], [mix(tone.base, tone.dark, 0.35), 100]);

/** A button with a domed face on a deep edge. Stretches to any width. */
export function button(tone: Tone, w: number, h: number): Picture {
  // The face is shorter than the edge behind it by `lip`, so that much of the edge shows below.
  // With h = 100 the lip is 12, and the face is 74 high on an edge of 86.
  const lip = h * 0.12;
  // The radius grows with the height but stops at 34, which it reaches at a height of about 94.
  const r = Math.min(h * 0.36, 34);
  const top = box(5, 5, w - 10, h - 14 - lip, r);
  const shine = h * 0.075;
  const svg =
    area(box(5, 12, w - 10, h - 13, r + 2), clear(P.ink, 0.25)) +
    area(box(5, 5, w - 10, h - 14, r + 1), down(tone.dark, tone.deep)) +
    solid(top, face(tone), {
      line: 0,
      depth: h * 0.06,
      shade: 0.12,
      light: 0.85,
      inside: area(box(r * 0.45, 9, w - r * 0.9, (h - lip) * 0.36, r * 0.7), '#ffffff', 0.2),
    }) +
    line(box(5, 5, w - 10, h - 14, r + 1), h > 70 ? 7 : 6) +
    gloss(
      `M${r * 0.62 + 3} ${r * 0.62 + 7}Q${r * 0.75 + 4} ${r * 0.36 + 7} ${r * 1.1 + 5} ${r * 0.32 + 7}`,
      shine,
      0.9,
    ) +
    gloss(`M${r * 1.1 + 6 + shine * 1.9} ${r * 0.32 + 7}h${shine * 0.4}`, shine, 0.9);
  // The side margin must lie beyond the second highlight, or stretching would smear it. With h =
  // 100, r is 34 and `shine` 7.5: the highlight's path ends at about 60.7, and the margin is 68.
  const side = Math.ceil(r * 1.1 + 8 + shine * 3);
  // The bottom margin also holds the lip, so it is larger than the top one: 52 against 42 for h =
  // 100.
  return picture(w, h, svg, `${Math.ceil(r + 8)},${side},${Math.ceil(r + lip + 6)},${side}`);
}

/** A round button for one symbol. */
export function roundButton(tone: Tone, size: number, sign = ''): Picture {
  // For size 78, c is 39 and r is 33. The face is flattened by 4% of the size and raised by as
  // much, so its top meets the edge's top at y = 4 while about 6 units of the edge stay visible
  // below.
  const c = size / 2;
  const r = c - 6;
  const svg =
    area(ellipse(c, c + 3, r + 1), clear(P.ink, 0.28)) +
    area(ellipse(c, c - 2, r), tone.deep) +
    solid(ellipse(c, c - 2 - size * 0.04, r, r - size * 0.04), face(tone), {
      line: 0,
      depth: size * 0.07,
      shade: 0.14,
      light: 0.85,
      inside: area(ellipse(c, c - r * 0.62, r * 0.78, r * 0.42), '#ffffff', 0.2),
    }) +
    `<circle cx="${c}" cy="${c - 2}" r="${r}" fill="none" ${outline(6)}/>` +
    gloss(
      `M${c - r * 0.68} ${c - r * 0.3}Q${c - r * 0.58} ${c - r * 0.6} ${c - r * 0.3} ${c - r * 0.74}`,
      size * 0.065,
      0.9,
    );
  return picture(size, size, `${svg}<g transform="translate(${c} ${c - 4})">${sign}</g>`);
}

/** A white, outlined symbol for a button. */
export const sign = (d: string, width: number): string => line(d, width + 8) + line(d, width, '#ffffff');

/**
 * The cross runs from -11 to 11 around the origin, because `roundButton` moves a symbol's origin
 * to the middle of the button.
 */
export const closeButton = (): Picture => roundButton(P.red, 78, sign('M-11 -11L11 11M11 -11L-11 11', 9));

/** A tab standing on a window's sheet. */
export function tab(on: boolean): Picture {
  const tone = on ? P.gold : P.wood;
  // The foot of the path below is written as 76 too, so that the tab ends flush with the picture.
  // Change both together.
  const h = 76;
  const d = 'M5 76V30Q5 6 30 6H130Q155 6 155 30V76Z';
  const svg =
    solid(d, on ? down('#fff0b8', [P.gold.light, 30], P.gold.base) : down(tone.light, tone.base, tone.dark), {
      line: 6,
      depth: on ? 6 : 8,
      light: on ? 0.95 : 0.5,
      shade: on ? 0.12 : 0.2,
    }) + gloss('M22 30Q24 19 36 18', 6, on ? 0.95 : 0.5);
  return picture(160, h, svg, '36,44,12,44');
}

/** A toggle switch in its track. */
export function toggle(on: boolean): Picture {
  const tone = on ? P.green : P.grey;
  // The knob has a radius of 23, so it covers 53 to 99 when on and 7 to 53 when off, within the
  // track's 4 to 104.
  const x = on ? 76 : 30;
  const svg =
    solid(box(4, 8, 100, 44, 22), down(tone.dark, tone.base), { light: 0, shade: 0 }) +
    solid(ellipse(x, 29, 23), down('#ffffff', P.sand.base), { depth: 8 });
  return picture(108, 60, svg);
}

/** A checkbox. */
export function check(on: boolean): Picture {
  // The wide stroke lies under the green one and leaves a rim of 3.5 units on each side.
  const tick = on ? line('M15 27L25 38L45 12', 15) + line('M15 27L25 38L45 12', 8, P.green.base) : '';
  return picture(
    56,
    56,
    solid(box(5, 7, 44, 44, 13), down(P.sand.base, P.cream), { light: 0, shade: 0.1 }) + tick,
  );
}

/** One part of a row of tabs that share a frame. Labels are cream on the chosen tab and rust on the others. */
export function segment(part: 'left' | 'middle' | 'right' | 'whole', on: boolean): Picture {
  const [w, h] = [160, 68];
  const r = 26;
  // Only the outer ends of the row get the large radius; inner corners keep 4, so that neighbours
  // join almost squarely.
  const left = part === 'left' || part === 'whole' ? r : 4;
  const right = part === 'right' || part === 'whole' ? r : 4;
  // Runs clockwise from the top left, with one curve per corner. For 'left' it starts at x = 30
  // and turns the right corners within 4 units.
  const d = `M${4 + left} 4H${w - 4 - right}Q${w - 4} 4 ${w - 4} ${4 + right}V${h - 8 - right}Q${w - 4} ${h - 8} ${w - 4 - right} ${h - 8}H${4 + left}Q4 ${h - 8} 4 ${h - 8 - left}V${4 + left}Q4 4 ${4 + left} 4Z`;
  const fill = on
    ? down(P.orange.light, [P.orange.base, 40], P.orange.dark)
    : down('#fffaf0', P.paper, '#f3d7a6');
  const svg =
    `<path d="${d}" fill="${clear(P.ink, 0.2)}" transform="translate(0 4)"/>` +
    solid(d, fill, { line: 5, depth: 6, light: on ? 0.7 : 0.9, shade: on ? 0.2 : 0.1 }) +
    (on && left === r ? gloss(`M15 26Q16 15 28 13`, 5, 0.9) : '');
  // The side margins follow the radii: 'left' gives 12 on the right and 40 on the left, which also
  // clears the highlight ending at x = 28.
  return picture(w, h, svg, `30,${right + 8},32,${left + 14}`);
}

/** A small flat plate behind a short text. */
export const plate = (tone: Tone, w = 120, h = 44): Picture =>
  picture(
    w,
    h,
    solid(box(3, 3, w - 6, h - 7, (h - 7) / 2), down(tone.light, tone.base, tone.dark), {
      line: 4,
      depth: 5,
      light: 0.7,
    }),
    `0,${Math.ceil(h / 2)},0,${Math.ceil(h / 2)}`,
  );
