/*
 * Describes what client and server send each other about a link. The module declaration at the end
 * adds these requests and pushes to the shared tables, from which calls and handlers take their
 * types.
 */
import type { NoArgs } from '#net/Requests';
import type { Profile } from '#social/model/records';
import type { AwardItem } from '#ui/reward/AwardItem';
import type { FateLinkState } from './enums';

export interface FateLinkStateInfo {
  state: FateLinkState;
  /** While matching: when the search began, in server seconds. */
  find_teammate_start_time?: number;
}

export interface FateLinkProgress {
  player_info: Profile & { player_id: string };
  finished_cnt: number;
  total_task_cnt: number;
  popularity: number;
}

export interface FateLinkTaskInfo {
  state: FateLinkState;
  /** In server seconds. */
  end_time?: number;
  /** The player who searched, and the one who accepted. */
  send_info?: FateLinkProgress;
  /**
   * `partsOf` compares the sender's id with the player's own, and takes this part as the player's
   * whenever they differ or the sender is missing.
   */
  receive_info?: FateLinkProgress;
  reward_list?: AwardItem[];
}

/** The answers to an invitation. */
export enum LinkAnswer {
  /**
   * These numbers are sent to the server, so they can't be renumbered on the client alone.
   */
  REFUSE = 1,
  ACCEPT = 2,
}

export interface Invitation {
  send_player_info: { player_id: string; name: string };
}

declare module '#net/Requests' {
  interface Requests {
    'fate_link/fate_link_state': { args: NoArgs; reply: FateLinkStateInfo };
    'fate_link/get_fate_link_task_info': { args: NoArgs; reply: FateLinkTaskInfo };
    'fate_link/link_response': { args: { link_state: LinkAnswer; send_player_id: string }; reply: object };
    'fate_link/get_fate_link_task_reward': { args: NoArgs; reply: { reward_list: AwardItem[] } };
  }

  interface Pushes {
    'fate_link/dyn_fate_link_request': Invitation;
    'fate_link/dyn_fate_link_success': object;
  }
}
