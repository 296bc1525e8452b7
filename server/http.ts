import type { IncomingMessage, RequestListener } from 'node:http';
import type { Handler } from './files';
import type { GameServer } from './GameServer';
import { Refused } from './refusals';

const LARGEST_BODY = 4_000_000;

/** Answers a feature's routes, and everything else with the built files. */
export function httpListener(server: GameServer, files: Handler): RequestListener {
  return (request, response) => {
    const route = server.routes.get(request.url?.split('?', 1)[0] ?? '');
    if (!route) return void files(request, response);
    readText(request)
      .then(
        (text) => {
          const answer = JSON.stringify(route(parsed(text), server, request, text));
          response.writeHead(200, { 'content-type': 'application/json; charset=utf-8' }).end(answer);
        },
        (error: Error) => response.writeHead(400).end(error.message),
      )
      .catch((error: Error) => {
        if (error instanceof Refused) return response.writeHead(403).end(error.reason);
        server.log(`${request.url} failed: ${error.stack}`);
        response.writeHead(500).end();
      });
  };
}

async function readText(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new Error('too much data');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
}

/** JSON where it is, else the text itself. */
function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
