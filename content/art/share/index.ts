/*
 * Gathers the art for sharing and support into three sets: the illustrated scenes, the parts of a
 * record button, and the share cards written as jpg files. The scenes are drawn elsewhere and only
 * registered here. The cards follow two routes, with dogs going through invitation, and people and
 * the donut being placed on a shareCard directly.
 */
import { sparkle } from '../bg/nature';
import { donuts } from '../board/donuts';
import { bao, mia } from '../cast/people';
import { looks } from '../dogs/looks';
import { invitation, shareCard } from '../home_share/invitation';
import { redBag } from '../icons/gifts';
import { artSet, box, centred, down, ellipse, P, put, rounded, solid, type Tone } from '../kit';
import { agent, desk, friends, harvest, letters, phone, rating, rescued } from './scenes';

const disc = ({ light, base }: Tone) =>
  centred(92, 92, solid(ellipse(0, 0, 42), down(light, base), { line: 5 }));

/**
 * The lens hood is drawn first, so the body, which reaches x = 12, hides the hood's point at x =
 * 6.
 */
const camera = () =>
  centred(
    60,
    44,
    solid(
      rounded(
        [
          [6, 0],
          [26, -14],
          [26, 14],
        ],
        4,
      ),
      P.white,
      { line: 4, depth: 2 },
    ) +
      solid(box(-26, -16, 38, 32, 9), P.white, { line: 4, depth: 3 }) +
      solid(ellipse(-7, 0, 7), P.red.base, { line: 0, depth: 2 }),
  );

/**
 * Fixes the place and size of a person on the card, so both people line up and differ only in
 * drawing and tone.
 */
const person = (drawing: string, tone: Tone) =>
  shareCard(put(250, 180, drawing, { scale: 0.92 }), tone, redBag());

/** The pages of sharing and support, the record button, and the cards of a shared group red bag. */
export default [
  artSet({ pictures: { friends, harvest, rescued, letters, rating, phone, desk, agent } }),
  artSet({
    name: 'record_video',
    pictures: { idle: () => disc(P.blue), recording: () => disc(P.red), camera },
  }),
  artSet({
    name: 'main_share',
    files: 'jpg',
    scale: 1,
    pictures: {
      chaiquan: () => invitation(looks.shiba, P.sky, redBag()),
      hashiqi: () => invitation(looks.husky, P.gold, redBag()),
      taidi: () => invitation(looks.poodle, P.teal, redBag()),
      girl: () => person(mia('laughing'), P.pink),
      boy: () => person(bao('laughing'), P.green),
      donut: () => shareCard(put(250, 200, donuts.puppy(), { scale: 0.85 }), P.pink, sparkle()),
    },
  }),
];
