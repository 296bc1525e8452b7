/*
 * Draws a captioned grid of samples in which most subjects are built from shapes and text, so
 * nothing has to be loaded before drawing. `section` pairs each caption with a function that fills
 * one cell, and the position in that list decides the place in the grid. The samples of looks and
 * masks each build a new face, so a change to one leaves the others alone.
 */
import { BlurFilter, ColorFilter, Graphics, Image, Label, Node } from '#engine';

const CELL = 168;

/** Pictures, shapes, masks and filters. */
export function section(parent: Node): void {
  const cells: [string, (cell: Node) => void][] = [
    ['rect, round, circle', shapes],
    ['pie, line, poly', pies],
    ['gray', gray],
    ['dark filter', dark],
    ['blur', blur],
    ['circle mask', circleMask],
    ['pie mask', pieMask],
    ['empty mask', emptyMask],
    ['label as mask', labelMask],
    ['additive', additive],
    ['hole in its layer', hole],
    ['missing picture', missing],
  ];
  for (const [index, [name, draw]] of cells.entries()) {
    // Index 6 goes to column 2 of row 1: x 24 + 2 * 168 = 360, y 198. The extra 30 in the row
    // height leaves room for the caption.
    const cell = parent
      .addChild(new Node())
      .pos(24 + (index % 4) * CELL, Math.floor(index / 4) * (CELL + 30));
    draw(cell);
    const label = cell.addChild(new Label(name)).pos(0, 146);
    Object.assign(label, { width: 150, align: 'center', fontSize: 18, color: '#6a4127' });
  }
}

/** A dog's face of shapes, for the looks to act on. */
function face(): Node {
  // Inside the function this name hides the function itself. Later shapes cover earlier ones, so
  // the ears overlap the head, and the eyes and nose come last.
  const face = new Graphics();
  face.circle(70, 75, 55, { fill: '#f2b35d', line: '#6a4127', lineWidth: 5 });
  face.circle(25, 40, 22, { fill: '#b9743a', line: '#6a4127', lineWidth: 5 });
  face.circle(115, 40, 22, { fill: '#b9743a', line: '#6a4127', lineWidth: 5 });
  face.circle(50, 65, 7, '#3b2416').circle(90, 65, 7, '#3b2416').circle(70, 90, 11, '#e25563');
  const name = Object.assign(new Label('狗狗'), {
    font: 'Game Display',
    fontSize: 28,
    color: '#ffffff',
    stroke: 6,
    strokeColor: '#c54d15',
  });
  face.addChild(name).pos(42, 102);
  return face;
}

function shapes(cell: Node): void {
  cell
    .addChild(new Graphics())
    .rect(0, 0, 60, 60, '#7ac6ee')
    .roundRect(75, 0, 65, 60, 16, { fill: '#ffd257', line: '#6a4127', lineWidth: 4 })
    .circle(70, 105, 32, '#f07f9f');
}

function pies(cell: Node): void {
  const shape = cell
    .addChild(new Graphics())
    .circle(60, 60, 55, '#f4dfc0')
    .pie(60, 60, 55, -90, 150, '#8fcf5a');
  shape.line(0, 130, 140, 130, '#6a4127', 6).poly([110, 20, 145, 20, 128, 55], '#f07f9f');
}

function gray(cell: Node): void {
  const node = cell.addChild(face());
  node.gray = true;
}

function dark(cell: Node): void {
  // Red, green and blue are multiplied by 0.3 and alpha by 1, so a channel of 200 becomes 60 and
  // the opacity stays.
  cell.addChild(face()).filters = [new ColorFilter().setScale(0.3, 0.3, 0.3, 1)];
}

function blur(cell: Node): void {
  cell.addChild(face()).filters = [new BlurFilter(4)];
}

function circleMask(cell: Node): void {
  // Covers 20 to 120 on both axes, which cuts away most of the ears.
  cell.addChild(face()).mask = new Graphics().circle(70, 70, 50);
}

function pieMask(cell: Node): void {
  // Spans 270 degrees and so leaves out a quarter. A radius of 100 reaches past the corners of a
  // 140 square, which are 99 from its centre.
  cell.addChild(face()).mask = new Graphics().pie(70, 70, 100, -90, 180);
}

function emptyMask(cell: Node): void {
  // A mask with nothing drawn in it is a different case from no mask at all.
  cell.addChild(face()).mask = new Graphics();
}

function labelMask(cell: Node): void {
  // The mask is a single large character; the two colours behind it show which part of the picture
  // comes through.
  const mask = Object.assign(new Label('狗'), { font: 'Game Display', fontSize: 130 });
  cell.addChild(new Graphics().rect(0, 0, 140, 140, '#f07f9f').pie(70, 70, 110, 0, 180, '#7ac6ee')).mask =
    mask;
}

function additive(cell: Node): void {
  cell.addChild(new Graphics()).rect(0, 0, 140, 140, '#35506b').circle(50, 70, 40, '#804020');
  // Where the circles overlap, the channels add up: #804020 and #205080 give #a090a0. No sum
  // passes ff, so nothing is clipped.
  const light = cell.addChild(new Graphics()).circle(90, 70, 40, '#205080');
  light.blendMode = 'lighter';
}

function hole(cell: Node): void {
  cell.addChild(face());
  const shade = cell.addChild(new Node());
  shade.addChild(new Graphics()).rect(0, 0, 140, 140, { fill: '#000000', alpha: 0.7 });
  // Erases what is drawn under it, so it has to follow the dark panel.
  shade.addChild(new Graphics().circle(70, 75, 40)).blendMode = 'destination-out';
}

function missing(cell: Node): void {
  // The size is given by hand because a picture that doesn't load has none of its own.
  cell.addChild(new Image('game/nothing/here.png')).size(140, 130);
}
