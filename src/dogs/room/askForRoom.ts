import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { CANCEL, CONFIRM, ROOM_NEEDED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { adultRecords } from '../model/PetManager';
import { isSameDog, kindCapacity, salePrice } from '../model/rules';
import { worthTables } from '../model/tables';
import type { DogKey, Kind } from '../model/wire';
import { saleText } from './saleText';

/**
 * Runs `go`, which gets the player an adult of a kind that they have chosen. If one of theirs must be sold to make room,
 * they are asked first. Dogs that they give away for the new one leave their places free.
 */
export function askForRoom(kind: Kind, go: () => void, given: readonly DogKey[] = []): void {
  const adults = adultRecords(kind).filter((dog) => !given.some((key) => isSameDog(key, dog)));
  const { star } = PlayerProxy.getCurPlayerProxy();
  if (adults.length < kindCapacity(getGeneralConfig('breed_pet/pet_num') ?? {}, star)) return go();
  const cheapest = adults.reduce((a, b) => (b.price <= a.price ? b : a));
  notify('SHOW_MSG', {
    text: saleText(ROOM_NEEDED, cheapest, salePrice(worthTables().grades, cheapest).coin),
    buttons: [GameLanguage.getTextById(CONFIRM), GameLanguage.getTextById(CANCEL)],
    key: 'room_for_dog',
    onConfirm: Handler.once(null, go),
  });
}
