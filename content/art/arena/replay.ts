/*
 * Draws the small pieces of the screen on which a fight is replayed: round controls, name plates,
 * the track of turns, HP bars, trait plates and the flashes of a hit. Most are small functions
 * that take a tone, so one shape serves several colours, and the table at the end gives each
 * result its key. Pieces meant to be stretched pass a string of margins last, and those margins
 * must be wider than the rounded corners. The sword is also used by the arena's banners.
 */
import { arrowUp } from '../common/marks';
import { crown } from '../icons/gifts';
import { fight, heart } from '../icons/signs';
import {
  area,
  box,
  centred,
  clear,
  down,
  ellipse,
  gloss,
  line,
  mix,
  P,
  type Picture,
  picture,
  put,
  shadow,
  slant,
  solid,
  star,
  type Tone,
} from '../kit';

/** A training sword with a wooden grip. */
export const sword = (tone: Tone): string =>
  solid('M-5 -44L0 -52L5 -44V18H-5Z', down(tone.light, tone.base), { line: 4.5, depth: 3 }) +
  solid(box(-15, 16, 30, 8, 4), P.gold.base, { line: 4, depth: 2 }) +
  solid(box(-4, 24, 8, 18, 4), P.choco.base, { line: 4, depth: 2 });

/** A control on the bar below the field. */
const control = (tone: Tone, sign: string) => (): Picture =>
  centred(
    84,
    84,
    solid(ellipse(0, 0, 37), slant(tone.light, tone.base, tone.dark), { depth: 9, light: 0.85 }) +
      area(sign, '#ffffff') +
      gloss('M-27 -12Q-23 -24 -12 -28', 5, 0.9),
  );

/**
 * The signs are filled, not stroked, so each must be a closed shape around the point 0 0. These
 * two bars lie evenly on both sides of it.
 */
const PAUSE = `${box(-14, -16, 10, 32, 4)}${box(4, -16, 10, 32, 4)}`;
/**
 * Reaches about 10 to the left but 20 to the right, because a triangle looks centred when its
 * centre of mass, not its box, is in the middle.
 */
const PLAY = 'M-10 -17Q-10 -21 -6 -19L18 -3Q21 0 18 3L-6 19Q-10 21 -10 17Z';
/**
 * Three closed shapes in one path: two triangles and the bar they run into, which shares the
 * second tip at x 17.
 */
const SKIP = 'M-18 -14L-1 0L-18 14ZM0 -14L17 0L0 14ZM17 -14H22V14H17Z';
/**
 * The whole outline of a bent arrow, out along one side and back along the other, since a mere
 * curve would be filled as a blob.
 */
const AGAIN =
  'M14 -14L20 4L2 1L8 -5Q-2 -12 -9 -3Q-14 6 -5 13Q2 17 9 12L14 18Q2 27 -11 19Q-24 8 -17 -7Q-5 -24 12 -12Z';

/** The bar below the field. Its upper edge stays when it is stretched. */
const bar = (tone: Tone): Picture =>
  picture(
    120,
    120,
    solid('M-20 140V26Q-20 10 14 10H106Q140 10 140 26V140Z', down(mix(tone.base, P.ink, 0.1), tone.deep), {
      depth: 0,
      shade: 0,
      light: 0.5,
    }) + line('M0 20H120', 4, '#ffffff', 0.35),
    '40,20,40,20',
  );

/** A player's plate in the header; its point shows the way to the opponent. */
const plate = (tone: Tone, way: 1 | -1): Picture =>
  centred(
    300,
    92,
    put(
      0,
      0,
      `<g transform="scale(${way} 1)">${solid('M-144 -38H112L144 0L112 38H-144Q-148 38 -148 32V-32Q-148 -38 -144 -38Z', down(tone.light, [tone.base, 40], tone.dark), { depth: 8, light: 0.7 })}</g>`,
    ),
  );

/**
 * Each letter is drawn twice along the same path, first 15 wide and then 7 wide in white, which
 * leaves a border of 4 on either side. Swapping the two would bury the white.
 */
const versus = (): Picture =>
  centred(
    96,
    96,
    solid(star(0, 0, 44, 33, 12, 5), slant(P.gold.light, P.gold.base, P.gold.dark), {
      depth: 8,
      light: 0.8,
    }) +
      put(0, 1, line('M-26 -13L-15 14L-5 -13', 15) + line('M-26 -13L-15 14L-5 -13', 7, '#ffffff')) +
      put(
        16,
        1,
        line('M10 -9Q0 -17 -5 -7Q-5 0 4 1Q12 5 6 12Q-2 17 -8 9', 15) +
          line('M10 -9Q0 -17 -5 -7Q-5 0 4 1Q12 5 6 12Q-2 17 -8 9', 7, '#ffffff'),
      ),
  );

/** Whose turn it is. */
const marker = (tone: Tone): Picture =>
  centred(40, 34, solid('M-15 -10H15L0 13Z', down(tone.light, tone.dark), { line: 5, depth: 4 }));

/**
 * The corners end at 3 + 14 = 17, inside the margin of 20, so only the straight middle is
 * stretched.
 */
