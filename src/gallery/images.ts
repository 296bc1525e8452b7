/*
 * Lays out a captioned grid of samples for the engine's pictures, shapes, masks, filters, blend
 * modes and animations. `section` waits for its atlases, then walks the `cells` table and hands
 * each entry a node of its own, so an entry draws in local coordinates from its cell's corner.
 * Many entries take the same named dog's head and change one thing on it, which makes them easy to
 * compare. The table stands below `section` in the source, but it is read only once loading is
 * done.
 */
import {
  ColorFilter,
  DrawableCanvas,
  FrameAnimation,
  GlowFilter,
  Graphics,
  getTexture,
  Image,
  Label,
  loadAll,
  Node,
  OutlineShaderSprite,
  RenderTarget,
  Touch,
} from '#engine';

const DOG = 'game/dogheads/1003.png';
const CELL = 168;

type Draw = (cell: Node) => unknown;

/** Images and shapes with every visual effect, each with a caption. */
export function section(parent: Node): void {
  // The size is set before loading because `showSection` reads the page's height as soon as this
  // returns. Six rows of 196 fit in 1176; the nineteen entries fill five.
  parent.size(720, 1176);
  const atlases = ['common', 'dogheads', 'dogs', 'dogwalk', 'icons', 'effect'];
  loadAll(
    atlases.map((name) => `game/${name}.atlas`),
    parent,
    () => {
      for (const [index, [name, draw]] of cells.entries()) {
        // Four to a row: index 5 lands in column 1 of row 1, at x 24 + 168 = 192 and y 196.
        const cell = parent.addChild(new Node()).pos(24 + (index % 4) * CELL, Math.floor(index / 4) * 196);
        draw(cell);
        const label = cell.addChild(new Label(name)).pos(0, 148);
        Object.assign(label, { width: 150, align: 'center', fontSize: 18, color: '#6a4127' });
      }
    },
  );
}

/** A dog's head with a name on it, to apply the effects to. */
function dog(cell: Node): Image {
  // The name is a child of the head, not of the cell, so it moves with the head.
  const head = cell.addChild(new Image(DOG)).pos(5, 0);
  head.size(140, 140);
  const name = head.addChild(new Label('狗狗')).pos(42, 106);
  Object.assign(name, {
    font: 'Game Display',
    fontSize: 28,
    color: '#ffffff',
    stroke: 6,
    strokeColor: '#c54d15',
  });
  return head;
}

