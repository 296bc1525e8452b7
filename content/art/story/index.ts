/*
 * Assembles the pictures of the opening story in two sets. Full scenes are stored as jpg, while
 * the parts laid over them, such as the rain, the window, the bus and its wheel, form a separate
 * set in the default format. The drawings come as bare SVG strings, and the wrappers here give
 * each one its size and origin.
 */
import { cloud } from '../bg/nature';
import { figure } from '../dogs/figure';
import { jump } from '../dogs/jump';
import type { Age } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { paw } from '../icons/wealth';
import { area, artSet, box, centred, line, P, picture, put } from '../kit';
import { city, desk, envelope, key, letter, photo, rain, windowFrame } from './indoors';
import { bunting, bus, carton, dreamCottage, gate, leaf, oldCottage, plank, road, wheel } from './outdoors';
import { HEIGHT, WIDTH } from './size';

/**
 * Shared by the paper tile and the corners of frame, so the corners blend into a page made of that
 * paper.
 */
const PAPER = '#ffeecf';

/**
 * For drawings that already use the full scene's coordinates from the top left. It passes the
 * function on uncalled, so nothing is drawn until the picture is needed.
 */
const whole = (draw: () => string) => () => picture(WIDTH, HEIGHT, draw());

/**
 * The pose is a parameter because jump and sit are called in the same way. The point 116, 256 is
 * where the pose's origin lands, near the bottom of the picture.
 */
const dog =
  (breed: keyof typeof looks, pose: typeof jump, age: Age = 'adult') =>
  () =>
    picture(
      240,
      270,
      put(116, 256, pose(figure(looks[breed], { age, mood: 'laughing', line: 10 })), { scale: 0.6 }),
    );

/** Rounds off the corners of an illustration. */
const frame = () =>
  picture(
    160,
    160,
    `<path d="${box(0, 0, 160, 160)}${box(16, 16, 128, 128, 34)}" fill-rule="evenodd" fill="${PAPER}"/>${line(box(14, 14, 132, 132, 36), 18)}${line(box(14, 14, 132, 132, 36), 8, P.white)}`,
    '60,60,60,60',
  );

/** The opening story: a picture book whose illustrations have moving parts. */
export default [
  artSet({
    name: 'story/scenes',
    files: 'jpg',
    scale: 1.4,
    pictures: {
      city: whole(city),
      desk: whole(desk),
      road: whole(road),
      old: whole(oldCottage),
      gate: whole(gate),
      dream: whole(dreamCottage),
    },
  }),
  artSet({
    name: 'story',
    scale: 1.25,
    pictures: {
      paper: () => picture(16, 16, area(box(0, 0, 16, 16), PAPER), '4,4,4,4'),
      frame,
      paw: () => centred(48, 48, paw(P.orange.base, 0.9)),
      rain: whole(rain),
      window: whole(windowFrame),
      envelope: () => centred(220, 148, envelope()),
      letter: () => centred(436, 560, letter()),
      photo: () => centred(336, 390, photo()),
      key: () => centred(196, 100, key()),
      cloud: () => centred(230, 130, cloud()),
      // The bus has its origin between the axles, so it is moved rather than centred. Its body
      // runs from -170 to 174, which becomes 8 to 352 within the width of 360.
      bus: () => picture(360, 290, put(178, 282, bus())),
      wheel: () => centred(80, 80, wheel()),
      plank: () => centred(120, 30, plank()),
      leaf: () => centred(64, 36, leaf()),
      // The carton's origin is at its foot. Its open flaps reach 84 to each side, which gives 6 to
      // 174 within the width of 180.
      carton: () => picture(180, 124, put(90, 119, carton())),
      bunting: () => picture(680, 140, bunting()),
      shiba: dog('shiba', jump, 'puppy'),
      corgi: dog('corgi', jump),
      samoyed: dog('samoyed', sit),
    },
  }),
];
