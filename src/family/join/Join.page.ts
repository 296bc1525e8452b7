/*
 * Lays out the window for a player without a family: a banner, three tabs and one box for each
 * tab. The boxes lie on top of each other, and JoinFamilyView.showBox keeps one visible at a time.
 * The var names are what the view, its mediator and the form reach the elements by, and the name
 * of the row's button is what drawFamily looks up.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { banner, box, button, colors, emptyState, image, input, label, list, panel, popup, price, tabs } from '#ui/kit';
import { familyRow, stepper } from '../kit';

export const path = 'game/union/Join';
export const bundle = 'Family';

const WIDTH = 604;
/**
 * Shared by the three boxes, so that switching tabs changes the contents without moving them.
 * Children are placed relative to the box and have 740 of height to fit in.
 */
const TAB = { y: 284, width: WIDTH, height: 740 };

/**
 * drawFamily finds this button by its name and sets the label, the grey look and the tap for each
 * family, so the name must stay btnDone.
 */
const rowButton = button('primary', '', { name: 'btnDone', size: 'small', width: 158, x: 412, y: 34 });

/**
 * Builds a framed list and its message for an empty result. The name is the stem of both vars:
 * 'join' gives joinList and joinNothing. The list keeps 10 free on each side, so a panel of height
 * 624 holds a list of 604.
 */
const families = (name: string, height: number, y: number, nothing: Words) =>
  panel(
    { y, width: WIDTH, height },
    list({ var: `${name}List`, x: 10, y: 10, width: 584, height: height - 20, elasticBackTime: 150, elasticDistance: 50 }, familyRow(rowButton)),
    emptyState(nothing, { var: `${name}Nothing`, centerX: 0, centerY: -20, visible: false }),
  );

/**
 * The only box that starts visible, matching the first tab. The panel ends at 624 and the button
 * starts at 640, which leaves a gap of 16.
 */
const joinTab = box(
  { ...TAB, var: 'boxJoin' },
  families('join', 624, 0, { cn: '正在寻找小区……', en: 'Looking for families…' }),
  button('secondary', { cn: '快速加入', en: 'Quick join' }, { var: 'btnQuickJoin', centerX: 0, y: 640, width: 300 }),
);

/**
 * The search row sits above the results: the panel starts at 86 and ends at 86 + 648 = 734, just
 * inside the box's 740.
 */
const searchTab = box(
  { ...TAB, var: 'boxSearch', visible: false },
  input({ var: 'search_input', width: 430, prompt: { cn: '输入小区名称或ID', en: 'Name or ID of a family' }, maxChars: 20 }, { y: 6 }),
  button('primary', { cn: '搜索', en: 'Search' }, { var: 'btnSearch', size: 'medium', x: 442, width: 162 }),
  families('search', 648, 86, { cn: '没有找到这样的小区', en: 'No family like that' }),
);

const field = (caption: Words, y: number) => label('heading', caption, { x: 14, y, fontSize: 26 });

/** A text of several lines. */
const textArea = (name: string, y: number, height: number) =>
  image(
    'game/common/input.png',
    { x: 10, y, width: 584, height, name: 'inputBg' },
    {
      type: 'TextInput',
      props: { var: name, multiline: true, fontSize: 26, color: colors.text, left: 24, right: 24, top: 14, height: height - 28 },
    },
  );

/**
 * The form to found a family. The hint beside the name starts hidden, and the two steppers share
 * one row at x 14 and 310.
 */
const buildTab = box(
  { ...TAB, var: 'boxBuild', visible: false },
  field({ cn: '小区名称', en: 'Name' }, 4),
  label(
    'caption',
    { cn: '给小区起个名字吧', en: 'Every family needs a name' },
    { var: 'tips', x: 250, y: 8, width: 340, align: 'right', color: colors.bad, visible: false },
  ),
  input({ var: 'name_input', width: 584, maxChars: 16 }, { x: 10, y: 42 }),
  field({ cn: '公告', en: 'Announcement' }, 118),
  textArea('annouce_input', 156, 112),
  field({ cn: '联系方式（选填）', en: 'How to reach you (optional)' }, 280),
  input({ var: 'inputContact', width: 584, maxChars: 60 }, { x: 10, y: 318 }),
  stepper({ cn: '入住需要的星星', en: 'Stars needed to join' }, { var: 'boxStar', x: 14, y: 398 }),
  stepper({ cn: '入住方式', en: 'Who may join' }, { var: 'boxFilter', x: 310, y: 398 }),
  price('game/icons/coin.png', { centerX: 0, y: 540, width: 200 }, { var: 'goldnum', color: colors.gold, stroke: 0, fontSize: 32 }),
  button('primary', { cn: '创建小区', en: 'Start a family' }, { var: 'btnBuild', centerX: 0, y: 600, width: 340 }),
);

/** The families to join, the form to found one, and the search, below a street of neighbours. */
export default popup({
  width: 660,
  height: 1142,
  colour: 'green',
  title: { cn: '加入小区', en: 'Join a Family' },
  props: { centerY: 20 },
  close: { var: 'closeViewBtn' },
  child: [
    banner('game/unionScenes/street.png', { x: 0, y: 0 }),
    tabs(
      { y: 206, width: WIDTH },
      { var: 'btn_join', label: { cn: '推荐', en: 'Families' } },
      { var: 'btn_bulid', label: { cn: '创建', en: 'Start one' } },
      { var: 'btn_search', label: { cn: '搜索', en: 'Search' } },
    ),
    joinTab,
    buildTab,
    searchTab,
  ],
}) satisfies PageLayout<Words>;