const cells: [name: string, draw: Draw][] = [
  [
    'shapes',
    (cell) => {
      const shapes = cell.addChild(new Graphics());
      shapes.rect(0, 0, 60, 60, '#7ac6ee');
      shapes.roundRect(75, 2, 62, 56, 16, { fill: '#ffd257', line: '#6a4127', lineWidth: 4 });
      shapes.circle(35, 100, 32, '#f07f9f').poly([80, 130, 140, 130, 110, 75], '#8fcf5a');
    },
  ],
  [
    'pie and line',
    (cell) => {
      const clock = cell.addChild(new Graphics());
      clock
        .circle(70, 62, 58, '#f4dfc0')
        .pie(70, 62, 58, -90, 150, '#8fcf5a')
        .line(10, 135, 130, 135, '#6a4127', 6);
    },
  ],
  [
    'nine slices',
    (cell) => {
      const frame = cell.addChild(new Image('game/common/panel.png')).size(140, 140);
      // Margins of 30 on each side keep the corners unstretched and leave a middle of 80 by 80 to
      // stretch.
      frame.sizeGrid = '30,30,30,30';
    },
  ],
  ['stretched', (cell) => dog(cell).size(150, 90)],
  ['gray', (cell) => Object.assign(dog(cell), { gray: true })],
  ['tint', (cell) => Object.assign(dog(cell), { tint: '#8fc8ff' })],
  [
    'darkened',
    (cell) => Object.assign(dog(cell), { filters: [new ColorFilter().setScale(0.3, 0.3, 0.3, 1)] }),
  ],
  ['circle mask', (cell) => Object.assign(dog(cell), { mask: new Graphics().circle(70, 70, 50) })],
  ['pie mask', (cell) => Object.assign(dog(cell), { mask: new Graphics().pie(70, 70, 100, -90, 180) })],
  ['empty mask', (cell) => Object.assign(dog(cell), { mask: new Graphics() })],
  [
    'image as mask',
    (cell) => {
      const colors = cell
        .addChild(new Graphics())
        .rect(0, 0, 150, 140, '#f07f9f')
        .pie(70, 70, 110, 0, 180, '#7ac6ee');
      colors.mask = new Image('game/icons/bone.png').size(150, 140);
    },
  ],
  [
    'lighter',
    (cell) => {
      cell.addChild(new Graphics()).roundRect(0, 0, 150, 140, 12, '#35506b');
      // The blend adds the head's colours to what lies under it, so the panel has to be drawn
      // first.
      dog(cell).blendMode = 'lighter';
    },
  ],
  [
    'hole in a shade',
    (cell) => {
      dog(cell);
      const shade = cell.addChild(new Node());
      shade.addChild(new Graphics()).roundRect(0, 0, 150, 140, 12, { fill: '#000000', alpha: 0.7 });
      // This blend erases what is already drawn where the circle falls, so the circle must come
      // after the dark panel.
      shade.addChild(new Graphics().circle(75, 75, 42)).blendMode = 'destination-out';
    },
  ],
  [
    'outline',
    (cell) => {
      const outline = cell.addChild(new OutlineShaderSprite()).pos(-5, -10);
      // The texture is there only because `section` loads the dogheads atlas before it draws;
      // dropping that atlas breaks this line.
      outline.init(getTexture(DOG)!);
      outline.lightColor = '#22b8ff';
    },
  ],
  ['glow', (cell) => Object.assign(dog(cell), { filters: [new GlowFilter('#ffcd63', 10)] })],
  [
    'drawn twice',
    (cell) => {
      const source = new Node();
      dog(source);
      const target = new RenderTarget(150, 140).draw(source);
      // The source never joins the page. Once it is drawn into the target it can go, since both
      // copies show the target's texture, each at half its size.
      source.destroy();
      for (const x of [0, 75]) {
        const copy = cell.addChild(new Image()).pos(x, 35);
        copy.showTexture(target.texture);
        copy.size(75, 70);
      }
    },
  ],
  [
    'frames',
    (cell) => {
      const walk = cell.addChild(new FrameAnimation()).size(150, 140);
      walk.load('game/dogwalk.atlas');
      walk.interval = 80;
      walk.play(0, true);
    },
  ],
  [
    'skeleton',
    (cell) => {
      // This local `dog` hides the function of the same name inside the entry.
      const dog = cell.addChild(new FrameAnimation()).pos(75, 135).scale(0.45);
      dog.load('game/ani/parkDog.ani', undefined, undefined, 'game/park.atlas');
      dog.play(0, true);
    },
  ],
  [
    'drawn by hand',
    (cell) => {
      const canvas = cell.addChild(new DrawableCanvas()).size(150, 140);
      const draw = (type: 'press' | 'move', x: number) => {
        // Touches carry stage coordinates, so the cell must already be in place. The wave stays
        // between y 40 and 100; x 20 gives about 94.
        const { x: stageX, y: stageY } = canvas.localToGlobal({ x, y: 70 + 30 * Math.sin(x / 9) });
        return new Touch(type, stageX, stageY, 0);
      };
      // A stroke needs this order: press, moves, release. The moves run from x 22 to 124 in steps
      // of 6.
      canvas.mouseDown(draw('press', 20));
      for (let x = 22; x < 130; x += 6) canvas.mouseMove(draw('move', x));
      canvas.mouseUp();
    },
  ],
];
