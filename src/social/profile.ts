import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import type { HomePet } from '#player/records/homePet';

declare module '#net/Requests' {
  interface Requests {
    'profile/profile_basic_info': { args: { player_id: string }; reply: ProfileReply };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Another player's data has arrived. Their card opens if that was requested. */
    SOCIALDATA_BASICINFO: readonly [
      show_ui: boolean,
      player: SocialPlayer,
      from: string,
      mode: number,
      pets?: readonly HomePet[],
    ];
  }
}

/** Another player's public profile. */
export interface SocialPlayer {
  id: string;
  name: string;
  icon: string;
  gender: number;
  star: number;
  city: string;
  province: string;
  country: string;
  month_card_lv: number;
  family_id: string;
  avatar: string;
  avatar_ext_param: number;
  expire_date: number;
  lsid: number;
  title: string;
}

type ProfileReply = Omit<SocialPlayer, 'id'> & { player_id: string; pet_list: readonly HomePet[] };

/** The player's card alone, without a chat. */
export const MODE_SIMPLE = 0;

/** Requests a player's profile. `from` names the calling view. */
export function getPlayerInfo(player_id: string, show_ui = false, from = '', mode = MODE_SIMPLE): void {
  const take = ({ player_id: id, pet_list, ...player }: ProfileReply) =>
    notify('SOCIALDATA_BASICINFO', [show_ui, { id, ...player }, from, mode, pet_list]);
  const me = PlayerProxy.getCurPlayerProxy();
  GameMessageMgr.ask(me, 'profile/profile_basic_info', { player_id }, take, quietly);
}
