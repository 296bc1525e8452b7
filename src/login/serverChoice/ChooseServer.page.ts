/*
 * Declares the layout of the server selection popup as data: two tabs above a panel that holds two
 * boxes on the same spot, of which one is visible at a time. The page contains no behaviour.
 * `ChooseServerView` finds the parts through their `var` and `name` values, fills the rows and
 * switches the boxes, so renaming a part here breaks a lookup there. Both server lists use the
 * same row builder with a different width and different role details.
 */
import { badge, box, image, label, list, type Piece, panel, playerHead, popup, type Text } from '#ui/kit';

export const path = 'game/ChooseServer';
export const assets = ['game/petBreed.atlas', 'game/commonColorful.atlas'];

const WIDTH = 660;
const ROW = 548;

/**
 * The tabs touch without overlapping: the left one covers x 52 to 302, where the right one starts.
 * Both begin with the `_0` skin, which `showTab` in the view replaces with `_1` for the chosen
 * tab.
 */
const tab = (name: string, text: Text, side: 'left' | 'right'): Piece => ({
  type: 'Button',
  props: { var: name, skin: `game/common/btn_mine_${side}_0.png`, width: 250, height: 68, x: side === 'left' ? 52 : 302, y: 4, pressScale: 1 },
  child: [label('heading', text, { name: 'title', fontSize: 28, left: 10, right: 10, top: 14, align: 'center' })],
});

/** A server with the player's role on it, if there is one. */
function server(width: number, ...role: Piece[]): Piece {
  // The label takes the space from 24 to 104 at the right edge, and the star icon starts at 106,
  // just left of it. A wider number label would run under the icon.
  const star = label('number', '', { name: 'labelStarNum', fontSize: 24, right: 24, top: 38, width: 80 });
  return image(
    'game/common/row.png',
    { width, height: 108, mouseEnabled: true },
    label('heading', '', { name: 'labelRankNum', x: 24, top: 30, width: 130, fontSize: 30 }),
    box(
      { name: 'boxRole', left: 0, right: 0, height: 100 },
      ...role,
      image('game/icons/star.png', { width: 40, height: 40, right: 106, top: 30 }),
      star,
    ),
    badge({ name: 'msgNew', right: -4, top: -6 }, { text: 'N', fontSize: 22 }),
  );
}

/**
 * With 16 above and 68 of height, the head sits in the middle of the 100 high `boxRole`. Only x
 * differs between the two kinds of row.
 */
const head = (x: number): Piece => playerHead({ name: 'imgHead', size: 68, x, y: 16 });

/** The server selection: servers where the player has a role, and new ones. */
export default popup({
  width: WIDTH,
  height: 1000,
  title: { cn: '选择服务器', en: 'Servers' },
  peeking: 'game/banners/servers.png',
  props: { var: 'UserCenter', centerY: 60 },
  child: [
    tab('tabRecommend', { cn: '推荐', en: 'For you' }, 'left'),
    tab('tabAll', { cn: '全部', en: 'All' }, 'right'),
    panel(
      { left: 14, right: 14, top: 84, bottom: 12 },
      box(
        { var: 'boxRecommend', left: 0, right: 0, top: 0, bottom: 0 },
        list(
          { name: 'listQu', left: 14, right: 14, top: 16, bottom: 16, gapY: 8 },
          server(
            ROW,
            head(150),
            label('body', '', { name: 'labelName', x: 236, top: 32, width: 150, bold: true }),
            image('game/commonColorful/icon_gender00.png', {
              name: 'imgSex',
              x: 196,
              y: 62,
              width: 30,
              height: 30,
            }),
          ),
        ),
      ),
      box(
        { var: 'boxAll', left: 0, right: 0, top: 0, bottom: 0, visible: false },
        list(
          { name: 'list_tab', left: 14, width: 170, top: 16, bottom: 16, gapY: 8 },
          image(
            'game/petBreed/btn_tab02.png',
            { width: 166, height: 68, mouseEnabled: true },
            label('heading', '', {
              name: 'title',
              fontSize: 24,
              left: 8,
              right: 8,
              top: 18,
              align: 'center',
            }),
          ),
        ),
        list({ name: 'listQu', left: 196, right: 14, top: 16, bottom: 16, gapY: 8 }, server(366, head(130))),
      ),
    ),
  ],
});
