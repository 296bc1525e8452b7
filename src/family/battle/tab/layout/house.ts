/*
 * Puts together the fighting screen: the two headers at the top, the list of floors below them and
 * the result of the last fight over the list. The pieces nest as templates, dogs inside a floor
 * and a floor inside the house, so a name is unique just within its own copy. The screen, the
 * result box and the shutters start hidden and wait for other code to show them.
 */
import { dressedDog, gradeEmblem } from '#dogs/kit';
import { bar, box, colors, image, label, list, playerHead } from '#ui/kit';
import { header, peakHeader } from './headers';
import { HEADER, ROOM } from './sizes';

/** A member's dogs of one kind. */
const dogs = box(
  { name: 'dogs', width: 96, height: 150 },
  dressedDog(84, { name: 'imgHead', x: 48, y: 112 }),
  gradeEmblem(62, { name: 'imgRank', x: 66, y: 16 }),
  bar('red', { name: 'boxHp', x: 6, y: 118, width: 84, scaleY: 0.6 }, { name: 'oppositeProgress' }),
  box(
    { name: 'boxFail', width: 96, height: 150, visible: false },
    playerHead({ name: 'head', x: 48, y: 56, size: 58, anchorX: 0.5, anchorY: 0.5 }),
    image(
      'game/common/plate.png',
      { name: 'killImage', x: 48, y: 110, anchorX: 0.5, width: 96, height: 34 },
      label('body', '', { name: 'killName', left: 8, right: 8, top: 4, align: 'center', fontSize: 21 }),
    ),
  ),
);

/**
 * Spread into the floor's picture and its shutters so that both cover the row exactly. The list
 * takes its width from here too: 4 + 616 = 620 leaves the same margin of 4 on the right of a room
 * 624 wide.
 */
const FLOOR = { width: 616, height: 176 };

/**
 * The owner's box takes the first 150 and the dogs' list the next 456, ending at 606 of 616. The
 * shutters must stay the last child, or the dogs would be drawn over them and could still be
 * tapped on a locked floor.
 */
const floor = box(
  FLOOR,
  image('game/familyBattle/storey_1.png', { name: 'storey', ...FLOOR }),
  box(
    { name: 'boxMessge', width: 150, height: 176 },
    playerHead({ name: 'head', x: 40, y: 18, size: 70 }),
    image('game/icons/star.png', { x: 30, y: 96, width: 34, height: 34 }),
    label('heading', '', { name: 'star', x: 68, y: 99, width: 70, fontSize: 24, color: colors.gold }),
    label('heading', '', {
      name: 'lou',
      x: 8,
      y: 136,
      width: 140,
      height: 30,
      fontSize: 22,
      align: 'center',
    }),
  ),
  list({ name: 'boxDog', x: 150, y: 8, width: 456, height: 150, rows: 1, scrollDirection: 'horizontal' }, dogs),
  image(
    'game/familyBattle/shutters.png',
    { name: 'boxMask', ...FLOOR, alpha: 0.94, visible: false, mouseEnabled: true },
    image('game/icons/lock.png', { x: 268, y: 24, width: 80, height: 80 }),
    label('number', '', { name: 'jiesuo', x: 20, y: 108, width: 576, height: 40, align: 'center' }),
  ),
);

/** How the last fight went. */
const fightResult = image(
  'game/common/plate_gold.png',
  { var: 'fightResultBox', x: 52, y: 690, width: 520, height: 112, visible: false, mouseEnabled: true },
  label('heading', '', { name: 'success', x: 22, y: 14, width: 240, fontSize: 32 }),
  image('game/union/icon_gold03.png', { name: 'imgFood', x: 22, y: 52, width: 44, height: 44 }),
  label('heading', '', { name: 'ffodnum', x: 72, y: 58, width: 180, fontSize: 27, color: colors.gold }),
  label('caption', { cn: '胜场', en: 'Duels won' }, { x: 270, y: 18, width: 120, align: 'center' }),
  label('heading', '', { name: 'shengchang', x: 270, y: 52, width: 120, align: 'center' }),
  label('caption', { cn: '胜率', en: 'Win rate' }, { x: 392, y: 18, width: 120, align: 'center' }),
  label('heading', '', { name: 'shenglv', x: 392, y: 52, width: 120, align: 'center' }),
);

/** The rival's house, which the family storms floor by floor. */
export const fighting = box(
  { var: 'doBattleBox', ...ROOM, visible: false },
  header,
  peakHeader,
  list(
    {
      var: 'battleMemberList',
      x: 4,
      y: HEADER + 4,
      width: FLOOR.width,
      height: ROOM.height - HEADER - 4,
      gapY: 2,
      elasticDistance: 10,
      elasticBackTime: 10,
    },
    floor,
  ),
  fightResult,
);
