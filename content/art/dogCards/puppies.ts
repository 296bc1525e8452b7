/*
 * Turns each dog kind into two picture functions, numbered from 1 in the order of `DOG_KINDS`;
 * reordering that list therefore renames the images.
 */
import { SITTING } from '../dogs/anchors';
import { breeds, DOG_KINDS } from '../dogs/breeds';
import { figure, inked } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { HEAD_TILT, seat, sit, tailRoot } from '../dogs/sit';
import { tail } from '../dogs/tail';
import { type Picture, picture, put } from '../kit';

const { w, h, x, ground, scale } = SITTING;
const framed = (svg: string): Picture => picture(w, h, put(x, ground, svg, { scale }));

/** Each puppy's head and the rest of it, as two images with the same box, so that the head can nod. */
export const puppyParts: Record<string, () => Picture> = Object.fromEntries(
  DOG_KINDS.flatMap((kind, i) => {
    // `framed` scales the drawing afterwards, so dividing by `scale` here brings the value back to
    // 5.4 in the finished picture.
    const dog = inked(figure(looks[breeds[kind].look], { age: 'puppy' }), 5.4 / scale);
    const { middle, headY } = seat(dog);
    const root = tailRoot(dog);
    // Looks whose body has a `back` get no tail here. Otherwise the tail comes before the body,
    // which covers its root.
    const ownTail = () => (dog.look.body.back ? '' : put(root.x, root.y, tail(dog), root));
    return [
      [`img_puppy${i + 1}_head`, () => framed(put(middle, headY, head(dog), { turn: HEAD_TILT }))],
      [`img_puppy${i + 1}_foot`, () => framed(ownTail() + sit(dog, true))],
    ];
  }),
);
