import type { RedPoint } from '#player/Badges';

declare module '#net/Requests' {
  interface Requests {
    'red_point/multi_get_red_point': {
      args: { type_list: readonly string[] };
      reply: { red_point_result: Record<string, RedPoint | null> };
    };
    /** The player has seen what the badge points to. */
    'red_point/cancel_red_point': { args: { type: string }; reply: { type: string; status: number } };
  }
  interface Pushes {
    /** A badge that the client has requested before has changed. */
    'red_point/get_red_point_by_type': RedPoint & { type: string };
  }
}
