import { SITTING } from '../dogs/anchors';
import { breeds } from '../dogs/breeds';
import { curve } from '../dogs/curve';
import { figure } from '../dogs/figure';
import { extentOf, eyesOf, head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { HEAD_TILT, seat } from '../dogs/sit';
import { type Picture, picture, put } from '../kit';
import { BOXES, type Clothes, type Garment, OUTFITS } from './outfits';

/** The garments of an outfit, sized for its breed, each with its height relative to the middle of the face. */
function tailor({ kind, level, tone }: Clothes, line?: number) {
  const dog = figure(looks[breeds[kind].look], line ? { line } : {});
  const outfit = OUTFITS[level - 1]!;
  const [{ tall, chest, headY }, { apart, eyeY }] = [seat(dog), eyesOf(dog)];
  return {
    dog,
    hat: { svg: outfit.hat?.(tone) ?? '', y: Math.min(...dog.look.skull.map(([, y]) => y)) + 14 },
    glasses: { svg: outfit.glasses?.(apart, tone) ?? '', y: eyeY },
    neck: { svg: outfit.neck(chest * 0.82, tone), y: 42 - tall - headY },
  };
}

/** One garment, to be laid over the sitting dog. Whatever the chin would cover is cut out. */
export function garmentPicture(clothes: Clothes, garment: Garment): Picture {
  const { w, h, left, top } = BOXES[garment];
  const { dog, [garment]: part } = tailor(clothes);
  const { scale } = SITTING;
  if (garment !== 'neck') return picture(w, h, put(left, top, part.svg, { scale, turn: HEAD_TILT }));
  const skull = put(0, -part.y, `<path d="${curve(dog.look.skull)}" stroke="#000" stroke-width="7"/>`, {
    turn: HEAD_TILT,
  });
  const mask = `<mask id="chin" maskUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}"><rect width="${w}" height="${h}" fill="#fff"/>${put(left, top, skull, { scale })}</mask>`;
  return picture(w, h, `${mask}<g mask="url(#chin)">${put(left, top, part.svg, { scale })}</g>`);
}

/** The head of a dog in an outfit, 120 square. */
export function portrait(clothes: Clothes): Picture {
  const { dog, hat, glasses, neck } = tailor(clothes, 9);
  const { side, top: ears } = extentOf(dog.look);
  const [top, bottom] = [Math.min(ears, hat.svg ? hat.y - 80 : 0), neck.y + 76];
  const scale = 112 / Math.max(side * 2, bottom - top);
  const drawing =
    put(0, neck.y, neck.svg) + head(dog) + put(0, glasses.y, glasses.svg) + put(0, hat.y, hat.svg);
  return picture(120, 120, put(60, 60 - ((top + bottom) / 2) * scale, drawing, { scale }));
}
