/*
 * Sends the adventure's requests and carries the replies into DogAdventureMgr, the item counts and
 * the notifications that pages listen to. Starting or opening a kept box changes just that box in
 * the store, while giving up a fight or settling the abandoned boxes fetches the whole data again.
 * A challenge also sets isFighting in the store, which stays set until a refusal or the end of the
 * replay. Whatever may cost diamonds goes through spendDiamonds.
 */
import { BattleMode } from '#compete/battle/enums';
import type { Battle } from '#compete/battle/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { Handler } from '#engine';
import { spendDiamonds } from '#market/orders/diamonds';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import type { Refusal } from '#net/Requests';
import { syncItems } from '#player/bag/syncItems';
import { updatePlace } from '../framework/requests';
import { DogAdventureMgr } from './DogAdventureMgr';
import { type BossFight, TICKETS_SHORT } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    QUERY_DOG_ADVENTURE_RET: void;
    /** A box is opening, or has been opened. */
    CHANGE_TREASURE_BOX: void;
  }
}

export function sendQueryDogAdventure(onRefused: () => void = () => {}): void {
  const store = DogAdventureMgr.getInstance();
  GameMessageMgr.ask(
    'dog_adventure/get_dog_adventure_data',
    {},
    (data) => {
      // The store is replaced before anyone is told, so that listeners to the notification read
      // the new data.
      store.dogAdventureData = data;
      updatePlace('dog_adventure');
      notify('QUERY_DOG_ADVENTURE_RET');
    },
    { onRefused, isReadOnly: true },
  );
}

/** Fights the boss, and shows the battle and then its outcome. */
export function sendReqChallenge(): void {
  const store = DogAdventureMgr.getInstance();
  // Set before the request goes out, so it covers the wait for the reply as well as the replay.
  store.isFighting = true;
  GameMessageMgr.ask('dog_adventure/challenge', {}, showFight, {
    needReSend: true,
    // Shows the reason for any refusal, but opens the shop only for TICKETS_SHORT. The query then
    // brings the store back in line with the server.
    onRefused: (refusal: Refusal & { ret_code?: number }) => {
      store.isFighting = false;
      showReason(refusal);
      if (refusal.ret_code === TICKETS_SHORT) notify('SHOW_DOG_ADVENTURE_SHOP');
      sendQueryDogAdventure();
    },
  });
}

function showFight({ process_list, attack_player_info: player, ...fight }: BossFight): void {
  // current_level is the total gained against the boss, not the step of this fight: with 2 before
  // and 3 now, the result page gets 3 and the replay a step of 1.
  const { winner_player_id, challenge_count, old_level, current_level: level_delta, my_rank } = fight;
  const outcome = { win: winner_player_id === playerId(), challenge_count, level_delta, my_rank };
  const store = DogAdventureMgr.getInstance();
  const ended = () => {
    store.isFighting = false;
  };
  // The reply has no ticket count, so the item is named by its type alone.
  syncItems([{ type: T.DOG_ADVENTURE_BUFF_TICKET }]);
  // The reply describes one player only, who therefore stands on both sides. At least one battle
  // is expected in process_list.
  notify('PLAY_BATTLE', {
    src: BattleMode.BOSS_DEVIL,
    video_data: genLevelUpVideoData(process_list[0]!, level_delta - old_level),
    attack_player_info: player,
    defense_player_info: player,
    // Only a replay that runs to its callback leads to the result page; an interrupted one just
    // clears isFighting.
    callback: () => {
      ended();
      notify('SHOW_DOG_ADVENTURE_BATTLE_RESULT', outcome);
    },
    interrupted: ended,
  });
}

/** Lets the replay begin with the levels that the dogs have gained since the last fight. */
function genLevelUpVideoData(battle: Battle, add_level: number): Battle {
  if (add_level <= 0) return battle;
  const { player_id, fight_list } = battle.attack_info;
  // The dogs arrive with their new levels, so a dog at 12 with a gain of 2 starts at 10 and gets a
  // levelUp step first. This changes the reply's own objects, so a battle must pass through here
  // only once.
  for (const dog of fight_list) dog.level -= add_level;
  const levelUps = fight_list.map((_, index) => ({
    action_type: 'levelUp' as const,
    attacker: { player_id, index, delta_hp: 0 },
    ext: { add_level },
  }));
  return { ...battle, battle_sequence: [...levelUps, ...battle.battle_sequence] };
}

/**
 * The reply is ignored in favour of a full query, which also refreshes the fields that it lacks.
 */
export function sendReqAbandonChallenge(hold: Hold): void {
  GameMessageMgr.ask('dog_adventure/abandon_challenge', {}, () => sendQueryDogAdventure(), {
    hold,
    needReSend: true,
  });
}

export function sendReqSelectTreasureBox(box_id: number, hold: Hold): void {
  const store = DogAdventureMgr.getInstance();
  // The store changes first, because the notification carries no data and listeners have to look
  // there.
  const onReply = ({ expire_timestamp }: { expire_timestamp: number }) => {
    store.changeTreasureBox(box_id, expire_timestamp);
    notify('CHANGE_TREASURE_BOX');
  };
  GameMessageMgr.ask('dog_adventure/select_treasure_box', { box_id }, onReply, { hold, needReSend: true });
}

export function sendReqOpenTreasureBox(box_id: number): void {
  const store = DogAdventureMgr.getInstance();
  // The box leaves the store before its contents are shown, so the pages no longer offer it behind
  // the award.
  spendDiamonds('dog_adventure/open_treasure_box', { mode: 1, box_id }, ({ reward_list }) => {
    store.delTreasureBox(box_id);
    notify('CHANGE_TREASURE_BOX');
    showContents(reward_list);
  });
}

export function sendReqOpenAbandonTreasureBox(): void {
  spendDiamonds('dog_adventure/open_abandon_treasure_box', {}, ({ reward_list }) => {
    sendQueryDogAdventure();
    showContents(reward_list);
  });
}

export function sendReqDiscardAbandonTreasureBox(): void {
  GameMessageMgr.ask('dog_adventure/discard_abandon_treasure_box', {}, () => sendQueryDogAdventure(), {
    needReSend: true,
  });
}

function showContents(data: ItemAmount[]): void {
  // Diamonds are added to the sync because opening may have cost some, even if the box held none.
  syncItems([...data, { type: T.DIAMOND_ITEM_TYPE }]);
  notify('COMMON_GET_AWARD', { data, with_bg: true });
}

export function sendReqPurchasePromoteTicket(purchase_count: number, bought: () => void): void {
  // bought is handed to the award notification as a callback that runs once, rather than being
  // called on the reply.
  spendDiamonds('dog_adventure/purchase_promote_ticket', { purchase_count }, ({ item_list: data }) => {
    syncItems([...data, { type: T.DIAMOND_ITEM_TYPE }]);
    notify('COMMON_GET_AWARD', { data, with_bg: true, callback: Handler.once(null, bought) });
  });
}
