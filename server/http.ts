/*
 * Answers HTTP requests that pass `isLocal` by calling a feature's route or serving a file. For a
 * route, the body is read and parsed first, then the route runs in a transaction, and its result
 * is sent as JSON. What is thrown decides the status: 403 for `Refused`, 400 for `Controlled` and
 * 500 for the rest.
 */
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import type { Handler } from './files';
import type { GameServer } from './GameServer';
import { isLocal, onlyLocalNotice } from './onlyLocal';
import { parseJson } from './parseJson';
import { Controlled, Refused } from './refusals';

const LARGEST_BODY = 4_000_000;

/** Serves the features' routes, and the built files for every other path. */
export function httpListener(server: GameServer, files: Handler): RequestListener {
  return async (request, response) => {
    if (!isLocal(request)) return sendText(response, 403, onlyLocalNotice(request));
    const route = server.routes.get(request.url?.split('?', 1)[0] ?? '');
    try {
      if (!route) return void (await files(request, response));
      const text = await readBody(request).catch(() => undefined);
      if (text === undefined) return sendText(response, 400, 'the body is too large or incomplete');
      const body = parseJson(text) ?? text;
      // The result is turned into JSON inside the transaction, so a failure there also undoes the
      // route's changes. A route has to be synchronous, as a promise would become `{}`.
      const json = server.state.transact(() => JSON.stringify(route(body, server, request, text)));
      response.writeHead(200, { 'content-type': 'application/json; charset=utf-8' }).end(json);
    } catch (error) {
      if (error instanceof Refused) return sendText(response, 403, error.reason);
      if (error instanceof Controlled) return sendText(response, 400, error.message);
      server.reportFailure(String(request.url), error);
      // Once the headers are out the status can't change, so the connection is cut instead.
      if (response.headersSent) response.destroy();
      else sendText(response, 500, 'server error');
    }
  };
}

function sendText(response: ServerResponse, status: number, text: string): void {
  response.writeHead(status, { 'content-type': 'text/plain; charset=utf-8' }).end(text);
}

async function readBody(request: IncomingMessage): Promise<string | undefined> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) return undefined;
    chunks.push(chunk);
  }
  // Decoded only when joined, since a character can be split between two chunks.
  return Buffer.concat(chunks).toString('utf8');
}
