import type { IncomingMessage } from 'node:http';
import { Refused } from './refusals';

const LOCAL_ADDRESS = /^(::1|(::ffff:)?127\.[\d.]+)$/;
const LOCAL_NAME = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/**
 * Refuses a request that comes from another machine. The name that was asked for counts as well: another site may have
 * its name point here.
 */
export function onlyLocal({ socket, headers }: IncomingMessage): void {
  const isLocal = LOCAL_ADDRESS.test(socket.remoteAddress ?? '') && LOCAL_NAME.test(headers.host ?? '');
  if (!isLocal) throw new Refused('only this machine may ask');
}
