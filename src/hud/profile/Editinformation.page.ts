/*
 * Lays out the profile popup: a preview with the editable fields on top, then a row of tabs, a
 * panel with three lists in the same place, and the save button. EditInfoView finds the pieces by
 * their `var` names and decides what is seen. Both tab rows share one position, and the view shows
 * the row that fits the player's rights. The lists, the empty notice and the title picture start
 * hidden until it shows them.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { banner, box, button, emptyState, image, input, label, list, type Piece, panel, playerHead, popup, tabs } from '#ui/kit';

export const path = 'game/Editinformation';
export const bundle = 'Social';
export const assets = ['game/heads.atlas', 'game/dress.atlas', 'game/effect.atlas'];

const WIDTH = 568;
const LEFT = 18;
const GAP = 8;

/**
 * Shared by both tab rows, so a tab reads the same in either.
 */
const heads: Words = { cn: '头像', en: 'Avatar' };
const titles: Words = { cn: '称号', en: 'Title' };
const bubbles: Words = { cn: '气泡框', en: 'Bubble' };

/** The gender buttons' texts leave room for the icon. */
const besideSign = { labelStyle: { left: 52 } };
/**
 * The two signs are placed at x 16 and 181. They are 165 apart, half the 330 of the button row, so
 * each has the same place on its own button.
 */
const genderSign = (skin: PicturePath, x: number): Piece => image(skin, { x, y: 11, width: 42, height: 42 });

/** A preview of the public profile, with its editable fields. */
const preview = banner(
  'game/banners/garden.png',
  { x: LEFT, y: 8 },
  playerHead({ var: 'head', size: 124, x: 48, y: 48 }),
  image('game/dress/title_paw.png', { var: 'titleSystem', x: 110, y: 196, anchorX: 0.5, anchorY: 0.5, width: 170, height: 68, visible: false }),
  input({ var: 'input_content', width: 330, fontSize: 30, right: 64, prompt: { cn: '写下你的名字', en: 'Your name' } }, { x: 212, y: 52 }),
  box(
    { var: 'boxEdit', x: 212, y: 52, width: 330, height: 148, mouseThrough: true },
    image('game/dress/pencil.png', { x: 274, y: 8, width: 48, height: 48 }),
    tabs(
      { width: 330, y: 80 },
      { var: 'btn_choose01', label: { cn: '男生', en: 'Boy' }, ...besideSign },
      { var: 'btn_choose02', label: { cn: '女生', en: 'Girl' }, ...besideSign },
    ),
    box({ y: 80 }, genderSign('game/common/gender_1.png', 16), genderSign('game/common/gender_2.png', 181)),
  ),
);

/** A selectable image, with a tick if selected and its name below if it has one. */
function choice(columns: number, iconSize: { width: number; height: number }, named: boolean): Piece {
  // The gaps lie only between columns. Of the 544 available, four columns get (544 - 24) / 4 = 130
  // each, three get 176 and two get 268.
  const width = (WIDTH - 24 - GAP * (columns - 1)) / columns;
  // A named card needs the extra height for the text below the image: a title card is 72 + 52 =
  // 124 high, an avatar card 106 + 24 = 130.
  const height = iconSize.height + (named ? 52 : 24);
  const card = { left: 0, right: 0, top: 0, bottom: 0 };
  const name = label('caption', '', { name: 'labName', left: 8, right: 8, bottom: 14, align: 'center' });
  // Later children cover earlier ones, so the selected background hides the plain one and the tick
  // lies on top. The view looks the children up by these names, so a renamed one would no longer
  // be found.
  return box(
    { width, height },
    image('game/common/row.png', card),
    image('game/common/row_own.png', { name: 'imgSelect', ...card }),
    image('game/common/head_empty.png', { name: 'icon', ...iconSize, centerX: 0, top: 9 }),
    image('game/icons/tick.png', { name: 'imgTick', width: 40, height: 40, right: 2, top: 2 }),
    ...(named ? [name] : []),
  );
}

/**
 * The margins are even: 12 on either side of the width, and 13 + 414 + 13 fills the panel's height
 * of 440.
 */
const choices = (name: string, columns: number, cell: Piece): Piece =>
  list(
    { var: name, x: 12, y: 13, width: WIDTH - 24, height: 414, columns, gapX: GAP, gapY: GAP, selectable: true, extraCellOffset: 50, visible: false },
    cell,
  );

/** The profile editor: the player's name, gender, avatar, title and chat bubble. */
export default popup({
  width: 660,
  height: 1022,
  title: { cn: '我的资料', en: 'My Profile' },
  closeOnMask: true,
  close: { var: 'btn_close' },
  child: [
    preview,
    tabs(
      { var: 'boxTabs', x: LEFT, y: 268, width: WIDTH },
      { var: 'tabHead', label: heads },
      { var: 'tabTitle', label: titles },
      { var: 'tabBubble', label: bubbles },
    ),
    tabs(
      { var: 'boxDressTabs', x: LEFT, y: 268, width: WIDTH, visible: false },
      { var: 'tabTitleOnly', label: titles },
      { var: 'tabBubbleOnly', label: bubbles },
    ),
    panel(
      { x: LEFT, y: 346, width: WIDTH, height: 440 },
      choices('list_icon', 4, choice(4, { width: 106, height: 106 }, false)),
      choices('listTitle', 2, choice(2, { width: 180, height: 72 }, true)),
      choices('listBubble', 3, choice(3, { width: 150, height: 102 }, true)),
      emptyState(
        { cn: '还没有可以选择的，继续玩就会得到！', en: 'Nothing here yet. Keep playing to earn some!' },
        { var: 'boxEmpty', centerX: 0, centerY: 0, visible: false },
      ),
    ),
    button('primary', { cn: '保存', en: 'Save' }, { var: 'btn_chat', width: 300, centerX: 0, y: 800 }),
  ],
});
