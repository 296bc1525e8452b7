/*
 * Shows three uses of timelines on one page: looping tweens, a layout's own animation held at
 * chosen frames, and a chain of overlapping steps. The ease cards need no pictures and are built
 * at once, while the film strip and the coins wait for their atlases. The height of the card grid
 * sets where the two lower parts begin.
 */
import {
  type EaseName,
  eases,
  Graphics,
  Image,
  Label,
  type Layout,
  loadAll,
  Node,
  Timeline,
  View,
} from '#engine';

const BROWN = '#6a4127';
const CARD = { line: '#e8cfa8', lineWidth: 3, fill: '#ffffff' };
const COIN = 'game/icons/coin.png';

/** Every ease as a curve with a ball that runs along it, a page's timeline frame by frame, and a sequence of steps. */
export function section(parent: Node): void {
  const names = (Object.keys(eases) as EaseName[]).filter((name) => !name.startsWith('strong'));
  // Follows the number of eases: 20 names would make 4 rows, so the strip would start at 4 * 135 +
  // 35 = 575.
  const below = Math.ceil(names.length / 6) * 135 + 35;
  parent.size(720, below + 320);
  for (const [index, name] of names.entries()) {
    const card = parent.addChild(easeCard(name));
    card.pos(24 + (index % 6) * 113, Math.floor(index / 6) * 135);
  }
  loadAll(['game/common.atlas', 'game/icons.atlas'], parent, () => {
    filmStrip(parent.addChild(new Node()).pos(24, below));
    coins(parent.addChild(new Node()).pos(24, below + 220));
  });
}

/** Plots an ease from the lower left corner; some eases overshoot the box. */
function easeCard(name: EaseName): Node {
  const [width, height, top] = [107, 55, 28];
  const card = new Graphics().roundRect(0, 0, width, 125, 14, CARD);
  // Screen y grows downwards, so the ease is subtracted from 1. An eased 0 gives y 83, 1 gives y
  // 28, and an overshoot of 1.1 gives 22.5, above the box but still on the card.
  const place = (t: number) => ({ x: 16 + t * 75, y: top + height * (1 - eases[name](t)) });
  const steps = 48;
  for (let step = 0; step < steps; step++) {
    const [from, to] = [place(step / steps), place((step + 1) / steps)];
    card.line(from.x, from.y, to.x, to.y, '#f0a35e', 4);
  }
  caption(card, name, width, 97);

  const ball = card.addChild(new Graphics().circle(0, 0, 7, '#e25563'));
  // Gives the timeline a plain number to tween: a read returns the start, 0, and a write moves the
  // ball. As `place` applies the ease, the ball stays on the drawn curve.
  const along = {
    get t() {
      return 0;
    },
    set t(t: number) {
      ball.pos(place(t).x, place(t).y);
    },
  };
  const run = new Timeline(card).append(along, { t: 1 }, 1200).wait(300).play(0, true);
  // The timeline loops without end, so it is destroyed when its card is removed. Passing `run` as
  // the second argument gives `destroy` its `this`.
  card.on('removed', run, run.destroy);
  return card;
}

/**
 * The animation finds its nodes by `compId`: target 1 is the box and 2 is the coin. The box
 * reaches full size at frame 10, while the coin waits until frame 8 and lands at frame 20, about
 * 0.83 seconds in at 24 frames a second.
 */
const popUp: Layout = {
  type: 'View',
  props: { width: 120, height: 150 },
  child: [
    {
      type: 'Box',
      compId: 1,
      props: { var: 'window', width: 110, height: 130, x: 60, y: 75, anchorX: 0.5, anchorY: 0.5 },
      child: [
        {
          type: 'Image',
          props: { skin: 'game/common/panel_white.png', sizeGrid: '30,30,30,30', width: 110, height: 130 },
        },
        {
          type: 'Image',
          compId: 2,
          props: { skin: COIN, x: 55, y: 65, scaleX: 0.7, scaleY: 0.7, anchorX: 0.5, anchorY: 0.5 },
        },
      ],
    },
  ],
  animations: [
    {
      name: 'open',
      frameRate: 24,
      nodes: [
        {
          target: 1,
          keyframes: {
            scaleX: [
              { index: 0, value: 0.2 },
              { index: 10, value: 1, tweenMethod: 'backOut' },
            ],
            scaleY: [
              { index: 0, value: 0.2 },
              { index: 10, value: 1, tweenMethod: 'backOut' },
            ],
            alpha: [
              { index: 0, value: 0.1 },
              { index: 5, value: 1 },
            ],
          },
        },
        {
          target: 2,
          keyframes: {
            y: [
              { index: 0, value: 10 },
              { index: 8, value: 10 },
              { index: 20, value: 65, tweenMethod: 'quadIn' },
            ],
            rotation: [
              { index: 8, value: -90 },
              { index: 20, value: 0 },
            ],
          },
        },
      ],
    },
  ],
};

class PopUpUI extends View {
  static readonly uiView = popUp;
  /**
   * Must match the animation's name in the layout. `declare` emits no field, so it can't overwrite
   * with undefined what the base class has stored.
   */
  declare open: Timeline;
}

/** One page, paused at six frames of its timeline. */
function filmStrip(parent: Node): void {
  for (const [index, frame] of [1, 3, 6, 10, 15, 20].entries()) {
    const page = parent.addChild(new PopUpUI()).pos(index * 112, 0);
    page.open.goto(frame);
    caption(page, `open ${frame}`, 120, 156);
  }
}

/** Coins that hop into a row one by one: timeline steps in sequence and in parallel. */
function coins(parent: Node): void {
  const flight = new Timeline(parent);
  for (let index = 0; index < 9; index++) {
    const coin = parent.addChild(new Image(COIN));
    // Centred anchors let the coin spin about its middle.
    coin.anchorX = coin.anchorY = 0.5;
    coin.scale(0.6).pos(30, 60);
    // The sideways trip lasts 500 ms, with a rise of 250 beside it. The offset of -250 starts the
    // fall halfway through the trip instead of after it, and -350 starts a coin 150 ms after the
    // one before.
    flight
      .append(coin, { x: 110 + index * 66 }, 500, 'linearNone', -350)
      .beside(coin, { y: 10 }, 250, 'quadOut')
      .append(coin, { y: 60 }, 250, 'quadIn', -250)
      .beside(coin, { rotation: 360 }, 250);
  }
  flight.wait(800).play(0, true);
}

function caption(parent: Node, text: string, width: number, y: number): void {
  const label = Object.assign(new Label(text), { width, align: 'center', fontSize: 17, color: BROWN });
  parent.addChild(label).pos(0, y);
}
