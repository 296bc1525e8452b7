/*
 * Draws three people from the waist up, each from a mood that goes on to face. Every figure starts
 * with torso, whose clothing details are clipped to the body, and then adds a tilted head with
 * hair, hat or scarf layered around the face. Two of them may also raise a hand with an object.
 * The parts share one coordinate system with x 0 as the middle, so anything placed on the face
 * must match the positions used there.
 */
import { paw } from '../icons/wealth';
import { area, both, box, down, ellipse, gloss, line, lumps, P, put, smooth, solid, type Tone } from '../kit';
import { type Expression, face } from './face';

/** People from the waist up. The origin is between the eyes; the waist is 270 below it. */

const SKIN = '#ffdfc2';
const mirrored = (svg: string): string => both(0, svg);

function torso(cloth: Tone, width: number, over: string, skin = SKIN): string {
  // The shoulders widen towards the waist: a width of 98 gives 98 at y 170 and 114 at y 300.
  const shape = `M-34 104Q${-width + 14} 112 ${-width} 170L${-width - 16} 300H${width + 16}L${width} 170Q${width - 14} 112 34 104Z`;
  // The neck is drawn last, over the collar; callers then add the head, whose chin covers the top
  // of the neck.
  return (
    solid(shape, down(cloth.light, [cloth.base, 40], cloth.dark), { line: 7, depth: 12, inside: over }) +
    mirrored(line(`M${width - 34} 200L${width - 30} 300`, 5)) +
    solid('M-28 90V112Q0 142 28 112V90Z', skin, { line: 5, depth: 10 })
  );
}

/** A raised forearm whose hand, at the origin, holds something. */
const holding = (thing: string, sleeve: Tone, skin = SKIN): string =>
  solid('M-26 14L-50 110Q-20 136 14 112L24 18Z', down(sleeve.light, sleeve.base), { depth: 8 }) +
  thing +
  solid(ellipse(0, 0, 27, 25), skin, { depth: 6, shade: 0.14 }) +
  line('M-24 -6H-6M-24 7H-6', 4);

/**
 * The handle runs down to y 36, past the origin, so that the fist holding draws afterwards closes
 * around it.
 */
const hammer = (): string =>
  solid(box(-9, -104, 18, 140, 8), P.wood.base, { line: 5, depth: 5 }) +
  solid(box(-38, -132, 76, 42, 11), down(P.steel.light, P.steel.dark), { depth: 6 }) +
  gloss('M-24 -120H4', 5);

/**
 * The middle is a cream disc, not a real hole, so nothing behind shows through. The ring's lower
 * edge at y -8 lies behind the fist, which reaches up to -25.
 */
const donut = (): string =>
  solid(ellipse(0, -54, 46), P.dough.base, { depth: 7 }) +
  solid(smooth(lumps([0, -54], 34, 34, 3, 7)), P.pink.base, { line: 0, depth: 5 }) +
  solid(ellipse(0, -54, 12), P.cream, { line: 5, shade: 0 }) +
  line('M-26 -62l5 -6M-4 -80l8 1M20 -68l5 6M24 -46l-4 6M-24 -42l5 4', 4.5, P.white);

export function mia(mood: Expression): string {
  const hair = down('#b8663a', '#8d4526');
  // Passed to torso as over, so the bib may run below the body's end at y 300 and still be cut off
  // there.
  const dungarees =
    area(box(-58, 178, 116, 130, 14), P.blue.dark) +
    line(box(-58, 178, 116, 140, 14), 5) +
    mirrored(
      solid('M40 108L62 114L54 190H32Z', P.blue.dark, { line: 5, depth: 3 }) +
        solid(ellipse(42, 192, 9), P.gold.base, { line: 4, depth: 2 }),
    ) +
    put(0, 232, paw(P.sky.base, 0.9));
  const plait =
    solid('M92 40Q146 44 146 100Q144 140 112 160Q120 128 100 112Q78 84 92 40Z', hair, { depth: 8 }) +
    solid(ellipse(108, 54, 17, 12), P.teal.base, { line: 5, depth: 3 });
  const fringe =
    'M-112 18Q-128 -118 0 -122Q128 -118 112 18Q98 -8 92 -44Q56 -42 26 -72Q20 -52 4 -44Q-4 -56 -8 -70Q-44 -40 -90 -44Q-98 -8 -112 18Z';
  // The dots' height follows the scarf's curve: x 4 gives about -116 and x -72 about -93.5.
  const scarf =
    solid('M-108 -50Q-92 -128 0 -130Q92 -128 108 -50Q70 -102 0 -102Q-70 -102 -108 -50Z', P.red.base, {
      depth: 5,
      inside: [-72, -36, 4, 44, 78].map((x) => area(ellipse(x, -116 + (x * x) / 230, 5), P.white)).join(''),
    }) +
    put(
      -58,
      -118,
      mirrored(solid('M0 0Q16 -42 44 -26Q46 4 0 0Z', P.red.base, { line: 5, depth: 5 })) +
        solid(ellipse(0, -2, 11), P.red.dark, { line: 5, depth: 2 }),
      { turn: -24 },
    );
  // Hair and plaits lie behind the face, fringe and scarf in front. Moving the fringe before face
  // would hide it under the forehead.
  const head =
    solid(ellipse(0, -12, 120, 108), hair) +
    mirrored(plait) +
    face({ skin: SKIN, iris: '#b8742f', brows: '#7a3c20', jaw: 96, hasLashes: true }, mood) +
    solid(fringe, hair, { depth: 7 }) +
    gloss('M44 -86Q66 -78 78 -62', 6, 0.4) +
    scarf;
  // The hammer appears only for a wink or a laugh. It stays outside head, so the head's tilt
  // doesn't move it.
  const tool =
    mood === 'wink' || mood === 'laughing' ? put(140, 196, holding(hammer(), P.gold), { turn: 12 }) : '';
  return torso(P.gold, 98, dungarees) + put(0, 0, head, { turn: mood === 'sad' ? 5 : -3 }) + tool;
}

