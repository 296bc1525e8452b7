type Collect = (options: { type: 'major'; execution: 'sync'; flavor: 'last-resort' }) => void;

/** The heap's size in bytes after a full garbage collection. */
export function heap(): number {
  const { gc } = globalThis as unknown as { gc: Collect };
  gc({ type: 'major', execution: 'sync', flavor: 'last-resort' });
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
}

/** Like `heap`, but without compiled code, which goes on growing for hundreds of scene changes. */
export function dataHeap(): number {
  heap();
  const spaces = (globalThis as unknown as { getV8Statistics(): Record<string, number> }).getV8Statistics();
  return ['new', 'old', 'lo'].reduce((sum, space) => sum + spaces[`${space}_space_live_bytes`]!, 0);
}
