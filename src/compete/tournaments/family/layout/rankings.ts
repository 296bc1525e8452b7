/*
 * Lays out the two ranking tabs, their lists and the player's own row. Both lists take the same
 * place, so just one may be visible at a time; `Rankings` sees to that. Child names such as
 * `boxLevel`, `hotnum` and `labNote` are looked up by the row renderers and must match them.
 */
import { box, colors, image, label, levelBadge, list, type Piece, panel, rankedRow, tabs } from '#ui/kit';

const ROW = { width: 580, score: 'game/icons/trophy.png', rewards: 2 } as const;
const LIST = { x: 22, y: 602, width: 580, elasticDistance: 40, elasticBackTime: 150 } as const;

const family = rankedRow(
  { ...ROW, badge: true, face: levelBadge({ name: 'boxLevel', x: 98, y: 12, size: 76 }) },
  image('game/championship/icon_up1.png', { name: 'hotnum', x: 368, y: 56, width: 30, height: 32 }),
);

/**
 * Builds the row of the list and `boxMe` alike, so that `showMember` can fill both. The members'
 * list ends at 602 + 332 = 934, just above `boxMe` at 942.
 */
const member = (props: { var?: string; x?: number; y?: number } = {}, ...more: Piece[]): Piece =>
  rankedRow({ ...ROW, ...props }, label('caption', '', { name: 'labNote', x: 296, y: 56, width: 104, fontSize: 20, color: colors.faint }), ...more);

/** A tag on the player's own row: how many they have passed. */
const passed = image(
  'game/common/plate.png',
  { name: 'tag', x: 370, y: -18, width: 200, height: 36 },
  label('heading', '', { name: 'labPercent', left: 10, right: 10, top: 3, height: 30, fontSize: 20, align: 'center' }),
);

/** The places of the families, and those of all their members. */
export const rankings: Piece[] = [
  box(
    { var: 'boxRanks', width: 624, height: 1066, mouseThrough: true },
    tabs(
      { x: 16, y: 524, width: 592 },
      { var: 'btnTabUnion', label: { cn: '小区排名', en: 'Families' } },
      { var: 'btnTabUser', label: { cn: '个人排名', en: 'Members' } },
    ),
    panel({ x: 10, y: 592, width: 604, height: 466 }),
    list({ var: 'rankList', ...LIST, height: 446 }, family),
    list({ var: 'rankPersonal', ...LIST, height: 332 }, member()),
    member({ var: 'boxMe', x: 22, y: 942 }, passed),
  ),
];
