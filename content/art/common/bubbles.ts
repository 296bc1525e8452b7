import { area, box, clear, down, line, P, type Picture, picture, solid } from '../kit';

/** A speech bubble whose tail hangs from its lower left part. */
export function speech(fill: string): Picture {
  const d = 'M30 5H90Q115 5 115 30V62Q115 87 90 87H62Q50 106 32 108Q40 98 38 87H30Q5 87 5 62V30Q5 5 30 5Z';
  return picture(
    120,
    114,
    `<path d="${d}" fill="${clear(P.ink, 0.2)}" transform="translate(0 5)"/>${solid(d, fill, { line: 5, depth: 7, shade: 0.1 })}`,
    '34,34,50,68',
  );
}

/** A chat bubble. Its tail points to the sender: to the right for the player's own messages. */
export function chatBubble(own: boolean): Picture {
  const d = 'M36 4H92Q116 4 116 28V56Q116 80 92 80H36Q12 80 14 54Q12 42 3 36Q14 34 14 27Q16 4 36 4Z';
  const fill = own ? down('#e2fba8', P.green.light) : down('#ffffff', '#fff3dc');
  const svg = `<path d="${d}" fill="${clear(P.ink, 0.14)}" transform="translate(0 4)"/>${solid(d, fill, { line: 0, depth: 6, shade: 0.1, light: 0.8 })}${line(d, 4, own ? P.green.dark : P.sand.deep)}`;
  return own
    ? picture(120, 88, `<g transform="translate(120 0) scale(-1 1)">${svg}</g>`, '44,42,36,30')
    : picture(120, 88, svg, '44,30,36,42');
}

/** The background of the banner about other players' actions. */
export const strip = (fill: string): Picture =>
  picture(
    120,
    110,
    area(box(4, 12, 112, 96, 40), clear(P.ink, 0.28)) +
      solid(box(4, 4, 112, 96, 40), fill, { depth: 7, shade: 0.12, light: 0.9 }),
    '48,50,56,50',
  );

/** The dark strip behind a short message. */
export const tip = (): Picture =>
  picture(
    100,
    72,
    area(box(0, 0, 100, 72, 30), clear('#3d1d12', 0.82)) +
      line(box(4, 4, 92, 64, 26), 2.5, P.gold.light, 0.55),
    '32,34,32,34',
  );
