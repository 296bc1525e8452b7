/*
 * Draws three banners that greet a returning player, and a white firework. The banners are layered
 * from the sky forward: glow or rays first, then the hills, then the things and dogs that stand on
 * them. The firework is in a set of its own, apart from the png files of the banners.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { cloud, fence, flower, many } from '../bg/nature';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { gift } from '../icons/gifts';
import { home } from '../icons/places';
import { heart } from '../icons/signs';
import { area, artSet, clear, down, ellipse, line, P, type Picture, picture, put, solid, spot } from '../kit';

/**
 * The near slope is painted over the far one and lies lower, at top + 25 in the middle and top +
 * 40 at the sides. Both run 240 further down, past the bottom of each banner here, so no lower
 * edge shows.
 */
const hill = (w: number, top: number, far: string, near: string): string =>
  area(`M0 ${top + 10}Q${w * 0.3} ${top - 26} ${w * 0.6} ${top + 4}T${w} ${top - 10}v240H0Z`, far) +
  area(`M0 ${top + 40}Q${w / 2} ${top + 10} ${w} ${top + 40}v240H0Z`, near);

/**
 * Thirteen flags go through these five colours in turn, so the row starts with red and ends with
 * teal.
 */
const FLAGS = [P.red, P.gold, P.teal, P.pink, P.blue];

/** A line of flags that hangs from corner to corner. */
const bunting = (w: number, sag: number): string =>
  line(`M-10 8Q${w / 2} ${sag * 2} ${w + 10} 8`, 4, P.ink) +
  many(13, (i) => {
    const t = (i + 0.5) / 13;
    // The height of the cord at t. Its ends are at 8 and its control point at 2 * sag, hence the
    // sag - 4. With a sag of 46 the middle flag, at t 0.5, hangs from y 50, and the first one from
    // about 14.
    const y = 8 + 4 * (sag - 4) * t * (1 - t);
    // The flag's upper edge is at its origin, so it hangs from the cord instead of being centred
    // on it.
    return put(t * w, y, solid('M-15 0H15L0 32Z', FLAGS[i % FLAGS.length]!.base, { line: 3 }));
  });

/** The whole street greets the player who has come home. */
const party = (): Picture =>
  banner(
    588,
    300,
    down('#33317c', '#8a5bb0', '#ff9fa8'),
    sparkles(588, 170, 20, '#fff3cf') +
      area(ellipse(294, 190, 220), spot(clear('#ffe9a8', 0.7), clear('#ffe9a8', 0))) +
      hill(588, 214, '#4f8f86', '#6fb86e') +
      put(294, 158, home(), { scale: 1.5 }) +
      bunting(588, 46) +
      dog(92, 284, looks.husky, 0.44, { drawing: jump }) +
      dog(196, 288, looks.shiba, 0.32, { age: 'puppy' }) +
      dog(402, 288, looks.pug, 0.34) +
      dog(500, 284, looks.corgi, 0.44, { drawing: jump }),
  );

/** A samoyed at the gate has something to say. */
const gate = (): Picture =>
  banner(
    604,
    230,
    down('#ff9d7a', '#ffc98a', '#fff0c4'),
    sunburst(120, 100, 260) +
      put(520, 34, cloud(), { scale: 0.3 }) +
      hill(604, 166, '#d8e88a', P.green.light) +
      put(0, 176, fence(27, P.sand), { scale: 0.7 }) +
      many(7, (i) => put(190 + i * 62, 212 - (i % 2) * 8, flower(i % 2 ? P.pink.light : P.white))) +
      dog(112, 220, looks.samoyed, 0.5),
  );

/** Presents are piled up for the one who was missed. */
const presents = (): Picture =>
  banner(
    604,
    250,
    down('#2f7f8f', '#6cc5b5', '#fff2b8'),
    sunburst(302, 120, 300) +
      hill(604, 190, '#8fd08a', P.green.base) +
      put(250, 168, gift(P.pink), { scale: 1.2, turn: -6 }) +
      put(358, 172, gift(P.teal), { scale: 1.1, turn: 7 }) +
      put(304, 104, gift(), { scale: 1.1 }) +
      put(304, 34, heart(P.pink), { scale: 0.5 }) +
      dog(110, 236, looks.golden, 0.46) +
      dog(496, 236, looks.corgi, 0.46) +
      sparkles(604, 150, 14),
  );

/** A burst of fireworks, to be tinted. */
const firework = (): Picture =>
  picture(
    200,
    200,
    many(16, (i) => {
      // The direction of the ray as a unit vector; sixteen steps of a sixteenth turn close the
      // circle.
      const [x, y] = [Math.cos((i * Math.PI) / 8), Math.sin((i * Math.PI) / 8)];
      // Long and short rays alternate. The long ones with their dots reach 98 from the centre at
      // 100, which just fits the picture of 200.
      const reach = i % 2 ? 70 : 92;
      // Each ray starts 24 from the centre, which leaves the middle of the burst open.
      const ray = `M${100 + 24 * x} ${100 + 24 * y}L${100 + reach * x} ${100 + reach * y}`;
      // Everything is white, so that a tint gives the rays and the dots the same colour.
      return line(ray, 6, P.white) + area(ellipse(100 + reach * x, 100 + reach * y, 6), P.white);
    }),
  );

/** What greets a player who has been away. */
export default [
  artSet({ pictures: { firework } }),
  artSet({ files: 'png', pictures: { party, gate, presents } }),
];
