/*
 * Composes the wide pictures of the activity list from drawings that other parts of the art
 * already use, such as dogs, cats, gifts and clouds. Each scene is a function that hands a sky and
 * a string of shapes to one local wrapper, which adds the common size. Within a scene, order is
 * depth: backgrounds come first and the figures or emblems mostly late, so moving a line can hide
 * something. The functions are exported under their own names, so renaming one renames its
 * picture.
 */
import { dog, banner as framed, sparkles, sunburst } from '../banners/pieces';
import { cloud, many, pine } from '../bg/nature';
import { donuts } from '../board/donuts';
import { classic } from '../board/knives';
import { cats } from '../cats/looks';
import { jump } from '../dogs/jump';
import { looks } from '../dogs/looks';
import { balloons, tent } from '../entries/emblems';
import { softbox } from '../familyPhoto/lamp';
import { chest, crown, gift, trophy } from '../icons/gifts';
import { fight, question } from '../icons/signs';
import {
  area,
  artSet,
  both,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  put,
  rounded,
  solid,
  spot,
} from '../kit';
import { back, front } from '../marbles/capsule';

/**
 * Many positions in the scenes are plain numbers worked out for this size: 282, for instance, is
 * half the width. Changing a constant moves just the shapes computed from it, such as the ground
 * and the dividing line of the arena, and leaves the others where they are.
 */
const [WIDTH, HEIGHT] = [564, 164];

/**
 * The imported `banner` goes by `framed` here, which frees its name for this shorter form.
 */
const banner = (sky: string, scene: string): Picture => framed(WIDTH, HEIGHT, sky, scene);

/**
 * A gentle hill across the full width. The control point lies 20 above the ends, and the curve
 * rises half of that: for a `top` of 130 the edges are at 138 and the middle at 128. Things placed
 * on it near the sides therefore need a slightly larger y than those in the centre.
 */
const ground = (top: number, fill: string): string =>
  area(`M0 ${top + 8}Q${WIDTH / 2} ${top - 12} ${WIDTH} ${top + 8}V${HEIGHT}H0Z`, fill);

/** A spotlight from above, which widens towards the ground. */
const beam = (x: number, lean: number): string =>
  area(`M${x - 8} 0H${x + 8}L${x + lean + 70} 170H${x + lean - 70}Z`, clear('#fff8d0', 0.2));

/** A rosette with two ribbons. */
const rosette = (): string =>
  solid('M-9 4L-16 34L-4 28L0 36L4 28L16 34L9 4Z', P.blue.base, { line: 4, depth: 4 }) +
  solid(ellipse(0, 0, 19), down(P.gold.light, P.gold.dark), { line: 4, depth: 5 }) +
  area(ellipse(0, 0, 10), P.cream);

/** The champion on its podium, in the spotlights. */
const adoption = (): Picture =>
  banner(
    down(P.red.deep, P.red.dark, P.red.base),
    beam(120, 90) +
      beam(444, -90) +
      sparkles(WIDTH, 120, 14, '#ffe9a8') +
      ground(130, down(P.wood.light, P.wood.dark)) +
      put(282, 84, sunburst(0, 0, 130)) +
      solid(
        rounded(
          [
            [206, 136],
            [358, 136],
            [374, 180],
            [190, 180],
          ],
          8,
        ),
        down(P.gold.light, P.gold.base, P.gold.dark),
        { line: 4.5, depth: 6 },
      ) +
      dog(282, 144, looks.golden, 0.28) +
      put(282, 28, crown(0.42)) +
      put(120, 74, rosette(), { turn: -12 }) +
      put(444, 74, rosette(), { turn: 12 }) +
      put(58, 118, gift(P.purple, P.gold), { scale: 0.56 }) +
      put(506, 118, gift(P.blue, P.pink), { scale: 0.56 }),
  );

/** Two dogs that face each other before a fight. */
const arena = (): Picture =>
  banner(
    down(P.blue.deep, P.blue.dark),
    area(`M${WIDTH / 2 + 30} 0H${WIDTH}V${HEIGHT}H${WIDTH / 2 - 30}Z`, down(P.red.deep, P.red.dark)) +
      line(`M${WIDTH / 2 + 30} 0L${WIDTH / 2 - 30} ${HEIGHT}`, 6, P.gold.light) +
      put(110, 70, sunburst(0, 0, 110)) +
      put(454, 70, sunburst(0, 0, 110)) +
      dog(118, 166, looks.husky, 0.4, { mood: 'angry' }) +
      dog(446, 166, looks.shiba, 0.4, { mood: 'angry' }) +
      area(ellipse(282, 73, 62), spot(clear(P.gold.light, 0.9), clear(P.gold.light, 0))) +
      put(282, 73, fight(classic()), { scale: 0.95 }),
  );

/** A cup above the clouds, for the season's best. */
const peak = (): Picture =>
  banner(
    down(P.purple.deep, P.purple.base, '#ffc6d5'),
    put(282, 66, sunburst(0, 0, 130)) +
      sparkles(WIDTH, 90, 12, '#fff8d0') +
      area('M60 164L170 54L220 96L282 40L344 96L398 60L510 164Z', down(P.purple.light, P.purple.dark)) +
      area('M170 54L150 72L168 70L184 78L194 76ZM398 60L378 78L398 74L412 82L424 80Z', P.white) +
      many(7, (i) => put(30 + i * 84, 156 + (i % 2) * 6, cloud(), { scale: 0.42 })) +
      put(282, 76, trophy(), { scale: 1.15 }) +
      dog(120, 164, looks.samoyed, 0.32) +
      dog(444, 164, looks.corgi, 0.32),
  );

