/*
 * Sets out text samples in four bands: styled labels, aligned and wrapped boxes, rich text, and
 * bitmap fonts. Plain labels go through `put`, which adds the shared colour and the position. The
 * first two bands appear at once, while the last two come in when their atlas or font has loaded,
 * at places fixed beforehand.
 */
import { Graphics, Label, loadOne, type Node, RichText, registerBitmapFont } from '#engine';

const BROWN = '#6a4127';

/** Labels in every style, with mixed Chinese and Latin text. */
export function section(parent: Node): void {
  // The bands start at fixed heights, so a taller one needs the later ones moved. The last styled
  // row starts at 353, clear of the boxes at 420.
  parent.size(720, 960);
  styles(parent);
  boxes(parent, 420);
  rich(parent, 760);
  bitmapFonts(parent, 870);
}

function put(parent: Node, x: number, y: number, text: string, props: Partial<Label>): Label {
  // The given properties come after the default colour, so a caller's own colour wins.
  const label = Object.assign(new Label(text), { color: BROWN, ...props });
  return parent.addChild(label).pos(x, y);
}

function styles(parent: Node): void {
  put(parent, 24, 0, '甜甜圈狗狗 Donut Dogs', {
    font: 'Game Display',
    fontSize: 44,
    color: '#ffffff',
    stroke: 10,
    strokeColor: '#c54d15',
  });
  put(parent, 24, 70, '领取 Claim 1,234,567', {
    font: 'Game Display',
    fontSize: 30,
    color: '#ffffff',
    stroke: 6,
    strokeColor: '#4f8a10',
  });
  for (const [row, fontSize] of [16, 18, 20, 22, 24, 28, 32].entries()) {
    put(parent, 24, 125 + row * 38, `${fontSize} 小狗今天想吃草莓甜甜圈 Ready to play?`, {
      fontSize,
      bold: row % 2 === 1,
    });
  }
}

function boxes(parent: Node, top: number): void {
  const texts = ['左上 left', '居中 middle', '右下 right'];
  // Columns start at 24, 252 and 480, with 12 between the 216-wide boxes.
  for (const [column, align] of (['left', 'center', 'right'] as const).entries()) {
    const x = 24 + column * 228;
    parent
      .addChild(new Graphics())
      .pos(x, top)
      .roundRect(0, 0, 216, 90, 16, { fill: '#ffffff', line: '#e8cfa8', lineWidth: 3 });
    const valign = (['top', 'middle', 'bottom'] as const)[column];
    // An inset of 10 on each side leaves 196 by 70 of the box. Each column pairs one horizontal
    // with one vertical alignment, so the three texts run down a diagonal.
    put(parent, x + 10, top + 10, texts[column]!, { width: 196, height: 70, align, valign, fontSize: 26 });
  }
  parent
    .addChild(new Graphics())
    .pos(24, top + 110)
    .roundRect(0, 0, 672, 150, 16, { fill: '#ffffff', line: '#e8cfa8', lineWidth: 3 });
  // The text sits 20 inside the frame: 44 is 24 + 20, and 632 is 672 less 40.
  put(
    parent,
    44,
    top + 125,
    '狗狗们喜欢在花园里玩耍，每天都会带回新的礼物。Every dog has its own taste: some like strawberry, others chocolate，还有一些什么都吃！',
    {
      width: 632,
      wrap: true,
      fontSize: 25,
      leading: 6,
    },
  );
  put(parent, 24, top + 280, '这一行太长，字会变小 It shrinks to fit', {
    width: 300,
    overflow: 'shrink',
    fontSize: 26,
  });
}

function rich(parent: Node, top: number): void {
  // The text uses two pictures from the icons, so it is built only after their atlas has loaded.
  loadOne('game/icons.atlas', parent, () => {
    const text = parent.addChild(new RichText()).pos(24, top);
    Object.assign(text, { width: 672, fontSize: 26, color: BROWN, leading: 8 });
    text.html =
      "恭喜！<span style='color:#c2418c;font-weight:bold'>小白</span>升到了<span style='font-size:40;font-family:Game Display;" +
      "color:#e0761a'>12</span>级，获得<img src='game/icons/coin.png' width='40' height='40'>×200 和一根骨头" +
      "<img src='game/icons/bone.png' width='40' height='40'>。<br>One line may mix <b>bold</b>, " +
      "<span style='color:#3d8b2f'>colours</span> &amp; <span style='font-size:18'>sizes</span>.";
  });
}

function bitmapFonts(parent: Node, top: number): void {
  const texts = [
    { font: 'Font_gold_small', text: '+1,200', x: 24 },
    { font: 'font_crown3', text: 'x5', x: 184 },
    { font: 'font_pet_2', text: 'aa5,000', x: 284 },
    { font: 'font_combo', text: '2l', x: 460 },
  ];
  // Each label waits for its own font. The fonts may finish in any order, since x comes from the
  // table and not from the order of arrival.
  for (const { font, text, x } of texts) {
    registerBitmapFont(font, `game/bitmap_font/${font}.fnt`, parent, () =>
      put(parent, x, top, text, { font, height: 80, valign: 'middle' }),
    );
  }
}
