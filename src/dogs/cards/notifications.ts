import type { DogKey, Kind, OwnedDog, PetBreedInfo } from '../model/wire';

/** The page that a revealed dog came from, if it continues after the reveal. */
export type RevealSource = '' | 'dogshopview' | 'summon6sDog';

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the card of an adult, optionally at a layer. */
    SHOW_ADULT_PET_INFO: OwnedDog | [dog: OwnedDog, layer: number];
    /** Opens the card of one of the player's puppies. */
    SHOW_PET_BREED_INFO: DogKey;
    /** Reveals a new dog: out of a gift, or one that was raised at once. */
    SHOW_SHOP_PET: OwnedDog & { from?: RevealSource };
    SHOW_BREED_PET: OwnedDog;
    /** Explains a trait, or a dog's whole worth. */
    SHOW_PET_CHAR_INFO: { breedInfo: PetBreedInfo; charIndex: number };
    SHOW_PET_PRICE_INFO: PetBreedInfo;
    SHOW_PET_BREED_NAME_VIEW: DogKey;
    /** Lists the adults of one kind. */
    SHOW_PET_TYPE_LIST_VIEW: { type: Kind; dataList: readonly OwnedDog[]; isOwnPet: boolean };
    /** Lists adults, one of which the player sends to a chat partner. */
    SHOW_OFF_PET_LIST: { dataList: readonly OwnedDog[]; talkerId: string };
    /** The puppy card has closed, or couldn't open. */
    Event_PetBreedInfoView_Close: void;
    /** A dog has grown up, which may start an offer to a returning player. */
    ACTIVE_BACK_FLOW_RECOMMAND_GIFT: void;
    EVENT_PAGE_PETADUULTINFOVIEW_CLOSE: void;
  }
}
