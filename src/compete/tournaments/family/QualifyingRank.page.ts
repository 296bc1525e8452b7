/*
 * Lays out the contributors' page: three podium places above a list of ranked rows, and a button
 * to manage members. The winner stands in the middle, with second place on the left and third on
 * the right. The view finds a place by its var and the parts inside it by their names.
 */
import type { PicturePath } from '#content/art/paths';
import { box, button, colors, image, label, list, type Piece, panel, playerHead, popup, rankedRow } from '#ui/kit';

export const path = 'game/championship/QualifyingRank';
export const bundle = 'Tournament';
export const assets = ['game/commonColorful.atlas'];

/**
 * One picture for podium and rows, so a score looks the same in both.
 */
const SCORE = 'game/icons/trophy.png';

/** A place on the podium, on a block whose height shows its rank. */
function place(rank: 1 | 2 | 3, x: number, height: number): Piece {
  // Blocks share their bottom edge at 330, so a taller one starts higher: heights 210, 170 and 150
  // give tops of 120, 160 and 180. The other parts are placed from this top and rise with the
  // block; the winner's head lands at 120 - 116 = 4.
  const top = 330 - height;
  // Head, name and plate overlap the Nothing label's purpose: the view shows either them or the
  // label. The names must stay as they are, since the view looks them up as strings.
  return box(
    { var: `boxTop${rank}`, x, y: 0, width: 190, height: 330 },
    image('game/common/panel.png', { y: top, width: 190, height }),
    image(`game/common/medal_${rank}.png` as PicturePath, { x: 63, y: top + 10, width: 64, height: 70 }),
    playerHead({ name: 'box_head', x: 45, y: top - 116, size: 100 }),
    label('heading', '', { name: 'Username', x: 8, y: top + 80, width: 174, align: 'center', fontSize: 24 }),
    box(
      { name: 'imgStarBg', x: 20, y: top + 110, width: 150, height: 36 },
      image(SCORE, { x: 32, width: 34, height: 34 }),
      label('heading', '', { name: 'star_num', x: 70, y: 3, width: 78, fontSize: 24, color: colors.gold }),
    ),
    label('caption', { cn: '虚位以待', en: 'Could be you' }, { name: 'Nothing', x: 8, y: top - 60, width: 174, align: 'center' }),
  );
}

/** How much each member of the player's family has contributed. */
export default popup({
  width: 680,
  height: 1040,
  colour: 'green',
  closeOnMask: true,
  title: { cn: '贡献榜', en: 'Our Helpers' },
  child: [
    place(2, 20, 170),
    place(1, 217, 210),
    place(3, 414, 150),
    panel({ x: 10, y: 340, width: 604, height: 470 }),
    list(
      { var: 'ListMember', x: 22, y: 352, width: 580, height: 446, elasticDistance: 50, elasticBackTime: 150 },
      rankedRow({ width: 580, score: SCORE }),
    ),
    button('secondary', { cn: '管理成员', en: 'Members' }, { var: 'btnManage', size: 'medium', x: 192, y: 828, width: 240 }),
  ],
});
