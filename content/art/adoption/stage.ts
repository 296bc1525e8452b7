/*
 * Builds one tall picture as a string of shapes, where whatever is joined later paints over what
 * came before. The order therefore runs from the back wall through floor, podium, light beams and
 * sparkles to the side drapes and the pelmet, which hide the raw upper ends of the beams. The
 * sparkles are placed by remainders of fixed multiples, so they fall in the same spots on every
 * run.
 */
import { many, sparkle } from '../bg/nature';
import {
  area,
  both,
  box,
  clear,
  down,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  solid,
  spot,
} from '../kit';

/**
 * The twelve folds of 60 fill this width exactly, and the centre is written out as 360, so neither
 * follows a new width.
 */
const [WIDTH, HEIGHT] = [720, 1560];
/**
 * Wall folds, floor boards and beams are measured from this height, but the podium and the drapes
 * have heights of their own and must be moved by hand.
 */
const FLOOR = 1130;

/** Folds of a curtain from top to bottom. */
const folds = (x: number, count: number, width: number): string =>
  many(count, (i) =>
    area(
      `M${x + i * width} 0H${x + (i + 0.5) * width}Q${x + (i + 0.42) * width} ${FLOOR / 2} ${x + (i + 0.5) * width} ${FLOOR}H${x + i * width}Z`,
      clear(P.red.deep, 0.45),
    ),
  );

/** The curtain that is drawn aside at the left. */
const drape = (): string =>
  solid('M-20 -20H190Q176 330 92 610Q40 760 70 900L84 1180H-20Z', down(P.red.base, P.red.dark, P.red.deep), {
    line: 5,
    depth: 22,
    inside: many(5, (i) =>
      line(
        `M${20 + i * 36} -20Q${18 + i * 34} 340 ${4 + i * 20} 640Q${i * 8} 800 ${6 + i * 14} 1180`,
        12,
        P.red.deep,
        0.35,
      ),
    ),
  }) + solid(box(-20, 690, 92, 30, 12), down(P.gold.light, P.gold.dark), { line: 4.5, depth: 5 });

/** A scalloped pelmet with tassels. */
const pelmet = (): string =>
  many(6, (i) => {
    // Six scallops of 144 run from -72 to 792, past both edges, and the seven tassels use the same
    // formula to hang on the seams.
    const x = i * 144 - 72;
    return (
      solid(`M${x} -20H${x + 144}V150Q${x + 72} 224 ${x} 150Z`, down(P.red.light, P.red.base, P.red.dark), {
        line: 5,
        depth: 10,
      }) + line(`M${x + 6} 148Q${x + 72} 212 ${x + 138} 148`, 8, P.gold.base)
    );
  }) +
  many(7, (i) =>
    put(
      i * 144 - 72,
      152,
      solid('M-9 0H9L14 44H-14Z', down(P.gold.light, P.gold.dark), { line: 4, depth: 4 }),
    ),
  );

/**
 * Widens from 40 at the top to 340 at the bottom, with the foot shifted by the lean. For example,
 * x 120 with lean 150 lands between 100 and 440, and its mirrored partner lands between 280 and
 * 620, so the two cross on the podium.
 */
const beam = (x: number, lean: number): string =>
  area(
    `M${x - 20} 120H${x + 20}L${x + lean + 170} ${FLOOR + 130}H${x + lean - 170}Z`,
    down(clear('#fff3c0', 0.34), clear('#fff3c0', 0.02)),
  );

/** The stage of a dog show: curtains, spotlights and a round podium. */
export const stage = (): Picture =>
  picture(
    WIDTH,
    HEIGHT,
    area(box(0, 0, WIDTH, HEIGHT), down('#5a1837', '#8e2447', '#b8324d')) +
      folds(0, 12, 60) +
      area(
        ellipse(360, 640, 360, 520),
        spot(clear('#ffd58a', 0.75), clear('#ff9a6a', 0.25), clear('#ff9a6a', 0)),
      ) +
      area(`M0 ${FLOOR}H${WIDTH}V${HEIGHT}H0Z`, down(P.wood.dark, P.wood.base, P.wood.light)) +
      many(15, (i) =>
        line(`M${360 + (i - 7) * 54} ${FLOOR}L${360 + (i - 7) * 130} ${HEIGHT}`, 3.5, P.wood.deep, 0.45),
      ) +
      area(`M0 ${FLOOR}H${WIDTH}V${FLOOR + 34}H0Z`, down(clear(P.ink, 0.4), clear(P.ink, 0))) +
      solid(ellipse(360, 1230, 330, 70), down(P.gold.light, P.gold.dark), { line: 5 }) +
      solid(ellipse(360, 1212, 330, 66), down(P.red.light, P.red.dark), { line: 5 }) +
      beam(120, 150) +
      beam(600, -150) +
      many(26, (i) =>
        put(40 + ((i * 173) % 640), 220 + ((i * 97) % 860), sparkle('#fff0c0'), {
          scale: 0.7 + (i % 3) * 0.4,
          opacity: 0.8,
        }),
      ) +
      both(WIDTH, drape()) +
      pelmet(),
  );
