import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import type { GameServer } from '#server/GameServer';
import type { RunningServer } from '#server/index';
import type { PlayerState, State } from '#server/State';
import { launchChromium, PHONE } from '#tools/shared/chromium';
import { noteErrors } from '#tools/shared/pageErrors';
import { serveGame } from '#tools/start/serve';

/** Runs before the game is opened, for example to break a download. */
type Prepare = (page: Page) => Promise<unknown>;

export interface OpenGame {
  page: Page;
  server: GameServer;
  /** The server's state. */
  state: State;
  /** The errors that the page has reported so far. */
  errors: string[];
  /** Taps a point, given as fractions of the screen's width and height, repeatedly until `isDone` is true. */
  tapUntil(x: number, y: number, isDone: () => unknown): Promise<void>;
  /** The same with several points, one after another. */
  tapInTurn(points: readonly (readonly [x: number, y: number])[], isDone: () => unknown): Promise<void>;
}

/** Sets up a server and a browser for a test file. Returns a function that opens the built game in a new window. */
export function browserJourneys(): (prepare?: Prepare, url?: string) => Promise<OpenGame> {
  let server: RunningServer;
  let browser: Browser;
  beforeAll(async () => {
    server = await serveGame({ port: 0, client: 'dist/client' });
    browser = await launchChromium();
  });
  afterAll(async () => {
    await browser?.close();
    await server?.close();
  });

  return async (prepare, url = server.url) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true });
    const page = await context.newPage();
    const errors: string[] = [];
    noteErrors(page, errors);
    await prepare?.(page);
    await page.goto(url);
    const tapInTurn = tapping(page);
    const tapUntil: OpenGame['tapUntil'] = (x, y, isDone) => tapInTurn([[x, y]], isDone);
    return { page, errors, server: server.game, state: server.game.state, tapUntil, tapInTurn };
  };
}

/** Has the game open with an account name filled in. */
export function withAccount(userId: string): Prepare {
  return (page) =>
    page.addInitScript(`localStorage.setItem('CONNECT_INFO', '${JSON.stringify({ userId })}')`);
}

/** The player who last signed up without typing an account name. */
export function guestOf(state: State): PlayerState | undefined {
  return [...state.allPlayers()].findLast(({ user_id }) => /^pup\d+$/.test(user_id));
}

function tapping(page: Page): OpenGame['tapInTurn'] {
  return async (points, isDone) => {
    for (let i = 0; !(await isDone()); i++) {
      const [x, y] = points[i % points.length]!;
      await page.touchscreen.tap(x * PHONE.width, y * PHONE.height);
      await page.waitForTimeout(300);
    }
  };
}
