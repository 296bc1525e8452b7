/*
 * Adds the guide requests and the item guide push to the network layer's types by declaration
 * merging, so their arguments and replies are checked by name.
 */
import type { NoArgs } from '#net/Requests';
import type { GuideTaskData } from '#player/Guides';
import type { ItemGuideState } from './enums';
import type { ItemGuide } from './tasks/statesGuideMgr';

/**
 * `state` tells the two apart: the guide's fields can be read only once NOTHING is ruled out.
 */
export type ItemGuideReply = { state: ItemGuideState.NOTHING } | ({ state: ItemGuideState.SHOW } & ItemGuide);

declare module '#net/Requests' {
  interface Requests {
    'guide/do_guide_task': { args: { guide_task_id: number }; reply: { guide_task: GuideTaskData } };
    'guide/start_item_guide': { args: { guide_index: number; item_type: number }; reply: ItemGuideReply };
    'guide/finish_item_guide': { args: { guide_id: number }; reply: NoArgs };
  }
  interface Pushes {
    /** The player has an item that hasn't been introduced yet. */
    'guide/first_obtain_item': ItemGuide;
  }
}
