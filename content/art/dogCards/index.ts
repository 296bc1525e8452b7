/*
 * Gathers the drawings for dog cards into art sets under the names by which they are looked up,
 * and exports them as one list with the traits. Pictures are registered as functions, so listing
 * them here draws nothing yet.
 */
import { plate } from '../common/buttons';
import { GRADES } from '../dogs/breeds';
import icons from '../icons/index';
import { artSet, P, type Picture } from '../kit';
import { dogCard, grade } from '../named/pieces';
import { emblem } from './emblems';
import { puppyParts } from './puppies';
import { dial, giftBox, giftLid, lawn, needle, podium, ring, turntable } from './scenery';
import { emptyCard, traits } from './traits';

/**
 * Grades count from 1, which is why a caller subtracts 1 to index `GRADES`. `grades` limits the
 * count: `dog_lv` stops at 6 and adds 4 in its callback, so `dog_lv1` to `dog_lv6` show the cards
 * of grades 5 to 10.
 */
const eachGrade = (
  name: (grade: number) => string,
  draw: (grade: number) => Picture,
  grades = GRADES.length,
) => Object.fromEntries(Array.from({ length: grades }, (_, i) => [name(i + 1), () => draw(i + 1)]));

/** What dog cards are made of: grade marks and frames, traits, puppies, and the cards' own scenery. */
export default [
  artSet({
    name: 'commonDog',
    pictures: {
      ...eachGrade((i) => `fen_${GRADES[i - 1]}`, grade),
      ...eachGrade((i) => `frame_lv${i}`, dogCard),
      ...eachGrade(
        (i) => `dog_lv${i}`,
        (i) => dogCard(i + 4),
        6,
      ),
      frame_empty: emptyCard,
      ...puppyParts,
      img_wenhao: icons.pictures.question,
      img_label_3: () => plate(P.purple),
      img_label_4: () => plate(P.choco),
      img_dial: dial,
      img_ring: ring,
    },
  }),
  traits,
  artSet({
    name: 'dogGrades',
    pictures: { ...eachGrade((i) => `grade_${i}`, emblem), unknown: () => emblem(0) },
  }),
  artSet({
    name: 'dogCards',
    pictures: {
      lawn: () => lawn(604, 340, 186),
      turntable,
      needle,
      podium,
      gift_box: giftBox,
      gift_lid: giftLid,
    },
  }),
];