/** A cat that sails through the clouds on balloons. */
const cat = (): Picture =>
  banner(
    down(P.sky.dark, P.sky.base, P.sky.light),
    put(282, 70, sunburst(0, 0, 120)) +
      put(70, 50, cloud(), { scale: 0.5 }) +
      put(500, 66, cloud(), { scale: 0.6 }) +
      put(150, 134, cloud(), { scale: 0.55 }) +
      line('M282 40L282 96', 3) +
      put(282, 40, balloons(), { scale: 0.95 }) +
      dog(282, 168, cats.ginger, 0.29, { drawing: jump }) +
      put(420, 36, balloons(), { scale: 0.5, turn: 14 }) +
      put(380, 126, cloud(), { scale: 0.45 }),
  );

/** A family in the light of a studio. */
const photo = (): Picture =>
  banner(
    down(P.teal.light, P.teal.base, P.teal.dark),
    area('M120 0H444L470 164H94Z', down('#fff2dc', '#ffd9b8')) +
      put(282, 80, sunburst(0, 0, 110)) +
      both(WIDTH, put(56, 60, softbox(), { scale: 0.62 })) +
      dog(232, 122, looks.samoyed, 0.27) +
      dog(334, 122, looks.husky, 0.27) +
      dog(178, 164, looks.corgi, 0.3) +
      dog(282, 166, looks.golden, 0.3) +
      dog(388, 164, looks.shiba, 0.3),
  );

/** A heap of capsules with donuts in them. */
const marbles = (): Picture => {
  // The donut is joined between the two halves of the shell, so that it lies behind the front and
  // before the back. Both halves must get the same level to match.
  const capsule = (level: number, donut: string) =>
    back(level).svg + put(60, 54, donut, { scale: 0.24 }) + front(level).svg;
  // Each row holds x, y, level and donut; `as const` keeps them as tuples, so that the numbers and
  // the string have their own types when unpacked. The raised middle capsule comes last, to lie
  // over its neighbours. At a scale of 0.8 a donut's centre is 48 to the right of x, which spaces
  // the five evenly at 70, 160, 250, 340 and 430.
  const heap = [
    [22, 84, 1, donuts.matcha()],
    [112, 92, 2, donuts.strawberry()],
    [292, 92, 3, donuts.blueberry()],
    [382, 84, 1, donuts.cookie()],
    [202, 62, 5, donuts.rainbow()],
  ] as const;
  // The 30 taken from each y lifts the whole heap at once, without touching the rows. The heap is
  // centred on 250 rather than 282, which leaves room on the right for the cat at 500.
  return banner(
    down(P.pink.light, P.pink.base, P.pink.dark),
    put(282, 80, sunburst(0, 0, 130)) +
      sparkles(WIDTH, 90, 14, '#fff8d0') +
      heap.map(([x, y, level, donut]) => put(x, y - 30, capsule(level, donut), { scale: 0.8 })).join('') +
      dog(500, 166, cats.ginger, 0.3, { drawing: jump }),
  );
};

/** Dogs that run towards a treasure. */
const trail = (): Picture =>
  banner(
    down('#8fa8ee', '#ffd9b0'),
    put(420, 84, sunburst(0, 0, 130)) +
      ground(120, down('#7bbf6a', '#4f9a58')) +
      many(9, (i) => put(20 + i * 66, 128, pine(P.teal), { scale: 0.3 + (i % 3) * 0.06 })) +
      area('M0 164Q160 120 420 138L452 146Q250 150 170 164Z', P.sand.light) +
      dog(130, 162, looks.husky, 0.3, { drawing: jump }) +
      dog(246, 160, looks.corgi, 0.27, { drawing: jump }) +
      put(430, 102, chest(P.purple, true), { scale: 1.1 }) +
      sparkles(WIDTH, 100, 12, '#fff8d0'),
  );

/** A closed tent at night, for what is still to come. */
const soon = (): Picture =>
  banner(
    down('#39468f', '#6f6bc4', '#b79adf'),
    sparkles(WIDTH, 110, 20, '#fff8d0') +
      ground(128, down('#4f8f86', '#3f7a74')) +
      many(6, (i) =>
        put([36, 84, 132, 430, 480, 530][i]!, 140, pine(P.teal), { scale: 0.3 + (i % 3) * 0.05 }),
      ) +
      area(ellipse(282, 96, 130, 76), spot(clear(P.gold.light, 0.6), clear(P.gold.light, 0))) +
      put(282, 92, tent(), { scale: 1.3 }) +
      put(190, 62, question(P.purple), { scale: 0.5, turn: -14 }) +
      put(374, 62, question(P.pink), { scale: 0.5, turn: 14 }) +
      put(382, 134, chest(P.purple), { scale: 0.42 }),
  );

/** The rows of the activity list. Each is a file of its own, loaded when its row is first shown. */
export default artSet({
  files: 'png',
  pictures: { adoption, arena, cat, marbles, peak, photo, soon, trail },
});
