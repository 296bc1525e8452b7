/*
 * Handles the pages that lie over the board, each with a use that does one thing per call and
 * returns false when nothing is left. Most need a single tap; the pass takes several calls, since
 * its tab has to be opened before its steps can be read.
 */
import { OpenServerView } from '#activity/opening/OpenServerView';
import { EventView } from '#board/events/EventView';
import { NCMainInfoView } from '#board/newCrown/hud/NCMainInfoView';
import { OrderView } from '#board/orders/OrderView';
import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { isBadgeOn } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { NoStrengthView } from '#hud/strength/NoStrengthView';

import type { Hands } from '../Hands';
import { on } from './Use';

/**
 * The key of the pass among the tabs, used both to recognise the current tab and to find its cell.
 */
const PASS = 'crown_battle_cash';

/** What the player does on the pages over the board. */
export const boardPages = [
  on(NCMainInfoView, (view, hands) => {
    const [done, chest] = [
      view.boxSuccess.getChildByName('btnDone'),
      view.boxSuccess01.getChildByName('box1'),
    ];
    return hands.tap(done, view.boxAwardMine.getChildByName('btnDone'), chest) || hands.wait();
  }),
  on(EventView, (view, hands) => hands.tapOnce(view.option.getChildByName('box1'))),
  on(OrderView, (view, hands) =>
    hands.tapOnce(...view.slots.map(({ needsHelp, button }) => !needsHelp && button)),
  ),
  on(OpenServerView, claimPass),
  on(NoStrengthView, (view, hands) => hands.tapOnce(view.watchAdsButton)),
];

/** Claims the free rewards of the crown pass. */
function claimPass(view: OpenServerView, hands: Hands): boolean {
  // Without the badge there is nothing free to claim, so the page is given up before any tab is
  // touched.
  if (!isBadgeOn(RedPointType.OPEN_SERVER_CROWN_BATTLE_FREE)) return false;
  const { tabPanel, BattlePass: steps } = view;
  // Switching ends this call. The steps are looked at in the next one, when the tab is current.
  if (view.cur_tab !== PASS) return hands.tap(tabPanel.getCell(tabPanel.array.indexOf(PASS)));
  const ready = (steps.array as { freeState: CLAIM_STATE }[]).findIndex(
    ({ freeState }) => freeState === CLAIM_STATE.READY,
  );
  return hands.tapOnce(steps.getCell(ready)?.getChildByName('btn_buy'));
}
