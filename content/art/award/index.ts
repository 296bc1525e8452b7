import { area, artSet, box, clear, down, P, type Picture, picture } from '../kit';

const BAND = { w: 40, h: 300 };

/** A bright strip across the whole screen, on which rewards lie. */
function band(): Picture {
  const { w, h } = BAND;
  const strip = (y: number, height: number, fill: string): string => area(box(0, y, w, height), fill);
  return picture(
    w,
    h,
    strip(h - 14, 14, clear(P.ink, 0.3)) +
      strip(0, h - 8, P.ink) +
      strip(6, h - 20, down('#fff0a8', P.gold.base, P.gold.dark)) +
      strip(16, h - 40, down(P.orange.dark, [P.orange.base, 18], [P.orange.base, 70], P.orange.light)) +
      strip(16, 8, clear(P.orange.deep, 0.35)),
    '30,8,30,8',
  );
}

/** Backgrounds for rewards. */
export default artSet({ pictures: { band } });
