/*
 * Fills the battle card when it is bound and refreshes the ticket count on
 * `UPDATE_FAMILY_PK_TICKET`, reading the bag anew instead of using the event's data. What a tap
 * opens is left to the caller's `openBattles`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { BATTLE_TICKETS } from '#config/TextId';
import { listen } from '#core/listen';
import { PlayerProxy } from '#player/PlayerProxy';
import { FamilyMgr } from '../../model/FamilyMgr';
import type { FamilyHallView } from './FamilyHallView';

/** The hall's way to the battles, with the player's tickets for them. */
export function bindBattleCard(view: FamilyHallView, openBattles: () => void): void {
  const { boxDuijue } = view;
  // Read once, at binding; later ticket updates leave the visibility as it is.
  boxDuijue.visible = FamilyMgr.getInstance().is_open_family_donut;
  const updateFamilyPKticket = () => {
    const count = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.FAMILY_PK_TICKET);
    boxDuijue.getChildByName('ticketnum').text = count + GameLanguage.getTextById(BATTLE_TICKETS);
  };
  listen(view, { UPDATE_FAMILY_PK_TICKET: updateFamilyPKticket });
  updateFamilyPKticket();
  boxDuijue.getChildByName('btnPk').onClick(view, openBattles, { throttle: 1000 });
}
