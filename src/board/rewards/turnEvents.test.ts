/*
 * Checks that turn events reach the right page method with the right backdrop, and that the board
 * gets RESUME_TURN when an awaited event can't be shown. A recording page writes its calls to
 * shown, while heard collects three kinds of notification. Both start empty for each test, so the
 * expected lists are complete and in call order.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { Node } from '#engine';
import type { UIScene } from '#scene/UIScene';
import { BaseUIView } from '#scene/view/BaseUIView';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { GetCoinAnimType } from '#ui/reward/awardPages';
import type { Candidate, DogGuess } from '../requests/eventWire';
import { type PlayerChoice, PlayerEvent } from '../requests/useItems';
import { showBigAward, showGuessEvent, showOtherEvent, turnEventPages } from './turnEvents';

let shown: unknown[];

/** Records what it is asked to show, and whether it blocks the board. */
class EventPage extends BaseUIView {
  static readonly uiView = { type: 'View' };
  blackBg = new Node();
  /**
   * The backdrop is read during the call, so it must already be set when the page is told what to
   * show. A later change isn't recorded.
   */
  private readonly note = (...what: unknown[]) => void shown.push([...what, this.blackBg.visible]);
  /**
   * A gift or trick passes its box as a number. A great trick passes the whole PlayerChoice, which
   * gets a fixed label here.
   */
  show = (type: unknown) => this.note('choice', typeof type === 'number' ? type : 'great trick');
  showGuessNameEvent = () => this.note('guess');
  showCoin = (amount: number, type: number) => this.note('coins', amount, type);
  showThousandCoin = () => this.note('thousand');
  showOtherEvent = ({ type }: { type: number }) => this.note('reward', type);
}

/**
 * Array(players) has a length but no entries, which is enough because showBigAward itself reads
 * only the list lengths. With 0 players both lists are empty.
 */
const choice = (type: PlayerEvent, players = 1): PlayerChoice => ({
  type,
  recommandList: Array<Candidate>(players),
  followList: [],
  family_member_list: [],
});

let scene: UIScene;
let heard: unknown[][];
beforeEach(() => {
  scene = testScene();
  shown = [];
  heard = recordNotifications('RESUME_TURN', 'REQ_SYNC_BASIC_INFO', 'FLY_GET_COIN');
  Object.assign(turnEventPages, { event: EventPage, superEvent: EventPage });
});
// turnEventPages is shared module state, so pages left in it would carry over to the next test.
afterEach(() => {
  scene.destroy();
  turnEventPages.event = turnEventPages.superEvent = undefined;
});

it('an interactive event covers the board, a plain reward does not', () => {
  showBigAward(choice(PlayerEvent.GIFT));
  showBigAward(choice(PlayerEvent.TRICK));
  showBigAward(choice(PlayerEvent.GREAT_TRICK));
  showGuessEvent({} as DogGuess);
  for (const type of [T.SHARE_COIN, T.AD_COIN, T.COIN, T.DOG_FOOD]) showOtherEvent({ type, amount: 30 });
  expect(shown).toEqual([
    ['choice', 1, true],
    ['choice', 2, true],
    ['choice', 'great trick', true],
    ['guess', true],
    ['coins', 30, T.SHARE_COIN, true],
    ['coins', 30, T.AD_COIN, true],
    ['coins', 30, T.COIN, false],
    ['reward', T.DOG_FOOD, false],
  ]);
  expect(heard).toEqual([]);
});

it('an event that can not be shown leads to the next turn', () => {
  showBigAward(choice(PlayerEvent.GIFT, 0));
  // Payments are unavailable here.
  showOtherEvent({ type: T.THOUSAND_COIN, amount: 1 });
  turnEventPages.event = turnEventPages.superEvent = undefined;
  showBigAward(choice(PlayerEvent.TRICK));
  showBigAward(choice(PlayerEvent.GREAT_TRICK));
  showOtherEvent({ type: T.SHARE_COIN, amount: 1 });
  // One resume is expected per call: for 0 + 0 candidates, for the unavailable payment, and for
  // the three calls after the pages are removed.
  expect([shown, heard.map(([name]) => name)]).toEqual([[], Array(5).fill('RESUME_TURN')]);
});

it('the board continues after a plain reward, which may show as text; without a reward the amounts are synced', () => {
  turnEventPages.event = undefined;
  showOtherEvent({ type: T.COIN, amount: 30 });
  showOtherEvent(undefined);
  // RESUME_TURN is recorded too, so its absence shows that the board waits for neither call.
  expect(heard).toEqual([
    ['FLY_GET_COIN', { showType: GetCoinAnimType.Crit, valueStr: '+30' }],
    ['REQ_SYNC_BASIC_INFO'],
  ]);
});
