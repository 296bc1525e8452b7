type Collect = (options: { type: 'major'; execution: 'sync'; flavor: 'last-resort' }) => void;

/** The heap's size in bytes after a full garbage collection. */
export function heap(): number {
  const { gc } = globalThis as unknown as { gc: Collect };
  gc({ type: 'major', execution: 'sync', flavor: 'last-resort' });
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}
