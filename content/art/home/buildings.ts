/*
 * Draws large buildings on a `Sketch` from walls, windows and roofs. Call order is paint order, so
 * walls come before what hangs on them and the roof follows the walls.
 */
import { area, ellipse, line, P, put, shade } from '../kit';
import { PAW } from './finishes';
import { door, gableRoof, shutteredWindow } from './furniture';
import { shape, type Thing } from './Sketch';
import type { Surface } from './surfaces';

/** A closed building, with a door in its gable end. */
export const building =
  (w: number, d: number, facade: Surface, shutters: string): Thing =>
  (s, { main, trim }) => {
    const H = 200;
    const RISE = w * 0.42;
    const face = (length: number, shadow: number) =>
      s.front(0, 0, 0, length, H, facade(length, H) + area(`M0 0H${length}V${H}H0Z`, P.ink, shadow) + line(`M0 0H${length}V${H}H0Z`, 3));
    s.stand(0, 0, w + 14, d + 10);
    // Doors and windows read the sketch's current look, so the shutter colour stands in as `main`
    // just for this block. The roof below still gets the building's own `main`, taken from the
    // look beforehand.
    s.recolour({ main: shutters }, () => {
      s.place(
        w,
        0,
        0,
        () => {
          face(d, 0.14);
          // The wall is turned, so local x runs along the depth. A depth of 300 gives windows at
          // 20 and 150; 130 or less gives none.
          for (let y = 20; y < d - 110; y += 130) s.place(y, 0, 76, shutteredWindow);
        },
        true,
      );
      s.place(0, d, 0, () => {
        face(w, 0);
        s.place(24, 0, 0, door);
        // Windows start at 126 to leave room for the door at 24.
        for (let x = 126; x < w - 110; x += 130) s.place(x, 0, 76, shutteredWindow);
        s.front(
          0,
          0,
          H,
          w,
          RISE,
          shape(`M0 ${RISE}L${w / 2} 0L${w} ${RISE}Z`, shade(trim, -0.04)) +
            shape(ellipse(w / 2, RISE * 0.6, 24), P.gold.light) +
            put(w / 2, RISE * 0.6, area(PAW, P.choco.base), { scale: 1.4 }),
        );
      });
    });
    gableRoof(s, w, d, H, RISE, main);
  };

export const tower: Thing = (s, { main }) => {
  const slit = (y: number) => shape(`M-16 ${y}v-40q16 -26 32 0v40Z`, P.sky.base);
  s.standRound(66);
  s.drum(0, 0, 0, 62, 400, P.cream);
  s.sprite(0, 0, 0, 40, 340, slit(-60) + slit(-170) + slit(-280));
  // The ring starts 4 below the top of the shaft and covers its rim. The roof starts at 412, where
  // the ring ends, and an upper radius of 2 makes it a cone.
  s.drum(0, 0, 396, 70, 16, P.gold.base);
  s.drum(0, 0, 412, 76, 170, main, 2);
  s.sprite(0, 0, 580, 100, 56, line('M0 0V-50', 4) + shape('M0 -50L44 -38L0 -24Z', P.gold.base));
};
