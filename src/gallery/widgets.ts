/*
 * Builds a page of working widgets, from buttons and bars to a long list and a scrolling panel,
 * once two atlases have loaded. Most pictures pass through `withSkin`, which sets skin, slice
 * margins and size together. The list's rows come from a layout template, and its render callback
 * finds their parts by name. State such as the running count lives in closures, so each page has
 * its own.
 */
import { grids } from '#content/art/paths';
import {
  Button,
  ChoiceGroup,
  Image,
  Label,
  type LayoutNode,
  List,
  loadAll,
  type Node,
  Panel,
  ProgressBar,
  repeatWhileHeld,
  TextInput,
} from '#engine';

const BROWN = '#6a4127';
/**
 * Has no stroke colour; each user spreads it and adds one.
 */
const WHITE_TITLE = { font: 'Game Display', fontSize: 30, color: '#ffffff', stroke: 6, bottom: 8 };

/** An interactive sample of every widget. */
export function section(parent: Node): void {
  parent.size(720, 1130);
  loadAll(['game/common.atlas', 'game/icons.atlas'], parent, () => {
    buttons(parent);
    bars(parent, 130);
    inputs(parent, 210);
    thousandRows(parent, 310);
    strip(parent, 880);
  });
}

const common = (name: string) => `game/common/${name}.png`;

/** Sets an image's nine-slice skin and its size. */
function withSkin<T extends Image>(image: T, name: string, width: number, height: number): T {
  image.skin = common(name);
  // The full path just stored in `skin` is the key to the grids, so the skin must be set first:
  // 'btn_green' is looked up as 'game/common/btn_green.png'.
  image.sizeGrid = (grids as Record<string, string>)[image.skin] ?? '';
  image.size(width, height);
  return image;
}

function buttons(parent: Node): void {
  const button = (x: number, skin: string, label: string, strokeColor: string) => {
    const made = parent.addChild(withSkin(new Button(), skin, 160, 84)).pos(x, 0);
    made.label = label;
    made.labelStyle = { ...WHITE_TITLE, strokeColor };
    return made;
  };
  const amount = button(24, 'btn_green', '按住 +1', '#4f8a10');
  let count = 0;
  // Taps and held presses both call this, so they share one count.
  const add = () => {
    amount.label = `+${++count}`;
  };
  amount.onClick(amount, add);
  repeatWhileHeld(amount, 250, amount, add);
  button(194, 'btn_yellow', '领取', '#a85d00');
  button(364, 'btn_grey', '已领取', '#6b6b6b').disabled = true;

  const tabs = parent.addChild(new ChoiceGroup()).pos(528, 12);
  tabs.skin = common('check_off');
  tabs.chosenSkin = common('check_on');
  for (const x of [0, 60, 120]) tabs.addChild(new Button()).pos(x, 0);
  // Chosen last, when the three buttons exist; index 1 is the middle one.
  tabs.selectedIndex = 1;
}

function bars(parent: Node, y: number): void {
  for (const [i, value] of [0.05, 0.5, 1].entries()) {
    const track = parent.addChild(withSkin(new Image(), 'bar', 210, 40)).pos(24 + i * 230, y);
    const bar = track.addChild(
      withSkin(new ProgressBar(), ['bar_red', 'bar_yellow', 'bar_green'][i]!, 198, 28),
    );
    // The track is 210 by 40 and the bar 198 by 28, so an offset of 6 leaves an even rim. A value
    // of 0.05 fills only about 10 pixels, a test for the narrowest case.
    bar.pos(6, 6).value = value;
  }
}

