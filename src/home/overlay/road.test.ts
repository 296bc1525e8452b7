/*
 * Plays the whole building road with taps, from the first step to the profit page, then compares
 * the player's records with the server's tables. Each turn waits for the scene to load, clears a
 * dialogue or an unrelated pop-up if there is one, and otherwise taps what nextTarget picks. The
 * recorders have to be set up before the first tap, because the gift sizes and story ids are read
 * from them at the end.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { totalOf } from '#config/items';
import type { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { BaseUIView } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { allSteps } from '#server/home/building/buildUpTo';
import { give } from '#server/player/inventory';
import { DAY } from '#server/time/days';
import { recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { homeScene, testHome } from '#testing/testHome';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { HomeChooseView } from '../areaChoice/HomeChooseView';
import { homeControl } from '../controlBar/homeControl';
import { parseItems } from '../data/rules';
import { HouseProfitView } from '../houses/HouseProfitView';
import { HouseProgressView } from '../houses/HouseProgressView';
import { NewHouseView } from '../houses/NewHouseView';
import { MansionInvitationView } from '../mansion/MansionInvitationView';
import { MansionTaskView } from '../mansion/MansionTaskView';
import { HomeZOrder } from '../scene/HomeZOrder';
import { HomeGiftView } from './gifts/HomeGiftView';
import { colorCell, overlay, taskButton } from './testing';

/** The second and third house themselves, without their steps. */
const HOUSES = 50_000 + 300_000;
/**
 * Given once and not topped up in the loop, so it has to cover the steps and both houses. The
 * final balance is counted down from it.
 */
const START_COINS = 15_000_000;
/** Longer than any animation, and than the pause between confirm buttons. */
const PAUSE_MS = 2100;

/**
 * The pages that nextTarget can answer. One that is left out here would be destroyed by
 * closeOtherPage instead of being tapped.
 */
const ROAD_PAGES = [
  MansionInvitationView,
  NewHouseView,
  HomeChooseView,
  CommonGetAwardView,
  HouseProgressView,
  MansionTaskView,
  HomeGiftView,
];

/** Closes a pop-up that has nothing to do with building, such as the offline earnings. */
function closeOtherPage(): boolean {
  // Takes only the first match, so two such pop-ups need two turns of the loop.
  const page = homeScene().children.find(
    (child) =>
      child instanceof BaseUIView &&
      child.visible &&
      child.zOrder > HomeZOrder.currencyBar &&
      !ROAD_PAGES.some((Page) => child instanceof Page),
  );
  page?.destroy();
  return page !== undefined;
}

/** What a player who always takes the obvious next step taps, from the topmost page down. */
function nextTarget(game: TestGame): Node {
  const [letter, house] = [findView(MansionInvitationView), findView(NewHouseView)];
  const [choice, area] = [findView(HomeChooseView), findView(MansionTaskView)];
  // The skip comes before the button is chosen, so if it brings up btnOk, the same call already
  // picks it.
  if (letter?.btnTime.visible && letter.boxResult.visible) game.skip(DAY);
  if (letter)
    return letter.boxResult.visible ? (letter.btnOk.visible ? letter.btnOk : letter.btnTime) : letter;
  if (house) return house.btnGo.visible ? house.btnGo : house.btnReformDone;
  // Option 2 wins whenever it is shown. The order of areas checked at the end rests on the same
  // choice being made each time.
  if (choice?.boxOption2.visible) return choice.boxOption2.getChildByName('qipao').getChildByName('btnSure1');
  if (choice) return choice.boxOption1.getChildByName('qipao').getChildByName('btnSure0');
  // Without a MansionTaskView the bracket gives undefined, so the chain moves on to the gift page,
  // which is tapped as a whole.
  const page =
    findView(CommonGetAwardView)?.btnShowoff ??
    findView(HouseProgressView)?.Go ??
    (area?.btnUnlock.visible ? area.btnUnlock : area?.btnAccept) ??
    findView(HomeGiftView);
  if (page) return page;
  if (overlay().furnishingBox.visible) return overlay().btnSureColor;
  // With the list closed, the target is the button that opens it, and the row itself follows on a
  // later turn.
  return overlay().upgrademodule.visible ? taskButton() : homeControl()!.view.btnDoTask;
}

test('taps alone lead from the first step of the cottage to the last of the mansion', async () => {
  const game = await testHome(1010101, { coin: START_COINS });
  // Building alone doesn't bring enough of them.
  give(game.server!, game.player, [{ type: T.MANSION_TICKET, amount: 150 }]);
  const [gifts, stories] = [recordNotifications('SHOW_HOME_GIFT'), recordNotifications('END_DIALOG')];
  for (let taps = 0; !findView(HouseProfitView); taps++) {
    // Counts turns, including those spent on dialogues and pop-ups. Without the limit, a target
    // that doesn't react would keep the loop going forever.
    expect(taps, `stuck at task ${game.player.cur_task}`).toBeLessThan(600);
    game.until(() => homeScene().sceneLoadingFinished);
    if (!skipDialogue() && !closeOtherPage()) {
      // Tasks numbered below 20000 get colour cell 1, and later ones keep what is preselected.
      // That is why the last check expects [1] for the first look and [0] for the last.
      if (overlay().furnishingBox.visible && game.player.cur_task < 20000) tap(colorCell(1));
      tap(nextTarget(game));
    }
    game.advance(PAUSE_MS);
  }

  const { server, player } = game;
  const taken = player.home.claimed.map((id) => server!.table('home/task')[id]!);
  expect([...player.home.steps].sort()).toEqual(allSteps(server!).sort());
  expect([player.star, taken.length]).toEqual([330, Object.keys(server!.table('home/task')).length]);
  // The coins of area gifts, and of the gift for opening the mansion.
  const paid = allSteps(server!).flatMap((step) => parseItems(server!.table('home/sub_task')[step]!.cNeed));
  // The gifts bring in 3,000 + 72,000 + 50,000 = 125,000 and the houses cost 350,000, so apart
  // from the steps the player ends 225,000 below the start.
  expect(player.coin).toBe(START_COINS - totalOf(paid, T.COIN) - HOUSES + 6 * 500 + 9 * 8000 + 50_000);
  expect(PlayerProxy.getCurPlayerProxy().star).toBe(player.star);
  expect(player.home.areas.slice(0, 6)).toEqual([101, 102, 104, 105, 106, 103]);
  // Type 0, the gift of a plain task, is falsy and drops out. What stays is 1 for an area and 2
  // for a house, so the first house gives five area gifts and then its own.
  const sizes = gifts.map(([, gift]) => (gift as { rewardType: number }).rewardType).filter(Boolean);
  expect(sizes.slice(0, 6)).toEqual([1, 1, 1, 1, 1, 2]);
  expect(stories.map(([, id]) => id)).toEqual(expect.arrayContaining(['70001', '70002', '70003', '70011']));
  const colors = Object.values(player.home.looks).map((look) => look!.paid_color);
  expect([colors.length, colors[0], colors.at(-1)]).toEqual([
    Object.keys(server!.table('home/color_pos')).length,
    [1],
    [0],
  ]);
});
