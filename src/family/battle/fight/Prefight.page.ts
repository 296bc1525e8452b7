/*
 * Lays out the fight's page: the rival's row on top, the ring in the middle, the player's cards
 * and panel below, and the result window over them all. Pieces with a var become fields of the
 * view, and those with a name are looked up from their parent, so renaming or regrouping a piece
 * breaks the code that walks to it. Pieces wrapped in moved carry an id from motions, where the
 * page's animations come from. Cards, shouts and rewards start hidden, and the fight's code shows
 * them when needed.
 */
import type { Words } from '#content/Words';
import { dogAssets } from '#dogs/kit';
import type { PageLayout } from '#engine';
import {
  box,
  button,
  chip,
  colors,
  genderBadge,
  image,
  label,
  mask,
  middle,
  moved,
  type Piece,
  panel,
  playerHead,
  row,
  slot,
  windowFrame,
} from '#ui/kit';
import { FIGHTERS } from '../wire';
import { fightCard } from './card';
import { bigReward, blows, entrance, ids, littleReward, OWN_SCALE, ownCard, RIVAL, ROW, rises, rowCard, TEXTS_Y } from './motions';

export const path = 'game/union/Prefight';
/**
 * FightPetBox asks for the light, pick and upgrade animations by file name and expects its
 * timeline back at once, so a file renamed there must be renamed here too.
 */
export const assets = [
  ...dogAssets,
  'game/union.atlas',
  'game/effect.atlas',
  'game/familyBattle.atlas',
  'game/ani/prefightLight.ani',
  'game/ani/prefightPick.ani',
  'game/ani/upgrade.ani',
  'game/ani/upgrade2.ani',
  // Stamps the beaten dogs on the battle's tab when the page closes.
  'game/ani/petkill.ani',
];

/**
 * Card numbers start at 1 while line-up indexes start at 0: index 0 is boxMine01 or boxOpposite01,
 * and its entrance is up1.
 */
const cards = Array.from({ length: FIGHTERS }, (_, i) => i + 1);

/** An empty place in a line-up. */
const place = ({ x, y }: { x: number; y: number }, scale: number): Piece =>
  image('game/commonDog/frame_empty.png', { x, y: y - 15 * scale, ...middle, scaleX: scale, scaleY: scale, alpha: 0.45 });

/**
 * LineUps takes the cards of this box in child order, so their order here decides which dog each
 * one shows. The empty places come first and lie beneath the cards. One shows through when its
 * card is hidden, as when that dog has gone into the ring.
 */
const rivals: Piece = moved(
  ids.red,
  box(
    { name: 'boxRed', width: 720, height: 340 },
    row(
      'plain',
      { name: 'playerInfoBox', x: 108, y: 22, width: 400, height: 92, mouseEnabled: true },
      playerHead({ name: 'head', x: 18, y: 10, size: 62 }),
      genderBadge({ name: 'imgSex', x: 110, y: 42 }),
      label('heading', '', { name: 'neme', x: 136, y: 24, width: 240, fontSize: 29 }),
    ),
    chip('game/icons/ticket_family.png', { x: 552, y: 42, width: 142 }, { var: 'labTickets' }),
    ...cards.map((card) => place(rowCard(card), ROW.scale)),
    ...cards.map((card) =>
      moved(ids.row(card), fightCard({ name: `boxOpposite0${card}`, ...rowCard(card), scaleX: ROW.scale, scaleY: ROW.scale, visible: false })),
    ),
  ),
);

/**
 * Only the player's cards carry this marker. chooseFocusPet finds it by name, hides it on the card
 * chosen before and shows it on the new one.
 */
const pick = image('game/familyBattle/pick.png', { name: 'imgPick', x: 80, y: 112, ...middle, width: 180, height: 250, visible: false });

/**
 * Here place is the name of the chip's box, not the function above. FightFacts looks up that box
 * first and then the label in it, such as boxRecovery and then timenum. At x 16 and 188 wide, a
 * chip leaves 16 on either side of the 220 wide info box.
 */
const fact = (place: string, name: string, icon: Parameters<typeof chip>[0], y: number) =>
  chip(icon, { name: place, x: 16, y, width: 188 }, { name, fontSize: 24 });

/**
 * The box is as tall as the stage, so its cards share the stage's vertical coordinates. The info
 * box ends at 482 + 220 = 702 and the button at 486 + 212 = 698, both inside the panel, which ends
 * at 712.
 */
const own: Piece = moved(
  ids.blue,
  box(
    { name: 'boxBlue', width: 720, height: 1280 },
    panel({ x: 8, y: 752, width: 704, height: 444 }),
    box(
      { name: 'playerInfoBox', x: 482, y: 764, width: 220, height: 260 },
      playerHead({ name: 'head', x: 72, y: 14, size: 76 }),
      label('caption', { cn: '贡献', en: 'Contribution' }, { x: 8, y: 104, width: 204, align: 'center' }),
      fact('boxContribution', 'gxnum', 'game/icons/trophy.png', 134),
      fact('boxRecovery', 'timenum', 'game/icons/clock.png', 192),
    ),
    ...cards.map((card) => place(ownCard(card), OWN_SCALE)),
    ...cards.map((card) =>
      moved(ids.own(card), fightCard({ name: `boxMine0${card}`, ...ownCard(card), scaleX: OWN_SCALE, scaleY: OWN_SCALE, visible: false }, pick)),
    ),
    button('primary', { cn: '出击', en: 'Attack' }, { var: 'btnAttack', x: 486, y: 1050, width: 212 }),
  ),
);