const track = (): Picture =>
  picture(
    80,
    38,
    solid(box(3, 3, 74, 32, 14), down(mix(P.ink, '#000000', 0.2), P.ink), {
      line: 5,
      depth: 0,
      light: 0,
      shade: 0,
    }),
    '0,20,0,20',
  );

/** One turn on the track. */
const turn = (tone: Tone): Picture =>
  picture(
    30,
    26,
    solid(box(1, 1, 28, 24, 7), down(tone.light, [tone.base, 45], tone.dark), {
      line: 0,
      depth: 4,
      light: 0.6,
    }),
    '0,9,0,9',
  );

/** An HP bar: its frame, its fill, and the part just lost. */
const frame = (): Picture =>
  picture(60, 24, area(box(0, 0, 60, 24, 12), P.ink) + area(box(3, 3, 54, 18, 9), '#3d2114'), '0,14,0,14');
/**
 * The height of 18 and the radius of 9 match the well inside the frame, which is 24 high with a
 * border of 3. Change both pictures together.
 */
const fill = (tone: Tone): Picture =>
  picture(
    40,
    18,
    area(box(0, 0, 40, 18, 9), down(tone.light, [tone.base, 45], tone.dark)) +
      area(box(5, 3, 30, 4, 2), '#ffffff', 0.5),
    '0,10,0,10',
  );

/** A plate for a trait's name. */
const trait = (tone: Tone): Picture =>
  picture(
    100,
    38,
    solid(box(3, 3, 94, 32, 15), down(tone.light, [tone.base, 50], tone.dark), {
      line: 4.5,
      depth: 5,
      light: 0.7,
    }),
    '0,22,0,22',
  );

/** A flash between two dogs, pointing right. */
function lightning(): Picture {
  // Runs to the right along the upper edge and back along the lower one. Both tips lie at half
  // height, on the left and right edges of the picture.
  const bolt =
    'M0 50L150 20L170 44L330 14L350 40L520 10L540 38L795 50L560 66L530 44L370 78L340 54L190 86L160 60Z';
  // The glow goes from wide and faint to narrow and bright, with the filled bolt on top.
  return picture(
    795,
    100,
    line(bolt, 22, '#7fe3ff', 0.28) + line(bolt, 10, '#bdf3ff', 0.6) + area(bolt, down('#ffffff', '#fff6b0')),
  );
}

/** The star of an impact. */
const impact = (inner: string, outer: string) => (): Picture =>
  centred(
    260,
    260,
    area(star(0, 0, 126, 52, 11, 4), clear(outer, 0.9)) +
      area(star(0, 0, 98, 44, 11, 4), inner) +
      area(star(0, 0, 62, 34, 11, 4), '#ffffff'),
  );

/**
 * Entries built by control and impact are already functions, while the others need an arrow
 * because their helpers return a finished picture. The trait keys are numbered by the order of the
 * tones, so red is 01 and grey is 06; inserting a tone in between renumbers those after it.
 */
export const replay = {
  img_yinying: () => picture(124, 34, shadow(62, 17, 58, 13, 0.3)),
  btn_zanting: control(P.blue, PAUSE),
  btn_zanting_a: control(P.purple, PAUSE),
  btn_bofang: control(P.green, PLAY),
  btn_bofang_a: control(P.gold, PLAY),
  btn_tiaoguo: control(P.orange, SKIP),
  btn_chongbo: control(P.teal, AGAIN),
  pnl_cd: () => bar(P.wood),
  pnl_cd_a: () => bar(P.purple),
  pnl_blue: () => plate(P.blue, 1),
  // The same plate mirrored, so its point is at the left and faces the blue one.
  pnl_red: () => plate(P.red, -1),
  img_vs: versus,
  img_huihe_blue: () => marker(P.blue),
  img_huihe_red: () => marker(P.red),
  pro_jindu_bg: track,
  pro_jindu_01: () => turn(P.red),
  pro_jindu_02: () => turn(P.blue),
  hp_bg: frame,
  // The key does not name the colour here: this bar is green, and the red one is orange.
  hp_blue: () => fill(P.green),
  hp_red: () => fill(P.orange),
  // A pale tone of its own. The fill reads light, base and dark; deep is there to complete the
  // tone.
  hp_lost: () => fill({ light: '#ffffff', base: '#ffe9c0', dark: '#ffd0a0', deep: '#ffb070' }),
  ...Object.fromEntries(
    [P.red, P.orange, P.purple, P.green, P.blue, P.grey].map((tone, i) => [
      `img_shuxing_0${i + 1}`,
      () => trait(tone),
    ]),
  ),
  lightning,
  hit: impact(P.gold.light, P.orange.base),
  crit: impact('#ffd0f0', P.purple.base),
  img_jiantou: () => arrowUp(P.gold, 90),
  icon_zhanli: () => centred(96, 96, put(0, 0, fight(sword(P.steel)), { scale: 0.95 })),
  img_victory01: () => centred(124, 110, put(0, 4, crown(1.2))),
  img_deafeat01: () => centred(124, 110, put(0, 0, heart(P.blue), { scale: 1.05 })),
  img_jiacheng: () => arrowUp(P.gold),
};
