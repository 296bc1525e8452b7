import { ANI_FRAME_INTERVAL as F, Image, Label, type Node, type Point, Timeline } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { centreIn } from '#ui/fly/pointIn';
import { textStyles } from '#ui/kit/texts';

const FLIGHT_FRAMES = 20;
/** A fragment's icon is this much smaller than its piece. */
const ICON_SCALE = 0.4;

const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });
const centred = { anchorX: 0.5, anchorY: 0.5 };

/** Flies a glowing copy of a piece from a point of the page to its place. */
export function flyFragment(page: Node, from: Point, place: Image, landed: () => void): void {
  const { x, y } = centreIn(page, place);
  const glow = Object.assign(new Image('game/effect/glow.png'), centred, from, {
    blendMode: 'lighter' as const,
  });
  const piece = Object.assign(new Image(place.skin), centred, from, scaled(ICON_SCALE));
  page.addChild(glow);
  page.addChild(piece);
  const flight = new Timeline(page)
    .append(piece, { x, y, ...scaled(1) }, FLIGHT_FRAMES * F, 'backOut')
    .beside(glow, { x, y, ...scaled(1.5) }, FLIGHT_FRAMES * F, 'backOut');
  flight.play().once('complete', page, () => {
    glow.destroy();
    piece.destroy();
    landed();
  });
}

/** The coins that a piece paid pop up over it and fly to their counter. */
export function popCoins(page: Node, place: Node, amount: number): void {
  const { x, y } = centreIn(page, place);
  const look = { ...textStyles.number, fontSize: 40, color: '#ffe066', x, y, alpha: 0 };
  const pop = page.addChild(Object.assign(new Label(`+${amount}`), look, centred, scaled(0.7)));
  const steps = () => new Timeline(pop);
  steps()
    .append(pop, scaled(1.5), 25 * F)
    .append(pop, scaled(1), 8 * F)
    .play();
  steps()
    .append(pop, { y: y - 30 }, 20 * F, undefined, 30 * F)
    .play();
  steps()
    .append(pop, { alpha: 1 }, 35 * F)
    .append(pop, { alpha: 0 }, 10 * F, undefined, 10 * F)
    .play()
    .once('complete', page, () => pop.destroy());
  flyCoins(page, { from: place, withSound: true });
}
