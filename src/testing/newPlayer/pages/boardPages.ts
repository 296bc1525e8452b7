import { EventView } from '#board/events/EventView';
import { NCMainInfoView } from '#board/newCrown/hud/NCMainInfoView';
import { OrderView } from '#board/orders/OrderView';
import { NoStrengthView } from '#hud/strength/NoStrengthView';

import { on } from './Use';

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
  on(NoStrengthView, (view, hands) => hands.tapOnce(view.watchAdsButton)),
];
