import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { GIVE, SHARE } from '#config/TextId';
import { device } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the list of players that an item can be given to. `is_bag` takes it from the bag, not from the claws. */
    SHOW_ATTENTION_VIEW: { item: number; type: 'give'; emo?: string; is_bag?: boolean };
    /** Asks the world chat and the family chat for an item, and opens the chat. */
    ASK_CHATS_FOR_ITEM: { kind: 'lucky_bag' | 'puzzle_fragment'; item_id: number };
  }
}

/** The label of a button that gives an item away. Some iOS hosts don't allow the word. */
export function giveButtonText(): string {
  return GameLanguage.getTextById(
    device.ios && ModuleSwitchMgr.isModuleOpen('IOS_SHARE_CAMOUFLAGE_OPEN') ? SHARE : GIVE,
  );
}
