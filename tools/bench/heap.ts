type Collect = (options: { type: 'major'; execution: 'sync'; flavor: 'last-resort' }) => void;

/** The bytes in use once everything unreachable is gone. */
export function heap(): number {
  const { gc } = globalThis as unknown as { gc: Collect };
  gc({ type: 'major', execution: 'sync', flavor: 'last-resort' });
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}
