/*
 * Lays out the button bar over the player's own home and defines its three animations. Corner
 * entries are direct children of the view and stay in place, while the left and right bottom
 * groups slide out and in together. The mediator plays the animations by name and disables both
 * groups while they are away, so an entry's group decides whether it disappears with them.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, chatEntry, commonEntry, entryButton, entrySlots, giftEntries, move, moved, timeline, tournamentEntries, yardEntry } from '#ui/kit';

export const path = 'game/home/Control';
export const bundle = 'HomeBase';

/** Ids of the animated nodes. */
const [LEFT, RIGHT, BOARD] = [10, 11, 12];

/** Where the bottom groups rest while they are retracted. */
const BELOW_SCREEN = -340;

/**
 * These entries are given no coordinates here, unlike those in the bottom groups. Their `var`
 * names are the fields under which other code finds them on the view, such as `boxInvitation`, so
 * a rename has to reach that code too.
 */
const cornerEntries = [
  ...giftEntries(),
  commonEntry('family', { var: 'familyBtn' }),
  commonEntry('first_charge', { var: 'first_charge' }),
  commonEntry('little_activities', { var: 'boxActivities' }),
  ...tournamentEntries(),
  entryButton('rank', 'game/homeBar/rank.png', { cn: '排行榜', en: 'Ranks' }, { var: 'boxRank' }),
  entryButton('email', 'game/homeBar/mail.png', { cn: '消息', en: 'Mail' }, { var: 'boxEmail' }),
  entryButton('walkdog', 'game/homeBar/walk.png', { cn: '遛狗', en: 'Walk' }, { var: 'btnWalkingDog' }),
  entryButton('suite', 'game/homeBar/suite.png', { cn: '套装', en: 'Sets' }, { var: 'boxSuite' }),
  entryButton('mansion_invitation', 'game/homeBar/invitation.png', { cn: '邀请函', en: 'Invitation' }, { var: 'boxInvitation' }),
  entryButton('mansion_task', 'game/homeBar/mansion.png', { cn: '别墅任务', en: 'Mansion' }, { var: 'boxMission', button: 'btnMission' }),
  entryButton('ren_la_ren', 'game/homeBar/team.png', { cn: '组队', en: 'Team Up' }),
  entryButton('friend_rank', 'game/homeBar/friends.png', { cn: '好友榜', en: 'Friends' }),
  entryButton('monthly_gift', 'game/homeBar/monthly.png', { cn: '月度礼包', en: 'Monthly' }, { var: 'boxMonthlyGift', button: 'btnMonthlyGift' }),
  entryButton('growth_diary', 'game/homeBar/diary.png', { cn: '成长日记', en: 'Diary' }, { var: 'boxGrowthDiary' }),
  entryButton('seven_day', 'game/homeBar/seven_days.png', { cn: '七日登录', en: '7 Days' }),
  entryButton('recharge_task', 'game/homeBar/recharge.png', { cn: '回归充值', en: 'Comeback' }, { var: 'btnReturnPlayer' }),
];

/**
 * Two columns at left 8 and 112, in rows at 116 and 224, above the chat and visit buttons that
 * share those columns. The coordinates count from the left group's edges, and the entries retract
 * with it.
 */
const petEntries = [
  entryButton('travel', 'game/homeBar/pets.png', { cn: '宠物', en: 'Pets' }, { var: 'petTravelBox', left: 8, bottom: 116 }),
  entryButton('cat', 'game/homeBar/cat.png', { cn: '猫咪', en: 'Cat' }, { var: 'btnCat', left: 112, bottom: 116 }),
  entryButton('pet_event', 'game/homeBar/foster.png', { cn: '寄养', en: 'Foster' }, { var: 'btnPetEvent', left: 8, bottom: 224 }),
  entryButton('pet_clothes', 'game/homeBar/pets.png', { cn: '宠物服装', en: 'Outfits' }, { var: 'btnPetClothes', left: 112, bottom: 224 }),
];

/**
 * It stops 156 short of the right edge, which is exactly the width of the right group, so the two
 * don't overlap. On the 720 wide page that leaves 564. Touches between its buttons fall through to
 * the map.
 */
const leftGroup = box(
  { var: 'left_btn', left: 0, right: 156, bottom: 0, height: 330, mouseThrough: true },
  ...petEntries,
  chatEntry({ var: 'btn_chat', left: 8, bottom: 4 }),
  entryButton('visit', 'game/homeBar/visit.png', { cn: '串门', en: 'Visit' }, { var: 'boxNext', left: 112, bottom: 8 }),
  yardEntry({ var: 'breedBox', button: 'btnBreed', size: 104, right: 132, bottom: 8 }),
  moved(BOARD, commonEntry('rotary', { var: 'btnFeidao', size: 124, right: 0, bottom: 8, anchorX: 0.5, anchorY: 0.5 })),
);

const rightGroup = box(
  { var: 'right_btn', right: 0, bottom: 0, width: 156, height: 160, mouseThrough: true },
  entryButton('dotask', 'game/homeBar/build.png', { cn: '装修', en: 'Build' }, { var: 'btnDoTask', size: 144, right: 6, bottom: 8 }),
);

/**
 * Both groups move alike from `from` to `to` by key 14. The left group is the taller at 330, so at
 * -340 its top lies 10 below the screen's edge. With 'backOut' the groups rise slightly past 0
 * before they settle.
 */
const slide = (name: string, from: number, to: number, ease: string) =>
  timeline(name, { [LEFT]: { bottom: move(from, [14, to, ease]) }, [RIGHT]: { bottom: move(from, [14, to, ease]) } });

/**
 * Two beats up to 1.1 end at key 48, and the scale then rests at 1 until key 130, which makes the
 * pause between the pairs when the timeline loops. The button's anchors of 0.5 make it grow around
 * its centre.
 */
const pulse = move(1, [12, 1.1, 'quadOut'], [24, 1, 'quadIn'], [36, 1.1, 'quadOut'], [48, 1, 'quadIn'], [130, 1]);

/** The buttons over the player's own home. They line the edges, and every other touch reaches the map. */
export default {
  type: 'View',
  props: { width: 720, height: 1280, mouseThrough: true },
  child: [...entrySlots(), ...cornerEntries, moved(LEFT, leftGroup), moved(RIGHT, rightGroup), box({ var: 'RecordVideo', right: 60, bottom: 230 })],
  animations: [
    slide('tanchuAni', BELOW_SCREEN, 0, 'backOut'),
    slide('suohuiAni', 0, BELOW_SCREEN, 'quadIn'),
    timeline('feidao', { [BOARD]: { scaleX: pulse, scaleY: pulse } }),
  ],
} satisfies PageLayout<Words>;
