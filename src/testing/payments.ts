import { tap } from '#engine/input/testing';
import { TestPaymentView } from '#market/testPayment/TestPaymentView';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import { httpOf } from './hosts/billing';
import type { TestGame } from './testGame';
import { useContent } from './testScene';

/** Long enough for a sheet to open or close, and for the goods to arrive. */
const SETTLE_MS = 500;

/** Lets the player of a `testGame` order for money, as on the local page. */
export function allowPayments(game: TestGame): void {
  useContent((url) => (url.startsWith('/sdk/') ? httpOf(() => game.server)(url) : undefined));
  useTestPayment(sdkPlatform()!);
}

/** Pays for the order that has just been started, and waits for its goods. */
export const payOrder = (game: TestGame): void => answerSheet(game, 'btnPay');

export const cancelOrder = (game: TestGame): void => answerSheet(game, 'btnCancel');

function answerSheet(game: TestGame, button: 'btnPay' | 'btnCancel'): void {
  game.until(() => findView(TestPaymentView) !== null);
  game.advance(SETTLE_MS);
  tap(findView(TestPaymentView)![button]);
  game.advance(SETTLE_MS);
}
