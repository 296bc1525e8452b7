import { FrameAnimation, type Handler, type Node, type Point, Timeline } from '#engine';
import { ResManager } from '#res/ResManager';
import { around } from './burst';

const COIN_ATLAS = 'gold.atlas';

/** Where a coin starts, spreads to and lands. */
interface CoinPath {
  from: Point;
  over: Point;
  to: Point;
}

/** The fraction of the flight spent spreading. */
const SPREAD = 0.3;

/** A spinning coin: it bursts out of a point, hangs in the air for a moment and is pulled to its counter. */
export class SingleGoldCoinAni extends FrameAnimation {
  /** True from the start of a flight until the coin is set up for the next one. */
  playingMove = false;
  private path: CoinPath | null = null;
  private endCall: Handler | null = null;

  constructor() {
    super();
    this.skewX = around(5);
    this.skewY = around(5);
    this.load(ResManager.getResDir(COIN_ATLAS));
  }

  updateCoinProps(path: CoinPath): void {
    this.path = path;
    this.playingMove = false;
    this.visible = true;
    this.alpha = 0;
    this.pos(path.from.x, path.from.y);
  }

  playRandomSpin(): void {
    this.play(Math.floor(Math.random() * this.frames), true);
  }

  /** Runs when the coin has landed. */
  setEndCall(call: Handler | null): void {
    this.endCall = call;
  }

  playMove(flyDur: number): void {
    if (this.playingMove || this.destroyed || !this.path) return;
    this.playingMove = true;
    flight(this, this.path, flyDur).once('complete', this, this.land).play();
  }

  private land(): void {
    this.stop();
    this.visible = false;
    this.endCall?.run();
  }
}

function flight(coin: Node, { over, to }: CoinPath, ms: number): Timeline {
  const lean = around(5);
  const turn = Math.sign(lean) * 10 * Math.random();
  coin.rotation = lean;
  coin.scale(0.6);
  const spread = { ...over, rotation: lean + SPREAD * turn, alpha: 1, scaleX: 1, scaleY: 1 };
  const landing = { ...to, rotation: lean + turn, scaleX: 0.8, scaleY: 0.8 };
  return new Timeline(coin)
    .append(coin, spread, SPREAD * ms, 'quartOut')
    .append(coin, landing, ms, 'quintIn');
}
