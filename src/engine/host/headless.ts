import { clock } from '../kernel/Clock';
import type { Host, HttpRequest, HttpResponse } from './Host';

/** The response for a URL: text, bytes, an HTTP status, a full response, or a function called for each request. */
export type HeadlessFile =
  string | Uint8Array | number | HttpResponse | ((request: HttpRequest) => HeadlessFile);

/** Files by URL, or a function that looks them up. */
export type HeadlessFiles = Record<string, HeadlessFile> | ((url: string) => HeadlessFile | undefined);

/** Serves files and images in Node.js: `useHost(headlessFiles(...))`. Responses arrive in the next frame. */
export function headlessFiles(files: HeadlessFiles): Pick<Host, 'send' | 'loadImage' | 'loadFont'> {
  const find = (url: string) => (typeof files === 'function' ? files(url) : files[url]);
  const send = (request: HttpRequest, done: (response: HttpResponse) => void) => {
    const response = () => done(responseOf(find(request.url), request));
    const owner = {};
    clock.frameOnce(1, owner, response);
    return () => clock.clearAll(owner);
  };
  return {
    send,
    loadImage: (url, done, _hints, progress) =>
      send({ url, method: 'GET', binary: true, progress }, ({ data }) =>
        done(data instanceof ArrayBuffer ? sizeOf(new Uint8Array(data)) : null),
      ),
    loadFont: (_family, _data, done) => done(true),
  };
}

function responseOf(file: HeadlessFile | undefined, request: HttpRequest): HttpResponse {
  if (typeof file === 'function') return responseOf(file(request), request);
  if (file === undefined) return { status: 404, data: null };
  if (typeof file === 'number') return { status: file, data: null };
  if (typeof file === 'object' && 'status' in file) return file;
  const { binary } = request;
  if (typeof file === 'string')
    return { status: 200, data: binary ? bufferOf(new TextEncoder().encode(file)) : file };
  return { status: 200, data: binary ? bufferOf(file) : new TextDecoder().decode(file) };
}

const bufferOf = (bytes: Uint8Array): ArrayBuffer => bytes.slice().buffer;

/** A PNG header with the given size, which is all that the headless host reads of an image. */
export function png(width: number, height: number): Uint8Array {
  const file = new Uint8Array(32);
  const view = new DataView(file.buffer);
  view.setUint32(0, 0x89504e47);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return file;
}

/** Reads the size of a PNG or JPEG from its header; null for other files. */
export function sizeOf(file: Uint8Array): { width: number; height: number } | null {
  const view = new DataView(file.buffer, file.byteOffset, file.byteLength);
  if (file.length > 24 && view.getUint32(0) === 0x89504e47) {
    return { width: view.getUint32(16), height: view.getUint32(20) };
  }
  if (file.length < 4 || view.getUint16(0) !== 0xffd8) return null;
  for (let at = 2; at + 9 < file.length; at += 2 + view.getUint16(at + 2)) {
    const marker = view.getUint8(at + 1);
    // The start-of-frame markers; 0xc4, 0xc8 and 0xcc in this range mean other things.
    if (marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)) {
      return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) };
    }
  }
  return null;
}
