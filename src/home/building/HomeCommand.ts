/*
 * Receives the notifications listed in `names` and hands their bodies to the functions that send
 * requests or change the model. A handler is called `_do_` plus the notification's name in lower
 * case. Hardly anything is decided here: only the colour request gets an extra argument that is
 * worked out from the model.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { homeData } from '../data/homeData';
import { sendReqSetTaskPosColor, updateTaskPosColorLocal } from './colors';
import { sendReqGetFirstFurnitureTicket } from './firstTicket';
import { sendReqGetHomeInfo } from './homeInfo';
import { remove2ndHouseDialog, sendReqUnlockNewHouse } from './houses';
import { sendReqSetTaskPosSet, updateTaskPosSetLocal } from './sets';
import { goOnFromTask, sendReqChooseArea, sendReqQueryArea } from './tasks';

declare module '#core/Notifications' {
  interface Notifications {
    /** Claims the furniture ticket that the tutorial gives away. */
    GUIDE_CLAIM_FURNITURE_TICKET: void;
  }
}

/**
 * `as const` keeps the literal names, so that `Handles` can demand a method for each. A new name
 * needs its `_do_` method too, or the class doesn't compile.
 */
const names = [
  'REQ_GET_HOME_INFO',
  'REQ_NEXT_TASK',
  'REQ_QUERY_AREA',
  'REQ_CHOOSE_AREA',
  'REQ_UNLOCK_NEW_HOUSE',
  'MARK_LAST_HOUSE_ID',
  'REMOVE_2ND_HOUSE_DIALOG',
  'REQ_SET_POS_COLOR_LOCAL',
  'REQ_SET_POS_COLOR_NET',
  'REQ_SET_POS_SET_LOCAL',
  'REQ_SET_POS_SET_NET',
  'GUIDE_CLAIM_FURNITURE_TICKET',
] as const;

/** Turns notifications into the home's requests and previews. */
export class HomeCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_home_info({ playerId }: { playerId: string }): void {
    sendReqGetHomeInfo(playerId);
  }
  _do_req_next_task(): void {
    goOnFromTask();
  }
  _do_req_query_area(): void {
    sendReqQueryArea();
  }
  _do_req_choose_area(areaId: number): void {
    sendReqChooseArea(areaId);
  }
  _do_req_unlock_new_house(highestHouseId: number): void {
    sendReqUnlockNewHouse(highestHouseId);
  }
  _do_mark_last_house_id(house_id: number): void {
    // Nothing waits for the answer, so there is no reply handler.
    GameMessageMgr.ask('home/mark_last_house', { house_id }, undefined, quietly);
  }
  _do_remove_2nd_house_dialog(): void {
    remove2ndHouseDialog();
  }
  _do_req_set_pos_color_local({ posId, color, extData }: Notifications['REQ_SET_POS_COLOR_LOCAL']): void {
    updateTaskPosColorLocal(posId, color, extData);
  }
  _do_req_set_pos_color_net({ posId, color, ul_type }: Notifications['REQ_SET_POS_COLOR_NET']): void {
    // True only for a known position with no paid colour; an unknown one gives `undefined === 0`,
    // so 0 is sent. It is read before the request, because the reply fills `paidColor`.
    const isFirstChoice = homeData().posInfo.get(posId)?.paidColor.length === 0;
    sendReqSetTaskPosColor(posId, color, Number(isFirstChoice), ul_type);
  }
  _do_req_set_pos_set_local({ set_info, extData }: Notifications['REQ_SET_POS_SET_LOCAL']): void {
    updateTaskPosSetLocal(set_info, extData);
  }
  _do_req_set_pos_set_net(choices: Notifications['REQ_SET_POS_SET_NET']): void {
    sendReqSetTaskPosSet(choices);
  }
  _do_guide_claim_furniture_ticket(): void {
    // The callback also runs if the server answers that the ticket was claimed before.
    sendReqGetFirstFurnitureTicket(() => notify('TRY_OPEN_FURNITURE_AFTER_GUIDE'));
  }
}
