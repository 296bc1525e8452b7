/*
 * Works out the remaining rest, looks up its price and asks for the dialog by notification.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { RESTED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { restLeft } from '../../model/rules';
import { worthTables } from '../../model/tables';
import type { PetBreedInfo } from '../../model/wire';
import { getSkipCDCostInfo } from '../rules';

/** Offers to end a dog's rest, at the price of the time that is left. */
export function offerRestSkip(petBreedInfo: PetBreedInfo): void {
  const rest = restLeft(worthTables(), petBreedInfo, Now() / 1000);
  if (rest === 0) return tip(RESTED);
  // The price goes by whole minutes: 125 seconds of rest are looked up as 2. With an empty table
  // there is no price, and no dialog opens.
  const costInfo = getSkipCDCostInfo(getGeneralConfig('breed_pet/mate_cd_skip') ?? [], rest);
  if (costInfo) notify('SHOW_PET_SKIP_MATE_CD_VIEW', { costInfo, petBreedInfo });
}
