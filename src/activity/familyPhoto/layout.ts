import { gradeEmblem, sittingDog } from '#dogs/kit';
import { box, image, label, middle, type Piece, slot } from '#ui/kit';

/** Where the dogs sit, by place: the front row first, each row from its middle. [x, y of the feet, width] */
const PLACES = [
  ...[360, 228, 492, 96, 624].map((x) => [x, 540, 148] as const),
  ...[290, 430, 150, 570].map((x) => [x, 412, 138] as const),
  ...[360, 218, 502].map((x) => [x, 292, 128] as const),
];

const place = ([x, y, width]: (typeof PLACES)[number], i: number): Piece => {
  const height = (width * 340) / 300;
  const feet = { x: width / 2, y: height };
  return box(
    { name: `dog${i}`, x, y, width, height, anchorX: 0.5, anchorY: 1, visible: false },
    sittingDog(width, { name: 'shadow', ...feet, alpha: 0.35 }),
    { ...sittingDog(width, { name: 'pet01', ...feet }), type: 'uibehavior.PetClothesImage' } as Piece,
    gradeEmblem(72, { name: 'level', x: width / 2, y: height - 6 }),
    {
      type: 'Button',
      props: {
        name: 'btnDelete',
        skin: 'game/common/btn_close.png',
        x: width - 22,
        y: 26,
        width: 60,
        height: 60,
        ...middle,
      },
    },
  );
};

/** The dogs before the camera, the back row first. */
export const places = PLACES.map(place).reverse();

/** A reward on the score bar, with the score that earns it below. */
export const award = box(
  { var: 'awardItem', width: 72, height: 118, visible: false },
  slot(
    { name: 'awardPos', width: 72, height: 72 },
    { side: 46 },
    { fontSize: 20, left: 0, right: 14, bottom: 15 },
  ),
  image('game/icons/tick.png', { name: 'tickImage', x: 36, y: 36, width: 48, height: 48, ...middle }),
  label('number', '', {
    name: 'awardPosLabel',
    left: -10,
    right: -10,
    align: 'center',
    top: 76,
    fontSize: 22,
  }),
);
