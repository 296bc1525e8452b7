/*
 * Each bed is a stack of back picture, mating button, puppy and food bubble, later ones painted
 * over earlier ones. As built, the button shows while the puppy and the bubble are hidden, so a
 * bed looks empty until code changes that.
 */
import { box, image, label, type Piece } from '#ui/kit';

const AREA = { width: 164, height: 170 };

function bed(n: number): Piece {
  // Odd beds take picture 1 and even beds picture 2, for back and front alike, so that the halves
  // match.
  const cushion = n % 2 ? 1 : 2;
  const puppy: Piece = {
    type: 'uibehavior.GuideBox',
    props: { name: 'boxPuppy', nodeName: `yard_puppy_${n}`, ...AREA, visible: false },
    child: [
      { type: 'Image', props: { name: 'head', x: 82, y: 122, width: 124, height: 124, anchorX: 0.5, anchorY: 0.96 } },
      image(`game/yard/bed_front_${cushion}.png`, { y: 56 }),
      { type: 'Image', props: { name: 'foot', x: 30, y: 102, width: 104, height: 36 } },
    ],
  };
  const add: Piece = {
    type: 'uibehavior.GuideButton',
    props: { name: 'btnAdd', nodeName: `yard_mate_${n}`, ...AREA, pressScale: 0.96 },
    child: [
      image('game/yard/mating_heart.png', { name: 'heart', x: 82, y: 74, anchorX: 0.5, anchorY: 0.5 }),
      image(`game/yard/bed_front_${cushion}.png`, { y: 56 }),
      label('number', { cn: '配对', en: 'Mate' }, { left: 20, right: 20, top: 100, fontSize: 24, stroke: 6, align: 'center' }),
    ],
  };
  const prompt = image(
    'game/yard/bubble.png',
    { name: 'iconPrompt', x: 116, y: 50, width: 62, height: 65, anchorX: 0.1, anchorY: 0.95, visible: false },
    image('game/icons/food.png', { x: 11, y: 7, width: 44, height: 44 }),
  );
  // Beds are 164 wide at a step of 168, which puts them at x = 26, 194, 362 and 530 with a gap of
  // 4.
  const place = { name: `boxPuppy0${n}`, x: 26 + (n - 1) * 168, y: 976, ...AREA };
  return box(place, image(`game/yard/bed_back_${cushion}.png`, { y: 56 }), add, puppy, prompt);
}

/** The four puppy beds. An empty one leads to mating. */
export const beds = [1, 2, 3, 4].map(bed);
