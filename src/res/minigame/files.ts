/*
 * Provides the file functions of a mini-game host on top of the download cache. `send` and
 * `loadImage` both go through `open`, which picks a path and hands it to a reader together with a
 * callback for reporting that the path is unusable. The reader thus decides what counts as
 * damaged, and `open` decides what to try next. API requests skip all this and go straight to the
 * host.
 */
import type { FileHints, Host, HostImage, HttpRequest, HttpResponse } from '#engine';
import type { MiniHost } from '#platform/miniHost';
import { hostFailed } from './hostFailed';
import type { FileSystem } from './hostInterface';
import type { MiniFileMgr } from './MiniFileMgr';

const isRemote = (url: string): boolean => /^https?:/.test(url);

/**
 * Loads files and images on a mini-game host: from the package, the cache or the network, in that order. A missing or
 * damaged cached copy is downloaded again.
 */
export function miniGameFiles(
  host: MiniHost,
  system: FileSystem,
  cache: MiniFileMgr,
): Pick<Host, 'send' | 'loadImage' | 'dropFile' | 'keepsFile'> {
  /** Provides a path to try, and a new one if `failed` reports that the first is unusable. */
  function open(
    url: string,
    hints: FileHints,
    use: (path: string, failed: () => void) => void,
    missing: (code: number) => void,
    progress?: (part: number) => void,
  ): () => void {
    // Replaced when a download starts, which may be after `open` has returned. The returned
    // function therefore looks it up when called instead of returning it directly.
    let stop = () => {};
    const fetch = () => {
      // A fresh download that turns out unusable is reported as missing, not fetched again, so
      // there is at most one retry.
      const fetched = (path: string | null, code: number) =>
        path ? use(path, () => missing(0)) : missing(code);
      stop = cache.download(url, hints, fetched, progress);
    };
    const kept = isRemote(url) ? cache.pathOf(url) : url;
    if (!kept) fetch();
    else if (!isRemote(url)) use(kept, () => missing(404));
    else {
      use(kept, () => {
        // The record must go first: the cache doesn't save a URL that still has one, so the new
        // download would not be kept.
        cache.remove(url);
        fetch();
      });
    }
    return () => stop();
  }

  function send(request: HttpRequest, done: (answer: HttpResponse) => void): () => void {
    const { url, binary, priority, progress } = request;
    // Without a priority, this is an API request rather than a resource.
    if (priority === undefined) return ask(host, request, done);
    // Stopping may come too late to abort anything, for example during a file read, so late
    // results are also dropped here.
    let stopped = false;
    const end = (status: number, data: HttpResponse['data']) => {
      if (!stopped) done({ status, data });
    };
    const read = (filePath: string, failed: () => void) => {
      // Known only for files with a cache record; without one, binary data of any length is
      // accepted.
      const size = cache.sizeOf(url);
      system.readFile({
        filePath,
        ...(!binary && { encoding: 'utf8' }),
        success: ({ data }) => {
          // Empty text counts as damaged. Binary data must match the recorded size: 1,500 bytes
          // read for a record of 2,048 lead to a new download.
          const isWhole =
            typeof data === 'string' ? data !== '' : size === undefined || data.byteLength === size;
          if (isWhole) end(200, data);
          else failed();
        },
        fail: ({ errMsg }) => {
          hostFailed(13, { filePath, msg: errMsg });
          failed();
        },
      });
    };
    const stop = open(url, request, read, (code) => end(code, null), progress);
    return () => {
      stopped = true;
      stop();
    };
  }

  function loadImage(
    url: string,
    done: (image: HostImage | null) => void,
    hints: FileHints = {},
    progress?: (part: number) => void,
  ): () => void {
    const show = (path: string, failed: () => void) => {
      const image = host.createImage!();
      // The handlers are set before `src`, so that no event can be missed.
      image.onload = () => done({ width: image.width, height: image.height, pixels: image });
      image.onerror = failed;
      image.src = path;
    };
    if (!url.startsWith('data:')) return open(url, hints, show, () => done(null), progress);
    show(url, () => done(null));
    return () => {};
  }

  // `loadImage` is left out entirely on hosts that can't create images, which is what makes the
  // assertion inside it hold.
  return {
    send,
    ...(host.createImage && { loadImage }),
    dropFile: (url) => cache.remove(url),
    // Answers from the cache's records without looking at the disk.
    keepsFile: (url) => cache.pathOf(url) !== null,
  };
}

/** Sends a request that isn't for a file. */
function ask(host: MiniHost, request: HttpRequest, done: (answer: HttpResponse) => void): () => void {
  // A byte array may be a view of a larger buffer; `slice` copies just its own bytes, so that
  // `buffer` contains nothing else.
  const { url, method, headers, body, binary } = request;
  const task = host.request?.({
    url,
    method,
    header: headers,
    data: body instanceof Uint8Array ? body.slice().buffer : body,
    dataType: 'text',
    responseType: binary ? 'arraybuffer' : 'text',
    success: ({ statusCode, data }) => done({ status: statusCode, data }),
    fail: ({ errMsg }) => done({ status: 0, data: null, error: errMsg }),
  });
  // Status 0 stands for a request that got no HTTP answer, here as in `fail`.
  if (!host.request) done({ status: 0, data: null, error: 'This host sends no requests.' });
  return () => task?.abort();
}
