/*
 * Sends the pet travel requests and passes their replies to the store in travels(), then asks
 * other parts of the game to reload what the reply changed: coins, stars, pets or badges. The
 * store comes first in the reply handlers, and the reloads follow. A refused request shows its
 * reason and, unless the player lacks the coins for a purchase, queries the travel again.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { Node } from '#engine';
import { RedPointType } from '#hud/badges/enums';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '#player/PlayerProxy';
import { clearEmergencies } from '#util/storage/petTravels';
import { offerCoins } from '../../building/refusals';
import { travels } from './Travels';
import { getTravelCondConfig } from './tables';
import type { TravelCondReply, TravelRewardReply, TravelStart } from './wire';

const { COIN, STAR } = ITEM_PROP_TYPE;

export function sendReqQueryTravelInfo(pet_id: string[]): void {
  GameMessageMgr.ask('pet_travel/query_travel_info', { player_id: playerId(), pet_id }, ({ arrPet }) =>
    travels().updateTravelInfo(arrPet),
  );
}

export function sendReqGetTravelHistory(pet_id: string[]): void {
  GameMessageMgr.ask('pet_travel/get_travel_history', { player_id: playerId(), pet_id }, ({ arrPet }) =>
    travels().updateTravelHistory(arrPet),
  );
}

/** Requests a pet's travel and album again. */
export function refreshTravel(petId: string): void {
  sendReqQueryTravelInfo([petId]);
  sendReqGetTravelHistory([petId]);
}

export const canAfford = (price: number): boolean => PlayerProxy.getCurPlayerProxy().bag.coin >= price;

/**
 * Buys one condition. A refusal although the bag covers the price suggests that the client's
 * travel is out of date, so it is queried again; otherwise coins are offered. With a price of 100,
 * a bag of 100 leads to the query and a bag of 99 to the offer. A condition missing from the table
 * counts as free.
 */
export function sendReqHandupCond(pet_id: string, travel_id: number, cond_id: number, hold: Node): void {
  const onRefused = (refusal: Refusal) => {
    if (canAfford(getTravelCondConfig()[cond_id]?.iGold ?? 0)) sendReqQueryTravelInfo([pet_id]);
    else offerCoins();
    showReason(refusal, '__pet_handup_cond_fail__');
  };
  const options = { needReSend: true, hold, onRefused };
  GameMessageMgr.ask('pet_travel/handup_cond', { pet_id, travel_id, cond_id }, responseHandupCond, options);
}

function responseHandupCond(reply: TravelCondReply): void {
  // Marks the condition before the reloads. A purchase costs coins and gives stars, and it can
  // raise the pet's love and level, hence both props and the pet.
  travels().updateTravelCond(reply);
  notify('REQ_SYNC_PROP', [STAR, COIN]);
  notify('REQ_GET_PET');
}

export function sendReqStartTravel(pet_id: string, travel_id: number, hold: Node): void {
  GameMessageMgr.ask(
    'pet_travel/start_travel',
    { pet_id, travel_id },
    responseStartTravel,
    refreshing(pet_id, hold),
  );
}

function responseStartTravel(reply: TravelStart): void {
  // Comes before the store's update, whose notice makes views redraw: they must not find the
  // emergencies of an earlier trip, which would count towards the new one.
  clearEmergencies(reply.pet_id);
  travels().updateStartTravel(reply);
  notify('REQ_GET_PET');
  notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
}

export function sendReqGetTravelReward(pet_id: string, travel_id: number, hold: Node): void {
  GameMessageMgr.ask(
    'pet_travel/get_travel_reward',
    { pet_id, travel_id },
    (reply) => {
      // Runs whether or not the page is still there, since the stored travel, the balance and the
      // badge must change in both cases.
      responseGetTravelReward(reply);
      // The page, which shows the reward, may have closed meanwhile.
      if (hold.destroyed) notify('COMMON_GET_AWARD', { data: reply.reward_list });
    },
    refreshing(pet_id, hold),
  );
}

function responseGetTravelReward(reply: TravelRewardReply): void {
  travels().showTravelReward(reply);
  notify('REQ_SYNC_BASIC_INFO');
  notify('REQ_GET_PET');
  notify('PULL_RED_POINT_DATA', RedPointType.PET_TRAVEL);
}

/** After a failure the page follows the server, which may have carried out a request whose response was lost. */
function refreshing(petId: string, hold: Node) {
  const onRefused = (refusal: Refusal) => {
    showReason(refusal);
    refreshTravel(petId);
    // With a lost response the server may already have paid a reward, so the coins in the bag
    // could be out of date.
    if (refusal.lost) notify('REQ_SYNC_PROP', [COIN]);
  };
  return { needReSend: true, hold, onRefused };
}
