import { notify } from '#core/GameFacade';
import { RedPointType } from '#hud/badges/enums';
import { PetID } from '#player/records/homePet';
import type { Entry } from '#scene/entries';
import { ownsPet } from './requests';

const { DEFAULT_DOG, DEFAULT_CAT } = PetID;

/** Opens the pet page on the dog, or on the cat if that is the only pet. */
export const petEntry: Entry = {
  open() {
    notify('PLAY_EFFECT', 'ui_pick');
    notify('SHOW_PET_SYSTEM', ownsPet(DEFAULT_DOG) ? DEFAULT_DOG : DEFAULT_CAT);
  },
  isShown: () => ownsPet(DEFAULT_DOG) || ownsPet(DEFAULT_CAT),
  badge: [RedPointType.PET_TRAVEL],
  refreshOn: ['PET_DATA_CHANGE_NOTIFY'],
};

export const catEntry: Entry = {
  open() {
    notify('PLAY_EFFECT', 'ui_pick');
    if (ownsPet(DEFAULT_CAT)) notify('SHOW_PET_SYSTEM', DEFAULT_CAT);
    else notify('SHOW_ACTIVITY_VIEW');
  },
  badge: [RedPointType.ExchangeCat],
};
