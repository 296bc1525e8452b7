/*
 * Sets up one tour stop: a page with chosen frames of the shared animations side by side, so that
 * their look can be compared at a glance. The atlases load before anything is placed, and each
 * animation then freezes itself once its own file has arrived.
 */
import { FrameAnimation, Graphics, Image, Label, loadAll, Node, stage, startApp } from '#engine';
import type { TourStops } from '#tools/tour/stops';
import { ResManager } from '../ResManager';
import { EFFECT_ATLAS } from './AniProxy';

/** An animation held at one of its frames. */
function still(file: string, frame: number, x: number, y: number): Node {
  // The node is returned before its file has loaded. The frame can only be chosen afterwards, so
  // `hold` runs as the load's callback: playing jumps to the frame, stopping keeps it there.
  const animation = new FrameAnimation();
  animation.pos(x, y);
  const hold = () => {
    animation.play(frame);
    animation.stop();
  };
  animation.load(ResManager.getResDir(`ani/${file}.ani`), animation, hold);
  return animation;
}

function note(text: string, x: number, y: number): Label {
  const label = new Label();
  Object.assign(label, { text, x, y, fontSize: 20, color: '#7a3e1d' });
  return label;
}

/** The animations that all features share, frame by frame. */
async function effects(): Promise<void> {
  await startApp({ background: 0xfff1d8 });
  const page = stage.addChild(new Node());
  // All positions below assume a page 720 units wide; a stage 1080 wide scales them by 1.5.
  page.scale(stage.width / 720);
  await new Promise<void>((done) => loadAll([EFFECT_ATLAS, 'game/commonDog.atlas'], page, () => done()));
  for (const [row, frame] of [8, 24, 44, 70].entries()) {
    const top = 20 + row * 300;
    page.addChild(note(`confetti, frame ${frame}`, 250, top));
    page.addChild(still('lihuaLeft', frame, 0, top));
    page.addChild(still('lihuaRight', frame, 720, top));
  }
  page.addChild(new Graphics()).rect(0, 1140, 720, 140, '#5b3a78');
  for (const [column, frame] of [3, 8, 14].entries())
    page.addChild(still('Dianji', frame, 80 + column * 120, 1210));
  for (const [column, frame] of [10, 54].entries()) {
    const badge = page.addChild(new Image('game/commonDog/fen_ssssss.png'));
    badge.pos(430 + column * 150, 1190);
    // The badge's size is read here to centre the light, which is why its atlas is awaited first.
    const light = badge.addChild(still('SixS', frame, badge.width / 2, badge.height / 2));
    light.blendMode = 'lighter';
  }
}

export default { 'res/effects': effects } satisfies TourStops;
