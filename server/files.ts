/*
 * Builds an HTTP handler that answers from a list of folders and hands the rest to a fallback. The
 * request's URL is first reduced to a plain path, then looked up folder by folder, and the file
 * found gives the headers. A compressed copy is sent if one can be had, otherwise the file itself
 * is streamed. HEAD requests get the same headers without a body.
 */
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { compressed } from './compressed';

/**
 * Looked up by extension; a file whose extension is not listed goes out as
 * `application/octet-stream`.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.woff2': 'font/woff2',
};

/** File names that change with their content, and can be cached permanently: eight hexadecimal digits before the extension, or a bundler's hash. */
const VERSIONED = /[0-9a-f]{8}\.\w+$|^\/assets\//;

export type Handler = (request: IncomingMessage, response: ServerResponse) => unknown;

/** Serves a file from the first folder that has it. `otherwise` handles all other requests. */
export function serveFiles(folders: string[], otherwise: Handler = notFound): Handler {
  return async (request, response) => {
    const path = pathOf(request);
    const found = path === undefined ? undefined : await find(folders, path);
    // A malformed path and a missing file end up here alike, before anything has been written, so
    // `otherwise` is free to send its own status and headers.
    if (!found || path === undefined) return otherwise(request, response);
    const { file, size, changed } = found;
    const headers = {
      'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
      'cache-control': VERSIONED.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
    };
    // Compression is optional: if it fails, the error becomes null and the plain file is sent
    // instead.
    const small = await compressed(file, changed, String(request.headers['accept-encoding'])).catch(
      () => null,
    );
    if (small) {
      response.writeHead(200, {
        ...headers,
        'content-length': small.data.length,
        'content-encoding': small.encoding,
      });
      return response.end(request.method === 'HEAD' ? undefined : small.data);
    }
    response.writeHead(200, { ...headers, 'content-length': size });
    if (request.method === 'HEAD') return response.end();
    // The status and length have already been sent, so a read error can't become an error reply.
    // Closing the connection shows the client that the body is incomplete; `pipe` alone would
    // leave it open.
    createReadStream(file)
      .on('error', () => response.destroy())
      .pipe(response);
  };
}

function notFound(_: IncomingMessage, response: ServerResponse): void {
  response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
}

/** The requested path, which can't leave the served folders. Undefined if it is malformed. */
function pathOf({ url = '/' }: IncomingMessage): string | undefined {
  try {
    // Decoding comes before normalizing, so that encoded dots are resolved too: `/a/%2e%2e/b?x=1`
    // becomes `/b`. A broken escape such as `%zz` throws, which makes the path undefined.
    const path = normalize(decodeURIComponent(url.split('?', 1)[0] ?? '/'));
    if (!path.startsWith('/') || path.includes('\0')) return undefined;
    return path.endsWith('/') ? `${path}index.html` : path;
  } catch {
    return undefined;
  }
}

interface Found {
  file: string;
  size: number;
  changed: number;
}

/**
 * The order of the folders decides which file wins when several have the path. A failed `stat`
 * counts as not found, and directories are passed over.
 */
async function find(folders: string[], path: string): Promise<Found | undefined> {
  for (const folder of folders) {
    const file = join(folder, path);
    const stats = await stat(file).catch(() => undefined);
    if (stats?.isFile()) return { file, size: stats.size, changed: stats.mtimeMs };
  }
}
