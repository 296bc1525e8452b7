import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, GlowFilter, Timeline, type Touch, tween } from '#engine';
import * as ui from '#ui/pages';
import { DonutDrawingViewMediator } from './DonutDrawingViewMediator';
import { NewDonut } from './NewDonut';
import { CANVAS_SIZE, MAX_NUMBERS } from './rules';

const COLOURS = { icing: '#ff783e', glowing: '#ffffff' } as const;
const LINE_WIDTH = 14;
const GLOW_DELAY_MS = 100;
const APPEAR_MS = 200;
/** How much line is drawn between two sounds. */
const SOUND_DISTANCE = 130;

/** The sheet on which a donut is drawn with a finger, and the donut that it becomes. */
export class DonutDrawingView extends ui.game.main.Donutmaking1UI {
  static readonly mediator = DonutDrawingViewMediator;

  readonly newDonut = new NewDonut(this);
  private readonly glow = new GlowFilter('#ffcd63', 10);
  private isFinished = false;
  /** How long the line has become since the last sound, up to which point. */
  private line = { distance: 0, end: 0 };

  override init(): void {
    const { spCanvas: canvas } = this;
    canvas.lineWidth = LINE_WIDTH;
    canvas.on('press', this, this.startStroke);
    canvas.on('pressEnd', canvas, canvas.mouseUp);
    canvas.on('move', this, this.followStroke);
    canvas.on('out', canvas, canvas.mouseOut);
    canvas.on('over', canvas, canvas.mouseOver);
    super.init();
  }

  /** The drawing as the server takes it: whole numbers on the canvas, and not too many of them. */
  get points(): number[] {
    const { _points: points } = this.spCanvas;
    const step = Math.ceil(points.length / MAX_NUMBERS);
    return points
      .filter((_, i) => Math.floor(i / 2) % step === 0)
      .map((value) => Math.round(Math.min(Math.max(value, 0), CANVAS_SIZE)));
  }

  /** Shows an empty sheet. */
  startDrawing(): void {
    this.openView();
    this.spCanvas.init();
    this.spCanvas.clear();
    this.chouka2.stop();
    this.boxResult.visible = false;
    this.keepDrawing();
  }

  /** Shows the sheet with what has been drawn so far. */
  keepDrawing(): void {
    const { spCanvas: canvas } = this;
    this.isFinished = false;
    this.boxDraw.visible = canvas.visible = canvas.mouseEnabled = true;
    canvas.tint = COLOURS.icing;
    canvas.alpha = 1;
    canvas.scale(1);
    // The button appears with the first stroke.
    this.btnDoMake.alpha = canvas._points.length > 0 ? 1 : 0;
  }

  /** Lets the drawing glow and fly into the oven, and then sends the canvas's event. */
  finish(): void {
    const { spCanvas: canvas } = this;
    if (canvas._points.length === 0 || this.isFinished) return;
    this.isFinished = this.btnBack.disabled = true;
    canvas.mouseUp();
    canvas.mouseEnabled = false;
    canvas.tint = COLOURS.glowing;
    clock.once(GLOW_DELAY_MS, canvas, () => {
      canvas.filters = [this.glow];
      notify('PLAY_EFFECT', 'ui_makedonut_done');
      const grow = { scaleX: 1.2, scaleY: 1.2 };
      const shrink = { scaleX: 0.5, scaleY: 0.5, alpha: 0 };
      new Timeline(canvas)
        .append(canvas, grow, 13 * ANI_FRAME_INTERVAL, 'quadOut')
        .append(canvas, shrink, 4 * ANI_FRAME_INTERVAL)
        .once('complete', this, this.finished)
        .play();
    });
  }

  /** A page that is closing stays, for a donut that arrives just then. */
  override openView(): void {
    this.close.stop();
    super.openView();
  }

  override closeComplete(): void {
    this.visible = false;
  }

  private finished(): void {
    const { spCanvas: canvas } = this;
    this.btnBack.disabled = canvas.visible = false;
    canvas.filters = [];
    canvas.event('DRAW_DONE');
  }

  private startStroke(touch: Touch): void {
    if (this.isFinished) return;
    this.line = { distance: 0, end: this.spCanvas._points.length };
    this.spCanvas.mouseDown(touch);
    notify('PLAY_EFFECT', 'ui_draw_icing');
  }

  private followStroke(): void {
    const { line, btnDoMake } = this;
    const { _points: points } = this.spCanvas;
    // A mouse also moves without drawing.
    if (points.length === line.end) return;
    line.end = points.length;
    if (btnDoMake.alpha === 0) tween(btnDoMake, { alpha: 1 }, APPEAR_MS);
    const [x0 = 0, y0 = 0, x1 = x0, y1 = y0] = points.slice(-4);
    line.distance += Math.hypot(x1 - x0, y1 - y0);
    if (line.distance < SOUND_DISTANCE) return;
    line.distance = 0;
    notify('PLAY_EFFECT', 'ui_draw_icing');
  }
}
