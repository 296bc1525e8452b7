/*
 * Keeps at most one label of rendering figures on the stage: showing it again only moves it, and
 * hiding destroys it while the statistics go on being collected.
 */
import { stage } from '../Stage';
import { Label } from '../text/Label';
import { statistics } from './statistics';

const MB = 1024 * 1024;

let overlay: Label | null = null;

/** Shows the statistics overlay at a stage position. */
export function showStatistics(x: number, y: number): void {
  statistics.enable();
  if (!overlay) {
    overlay = new Label();
    Object.assign(overlay, { fontSize: 10, color: '#ffffff', stroke: 2, strokeColor: '#000000' });
    overlay.zOrder = Number.MAX_VALUE;
    overlay.mouseEnabled = false;
    stage.on('set_draw_call', overlay, refresh);
    stage.addChild(overlay);
    // The event comes only once a second, so the first text is set here.
    refresh.call(overlay);
  }
  overlay.pos(x, y);
}

export function hideStatistics(): void {
  overlay?.destroy();
  overlay = null;
}

function refresh(this: Label): void {
  const { fps, triangles, drawCalls, memory } = statistics;
  this.text = `${fps} fps  ${drawCalls} draws  ${triangles} triangles  ${(memory / MB).toFixed(1)} MB`;
}
