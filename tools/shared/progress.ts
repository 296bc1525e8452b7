const onTerminal = process.stdout.isTTY === true;

/** Shows what is in progress, and afterwards how long it took; prints nothing for quick work. */
export async function progress<T>(what: string, work: () => Promise<T>): Promise<T> {
  const start = performance.now();
  const seconds = () => ((performance.now() - start) / 1000).toFixed(1);
  const announce = onTerminal
    ? setInterval(() => process.stdout.write(`\r${what} ... ${seconds()} s `), 200)
    : setTimeout(() => console.log(`${what} ...`), 1500);
  try {
    return await work();
  } finally {
    clearInterval(announce);
    if (onTerminal) process.stdout.write('\r\x1b[K');
    if (performance.now() - start > 1500) console.log(`${what}: ${seconds()} s`);
  }
}