export function bao(mood: Expression): string {
  const skin = '#fbd0a8';
  // Written out as a full Tone because torso and holding take their shading from its light, base
  // and dark.
  const white: Tone = { light: P.white, base: '#fffaf0', dark: P.sand.base, deep: P.sand.dark };
  const apron = solid(box(-74, 190, 148, 130, 18), P.pink.base, {
    line: 5,
    inside: line('M-44 190V310M0 190V310M44 190V310', 14, P.pink.light),
  });
  const hat =
    solid(smooth(lumps([0, -128], 112, 40, 9, 7, 1)), down(P.white, '#fff0dc'), {
      line: 7,
      depth: 10,
      shade: 0.12,
    }) + solid('M-94 -52L-88 -104Q0 -122 88 -104L94 -52Q0 -76 -94 -52Z', P.white, { depth: 6, shade: 0.12 });
  // The two halves of the moustache meet at x 0, and the nose is drawn after them to cover the
  // join. The hat comes last, over the forehead.
  const head =
    face({ skin, iris: '#6b3f28', brows: '#4b2c20', jaw: 112, eyeSize: 13 }, mood) +
    mirrored(solid('M92 -56Q112 -34 106 4Q90 -14 86 -54Z', '#5b3a2c', { line: 5, depth: 3 })) +
    mirrored(
      solid('M0 42Q24 30 44 46Q56 52 66 40Q62 70 30 64Q8 62 0 52Z', '#5b3a2c', { line: 4, depth: 4 }),
    ) +
    solid(ellipse(0, 36, 16, 12), '#f7ab88', { line: 4, depth: 3 }) +
    hat;
  const neckerchief = solid('M-46 106Q0 132 46 106L30 136L38 170L0 148L-38 170L-30 136Z', P.red.base, {
    line: 5,
    depth: 5,
  });
  // The donut is left out only when he is surprised.
  const snack = mood === 'surprised' ? '' : put(146, 196, holding(donut(), white, skin), { turn: 10 });
  return torso(white, 124, apron, skin) + neckerchief + put(0, 6, head, { turn: 2 }) + snack;
}

export function granny(mood: Expression): string {
  const hair = down(P.white, '#d9d3e4');
  // The necklace sags as a parabola: the middle pearl hangs at y 150 and the outer ones, at 42, at
  // about 124.8.
  const pearls = [-42, -23, 0, 23, 42]
    .map((x) => solid(ellipse(x, 150 - (x * x) / 70, 10), P.white, { line: 4, depth: 3 }))
    .join('');
  const cardigan =
    area('M-38 100L0 230L38 100Z', P.cream) +
    line('M-42 108L0 230L42 108M0 230V300', 5) +
    area(ellipse(14, 252, 6), P.gold.light);
  const hat =
    solid('M-74 -92Q-70 -160 0 -160Q70 -160 74 -92Z', P.sand.base, {
      inside: area(box(-80, -122, 160, 30), P.teal.base),
    }) +
    solid(
      'M-150 -62Q-90 -108 0 -106Q90 -108 150 -62Q140 -48 110 -58Q0 -92 -110 -58Q-140 -48 -150 -62Z',
      P.sand.base,
      { depth: 6 },
    ) +
    solid(smooth(lumps([56, -116], 17, 17, 4, 5)), P.pink.base, { line: 4, depth: 3 }) +
    area(ellipse(56, -116, 7), P.gold.light);
  // The lenses are centred on 46, 14, exactly where face puts the eyes, so moving one means moving
  // the other. Their fill is only 0.22 opaque, which keeps the eyes visible.
  const glasses =
    mirrored(area(ellipse(46, 14, 32), P.white, 0.22) + line(ellipse(46, 14, 32), 5, P.red.dark)) +
    line('M-14 10Q0 2 14 10', 5, P.red.dark);
  const head =
    solid(smooth(lumps([0, -14], 124, 92, 7, 11)), hair) +
    face({ skin: SKIN, iris: '#7a6a9a', brows: '#b9b0c6', eyeSize: 14 }, mood) +
    solid(
      'M-108 -6Q-116 -104 0 -108Q116 -104 108 -6Q92 -22 86 -46Q40 -40 0 -70Q-40 -40 -86 -46Q-92 -22 -108 -6Z',
      hair,
      { depth: 6 },
    ) +
    mirrored(line('M38 60Q43 68 39 76', 3.5, '#d9a585')) +
    glasses +
    hat;
  // The pearls follow torso instead of going into its over, so they can lie on the neck and aren't
  // clipped to the body.
  return torso(P.purple, 100, cardigan) + pearls + put(0, 0, head, { turn: -3 });
}
