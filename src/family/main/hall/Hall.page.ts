import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { badge, bar, box, button, colors, image, label, levelBadge, type Piece, row, slot, type Text, trackStep } from '#ui/kit';
import { ROOM } from '../layout/sizes';

export const path = 'game/union/Hall';

const fact = (name: string, x: number, y: number) => label('body', '', { name, x, y, width: 210, fontSize: 23 });

const lead = (name: string, text: Text, x: number, ...child: Piece[]): Piece => ({
  ...button('secondary', text, { name, x, y: 240, width: 192, size: 'medium' }),
  child,
});

const dot = (name: string) => badge({ name, width: 32, height: 32, right: -4, top: -6, visible: false });

/** What the family is: its level, its members and who leads it. */
const info = row(
  'plain',
  { var: 'boxMsg', width: ROOM.width, height: 334 },
  levelBadge({ name: 'iconLevel', x: 22, y: 24, size: 150 }),
  label('heading', '', { name: 'name', x: 190, y: 20, width: 300, fontSize: 36 }),
  image(
    'game/common/plate.png',
    { x: 496, y: 24, width: 110, height: 38 },
    label('heading', '', { var: 'labLevel', left: 8, right: 8, top: 4, fontSize: 24, align: 'center' }),
  ),
  bar('yellow', { x: 190, y: 72, width: 416 }, { var: 'pbExp', value: 0 }, { var: 'labExp' }),
  fact('value', 190, 128),
  fact('body', 406, 128),
  fact('builder', 190, 166),
  fact('msg', 406, 166),
  lead('btnMember', { cn: '成员', en: 'Members' }, 18, dot('member_red')),
  lead('btnOther', { cn: '其他小区', en: 'Other families' }, 216),
  lead('btnSetting', { cn: '设置', en: 'Settings' }, 414),
);

/** How many rewards the road has room for. */
const STOPS = 5;
const [FIRST_X, APART, DOTS] = [58, 107, 4];

/** A dot of the way to a reward. It turns green as the family's coins approach the reward's condition. */
const roadDot = (i: number): Piece => image('game/union/img_dot1.png', { name: `img0${i}`, x: 36 - ((DOTS - 1 - i) * APART) / DOTS, y: 158 });

const stop = (i: number): Piece =>
  trackStep({ name: `boxX${i + 1}`, x: FIRST_X + i * APART, y: 44, mouseEnabled: true }, ...Array.from({ length: DOTS }, (_, k) => roadDot(k)));

/** What a reward holds, shown above it. */
const tipSlot = (i: number): Piece => slot({ x: 12 + i * 84, y: 8, scaleX: 0.6, scaleY: 0.6 }, {}, { fontSize: 34 });

const road = image(
  'game/familyRooms/road.png',
  { var: 'roadPanel', x: 10, y: 66, mouseEnabled: true },
  box({ var: 'boxRoad' }, ...Array.from({ length: STOPS }, (_, i) => stop(i))),
  image('game/common/tip.png', { var: 'reward_tips', y: -62, width: 190, height: 108, visible: false }, ...[0, 1].map(tipSlot)),
);

const welfare = row(
  'plain',
  { var: 'boxPk', y: 340, width: ROOM.width, height: 334 },
  label('heading', { cn: '今日福利', en: 'Today’s Rewards' }, { x: 26, y: 16, width: 270, fontSize: 30 }),
  image('game/icons/coin.png', { x: 304, y: 12, width: 46, height: 46 }),
  label('heading', '', { name: 'money', x: 356, y: 18, width: 250, fontSize: 26, color: colors.gold }),
  road,
);

/** The way to the family's battles, which shows once there are any. */
const battles = row(
  'gold',
  { var: 'boxDuijue', y: 684, width: ROOM.width, height: 130 },
  image('game/icons/ticket_family.png', { x: 28, y: 18, width: 88, height: 88 }),
  label('heading', { cn: '小区对决', en: 'Family Battle' }, { x: 136, y: 22, width: 280, fontSize: 30 }),
  label('body', '', { name: 'ticketnum', x: 136, y: 64, width: 280 }),
  button('primary', { cn: '去对决', en: 'Fight' }, { name: 'btnPk', x: 420, y: 22, width: 184, size: 'medium' }),
);

/** The hall of the family's page: the family itself, and what it earns together. */
export default {
  type: 'View',
  props: { width: ROOM.width, height: ROOM.height },
  child: [image('game/familyRooms/rug.png', { y: 670 }), info, welfare, battles],
} satisfies PageLayout<Words>;
