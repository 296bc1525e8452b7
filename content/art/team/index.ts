/*
 * Draws three banners of 604 by 230 and one share card from the same few props, and exports them
 * as two art sets. Balloons and table take the banner's width and spread themselves over it, while
 * cake and balloon are drawn around their own origin and placed with put. In each scene the order
 * of the strings is the depth, so background comes first. The share card's key is quoted to keep
 * its leading zeros.
 */
import { banner, dog, sparkles, sunburst } from '../banners/pieces';
import { many } from '../bg/nature';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { shareCard } from '../home_share/invitation';
import { gift } from '../icons/gifts';
import { bell, heart } from '../icons/signs';
import { area, artSet, clear, down, ellipse, line, P, type Picture, put, shadow, solid, spot } from '../kit';

const COLOURS = [P.red, P.gold, P.teal, P.pink, P.blue];

const balloon = (i: number): string => {
  // The remainder keeps the index inside the list, which is why the assertion holds. With six
  // balloons and five colours, the last one is red again like the first.
  const tone = COLOURS[i % COLOURS.length]!;
  return (
    line('M0 26Q8 50 0 84', 3, P.ink) + solid(ellipse(0, 0, 20, 26), down(tone.light, tone.base), { line: 4 })
  );
};

/**
 * The gaps are a fifth of the width left between margins of 40: at 604 the balloons hang at 40,
 * 144.8 and so on up to 564, alternating between heights 42 and 58.
 */
const balloons = (w: number): string =>
  many(6, (i) =>
    put(40 + (i * (w - 80)) / 5, 42 + (i % 2) * 16, balloon(i), { scale: 0.9, turn: (i - 2) * 4 }),
  );

/** A cake with candles on a long table. */
const cake = (): string =>
  solid('M-54 0V-40Q-54 -52 0 -52T54 -40V0Q54 12 0 12T-54 0Z', down('#ffd9e6', '#ff9fc4'), { line: 5 }) +
  solid(
    'M-54 -38Q-54 -54 0 -54T54 -38Q46 -18 34 -34Q22 -12 8 -30Q-8 -10 -20 -30Q-36 -14 -54 -38Z',
    '#fffaf0',
    { line: 5 },
  ) +
  many(3, (i) => {
    const x = -26 + i * 26;
    // The coloured line is thinner and 2 shorter at both ends than the ink line under it, so a
    // dark outline of 1.5 remains along the candle's sides.
    return (
      line(`M${x} -54V-76`, 7, P.ink) +
      line(`M${x} -56V-74`, 4, COLOURS[i]!.light) +
      area(ellipse(x, -84, 5, 8), P.gold.base)
    );
  });

/**
 * The top edge curves up to y 197 in the middle, where the cake is put at 196. The sides run down
 * to 270, past the banner's height of 230, so the lower edge stays out of sight. Drawn after the
 * dogs, the table hides their lower parts.
 */
const table = (w: number): string =>
  solid(`M30 206Q${w / 2} 188 ${w - 30} 206L${w - 8} 270H8Z`, down('#fff4dc', '#ffcf9a'), { line: 5 });

const ROOM = down('#5a3f9a', '#b06bb8', '#ffb9a3');

/** The party: friends around the table, with an empty place or two. */
const party = (): Picture =>
  banner(
    604,
    230,
    ROOM,
    area(ellipse(302, 130, 230), spot(clear('#ffe9a8', 0.6), clear('#ffe9a8', 0))) +
      balloons(604) +
      dog(116, 226, looks.corgi, 0.42) +
      dog(206, 222, looks.pug, 0.36) +
      dog(398, 222, looks.shiba, 0.36) +
      dog(488, 226, looks.samoyed, 0.42) +
      table(604) +
      put(302, 196, cake()),
  );

/** Everybody is here, and the gifts are handed out. */
const prizes = (): Picture =>
  banner(
    604,
    230,
    down('#e0568a', '#ff9d7a', '#fff0b8'),
    sunburst(302, 110, 300) +
      balloons(604) +
      put(302, 124, gift(P.gold), { scale: 1.7 }) +
      put(214, 166, gift(P.teal), { scale: 1, turn: -8 }) +
      put(392, 166, gift(P.pink), { scale: 1, turn: 8 }) +
      dog(92, 224, looks.husky, 0.42, { drawing: jump }) +
      dog(512, 224, looks.golden, 0.42, { drawing: jump }) +
      sparkles(604, 140, 14),
  );

/** A lone dog waits for the next party. */
const late = (): Picture =>
  banner(
    604,
    230,
    down('#2f3f7a', '#5f7fb8', '#b8d3e0'),
    sparkles(604, 120, 10, '#e8f2ff') +
      area('M0 196Q302 176 604 196V240H0Z', '#7f9fb0') +
      put(440, 104, bell(), { scale: 0.9, turn: 12 }) +
      put(360, 190, solid(ellipse(0, 0, 20, 26), down(P.pink.light, P.pink.base), { line: 4 }), {
        scale: 0.8,
        turn: 70,
      }) +
      shadow(360, 208, 30) +
      put(262, 60, heart(P.grey), { scale: 0.5, turn: -12 }) +
      dog(180, 218, looks.pug, 0.44, { mood: 'sad' }),
  );

/** Invites a friend to one of the empty places. */
const invitation = (): Picture =>
  shareCard(
    dog(130, 352, looks.corgi, 0.62) +
      dog(370, 352, looks.samoyed, 0.62) +
      put(250, 366, cake(), { scale: 1.5 }),
    P.pink,
    gift(P.gold),
  );

/** The party of five friends. */
export default [
  artSet({ files: 'png', pictures: { party, prizes, late } }),
  artSet({ name: 'main_share', files: 'jpg', scale: 1, pictures: { '00008': invitation } }),
];
