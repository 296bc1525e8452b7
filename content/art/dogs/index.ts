import { artSet, type Picture, picture, put } from '#content/art/kit/index';
import { breeds, DOG_KINDS, type DogKind } from './breeds';
import { head } from './head';
import type { Look } from './look';
import { looks } from './looks';
import { sit } from './sit';

type Pictures = Record<string, () => Picture>;

/** One picture a kind, each under the name that `name` makes of it. */
const eachKind = (name: (kind: DogKind) => string, draw: (look: Look) => Picture): Pictures =>
  Object.fromEntries(DOG_KINDS.map((kind) => [name(kind), () => draw(looks[breeds[kind].look])]));

const body = (svg: string): Picture => picture(300, 340, put(150, 326, svg, { scale: 0.78 }));

export default [
  artSet({
    name: 'dogs',
    pictures: {
      ...eachKind(
        (kind) => `${kind}_adult_sit`,
        (look) => body(sit(look)),
      ),
      ...eachKind(
        (kind) => `${kind}_puppy_sit`,
        (look) => body(sit(look, { age: 'puppy' })),
      ),
    },
  }),
  artSet({
    name: 'dogheads',
    pictures: {
      ...eachKind(
        (kind) => kind,
        (look) => picture(120, 120, put(60, 70, head(look, { line: 9 }), { scale: 0.42 })),
      ),
      ...eachKind(
        (kind) => `${kind}_s`,
        (look) => picture(60, 60, put(30, 35, head(look, { line: 13 }), { scale: 0.21 })),
      ),
    },
  }),
];
