import { createServer } from 'node:net';

/** The first free port from `first` on. */
export async function freePort(first: number): Promise<number> {
  for (let port = first; port < 65_536; port++) {
    if (await isFree(port)) return port;
  }
  throw new Error(`No port from ${first} on is free.`);
}

/** `localhost` may resolve to either loopback address, so the port must be free on both. */
export async function isFree(port: number): Promise<boolean> {
  return (await isFreeOn('127.0.0.1', port)) && isFreeOn('::1', port);
}

function isFreeOn(host: string, port: number): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const probe = createServer();
    probe.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' || error.code === 'EACCES') resolve(false);
      else if (error.code === 'EADDRNOTAVAIL' || error.code === 'EAFNOSUPPORT')
        resolve(true); // no IPv6
      else reject(error);
    });
    probe.listen(port, host, () => probe.close(() => resolve(true)));
  });
}
