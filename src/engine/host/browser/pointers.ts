import type { HostPointer } from '../Host';

const KINDS = {
  pointerdown: 'down',
  pointermove: 'move',
  pointerup: 'up',
  pointercancel: 'cancel',
} as const;

/** Reports touches and the mouse on the canvas; what began there is followed beyond its edge. */
export function watchPointers(canvas: HTMLCanvasElement, moved: (pointer: HostPointer) => void): void {
  const report = (event: PointerEvent) => {
    moved({
      kind: KINDS[event.type as keyof typeof KINDS],
      id: event.pointerId,
      x: event.clientX,
      y: event.clientY,
      button: Math.max(0, event.button),
    });
  };
  canvas.addEventListener('pointerdown', report);
  for (const type of ['pointermove', 'pointerup', 'pointercancel'] as const) addEventListener(type, report);
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}
