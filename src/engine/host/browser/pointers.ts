import type { HostPointer } from '../Host';

const KINDS: Record<string, HostPointer['kind']> = {
  pointerdown: 'down',
  pointermove: 'move',
  pointerup: 'up',
  pointercancel: 'cancel',
};

/** Pixels per unit for each wheel `deltaMode`: pixels, lines, pages. */
const WHEEL_UNITS = [1, 32, 600];

/** Reports touch and mouse events on the canvas. A press is tracked even after it leaves the canvas. */
export function watchPointers(canvas: HTMLCanvasElement, moved: (pointer: HostPointer) => void): void {
  const report = (event: PointerEvent) => {
    // Browsers coalesce the moves within a frame, but finger drawing needs all of them.
    const merged = event.type === 'pointermove' ? event.getCoalescedEvents?.() : undefined;
    for (const { clientX, clientY, timeStamp } of merged?.length ? merged : [event]) {
      moved({
        kind: KINDS[event.type]!,
        id: event.pointerId,
        x: clientX,
        y: clientY,
        button: Math.max(0, event.button),
        time: timeStamp,
        hovers: event.pointerType === 'mouse',
      });
    }
  };
  canvas.addEventListener('pointerdown', (event) => {
    // Otherwise the mouse events that follow a tap would blur the text field that it just opened.
    event.preventDefault();
    report(event);
  });
  for (const type of ['pointermove', 'pointerup', 'pointercancel'] as const) addEventListener(type, report);
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  const turned = (event: WheelEvent) => {
    const unit = WHEEL_UNITS[event.deltaMode] ?? 1;
    moved({
      kind: 'wheel',
      id: -1,
      x: event.clientX,
      y: event.clientY,
      button: 0,
      time: event.timeStamp,
      hovers: true,
      wheelX: event.deltaX * unit,
      wheelY: event.deltaY * unit,
    });
  };
  canvas.addEventListener('wheel', turned, { passive: true });
}
