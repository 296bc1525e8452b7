/*
 * Lays out the hidden panel with the draw odds, one column for each bag, above a text with the
 * rules. The two lists start without data; the shop page fills them from the config when it is set
 * up, and the mediator shows or hides the whole panel.
 */
import type { PicturePath } from '#content/art/paths';
import { gradeEmblem } from '#dogs/kit';
import { box, colors, dimmer, image, label, list, type Piece, panel, type Text, windowFrame } from '#ui/kit';
import { SURE_FREE_BAG } from '../rules';

/**
 * Shared by the columns, their lists and the lines. With columns at 14 and 298, it leaves a gap of
 * 12 between them.
 */
const WIDTH = 272;
/**
 * Six lines make a list 396 high, which from 182 ends at 578, just inside the column's 590.
 */
const LINE = 66;

/**
 * The template for one grade. The shop page finds the emblem and the percentage by these names.
 */
const line = box(
  { width: WIDTH, height: LINE },
  gradeEmblem(100, { name: 'imgGrade', x: 84, y: LINE / 2 }),
  label('heading', '', { name: 'labPercent', x: 140, y: 12, width: 90, align: 'right', color: colors.gold }),
);

/** A bag above the grades that it can hold. */
const column = (member: string, x: number, title: Text, bag: PicturePath, width: number): Piece =>
  panel(
    { x, y: 6, width: WIDTH, height: 590 },
    image(bag, { centerX: 0, y: 14, width, height: 120 }),
    label('heading', title, { left: 12, right: 12, y: 138, align: 'center' }),
    list({ var: member, y: 182, width: WIDTH, height: 6 * LINE }, line),
  );

/** The odds of each grade in both bags, and the rules of drawing. */
export const oddsBox = box(
  { var: 'boxTips', width: 720, height: 1280, visible: false },
  dimmer({ var: 'tipsBg' }),
  windowFrame({
    width: 640,
    height: 890,
    title: { cn: '抽取概率', en: 'Draw Odds' },
    close: false,
    props: { var: 'tipsBox', centerX: 0, centerY: 0 },
    child: [
      column('listFreeOdds', 14, { cn: '免费狗袋', en: 'Free Bag' }, 'game/dogShop/bag_free.png', 115),
      column('listPaidOdds', 298, { cn: '高级狗袋', en: 'Deluxe Bag' }, 'game/dogShop/bag_paid.png', 170),
      label(
        'caption',
        {
          cn: `从第${SURE_FREE_BAG}个免费狗袋起，每袋必得SSS级狗狗，直到狗狗训练营开启。只会抽到已解锁的品种。十连抽时每张抽狗券抵66钻石。品种住满后，身价最低的会被出售。`,
          en: `From your ${SURE_FREE_BAG}th free bag on, each holds an SSS dog until Dog Training opens. You only draw breeds that you have unlocked. When you draw ten, each ticket saves 66 diamonds. If a breed has no room left, its least valuable dog is sold.`,
        },
        { left: 24, right: 24, y: 614, wrap: true, leading: 4 },
      ),
    ],
  }),
);
