/*
 * Puts an icon on a coloured plate for each button. The arrow is drawn here because the other four
 * reuse shared icons; it is symmetrical about y 0, with its tip at x -36.
 */
import { entryIcon } from '../entries/plate';
import { mail, rank, shop, tasks } from '../icons/places';
import { artSet, P, rounded, slant, solid } from '../kit';

const back = (): string =>
  solid(
    rounded(
      [
        [-36, 0],
        [2, -36],
        [2, -15],
        [36, -15],
        [36, 15],
        [2, 15],
        [2, 36],
      ],
      8,
    ),
    slant('#ffffff', P.cream, P.sand.base),
  );

/** The buttons of the bar below an activity. */
export default artSet({
  scale: 1.75,
  pictures: {
    back: entryIcon(P.orange, back(), 0.7),
    rules: entryIcon(P.sky, tasks()),
    messages: entryIcon(P.pink, mail()),
    rank: entryIcon(P.blue, rank()),
    shop: entryIcon(P.gold, shop()),
  },
});
