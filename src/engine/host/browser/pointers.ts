import type { HostPointer } from '../Host';

const KINDS: Record<string, HostPointer['kind']> = {
  pointerdown: 'down',
  pointermove: 'move',
  pointerup: 'up',
  pointercancel: 'cancel',
};

/** Pixels for the units in which a wheel may report: pixels, lines, pages. */
const WHEEL_UNITS = [1, 32, 600];

/** Reports touches and the mouse on the canvas; what began there is followed beyond its edge. */
export function watchPointers(canvas: HTMLCanvasElement, moved: (pointer: HostPointer) => void): void {
  const report = (event: PointerEvent) => {
    // A browser merges the moves of a frame; drawings want every one.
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
    // Else the mouse events that follow a tap take the focus from the text field that it has opened.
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
