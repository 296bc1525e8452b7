/*
 * Gathers the travel pictures into five art sets: pet photos for the places, parts of the pet
 * page, area cards, photo frames and a share card. Scenery drawn for the common W by H canvas is
 * reused at other sizes by scaling it to the wanted width and clipping it to a rounded frame. The
 * sets map a picture's name to a function, so the keys built here are the names under which the
 * pictures are known.
 */
import { AREA_PLACES, GEAR, type Gear, type Place, TRIP_PLACES } from '../../travels';
import { bush, fence, many, meadow, pine, tree } from '../bg/nature';
import { invitation } from '../home_share/invitation';
import { icon } from '../icons/index';
import { home } from '../icons/places';
import { paw } from '../icons/wealth';
import {
  area,
  artSet,
  box,
  centred,
  clip,
  ellipse,
  line,
  P,
  type Picture,
  picture,
  put,
  shadow,
  solid,
} from '../kit';
import { partsOf } from '../login/cast';
import { gear, pencil } from './gear';
import { LOOKS, photo } from './photos';
import { scenery } from './places';
import { day, H, lawn, peak, W } from './scenery';

/**
 * The area lists are flattened by one level into a single list. A place that occurs twice does no
 * harm: its photos get the same keys, and the later entry replaces the earlier.
 */
const PLACES: Place[] = [...TRIP_PLACES, ...Object.values(AREA_PLACES).flat()];
const thin = { line: 4, depth: 4 };

/** A strip of scenery in a rounded frame, starting `top` below the scenery's upper edge. */
function framed(width: number, height: number, top: number, svg: string): Picture {
  // The inset of 2 is half the border's width, so the whole stroke stays in the picture: at width
  // 624 the box runs from 2 to 622 and the stroke from 0 to 624. Drawn after the clipped scenery,
  // the border also covers the cut edge.
  const shape = box(2, 2, width - 4, height - 4, 24);
  return picture(
    width,
    height,
    clip(shape, put(0, -top, svg, { scale: width / W })) + line(shape, 4, P.wood.dark),
  );
}

const garden = () =>
  framed(
    624,
    300,
    0,
    day() +
      lawn(210) +
      put(0, 214, fence(22, P.sand), { scale: 0.8 }) +
      put(20, 230, tree(P.green), { scale: 1.1 }) +
      put(290, 236, bush(P.green, P.pink.light), { scale: 0.6 }) +
      meadow(236, 300, 22, P.green.dark, [P.white, P.gold.light]),
  );

/**
 * Trees and pines alternate every 112 from x 30 to 590. They come before the sand strip, which
 * begins at y 186, just below their feet.
 */
const road = () =>
  framed(
    624,
    240,
    0,
    day() +
      peak(150, 160, 100, '#a9c3e8') +
      peak(440, 160, 130, '#9db8e6') +
      lawn(166) +
      many(6, (i) => put(30 + i * 112, 176, i % 2 ? pine(P.teal) : tree(P.green), { scale: 0.45 })) +
      area(box(0, 186, W, 36), P.sand.base),
  );

/** An airmail card's striped edge around plain paper. */
const postcard = () =>
  picture(
    650,
    520,
    area(box(0, 0, 650, 520), P.white) +
      many(30, (i) => area(`M${i * 40 - 520} 520l520 -520h20l-520 520Z`, i % 2 ? P.red.base : P.blue.base)) +
      area(box(9, 9, 632, 502), '#fffaf0'),
  );

/**
 * Each wave is two arcs of 26 starting at x -70, so it ends at -18, just short of the ring's left
 * edge at -14.
 */
const postmark = () =>
  centred(
    150,
    96,
    line(
      `${ellipse(28, 0, 42)}M-70 -16q14 -10 26 0t26 0M-70 2q14 -10 26 0t26 0M-70 20q14 -10 26 0t26 0`,
      4,
      P.white,
      0.85,
    ) + put(28, 2, paw(P.white, 1)),
  );

/**
 * The order makes the card look tucked in: the dark back first, then the tilted card, then the
 * front, whose edge dips to y 226 in the middle and covers the card's lower part. The seal goes on
 * last.
 */
const envelope = () =>
  picture(
    360,
    320,
    shadow(180, 302, 150) +
      solid('M30 140L180 40L330 140V290H30Z', P.sand.dark) +
      put(
        66,
        52,
        solid(box(0, 0, 220, 170, 6), P.white, thin) +
          clip(box(12, 12, 196, 122), put(12, 12, scenery.balloons(), { scale: 196 / W })),
        { turn: -7 },
      ) +
      solid('M30 140L180 226L330 140V286Q330 298 318 298H42Q30 298 30 286Z', P.sand.base) +
      solid(ellipse(180, 228, 34), P.red.base, thin) +
      put(180, 230, paw(P.cream, 0.75)),
  );

/** An instant photo's frame around a window of 500 x 400. */
function viewfinder(): Picture {
  const window = 'M30 50V450H530V50Z';
  const tape = (x: number, turn: number, colour: string) =>
    put(x, 30, area(box(-50, -16, 100, 32, 3), colour, 0.9), { turn });
  // With the evenodd rule the area inside both outlines stays empty, whichever way they are drawn,
  // so a photo can show through. The thin sand line is centred 2 outside the window and 4 wide, so
  // it ends exactly at the opening.
  return picture(
    560,
    570,
    `<path d="${box(4, 24, 552, 540, 14)}${window}" fill="#fffaf0" fill-rule="evenodd"/>${line(box(4, 24, 552, 540, 14), 6)}${line(box(28, 48, 504, 404), 4, P.sand.dark)}${tape(70, -14, P.pink.base)}${tape(490, 12, P.teal.base)}${put(62, 510, paw(P.sand.dark, 0.8), { turn: -20 })}${put(498, 510, paw(P.sand.dark, 0.8), { turn: 20 })}`,
  );
}

/**
 * Returns a function, so the scenery is built only when the picture is asked for. The height
 * follows from the canvas's proportions, so nothing of the scenery is cut off except at the
 * rounded corners.
 */
const areaCard = (place: Place) => () => framed(288, Math.round((288 * H) / W), 0, scenery[place]());

export default [
  artSet({
    name: 'travelPhotos',
    files: 'jpg',
    scale: 1.4,
    pictures: Object.fromEntries(
      PLACES.flatMap((place) =>
        (['dog', 'cat'] as const).map((pet) => [`${place}_${pet}`, () => photo(place, pet)]),
      ),
    ),
  }),
  artSet({
    name: 'petPage',
    pictures: {
      ...partsOf('shiba'),
      ...partsOf('grey_cat'),
      ...(Object.fromEntries(GEAR.map((name) => [name, () => icon(gear[name]())()])) as Record<
        Gear,
        () => Picture
      >),
      pencil: icon(pencil()),
      garden,
      road,
      envelope,
      postmark,
    },
  }),
  artSet({
    name: 'travelAreas',
    pictures: {
      area_111: areaCard('windmill'),
      area_222: areaCard('lighthouse'),
      area_333: areaCard('snow'),
      area_444: areaCard('aurora'),
    },
  }),
  artSet({ name: 'photoFrames', files: 'png', pictures: { postcard, viewfinder } }),
  artSet({
    name: 'home_share/1',
    files: 'jpg',
    scale: 1,
    pictures: { 101: () => invitation(LOOKS.dog, P.teal, home()) },
  }),
];
