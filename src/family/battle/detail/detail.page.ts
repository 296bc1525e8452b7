/*
 * Lays out the popup that FamilyDetailView fills: a title row above a vertical list of members,
 * each with a sideways list of dogs. Labels start empty and the dog image has no picture, as the
 * view supplies both. The view reaches parts marked var as its own fields and the others by name,
 * so renaming either here means changing the view too.
 */
import { dogAssets, gradeEmblem } from '#dogs/kit';
import { box, colors, image, label, levelBadge, list, panel, playerHead, popup, row } from '#ui/kit';

export const path = 'game/union/detail';
export const bundle = 'Family';
export const assets = dogAssets;

/**
 * Shared by the title row, the member rows and their list. The panel is 8 wider and starts 4
 * further left, which leaves a rim of 4 on both sides of the list.
 */
const WIDTH = 604;

/** The best dog that a member has of a kind. */
const dog = box(
  { width: 76, height: 82 },
  image('game/commonDog/frame_lv1.png', { name: 'imgBg01', width: 160, height: 160, scaleX: 0.46, scaleY: 0.46 }),
  { type: 'Image', props: { name: 'imgDog', x: 8, y: 8, width: 58, height: 58 } },
  gradeEmblem(50, { name: 'imgLevel', x: 52, y: 66 }),
);

/**
 * The dog list leaves 14 free on either side. Cells of 76 with gaps of 13 mean that six dogs take
 * 521 of its 576, while seven need 610 and have to be scrolled.
 */
const member = row(
  'plain',
  { width: WIDTH, height: 226 },
  playerHead({ name: 'imgHead', x: 22, y: 18, size: 72 }),
  label('heading', '', { name: 'name', x: 112, y: 14, width: 240, fontSize: 27 }),
  image('game/icons/star.png', { x: 108, y: 48, width: 36, height: 36 }),
  label('heading', '', { name: 'star', x: 148, y: 52, width: 80, fontSize: 24, color: colors.gold }),
  label('heading', '', { name: 'step', x: 500, y: 14, width: 86, fontSize: 27, align: 'right' }),
  label('caption', '', { name: 'totalValue', x: 290, y: 54, width: 296, align: 'right' }),
  list({ name: 'listDog', x: 14, y: 104, width: 576, height: 100, rows: 1, gapX: 13, scrollDirection: 'horizontal' }, dog),
);

/** A family as battles see it: its members on their floors, with their dogs. */
export default popup({
  width: 676,
  height: 1130,
  title: { cn: '小区详情', en: 'Family' },
  close: { var: 'btn_close' },
  closeOnMask: true,
  child: [
    row(
      'gold',
      { var: 'boxTitle', x: 8, y: 2, width: WIDTH, height: 132 },
      levelBadge({ name: 'imgLevel', x: 20, y: 12, size: 100 }),
      label('heading', '', { name: 'xiaoqu', x: 140, y: 18, width: 440, fontSize: 34 }),
      image('game/icons/home.png', { x: 136, y: 68, width: 44, height: 44 }),
      label('heading', '', { name: 'num', x: 186, y: 74, width: 120, color: colors.gold, fontSize: 28 }),
      image('game/icons/trophy.png', { x: 320, y: 68, width: 44, height: 44 }),
      label('heading', '', { name: 'ranknum', x: 370, y: 74, width: 200, color: colors.gold, fontSize: 28 }),
    ),
    label('heading', '', { var: 'target', x: 20, y: 144, width: 580, fontSize: 27 }),
    panel({ x: 4, y: 186, width: WIDTH + 8, height: 810 }),
    list({ var: 'memberList', x: 8, y: 198, width: WIDTH, height: 786, extraCellOffset: 10, elasticDistance: 50, elasticBackTime: 150 }, member),
  ],
});
