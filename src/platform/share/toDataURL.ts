import { httpGet } from '#engine';
import { toBase64 } from '#util/crypt/bytes';

/** Downloads an image as a Base64 data URL. `done` receives null if the download fails. */
export function toDataURL(url: string, done: (dataUrl: string | null) => void): void {
  if (/^data:/.test(url)) return done(url);
  const type = /\.png$/.test(url) ? 'image/png' : 'image/jpeg';
  const encode = (data: unknown) => `data:${type};base64,${toBase64(new Uint8Array(data as ArrayBuffer))}`;
  httpGet(url, {}, ({ ok, data }) => done(ok ? encode(data) : null), { binary: true });
}
