import { expect, test, vi } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { stage } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { onError } from '#engine/kernel/errors';
import { GameLogger } from '#log/GameLogger';
import { useTestAd } from '#market/testAd/testAd';
import { sdkPlatform } from '#platform/sdkPlatform';
import { allowPayments } from '../payments';
import { useTeamService } from '../teamService';
import { useServerTables } from '../testConnection';
import { openLogin } from '../testGame';
import { useSeed } from '../useSeed';
import type { Account } from './accounts';
import { allPages } from './allPages';
import { shareWithFriends } from './friends';
import { Journal } from './Journal';
import { Monkey } from './Monkey';

const TAPS = Number(process.env.TAPS ?? 150);
const SEED = Number(process.env.SEED ?? 1);

/**
 * Declares the test in which the monkey plays an account. Use it once per file: a run only repeats from its seed in a
 * client that has run nothing else.
 */
export function testMonkey(account: Account): void {
  test('random taps break nothing', { timeout: 30_000 + TAPS * 500 }, async () => {
    useSeed(SEED);
    const journal = new Journal(SEED);
    reportErrors(journal);
    stage.on('pageOpening', journal, (Page) => journal.pages.add(Page.name));
    const board = SEED % 2 ? 'levels' : 'classic';
    const game = await account({ asShipped: true, neighbours: true, seed: SEED, board });
    openLogin(game);
    useServerTables(game);
    ConfProxy.needPullConf = false;
    allowPayments(game);
    useTestAd(sdkPlatform()!);
    useTeamService(game.server!);
    shareWithFriends(game);

    new Monkey(game, journal, SEED).play(TAPS);

    takeErrors(); // the journal has them, with the actions before each
    if (process.env.TAPS) {
      const unopened = allPages().filter((page) => !journal.pages.has(page));
      process.stdout.write(`${journal.taps} taps on ${[...journal.pages].sort().join(' ')}\n`);
      process.stdout.write(`Never opened: ${unopened.join(' ')}\n`);
    }
    if (journal.findings.length > 0) expect.fail(journal.findings.join('\n\n'));
  });
}

/** Reports whatever client or server throw or log as an error. */
function reportErrors(journal: Journal): void {
  onError((error) => journal.report(String((error as Error).stack ?? error)));
  vi.spyOn(console, 'error').mockImplementation((message) => journal.logged(message));
  vi.spyOn(GameLogger, 'LogError').mockImplementation((message) => journal.logged(message));
}
