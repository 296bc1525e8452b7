/*
 * Lays out the currency bar: a star counter with shields, and three further counters that share
 * one builder. `UserInfoView` reaches the pieces in two ways, by `var` as its own members and by
 * `name` among the children of `num` or of a button, so both the names and the nesting matter to
 * it. It also decides which counters are visible and where they stand. `StarCounter` plays the
 * page's animation, `starFlyAni`, when flying stars arrive.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import type { LayoutAnimation, PageLayout } from '#engine';
import { box, button, image, label, middle, move, moved, type Piece, type Props, timeline } from '#ui/kit';

export const path = 'game/main/Top_number';
export const bundle = ['MainBase', 'HomeBase', 'PetBreedBase', 'NewCrownBase'] as const;
export const assets = ['game/gold.atlas'];

const TOP = 20;
const HEIGHT = 60;
/**
 * Slightly more than the height of 60, so an icon centred at 30 sticks out by 1 above and below.
 */
const ICON = 62;

/**
 * These ids tie a piece wrapped in `moved` to its track in `starFlyAni`, so each must differ from
 * the others.
 */
const STAR = 10;
const GLOW = 11;
const RING = 12;

/** The pill of an amount; the icon lies on its left end. */
const pill = { skin: 'game/common/chip.png', left: 28, right: 0, top: 6, height: 48 } as const;

/**
 * Placed by its centre, at (31, 30), so that it grows and shrinks on the spot. `props` comes last
 * and can override the defaults.
 */
function icon(skin: PicturePath, props: Props<'Image'> = {}): Piece {
  return image(skin, { x: ICON / 2, y: HEIGHT / 2, width: ICON, height: ICON, ...middle, ...props });
}

/**
 * `right` is the room kept free after the number: 40 beside a plus button, 12 in the star counter,
 * which has none. `showPlusButtons` later changes it for the other three counters.
 */
function amount(name: string, right: number): Piece {
  const place = { left: 36, right, top: 1, height: 44, align: 'center' } as const;
  return label('number', '0', { var: name, fontSize: 28, stroke: 0, ...place });
}

interface Counter {
  name: string;
  /**
   * Only a starting place, since `showCounters` sets the visible counters side by side with gaps
   * of 30. The page's values follow the same sum: 40 + 144 + 30 = 214, 214 + 184 + 30 = 428 and
   * 428 + 224 + 30 = 682.
   */
  x: number;
  width: number;
  label: string;
  skin: PicturePath;
  /** The member name of the icon. */
  icon?: string;
  add: string;
  visible?: boolean;
}

/** A counter for a currency that the shop sells. The whole counter is a button that opens the shop. */
function counter({ name, x, width, label, skin, icon: member, add, visible = true }: Counter): Piece {
  // Has to be a direct child of the button and keep the name `img_add`, because `showPlusButtons`
  // looks it up there.
  const plus = image('game/common/btn_plus.png', {
    name: 'img_add',
    width: 40,
    height: 40,
    right: 3,
    top: 3,
  });
  // `child` follows the spread and so replaces any children that `button` supplies. The icon comes
  // after the button to cover the pill's left end; without a `member` it gets no variable.
  return box(
    { name, x, y: TOP, width, height: HEIGHT, visible },
    { ...button('off', '', { ...pill, var: add, pressScale: 0.95 }), child: [amount(label, 40), plus] },
    icon(skin, { ...(member && { var: member }) }),
  );
}

/** One of the player's shields, hanging below the star counter. */
const sugar = (index: number): Piece =>
  box(
    { name: `sugar${index}`, x: 18 + index * 28, y: 46, width: 30, height: 30 },
    image('game/icons/shield.png', { name: 'sugarImg', width: 30, height: 30, visible: false }),
  );

/**
 * The shields start at x 46, 74 and 102 and are 30 wide, so neighbours overlap by 2. The ring and
 * the glow are transparent until `starFlyAni` plays.
 */
const stars = box(
  { var: 'star', name: 'star', x: 40, y: TOP, width: 144, height: HEIGHT },
  image('game/common/chip.png', pill, amount('starTextLabel', 12)),
  moved(RING, image('game/effect/ring.png', { x: ICON / 2, y: 30, ...middle, alpha: 0 })),
  moved(STAR, icon('game/top_num/icon_star02.png')),
  moved(GLOW, image('game/effect/glow.png', { ...middle, alpha: 0, blendMode: 'lighter' })),
  sugar(1),
  sugar(2),
  sugar(3),
);

/**
 * Gives both axes the same steps, so a piece keeps its proportions. The star, for example, holds
 * its size until frame 7, peaks at 1.35 on frame 12, soon after the glow reaches the icon's centre
 * on frame 8, and is back to 1 on frame 26.
 */
const grow = (...steps: Parameters<typeof move>) => ({ scaleX: move(...steps), scaleY: move(...steps) });

/** Light that follows the stars into their counter. */
const landing: LayoutAnimation = timeline('starFlyAni', {
  [GLOW]: {
    x: move(56, [8, 31, 'quadIn']),
    y: move(62, [8, 30, 'quadIn']),
    alpha: move(0, [3, 1], [10, 1], [26, 0]),
    ...grow(0.15, [8, 0.4], [14, 0.62, 'quadOut'], [26, 0.5]),
  },
  [RING]: { alpha: move(0, [8, 0], [9, 1], [28, 0]), ...grow(0.2, [8, 0.2], [28, 0.75, 'quartOut']) },
  [STAR]: grow(1, [7, 1], [12, 1.35, 'quadOut'], [26, 1, 'backOut']),
});

/** The currency bar, in the top left corner of a scene. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [
    {
      type: 'Box',
      props: { var: 'num', name: 'num', mouseThrough: true, width: 720, height: 120 },
      child: [
        stars,
        counter({
          name: 'dogfood',
          x: 214,
          width: 184,
          label: 'labDogFood',
          skin: 'game/top_num/icon_dogfood.png',
          icon: 'imgDogFood',
          add: 'add_dogfood_btn',
        }),
        counter({
          name: 'coin',
          x: 428,
          width: 224,
          label: 'coinTextLaebl',
          skin: 'game/top_num/icon_gold.png',
          icon: 'imgCoin',
          add: 'add_gold_btn',
        }),
        counter({
          name: 'diamond',
          x: 682,
          width: 152,
          label: 'labDiamond',
          skin: 'game/top_num/icon_diamond.png',
          add: 'add_gems_btn',
          visible: false,
        }),
      ],
    },
    box({ name: 'flyGoldIcon', x: 330, y: 610, width: 60, height: 60 }),
  ],
  animations: [landing],
} satisfies PageLayout<Words>;
