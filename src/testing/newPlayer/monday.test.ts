/*
 * Brings an established player into the game shortly before a week ends and again on the next
 * Monday, and looks at what opens by itself in three scenes. The visit enters board, home and yard
 * in turn, and in each one the greeting loop clears the pages and gives back their names. Those
 * names are then held against the limits on number and on offers. A further week later, the
 * unclaimed season results must have turned into mails.
 */
import { expect, test } from 'vitest';
import { OpenServerView } from '#activity/opening/OpenServerView';
import { getRunningScene } from '#core/scene/currentScene';
import { toLogin } from '#core/scene/toLogin';
import type { Node } from '#engine';
import { HomeControlView } from '#home/controlBar/HomeControlView';
import { GrowthDiaryView } from '#home/growthDiary/GrowthDiaryView';
import { MainControlView } from '#hud/control/MainControlView';
import { PopFlashSaleView } from '#market/offers/PopFlashSaleView';
import { WeekPopView } from '#market/weekCard/WeekPopView';
import { sdkPlatform } from '#platform/sdkPlatform';
import { BaseUIView } from '#scene/view/BaseUIView';
import { familiesOf, isFull } from '#server/family/families';
import { addPoints } from '#server/neighbours/rivals';
import { textReason } from '#server/refusals';
import { CALENDAR } from '#server/time/calendar';
import { DAY, HOUR, startOfWeek, WEEK, weekOf } from '#server/time/days';
import type { SeasonName } from '#server/time/seasons';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { giveDogs } from '../giveDogs';
import { testGame } from '../testGame';
import { Hands, PACES } from './Hands';
import { Plan } from './Plan';
import { usePage } from './pages/usePage';
import { sceneView, topPage } from './screen';
import { followGuide, readDialogue } from './tutorial';

/** How many pages may open by themselves on entering a scene, before the player can use it. */
const MOST = 3;
/** The pages with prices that open by themselves. */
const PRICED = [OpenServerView, GrowthDiaryView, PopFlashSaleView, WeekPopView].map(({ name }) => name);
/** When nothing has opened for so many seconds, nothing more will. */
const QUIET = 8;
const TRIES = 120;

/** The pages over the scene, without the rewards that follow from them. */
const openPages = () =>
  (getRunningScene()?.views ?? []).filter(
    (view): view is BaseUIView =>
      view instanceof BaseUIView &&
      !(view instanceof CommonGetAwardView) &&
      view.visible &&
      view.coversScene &&
      !view.closing,
  );

/** Deals with whatever opens by itself, until the scene stays free. Returns the names of those pages. */
function greet(hands: Hands): string[] {
  // This plan never gets any errands, so `take` is false throughout and the pages are used without
  // the deeds that depend on it.
  const plan = new Plan();
  const opened: string[] = [];
  // Holds the views themselves, not their names, so a page that opens again as a new view counts
  // again.
  const seen = new Set<Node>();
  for (let [tries, quiet] = [0, 0]; quiet < QUIET; tries++) {
    if (tries > TRIES) throw new Error(`There is no end to it: ${opened.join(', ')}`);
    const page = topPage();
    const open = openPages();
    const fresh = open.filter((view) => !seen.has(view)).map((view) => view.constructor.name);
    // One look may find one new page at most; two in the same look mean that they opened together.
    expect.soft(fresh.length, `at once: ${fresh.join(', ')}`).toBeLessThan(2);
    // What lies over another page follows from a tap.
    if (open.length === 1) opened.push(...fresh);
    // Views that lie over another are marked too, so they are not counted later when they are left
    // alone.
    for (const view of open) seen.add(view);
    // Anything done sets the count back to 0, so only eight idle seconds in a row end the loop.
    // Dialogues and guides come before the page beneath them.
    if (readDialogue(hands) || followGuide(hands) || (page && usePage(page, hands, plan))) quiet = 0;
    else quiet += Number(hands.wait(1000));
  }
  return opened;
}

test('a player who comes back on a Monday meets a few pages, one at a time, with one offer, and loses no reward', async () => {
  const options = { asShipped: true, neighbours: true, seed: 3 };
  const game = await testGame({ star: 300, coin: 1_000_000 }, options);
  sdkPlatform()!.payable = () => true;
  const server = game.server!;
  const hands = new Hands(() => {});
  hands.pace = PACES.practised;
  // The tap has to succeed, or a scene that was never entered would pass as one without pages.
  const walk = (way: Node | undefined) => {
    expect(hands.tap(way)).toBe(true);
    game.advance(4000);
    return greet(hands);
  };
  // The order of the properties matters: the way home starts on the board, and the way to the yard
  // starts at home.
  const visit = () => {
    toLogin();
    game.advance(4000);
    return {
      board: greet(hands),
      home: walk(sceneView(MainControlView)?.btn_home),
      yard: walk(sceneView(HomeControlView)?.btnBreed),
    };
  };
  giveDogs(game, ...['1001', '1002', '1003', '1004', '1005'].map((type) => ({ type, evaluate: 7 })));
  // Nine hours into the week after the current one. The first visit takes place three days before
  // that, so that the week turns between the two visits.
  const monday = startOfWeek(weekOf(server.time.now()) + 1) + 9 * HOUR;
  game.skip(monday - 3 * DAY - server.time.now());
  const family = familiesOf(server).find((one) => !isFull(server, one) && one.join_condition.filter === 0)!;
  game.ask('family/join_family', { family_id: family.id });
  // Clears what opens on a first visit. Its list is dropped, so those pages don't count towards
  // the limit on Monday.
  visit();
  // The points must be added before the skip to Monday, while the old week still runs.
  for (const name of Object.keys(CALENDAR)) addPoints(server, game.player, name as SeasonName, 300);

  game.skip(monday - server.time.now());
  const opened = visit();
  for (const [scene, pages] of Object.entries(opened))
    expect(pages.length, `${scene}: ${pages.join(', ')}`).toBeLessThanOrEqual(MOST);

  // The names are in the order of the visit: board, home, yard. At most one may have prices; with
  // none at all, `first` is undefined and the check still holds.
  const [first, ...others] = Object.values(opened)
    .flat()
    .filter((name) => PRICED.includes(name));
  expect({ others, onBoard: opened.board.includes(first!) }).toEqual({ others: [], onBoard: false });

  // Whatever they don't claim comes by mail.
  const due = Object.values(game.player.season_results).filter(({ claimed }) => !claimed);
  // Keeps the mail check below from passing on an empty list.
  expect(due.length).toBeGreaterThan(2);
  game.skip(WEEK);
  const titles = game.player.mails.map(({ title }) => title);
  // Other mails may lie among them; each unclaimed result needs one with its title.
  expect(titles).toEqual(expect.arrayContaining(due.map(({ title }) => textReason(title))));
});
