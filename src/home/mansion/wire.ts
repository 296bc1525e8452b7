import type { ItemAmount } from '#config/items';
import type { NoArgs } from '#net/Requests';
import type { NewTaskReply } from '../building/wire';
import type { MansionEntry } from '../data/wire';

declare module '#net/Requests' {
  interface Requests {
    'home/show_mansion_letter': { args: NoArgs; reply: MansionLetter };
    'home/mark_mansion_open': { args: NoArgs; reply: MansionOpened };
    'home/query_mansion_area': { args: { mansion_id: number }; reply: MansionAreas };
    'home/choose_mansion_area': { args: { area_id: number }; reply: NewTaskReply & { mansion_id: number } };
    'home/next_mansion_task': { args: { mansion_id: number }; reply: NewTaskReply };
    'home/check_mansion_icon': { args: NoArgs; reply: MansionIcon };
    /** 1 the first time that the player stands in their mansion. */
    'home/first_enter_guide': { args: NoArgs; reply: { first_enter_guide: number } };
  }
}

export interface MansionLetter {
  /** 0 if the letter is to be opened now. */
  mansion_letter: number;
  invitation_icon_visible: number;
  /** When the mansion can be opened without its stars, in server seconds. */
  open_countdown: number;
}

export interface MansionOpened extends NewTaskReply {
  mansion_open_info: MansionEntry;
  item_list: ItemAmount[];
}

export interface MansionAreas {
  /** The first is the next area. */
  options: number[];
  /** Whether its condition is met. */
  passed: number;
}

/** The icon that leads to a mansion's next area. */
export interface MansionIcon {
  visible: number;
  passed: number;
}
