/*
 * Lays out the popup: six cards in rows of three, a wide seventh card below them, and a caption.
 * The names `imgDay1` to `imgDay7` and `pulse1` to `pulse7` are the ones that `SevenDaysView`
 * builds from a day's number, so both places must change together.
 */
import type { PicturePath } from '#content/art/paths';
import { box, image, label, move, moved, type Piece, popup, timeline } from '#ui/kit';

export const path = 'game/home/Sevendays';
export const bundle = 'SevenDay';
export const assets = ['game/home/sevendays.atlas', 'game/dogheads.atlas'];

const DAYS = [1, 2, 3, 4, 5, 6, 7];
const CARD = { width: 196, height: 228, gap: 10 };
/**
 * Ends at the scale where it began, so that a repeated pulse doesn't jump.
 */
const pulse = move(1, [30, 1.04, 'quadInOut'], [60, 1, 'quadInOut']);

/** A day, with its name and amount. The last one is as wide as a row. */
function day(number: number): Piece {
  const isLast = number === DAYS.length;
  const width = isLast ? 604 : CARD.width;
  const [column, row] = [(number - 1) % 3, Math.floor((number - 1) / 3)];
  const line = { left: 14, right: 14, align: 'center' } as const;
  // The place is the card's centre, as the anchors are 0.5 and the pulse grows from there. Day 5
  // has column 1 and row 1: x = 206 + 98 = 304, y = 238 + 114 = 352.
  const place = {
    x: isLast ? 304 : column * (CARD.width + CARD.gap) + CARD.width / 2,
    y: row * (CARD.height + CARD.gap) + CARD.height / 2,
  };
  const skin: PicturePath = isLast ? 'game/home/sevendays/icon_ordinary_7.png' : 'game/home/sevendays/icon_ordinary_1.png';
  // The key, 11 for day 1, links the card to its timeline below.
  return moved(
    10 + number,
    image(
      skin,
      { var: `imgDay${number}`, ...place, width, height: CARD.height, anchorX: 0.5, anchorY: 0.5 },
      label('number', { cn: `第${number}天`, en: `Day ${number}` }, { ...line, top: 10, fontSize: 28, stroke: 6 }),
      label('number', '', { name: 'labNum', ...line, bottom: 20, fontSize: 28 }),
    ),
  );
}

/** A reward for each of seven days with a login. */
export default popup({
  width: 690,
  height: 896,
  colour: 'blue',
  props: { centerY: 60 },
  title: { cn: '七日登录', en: 'Seven-Day Gifts' },
  peeking: 'game/banners/giving.png',
  child: [
    box({ var: 'boxDetails', x: 13, y: 16, width: 608, height: 710 }, ...DAYS.map(day)),
    label(
      'caption',
      { cn: '每天登录就能再领一份，漏了一天也不会少', en: 'Each day you play opens one more. A missed day costs nothing.' },
      { left: 16, right: 16, bottom: 14, align: 'center' },
    ),
  ],
  animations: DAYS.map((number) => timeline(`pulse${number}`, { [10 + number]: { scaleX: pulse, scaleY: pulse } })),
});