function inputs(parent: Node, y: number): void {
  const input = (x: number, width: number) => {
    parent.addChild(withSkin(new Image(), 'input', width, 64)).pos(x, y);
    const field = parent.addChild(new TextInput()).pos(x + 24, y + 8);
    return Object.assign(field.size(width - 48, 48), { fontSize: 26, color: BROWN });
  };
  input(24, 330).prompt = '给狗狗起个名字';
  const code = input(366, 330);
  // The space has to be allowed because the handler below puts spaces into the text.
  code.restrict = 'a-zA-Z0-9 ';
  code.on('input', code, () => {
    const letters = code.text.replaceAll(' ', '').toUpperCase();
    // Old spaces are stripped first, so formatting the same text again changes nothing. The
    // lookahead adds a space only if more follows: 'DOG' stays as it is, 'DOG2' becomes 'DOG 2',
    // and 'dog2026' ends as 'DOG 202 6'.
    code.text = letters.replace(/(...)(?=.)/g, '$1 ');
  });
  // Comes after the listener is attached, so that this text can go through it too.
  code.typed('dog2026');
}

const label = (name: string, x: number, y: number, props: object): LayoutNode => ({
  type: 'Label',
  props: { name, x, y, color: BROWN, ...props },
});

/**
 * The names 'rank', 'name' and 'go' are looked up when a row is rendered; renaming one here breaks
 * `thousandRows`.
 */
const ROW: LayoutNode = {
  type: 'Image',
  props: { skin: common('row'), sizeGrid: grids['game/common/row.png'], width: 656, height: 100 },
  child: [
    label('rank', 24, 27, { fontSize: 34, font: 'Game Display' }),
    label('name', 150, 32, { fontSize: 28 }),
    {
      type: 'Button',
      props: {
        name: 'go',
        x: 510,
        y: 20,
        skin: common('btn_green_s'),
        label: '看看',
        labelStyle: { ...WHITE_TITLE, fontSize: 24, stroke: 5, strokeColor: '#4f8a10' },
      },
    },
  ],
};

function thousandRows(parent: Node, y: number): void {
  parent.addChild(withSkin(new Image(), 'panel', 696, 560)).pos(12, y);
  const list = parent
    .addChild(new List<number>())
    .size(656, 528)
    .pos(32, y + 16);
  list.useTemplate(ROW);
  list.gapY = 8;
  list.selectable = true;
  list.onRender(list, (cell: Image, _item, index) => {
    const chosen = index === list.selectedIndex;
    // Both cases set a skin, so a row that is no longer selected loses its gold.
    cell.skin = common(chosen ? 'row_gold' : 'row');
    cell.getChildByName<Label>('rank')!.text = index + 1;
    cell.getChildByName<Label>('name')!.text = `第 ${index + 1} 只狗狗`;
    cell.getChildByName<Button>('go')!.onClick(list, (touch) => {
      // Keeps a tap on the button from also reaching the row, where it could select it.
      touch.stopPropagation();
      list.slideTo(0, 400);
    });
  });
  // The rows are filled in only after the template and the render callback are set, and the
  // selection follows once there are rows to select.
  list.array = Array.from({ length: 1000 }, (_, i) => i);
  list.selectedIndex = 2;
}

/** A horizontal panel, scrolled by half a slot. */
function strip(parent: Node, y: number): void {
  const panel = parent.addChild(new Panel()).size(672, 140).pos(24, y);
  panel.scrollDirection = 'horizontal';
  for (let i = 0; i < 12; i++) {
    // Six skins repeat over twelve slots. The last one ends at 11 * 142 + 130 = 1692, well past
    // the panel's 672, so there is something to scroll.
    const slot = panel.addChild(withSkin(new Button(), `slot_${(i % 6) + 1}`, 130, 130)).pos(i * 142, 5);
    slot.label = i + 1;
    slot.labelStyle = { ...WHITE_TITLE, strokeColor: BROWN };
  }
  // Set after the slots are added, since the scroll range depends on what the panel holds.
  panel.scrollValue = 65;
  const hint = parent.addChild(new Label('← 左右滑动 · 上下滑动列表 →')).pos(200, y + 160);
  Object.assign(hint, { fontSize: 24, color: BROWN });
}
