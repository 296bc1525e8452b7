/*
 * Assembles the dog art sets, whose pictures are functions that draw when called. eachKind makes a
 * figure for each kind and hands it to a Draw, which chooses the box, the scale and mostly the
 * outline too; recoloured wraps another Draw in a filter. Picture names are the kind plus a
 * suffix, so groups merged into one set need different suffixes or they would overwrite each
 * other.
 */
import { type ArtSet, artSet, type Picture, picture, put } from '#content/art/kit/index';
import { SITTING } from './anchors';
import { breeds, DOG_KINDS, WALK_FRAMES } from './breeds';
import { eat } from './eat';
import { type Figure, type FigureOptions, figure, inked } from './figure';
import { extentOf, head } from './head';
import { jump } from './jump';
import type { Age } from './look';
import { looks } from './looks';
import { sit } from './sit';
import { sleep } from './sleep';
import { walk } from './walk';

type Draw = (dog: Figure) => Picture;

/** One image per kind, named after the kind. */
const eachKind = (suffix: string, options: FigureOptions, draw: Draw): Record<string, () => Picture> =>
  Object.fromEntries(
    DOG_KINDS.map((kind) => [kind + suffix, () => draw(figure(looks[breeds[kind].look], options))]),
  );

/** A whole dog on the ground line of its box. */
const whole =
  (drawing: (dog: Figure) => string, scale = SITTING.scale): Draw =>
  (dog) =>
    picture(
      SITTING.w,
      SITTING.h,
      put(SITTING.x, SITTING.ground, drawing(inked(dog, 6.2 / scale)), { scale }),
    );

/**
 * Makes one set with the adult and puppy versions of a pose, named like the kind plus
 * `_adult_happy`. Without a `scale`, undefined is passed on and the default of `whole` applies.
 */
function pose(
  name: string,
  mood: FigureOptions['mood'],
  drawing: (dog: Figure) => string,
  scale?: number,
): ArtSet {
  const ages: readonly Age[] = ['adult', 'puppy'];
  const pictures = ages.map((age) => eachKind(`_${age}_${name}`, { age, mood }, whole(drawing, scale)));
  return artSet({ name: `dogs_${name}`, pictures: Object.assign({}, ...pictures) });
}

/** A head that fills a square box, whatever its ears, with an outline of the given width. */
const portrait =
  (size: number, line: number): Draw =>
  (dog) => {
    const { side, top, bottom } = extentOf(dog.look);
    // The longer side decides, after taking off the line and a margin of 4. The corgi is 228 wide
    // and 258 high, so in a box of 120 with a line of 4 the scale is 112 / 258, about 0.434.
    const scale = (size - line - 4) / Math.max(side * 2, bottom - top);
    // Centres the full extent instead of the face. The corgi reaches from -164 to 94, so its
    // origin moves down to about 75 and the head spans 4 to 116.
    const middle = size / 2 - ((top + bottom) / 2) * scale;
    // Dividing the line by the scale cancels the scaling, so the outline has the requested width
    // in the finished picture.
    return picture(size, size, put(size / 2, middle, head(inked(dog, line / scale)), { scale }));
  };

/** The same drawing, with its colours replaced by a filter. */
const recoloured =
  (name: string, ...filter: string[]) =>
  (draw: Draw): Draw =>
  (dog) => {
    const { w, h, svg } = draw(dog);
    // The group finds its filter by this id, so different filters need different names wherever
    // their pictures share a document.
    const definition = `<filter id="${name}">${filter.join('')}</filter>`;
    return picture(w, h, `${definition}<g filter="url(#${name})">${svg}</g>`);
  };

/**
 * The flood covers the whole filter region, and `in` keeps it only where the drawing has alpha,
 * which leaves its shape in one flat colour.
 */
const silhouette = recoloured(
  'silhouette',
  '<feFlood flood-color="#4a3350"/><feComposite operator="in" in2="SourceAlpha"/>',
);

/** Its bright edge keeps it apart from others that it overlaps. */
const paleSilhouette = recoloured(
  'paleSilhouette',
  '<feFlood flood-color="#e3ebf8"/><feComposite operator="in" in2="SourceAlpha" result="edge"/>',
  '<feMorphology in="SourceAlpha" operator="erode" radius="5" result="inside"/>',
  '<feFlood flood-color="#93a3c6"/><feComposite operator="in" in2="inside"/>',
  '<feComposite operator="over" in2="edge"/>',
);

/**
 * Unlike `whole` and `portrait`, this keeps the figure's own line width, so the width has to come
 * from the options: 10 units become 4.2 at this scale. The frames pass phases from 0 up to, but
 * not including, 1, while null is passed for standing.
 */
const walking =
  (phase: number | null): Draw =>
  (dog) =>
    picture(196, 170, put(86, 162, walk(dog, phase), { scale: 0.42 }));

export default [
  artSet({
    name: 'dogs',
    pictures: {
      ...eachKind('_adult_sit', {}, whole(sit)),
      ...eachKind('_puppy_sit', { age: 'puppy' }, whole(sit)),
    },
  }),
  artSet({ name: 'dogs_young', pictures: eachKind('_young_sit', { age: 'young' }, whole(sit)) }),
  artSet({
    name: 'dogheads',
    pictures: {
      ...eachKind('', {}, portrait(120, 4)),
      ...eachKind('_s', {}, portrait(60, 2.8)),
      ...eachKind('_puppy', { age: 'puppy' }, portrait(120, 4)),
      ...eachKind('_dark', {}, silhouette(portrait(120, 4))),
    },
  }),
  artSet({ name: 'dogs_dark', pictures: eachKind('', {}, silhouette(whole(sit))) }),
  artSet({ name: 'dogs_uncollected', pictures: eachKind('', {}, paleSilhouette(whole(sit))) }),
  artSet({
    name: 'dogwalk',
    pictures: Object.assign(
      eachKind('_stand', { line: 10 }, walking(null)),
      ...Array.from({ length: WALK_FRAMES }, (_, i) =>
        eachKind(`_${i + 1}`, { line: 10 }, walking(i / WALK_FRAMES)),
      ),
    ),
  }),
  pose('happy', 'laughing', jump),
  pose('sad', 'sad', sit),
  pose('sleep', 'asleep', sleep, 0.67),
  pose('eat', 'laughing', eat, 0.63),
];
