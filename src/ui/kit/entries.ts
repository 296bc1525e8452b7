import type { PicturePath } from '#content/art/paths';
import { type EntryName, SLOTS_PER_SIDE } from '#scene/view/entryNames';
import { badge, bar } from './amounts';
import { box, image, middle, type Piece, type Props, type Text } from './pieces';
import { playerHead } from './players';
import { label } from './texts';

const ICON = 96;
const SLOT_STEP = 104;
const MARGIN = 8;

export interface EntryOptions extends Props<'uibehavior.PlayEntryBox'> {
  /** The icon's size. The default fits a corner slot. */
  size?: number;
  /** The member name of the button inside the box. */
  button?: string;
}

/**
 * The button of an entry: icon, caption, countdown and badge. It is hidden until an `EntryBar` shows it. Without a
 * position it takes a slot of `entrySlots`. The tutorial finds it as `entry_` followed by its name.
 */
export function entryButton(
  entryName: EntryName,
  icon: PicturePath,
  caption: Text,
  { size = ICON, button, ...props }: EntryOptions = {},
  ...extras: Piece[]
): Piece {
  const area = { width: size, height: size + 4 };
  const line = { left: -5, right: -5, align: 'center' } as const;
  const fontSize = size > ICON ? 26 : 21;
  const face: Piece = {
    type: 'uibehavior.GuideButton',
    props: { name: 'button', nodeName: `entry_${entryName}`, ...area, ...(button && { var: button }) },
    child: [
      image(icon, { name: 'icon', x: size / 2, y: size / 2, width: size, height: size, ...middle }),
      ...extras,
      label('number', caption, {
        name: 'text',
        fontSize,
        stroke: 6,
        ...line,
        bottom: 0,
      }),
      image(
        'game/entries/time.png',
        { name: 'imgTime', centerX: 0, bottom: fontSize, visible: false },
        label('number', '', { name: 'time', fontSize: 18, stroke: 0, ...line, left: 7, right: 7, top: 2 }),
      ),
      badge({ name: 'imgRed', x: size - 14, y: 16, ...middle, visible: false }, { name: 'count' }),
    ],
  };
  const slotted = [props.x, props.left, props.right, props.centerX].every((value) => value === undefined);
  return {
    type: 'uibehavior.PlayEntryBox',
    props: { entryName, slotted, ...area, visible: false, ...props },
    child: [face],
  };
}

/** The slots down both sides of a bar, starting below the currency bar. Put them beside the entries that use them. */
export function entrySlots(top = 104): Piece[] {
  return Array.from({ length: SLOTS_PER_SIDE }, (_, i) => [
    box({ name: `LEFT_TOP_${i}`, left: MARGIN, top: top + i * SLOT_STEP }),
    box({ name: `RIGHT_TOP_${i}`, right: MARGIN, top: top + i * SLOT_STEP }),
  ]).flat();
}

/** The entries that several bars have: the icon in `game/entries`, and the caption. */
const COMMON = {
  home: ['home', '回家', 'Home'],
  rotary: ['board', '飞刀', 'Play'],
  family: ['family', '小区', 'Family'],
  bonus: ['bonus', '福利', 'Bonus'],
  little_activities: ['activities', '活动', 'Events'],
  activity: ['channel_activity', '平台活动', 'Specials'],
  open_server: ['open_server', '开服庆典', 'Festival'],
  first_charge: ['first_charge', '首充', 'First Buy'],
  bot: ['bot', '订阅', 'Subscribe'],
  shop: ['btn_shop', '商店', 'Shop'],
  new_gift: ['new_gift', '限时礼包', 'Offer'],
  holiday_gift: ['holiday_gift', '节日礼包', 'Holiday'],
  dog_gift: ['dog_gift', '狗狗礼包', 'Dog Pack'],
  return_gift: ['return_gift', '回归礼包', 'Welcome'],
} as const;

export function commonEntry(name: keyof typeof COMMON, options?: EntryOptions): Piece {
  const [icon, cn, en] = COMMON[name];
  return entryButton(name, `game/entries/${icon}.png`, { cn, en }, options);
}

/** The shop and four offers, most of which take its place. */
export function giftEntries(): Piece[] {
  return [
    commonEntry('shop', { var: 'boxMarket', button: 'btnMarket' }),
    commonEntry('new_gift', { var: 'boxNewGift' }),
    commonEntry('holiday_gift', { var: 'boxHolidayGift' }),
    commonEntry('dog_gift', { var: 'boxDogGift' }),
    commonEntry('return_gift', { var: 'boxReturnGift' }),
  ];
}

/**
 * The buttons of the two tournaments, which share one place, with the player's rank on the cup; and the bar of their family
 * task below the currency bar.
 */
export function tournamentEntries(options?: EntryOptions): Piece[] {
  const rank = (size = ICON) => {
    const place = { x: size / 2, y: 36, anchorX: 0.5, anchorY: 0.5 };
    return label('number', '', { name: 'num', ...place, fontSize: 30, stroke: 7, color: '#ffe14d' });
  };
  const num = rank(options?.size);
  return [
    entryButton(
      'star_tournament',
      'game/entries/star_tournament.png',
      { cn: '星星赛', en: 'Star Cup' },
      { var: 'tournamentBox', ...options },
      num,
    ),
    entryButton(
      'family_tournament',
      'game/entries/family_tournament.png',
      { cn: '小区赛', en: 'Family Cup' },
      options,
      num,
    ),
    taskBar,
  ];
}

const taskBar: Piece = {
  type: 'uibehavior.PlayEntryBox',
  props: {
    var: 'taskProgressBox',
    entryName: 'family_task',
    width: 316,
    height: 64,
    top: 98,
    centerX: 0,
    visible: false,
  },
  child: [
    {
      type: 'uibehavior.GuideButton',
      props: { name: 'button', nodeName: 'entry_family_task', width: 316, height: 64 },
      child: [
        bar(
          'yellow',
          { x: 38, y: 12, width: 270 },
          { name: 'progress', value: 0 },
          { name: 'text', left: 30 },
        ),
        image('game/entries/family_tournament.png', {
          name: 'icon',
          x: 32,
          y: 32,
          width: 64,
          height: 64,
          anchorX: 0.5,
          anchorY: 0.5,
        }),
        box({ name: 'imgTime', visible: false }, label('number', '', { name: 'time' })),
        badge(
          { name: 'imgRed', x: 304, y: 14, anchorX: 0.5, anchorY: 0.5, visible: false },
          { name: 'count' },
        ),
      ],
    },
  ],
};

/** The chat button, which shows the player's avatar (`bindChatHead`). */
export function chatEntry(options: EntryOptions): Piece {
  const head = playerHead({ name: 'box_ava', size: 68, x: 14, y: 12, mouseEnabled: false });
  const bubble = image('game/entries/chat.png', { x: 52, y: 54, width: 50, height: 50 });
  return entryButton('chat', 'game/entries/plate.png', '', options, head, bubble);
}

/** The button to the yard, with three alarm lamps (`bindAlarmLamps`). */
export function yardEntry({ size = ICON, ...options }: EntryOptions): Piece {
  const lamps = [1, 2, 3].map((i) =>
    image('game/petBreed/petVisitor/icon_small_alarm_lamp2.png', {
      name: `Alarm${i}`,
      x: size / 2 - 14 + (i - 2) * 27,
      y: i === 2 ? -18 : -13,
      width: 28,
      height: 28,
    }),
  );
  return entryButton(
    'pet_backyard',
    'game/entries/yard.png',
    { cn: '后院', en: 'Yard' },
    { size, ...options },
    ...lamps,
  );
}
