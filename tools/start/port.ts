import { createServer } from 'node:net';

/** The first free port from `first` on. */
export async function freePort(first: number): Promise<number> {
  for (let port = first; port < 65_536; port++) {
    if (await isFree(port)) return port;
  }
  throw new Error(`No port from ${first} on is free.`);
}

export function isFree(port: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const probe = createServer();
    probe.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' || error.code === 'EACCES') resolve(false);
      else reject(error);
    });
    probe.listen(port, () => probe.close(() => resolve(true)));
  });
}
