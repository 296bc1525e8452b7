/*
 * Builds the friend ranking's window for both skins, with two tabs above an empty panel. The list
 * itself is added to `center` by the mediator.
 */
import type { PicturePath } from '#content/art/paths';
import { box, type FrameColour, image, label, type Piece, panel, popup, type Text } from '#ui/kit';

/** The window's place on the page; the list lies at (65, 300). */
const [LEFT, TOP] = [26, 130];

/**
 * Tabs start in the unselected look. The mediator finds `icon` and `title` by name to restyle
 * them.
 */
const tab = (name: string, skin: PicturePath, x: number, title: Text): Piece =>
  image(
    skin,
    { var: name, x, y: 84, width: 295, height: 68 },
    label('heading', title, { name: 'title', fontSize: 28, left: 76, right: 24, y: 13, align: 'center' }),
    image('game/common/icon_tab02.png', { name: 'icon', x: 32, y: 10, width: 42, height: 42 }),
  );

/** The frame and tabs of the friend ranking. */
export function friendRankPage(colour: FrameColour, closeOnMask: boolean) {
  // Positions inside are page positions minus the window's place, so the first tab's x is 65 - 26
  // = 39. `center` is shifted back by that place, which makes its origin the page's corner. The
  // panel leaves a margin of 6 around the list of 590 by 780.
  return popup({
    width: 720 - 2 * LEFT,
    height: 1280 - 2 * TOP,
    colour,
    closeOnMask,
    title: { cn: '好友排行', en: 'Friends' },
    child: [],
    over: [
      tab('friend_star', 'game/common/btn_mine_left_0.png', 65 - LEFT, { cn: '星星榜', en: 'Stars' }),
      tab('friend_petprice', 'game/common/btn_mine_right_0.png', 360 - LEFT, {
        cn: '身价榜',
        en: 'Dog worth',
      }),
      panel({ x: 59 - LEFT, y: 294 - TOP, width: 602, height: 792 }),
      box({ var: 'center', x: -LEFT, y: -TOP, mouseThrough: true }),
    ],
  });
}
