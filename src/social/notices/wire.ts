import type { NoArgs } from '#net/Requests';

export interface FameNotice {
  rank_type: 'world_rank' | 'world_pet_rank';
  /** The player has entered the hall of fame, or won a frame there. */
  notice_type: 'peek' | 'frame';
  /** From 0. */
  peek_cur_rank: number;
  /** Chooses the table of frames. Older notices lack it. */
  peak_server_level?: number;
}

declare module '#net/Requests' {
  interface Requests {
    'peek_rank/get_peek_fame_notice_info': { args: NoArgs; reply: { notice_list: FameNotice[] } };
    /** The player has seen the notice of a ranking. */
    'peek_rank/cancel_notice': { args: { rank_type: string }; reply: object };
  }
}
