import { notify } from '#core/GameFacade';
import { clock, Image, Node, type Point, Timeline } from '#engine';
import { BURST, type FlyBody } from './burst';
import { pulse } from './pulse';

export interface ItemFlyBody extends FlyBody {
  /** The images' scale on arrival, relative to `itemScale`. */
  endScaleX?: number;
  endScaleY?: number;
}

const EXPAND_RADIUS = 50;
const EXPAND_MS = 300;
const [FEW_MIN_MS, FEW_MAX_MS] = [700, 1100];
const PULSE_AFTER = 700;
/** Scales all durations, and makes each image spread this much slower than the previous one. */
const SLOWER = 1.2;

/** One image's flight: the point it spreads to, the flight time from there, and the final part in which it fades. */
interface Flight {
  over: Point;
  ms: number;
  fade: number;
}

/** Item images that fly to a counter one after another. Destroys itself when all have arrived. */
export class ItemAniSprite extends Node {
  constructor(
    private readonly body: ItemFlyBody,
    private readonly skin: string,
  ) {
    super();
    const { itemNum, endNode } = body;
    const timeline = new Timeline(this);
    const flights = itemNum < 5 ? this.few(itemNum) : this.many(itemNum);
    for (const [i, flight] of flights.entries()) {
      this.addImage(timeline, flight, EXPAND_MS * SLOWER ** (i + 1));
    }
    timeline.once('complete', this, this.arrived).play();
    if (endNode) clock.once(PULSE_AFTER, this, pulse, endNode, 1.3, 6);
    notify('PLAY_EFFECT', 'ui_bluestar_come');
  }

  /** At most ten images are shown. */
  private many(count: number): Flight[] {
    const { startX, startY, fadeScale = 0.3 } = this.body;
    const scale = this.body.itemScale || 1;
    const [offScaleX, offScaleY] = [this.body.offScaleX || 0.5, this.body.offScaleY || 1];
    return BURST.slice(0, count).map(({ x, y, ms }) => ({
      over: { x: startX + x * scale * offScaleX, y: startY + y * scale * offScaleY },
      ms: SLOWER * ms,
      fade: SLOWER * ms * fadeScale,
    }));
  }

  private few(count: number): Flight[] {
    const { startX, startY } = this.body;
    const flights: Flight[] = [];
    for (let i = 0; i < count; i++) {
      const longer = i && ((FEW_MAX_MS - FEW_MIN_MS) * i) / (count - 1);
      const ms = (flights.at(-1)?.ms ?? FEW_MIN_MS) + longer;
      flights.push({
        over: { x: startX + EXPAND_RADIUS * Math.random(), y: startY + EXPAND_RADIUS * Math.random() },
        ms: SLOWER * ms,
        fade: SLOWER * Math.floor(ms / 3),
      });
    }
    return flights;
  }

  private addImage(timeline: Timeline, { over, ms, fade }: Flight, spreadMs: number): void {
    const { startX, startY, destX, destY } = this.body;
    const scale = this.body.itemScale || 1;
    // Perspective: images grow when flying down and shrink when flying up.
    const near = (destY > startY ? 1.4 : 0.6) * scale;
    const [endX, endY] = [near * (this.body.endScaleX || 1), near * (this.body.endScaleY || 1)];
    const image = this.addChild(new Image(this.skin));
    image.pos(startX, startY).scale(scale / 2).alpha = 0;
    const at = (start: number) => start - timeline.cursor;
    timeline
      .append(image, { ...over, alpha: 1, scaleX: scale, scaleY: scale }, spreadMs, 'circOut', at(0))
      .append(image, { x: destX, y: destY, scaleX: endX, scaleY: endY }, ms, 'quartInOut', at(spreadMs))
      .append(image, { alpha: 0 }, fade, 'linearNone', at(spreadMs + ms - fade));
  }

  private arrived(): void {
    notify('PLAY_EFFECT', 'ui_bluestar_end');
    notify('GOLDCOINANI_COMPLETE');
    this.destroy();
  }
}
