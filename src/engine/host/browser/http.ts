/*
 * Turns the events of one XMLHttpRequest into a single answer. A received response goes to `done`
 * with its status, 404 or 500 included, while a network failure or an error during setup goes
 * there as status 0 with a message.
 */
import type { HttpRequest, HttpResponse } from '../Host';

/** Sends a request with XMLHttpRequest, which reports progress and exists in every web view. */
export function sendRequest(request: HttpRequest, done: (response: HttpResponse) => void): () => void {
  const { url, method, headers = {}, body, binary, progress } = request;
  const xhr = new XMLHttpRequest();
  const fail = (error: string) => done({ status: 0, data: null, error });
  try {
    xhr.open(method, url);
    xhr.responseType = binary ? 'arraybuffer' : 'text';
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.onload = () => done({ status: xhr.status, data: xhr.response as string | ArrayBuffer });
    xhr.onerror = () => fail('The request failed on its way.');
    if (progress) {
      // A compressed response has no known length.
      xhr.onprogress = ({ lengthComputable, loaded, total }) =>
        progress(lengthComputable && total > 0 ? loaded / total : 0);
    }
    xhr.send(body as XMLHttpRequestBodyInit | undefined);
  } catch (error) {
    // This runs before the cancel function is returned, so `done` can be called while the caller
    // doesn't have it yet.
    fail((error as Error).message);
  }
  return () => {
    // Without its handlers, a cancelled request reports nothing more.
    xhr.onload = xhr.onerror = xhr.onprogress = null;
    xhr.abort();
  };
}
