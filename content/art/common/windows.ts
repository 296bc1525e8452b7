import {
  across,
  area,
  both,
  box,
  clear,
  down,
  gloss,
  line,
  mix,
  P,
  type Picture,
  picture,
  rounded,
  solid,
  type Tone,
} from '../kit';

/** An inset sheet, darker along its top edge where the frame casts a shadow. */
export const sheet = (
  x: number,
  y: number,
  w: number,
  h: number,
  r: number,
  fill: string,
  edge: string,
): string =>
  solid(box(x, y, w, h, r), fill, {
    line: 0,
    depth: 0,
    shade: 0,
    light: 0,
    inside: `<path d="${box(x, y, w, h, r)}" fill="none" stroke="${edge}" stroke-opacity=".3" stroke-width="14" transform="translate(1.5 3)"/><path d="${box(x, y, w, h, r)}" fill="none" stroke="${edge}" stroke-width="7"/>`,
  });

/** A window: a thick, glossy rim around a cream sheet; `head` is the height of the rim's upper part. */
export function window(tone: Tone, head = 26): Picture {
  const [w, h] = [160, 140 + head];
  const rim = solid(
    box(4, 4, w - 8, h - 16, 50),
    down(tone.light, [tone.base, 30], [tone.base, 60], tone.dark),
    {
      line: 7,
      depth: 8,
      light: 0.75,
    },
  );
  const svg =
    area(box(4, 14, w - 8, h - 18, 52), clear(P.ink, 0.3)) +
    rim +
    gloss(`M26 40Q28 20 48 17`, 7, 0.85) +
    gloss('M62 15.5h3', 7, 0.85) +
    sheet(
      26,
      head,
      w - 52,
      h - 32 - head,
      34,
      down([P.cream, 0], [P.cream, 60], [mix(P.cream, P.paper, 0.6), 100]),
      tone.deep,
    );
  return picture(w, h, svg, `${head + 40},66,72,66`);
}

/** An area on a window's sheet. A flat colour, because a stretched gradient would show banding. */
export const panel = (fill: string, edge: string): Picture =>
  picture(80, 80, sheet(2, 2, 76, 76, 24, fill, edge), '30,30,30,30');

/** A card that stands out from the sheet: list rows, offers. */
export function card(top: string, bottom: string, edge: string): Picture {
  const svg =
    area(box(3, 8, 94, 89, 24), clear(P.ink, 0.16)) +
    solid(box(3, 3, 94, 88, 24), down(top, bottom), { line: 0, depth: 8, shade: 0.12, light: 0.9 }) +
    line(box(3, 3, 94, 88, 24), 4, edge);
  return picture(100, 100, svg, '32,32,36,32');
}

/** The usual row of a list, and the player's own. */
export const row = (): Picture => card('#fffdf7', '#ffeecb', '#e0b67f');
export const ownRow = (): Picture => card('#f7ffd9', '#d6f59a', P.green.dark);

/** A title ribbon; the middle stretches with the title. */
export function ribbon(tone: Tone): Picture {
  const tail =
    solid(
      rounded(
        [
          [6, 34],
          [92, 34],
          [92, 104],
          [6, 104],
          [28, 69],
        ],
        7,
      ),
      down(tone.dark, tone.deep),
      { light: 0.25 },
    ) +
    area(
      rounded(
        [
          [62, 88],
          [92, 88],
          [92, 104],
        ],
        2,
      ),
      P.ink,
    );
  const body = solid(box(58, 8, 284, 82, 16), down(tone.light, [tone.base, 38], [tone.base, 70], tone.dark), {
    line: 7,
    depth: 8,
    light: 0.8,
    inside: `${area(box(58, 8, 284, 34, 10), '#ffffff', 0.16)}${line('M50 22H350', 3, '#ffffff', 0.35)}${line('M50 77H350', 3, tone.deep, 0.4)}`,
  });
  const svg =
    area(box(58, 20, 284, 82, 16), clear(P.ink, 0.25)) +
    both(400, tail) +
    body +
    gloss('M76 30Q77 22 88 21', 6, 0.9);
  return picture(400, 112, svg, '0,110,0,110');
}

/** A thin line between parts of a sheet, fading at its ends. */
export const divider = (): Picture =>
  picture(
    200,
    8,
    area(box(0, 2, 200, 4, 2), across('#d9b07c00', ['#d9b07c', 20], ['#d9b07c', 80], '#d9b07c00')),
    '0,60,0,60',
  );

/** The shadow at the edge of a list that can scroll further. */
export const scrollShadow = (top: boolean): Picture => {
  const [from, to] = top ? [0.22, 0] : [0, 0.22];
  return picture(
    40,
    36,
    area('M0 0h40v36h-40Z', down(clear('#7a4a26', from), clear('#7a4a26', to))),
    '0,8,0,8',
  );
};

/** One plain colour, to be stretched. */
export const plain = (colour: string): Picture => picture(16, 16, area('M0 0h16v16h-16Z', colour), '4,4,4,4');
