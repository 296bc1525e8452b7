/*
 * Types the request that marks the story as seen, which carries no data either way.
 */
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'view/disable_novice_plot': { args: NoArgs; reply: NoArgs };
  }
}
