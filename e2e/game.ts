import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, inject, onTestFailed } from 'vitest';
import type { GameServer } from '#server/GameServer';
import type { RunningServer } from '#server/index';
import type { PlayerState, State } from '#server/State';
import { HOUR, startOfWeek, weekOf } from '#server/time/days';
import { skipTime } from '#server/time/index';
import { SEVEN_DAYS_OVER, SHOP_SHOWN } from '#testing/offersSeen';
import { launchChromium, PHONE, preferHeadlessShell } from '#tools/shared/chromium';
import { noteErrors } from '#tools/shared/pageErrors';
import { serveGame } from '#tools/start/serve';

/** The button of the login page. */
export const SIGN_IN = 'btnDebugLogin';
/** The knife board: a tap on it throws. */
export const BOARD = 'game/main/Game';
/** What leads through the tutorial: its finger, and a dialogue's first answer and its "tap to continue". */
export const TUTORIAL = ['finger', 'btnSure0', 'labelClick'];

/** The state of a player to whom no daily gift or offer opens by itself. */
export const greeted = () => ({
  super_shop: { ...SHOP_SHOWN },
  seven_days: structuredClone(SEVEN_DAYS_OVER),
  family_guide: { day: 0, count: 99 },
});

/** A search takes a few frames, so this is about a minute, and longer on a busy machine. */
const MOST_MISSES = 400;

/** Runs before the game is opened, for example to break a download. */
type Prepare = (page: Page) => Promise<unknown>;

export interface OpenGame {
  page: Page;
  server: GameServer;
  /** The server's state. */
  state: State;
  /** The errors that the page has reported so far. */
  errors: string[];
  /** Whether a player could tap this control now. `findControl` describes the names. */
  shows(name: string): Promise<boolean>;
  /** All texts on the screen, or on one control or page. */
  texts(name?: string): Promise<string[]>;
  /** Types into an input, whose field appears with a tap on it, and confirms. */
  write(input: string, text: string): Promise<void>;
  /** Taps whichever of the controls is there, the first named before the others, until `isDone` is true. */
  tapUntil(names: readonly string[], isDone: () => unknown): Promise<void>;
}

/** Serves the game as on a Monday at noon, whenever the tests run: no day, battle or season ends meanwhile. */
export async function serveOnMonday(client: string): Promise<RunningServer> {
  const server = await serveGame({ port: 0, client });
  const { state, time } = server.game;
  const noon = startOfWeek(weekOf(time.now()) + 1) + 12 * HOUR;
  state.transact(() => skipTime(server.game, noon - time.now()));
  return server;
}

/** Sets up a server and a browser for a test file. Returns a function that opens the built game in a new window. */
export function browserJourneys(): (prepare?: Prepare, url?: string) => Promise<OpenGame> {
  let server: RunningServer;
  let browser: Browser;
  let windows = 0;
  beforeAll(async () => {
    server = await serveOnMonday(inject('client'));
    preferHeadlessShell();
    browser = await launchChromium();
  });
  afterAll(async () => {
    await browser?.close();
    await server?.close();
  });

  return async (prepare, url = server.url) => {
    const context = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en' });
    const page = await context.newPage();
    const errors: string[] = [];
    const window = ++windows;
    noteErrors(page, errors);
    onTestFailed(async ({ task }) => {
      if (page.isClosed()) return;
      const path = `dist/test/${task.id}_${window}.png`;
      await page.screenshot({ path });
      console.error(`The screen at the failure: ${path}`, errors);
    });
    await prepare?.(page);
    await page.goto(url);
    return { page, errors, server: server.game, state: server.game.state, ...controlsOf(page) };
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

function controlsOf(page: Page): Pick<OpenGame, 'shows' | 'texts' | 'write' | 'tapUntil'> {
  const find = async (names: readonly string[]) => {
    await page.waitForFunction(() => 'locate' in globalThis);
    return page.evaluate((wanted) => locate(wanted), names);
  };
  const controls = {
    shows: async (name: string) => (await find([name])) !== undefined,
    texts: (name?: string) => page.evaluate((wanted) => readTexts(wanted), name),
    async write(input: string, text: string) {
      const field = page.locator('input:focus');
      await controls.tapUntil([input], () => field.count());
      await field.fill(text);
      await field.press('Enter');
    },
    async tapUntil(names: readonly string[], isDone: () => unknown) {
      for (let misses = 0; !(await isDone()); ) {
        const point = await find(names);
        misses = point ? 0 : misses + 1;
        if (misses > MOST_MISSES) throw new Error(`None of these can be tapped: ${names.join(', ')}`);
        // The last tap may have taken effect during the search.
        if (point && !(await isDone())) await page.touchscreen.tap(point.x, point.y);
      }
    },
  };
  return controls;
}
