import { HEIGHT, WIDTH } from '#content/art/story/size';
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { box, button, image, label, move, moved, type Piece, type Props, scaled, timeline } from '#ui/kit';
import { change, group, type Motion, Stage } from './layout/actors';
import { scenes } from './layout/scenes';

export const path = 'game/NovicePlot';
export const bundle = 'NovicePlot';
export const inline = true;

const [LEFT, TOP] = [32, 150];
/** Beyond the edges of any screen. */
const FAR = 1500;
const CAPTION = 1;
/** The first ids of the scenes' boxes and of their paw prints. */
const [SCENE, PAW] = [10, 20];
const FADE_FRAMES = 24;
const SCENE_FRAMES = 135;

const stage = new Stage();
const shownFrom = (index: number, value: boolean) => [
  { index: 0, value: true },
  { index, value, tween: false },
];

/** Each scene fades in over the one before, and slowly comes closer. */
const pages = Object.entries(scenes).map(([name, actors], i) => {
  const acts: Record<number, Motion> = {
    [SCENE + i]: { visible: shownFrom(1, true), alpha: move(0, [FADE_FRAMES, 1]) },
    ...(i > 0 && { [SCENE + i - 1]: { visible: shownFrom(FADE_FRAMES, false) } }),
    [PAW + i]: { alpha: move(0.25, [12, 1]), ...scaled(move(0.4, [20, 1, 'backOut'])) },
    [CAPTION]: { alpha: change(12, 40, 0, 1) },
  };
  const middle = { x: WIDTH / 2, y: HEIGHT / 2, pivotX: WIDTH / 2, pivotY: HEIGHT / 2 };
  const picture = stage.place(group(middle, scaled(move(1, [SCENE_FRAMES, 1.03, 'quadOut'])), ...actors), acts);
  return { piece: moved(SCENE + i, box({ x: LEFT, y: TOP, visible: false }, picture)), animation: timeline(name, acts) };
});

const paper = (props: Props<'Image'>) => image('game/story/paper.png', props);

/** The page around the illustration. It hides whatever moves beyond the frame. */
const margins = [
  paper({ x: -FAR, y: -FAR, width: 720 + 2 * FAR, height: FAR + TOP }),
  paper({ x: -FAR, y: TOP + HEIGHT, width: 720 + 2 * FAR, height: FAR }),
  paper({ x: -FAR, y: 0, width: FAR + LEFT, height: 1280 }),
  paper({ x: LEFT + WIDTH, y: 0, width: FAR, height: 1280 }),
];

const pawPrint = (i: number): Piece =>
  moved(PAW + i, image('game/story/paw.png', { x: 200 + i * 64, y: 1160 + (i % 2) * 22, anchorX: 0.5, anchorY: 0.5, rotation: 90, alpha: 0.25 }));

/** The opening story, as a picture book with a trail of paw prints for its pages. */
export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    paper({ width: 720, height: 1280 }),
    ...pages.map(({ piece }) => piece),
    ...margins,
    image('game/story/frame.png', { x: LEFT - 14, y: TOP - 14, width: WIDTH + 28, height: HEIGHT + 28 }),
    moved(CAPTION, label('heading', '', { var: 'labCaption', x: 24, y: 986, width: 672, fontSize: 33, leading: 18, align: 'center', wrap: true })),
    ...pages.map((_, i) => pawPrint(i)),
    box(
      { name: 'center', width: 720, height: 1280, mouseThrough: true },
      button('secondary', ' ', { name: 'skip', var: 'btnSkip', size: 'small', x: 548, y: 56, width: 148 }),
    ),
  ],
  animations: [...pages.map(({ animation }) => animation), timeline('idle', stage.idle)],
} satisfies PageLayout<Words>;
