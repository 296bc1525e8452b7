import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { GameMessageMgr } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { ItemUse } from '#player/requests/items';
import type { Candidate, DogGuess, FirstRanked } from './eventWire';
import { turnRequest } from './turnRequest';

declare module '#core/Notifications' {
  interface Notifications {
    /** The player chooses the target of a gift or trick. */
    USE_SHARE_OR_TRICK_TREAT_RET: PlayerChoice;
    /** The player guesses the name of a dog. */
    USE_GUESS_ITEM_RET: DogGuess;
  }
}

/** What the player does to the chosen target. */
export enum PlayerEvent {
  GIFT = 1,
  TRICK = 2,
  GREAT_TRICK = 11,
}

/** The players to choose from. */
export interface PlayerChoice extends Partial<FirstRanked> {
  type: PlayerEvent;
  recommandList: readonly Candidate[];
  followList: readonly Candidate[];
  family_member_list: readonly Candidate[];
}

export function sendReqUseSharedGift(): void {
  use(T.GIFT_ITEM, (gift) => choose(PlayerEvent.GIFT, gift.share_list, gift));
}

export function sendReqUseDamageItem(): void {
  use(T.DAMAGE_ITEM, (trick) => choose(PlayerEvent.TRICK, trick.damage_list, trick));
}

export function sendReqUseSuperDamageItem(): void {
  use(T.SUPER_DAMAGE_ITEM, (trick) => {
    const { first_rank_id, first_rank_name, avatar, avatar_ext_param, expire_date, gender, month_card_lv } =
      trick;
    const first = {
      first_rank_id,
      first_rank_name,
      avatar,
      avatar_ext_param,
      expire_date,
      gender,
      month_card_lv,
    };
    choose(PlayerEvent.GREAT_TRICK, trick.damage_list, trick, first);
  });
}

export function sendReqUseGuessDog(): void {
  use(T.GUESS_ITEM, (guess) => {
    const dog_names = (guess.dog_names ?? []).map((name) => MessageTextTransUitl.checkString(name));
    notify('USE_GUESS_ITEM_RET', { ...(guess as ItemUse & DogGuess), dog_names });
  });
}

function choose(
  type: PlayerEvent,
  recommandList: readonly Candidate[] = [],
  { follow_list: followList = [], family_member_list = [] }: ItemUse,
  first?: Partial<FirstRanked>,
): void {
  notify('USE_SHARE_OR_TRICK_TREAT_RET', { type, recommandList, followList, family_member_list, ...first });
}

/** Uses one item. If the request fails there is no event, and the next turn begins. */
function use(type: number, begin: (use: ItemUse) => void): void {
  const player = PlayerProxy.getCurPlayerProxy();
  const item_list = [{ type, amount: 1, int_args: [], str_args: [] }];
  // Sync on either outcome, because the board checks the bag for event items after each turn and event.
  const sync = () => notify('REQ_SYNC_PROP', [type]);
  const take = (use: ItemUse) => {
    sync();
    begin(use);
  };
  const options = turnRequest('use_item', () => {
    sync();
    notify('RESUME_TURN');
  });
  GameMessageMgr.ask('item/use_item', { user_id: player.userId, item_list }, take, options);
}
