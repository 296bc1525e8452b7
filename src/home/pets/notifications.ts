import type { PetInitStatus } from '#player/records/homePet';
import type { PetTouchState } from '#social/model/enums';

declare module '#core/Notifications' {
  interface Notifications {
    REQ_CHANGE_PET_NAME: { name: string; petId: string };
    /** Pats another player's pet. */
    PET_REQ_TOUCH_HEAD: { playerId: string; petId: string };
    PET_UPDATE_TOUCH_STATE: { playerId: string; petId: string; state: PetTouchState };

    /** The dog on the map plays the animation with this id once. */
    PET_PLAY_ANI: number;
    /** The dog has had a meal. */
    PET_FEED: void;

    /** Opens the page that asks for help for the sick dog. */
    SHARE_PET_LOGIC: PetInitStatus;
    CLEAR_HOME_SHARE_VIEW: void;
    /** Plays the short scene of the dog's recovery, or of the adoption of the pet with this id. */
    PET_SHOW_BE_SAVED: void;
    PET_SHOW_BE_ADOPTED: string;
    /** Renames a pet outside the home. `type` is its id. */
    SHOW_TRADITION_PET_NAME_VIEW: { type: string };
    SHOW_PET_FEEDING_VIEW: void;
    /** Opens the pet page on the pet with this id. */
    SHOW_PET_SYSTEM: string;
    /** Opens the exchange of fish for the cat, and starts its guide. */
    SHOW_ACTIVITY_VIEW: void;
    EXCHANGE_CAT_START_GUIDE: void;
  }
}