/**
 * Makes one of the two words shouted at a blow. Attack looks them up directly under preFightBox
 * and shows exactly one of them per duel, which is why both can stand at the same spot.
 */
const shout = (name: string, words: Words, x: number, color: string, compId: number): Piece =>
  moved(
    compId,
    label('number', words, {
      name,
      x,
      y: TEXTS_Y,
      ...middle,
      fontSize: 54,
      stroke: 13,
      color,
      strokeColor: '#a01d5e',
      rotation: -8,
      visible: false,
    }),
  );

/**
 * Stands between the rivals and the player's box in the stage's child list, so the dog in the ring
 * covers its row and an attacking dog passes over it.
 */
const ring: Piece[] = [
  moved(ids.rival, fightCard({ name: 'boxOpposite', x: RIVAL.x, y: RIVAL.y, scaleX: RIVAL.scale, scaleY: RIVAL.scale, visible: false })),
];

/**
 * Two labels here are called num: the damage, directly under preFightBox, and the reward's amount,
 * inside boxSuccess. Each is reached through its own parent, so neither may move out of it. In the
 * reward plate the parts follow one another: the text ends at 24 + 190 = 214, where the picture
 * begins, and the amount ends at 292 + 96 = 388 of 400.
 */
const texts: Piece[] = [
  moved(ids.impact, image('game/familyBattle/impact.png', { x: RIVAL.x, y: RIVAL.y + 90, ...middle, alpha: 0 })),
  shout('zhongji', { cn: '克制！', en: 'Counter!' }, 190, '#ffe784', ids.counter),
  shout('wang', { cn: '汪！', en: 'Woof!' }, 190, '#ffffff', ids.bark),
  moved(
    ids.damage,
    label('number', '', {
      name: 'num',
      x: 540,
      y: TEXTS_Y,
      ...middle,
      fontSize: 62,
      stroke: 14,
      color: '#ff6f61',
      strokeColor: '#ffffff',
      visible: false,
    }),
  ),
  moved(
    ids.reward,
    image(
      'game/common/plate_gold.png',
      { name: 'boxSuccess', x: 360, y: 700, ...middle, width: 400, height: 110, visible: false },
      label('heading', '', { name: 'conquer_num', x: 24, y: 32, width: 190, fontSize: 32, align: 'center' }),
      image('game/union/icon_gold03.png', { name: 'imgFood', x: 214, y: 14, width: 76, height: 76 }),
      label('heading', '', { name: 'num', x: 292, y: 32, width: 96, fontSize: 32, color: colors.gold }),
    ),
  ),
];

/**
 * The frame has no close button of its own, so the player leaves by sureResultBtn, which the view
 * ties to hideView. FightRewards looks for the picture, the amount and boxMine directly under
 * boxDetail. The parts are centred on 280, half the window's width: the picture at 236 + 44, the
 * amount at 100 + 180 and the button at 150 + 130.
 */
const result = box(
  { var: 'fightResultBox', width: 720, height: 1280, visible: false },
  mask({ alpha: 0.6 }),
  image('game/effect/rays.png', { x: 360, y: 560, width: 900, height: 900, ...middle, alpha: 0.5 }),
  moved(
    ids.result,
    windowFrame({
      width: 560,
      height: 500,
      title: { cn: '大获全胜', en: 'All Beaten!' },
      close: false,
      props: { name: 'boxDetail', x: 360, y: 590, ...middle },
      child: [],
      over: [
        slot({ x: 216, y: 96 }, { visible: false }, { visible: false }),
        image('game/union/icon_gold01.png', { name: 'imgFood', x: 236, y: 108, width: 88, height: 88 }),
        label('heading', '', { name: 'ffodnum', x: 100, y: 228, width: 360, fontSize: 38, align: 'center', color: colors.gold }),
        box(
          { name: 'boxMine', x: 60, y: 286, width: 440, height: 70 },
          label('caption', { cn: '我的贡献', en: 'Contribution' }, { x: 0, y: 0, width: 210, align: 'center' }),
          label('heading', '', { name: 'gongxiannum', x: 0, y: 30, width: 210, align: 'center' }),
          label('caption', { cn: '攻下种类', en: 'Breeds beaten' }, { x: 230, y: 0, width: 210, align: 'center' }),
          label('heading', '', { name: 'shengchang', x: 230, y: 30, width: 210, align: 'center' }),
        ),
        button('primary', { cn: '收下', en: 'Great!' }, { var: 'sureResultBtn', x: 150, y: 366, width: 260 }),
      ],
    }),
  ),
);

/** The player's dogs fight those of one kind that a member of the rival family has, one at a time. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    mask({ var: 'imgBlack', alpha: 1 }),
    image('game/familyBattleScene/room.jpg', { var: 'imgRoom', x: 360, y: 640, width: 720, height: 1560, ...middle }),
    moved(ids.stage, box({ var: 'preFightBox', width: 720, height: 1280 }, rivals, ...ring, own, ...texts)),
    { type: 'Button', props: { var: 'btnBack', skin: 'game/common/btn_back.png', x: 16, y: 20, width: 78, height: 78 } },
    result,
  ],
  animations: [entrance, ...rises, ...blows, littleReward, bigReward],
} satisfies PageLayout<Words>;
