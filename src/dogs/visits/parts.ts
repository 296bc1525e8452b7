/*
 * Holds what several visit views share: the text for saved income, the filling of an owner's
 * plate, and the notice of what a visit brought. The views pass in all the data, and nothing is
 * kept here between calls.
 */
import { GameLanguage } from '#config/GameLanguage';
import type { ItemAmount } from '#config/items';
import { INCOME_SAVED } from '#config/TextId';
import { getTimeHourBySecond } from '#config/time/durationTexts';
import { notify } from '#core/GameFacade';
import { Handler, type Label, type Node } from '#engine';
import type { GenderImage } from '#ui/components/GenderImage';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import type { YardOwner } from './wire';

/** How many hours of income a bank holds. */
export function incomeText(seconds: number): string {
  return GameLanguage.getFormatTextByTextID(INCOME_SAVED, { time: getTimeHourBySecond(seconds) });
}

/** Fills an `ownerPlate`. */
export function showOwner(plate: Node, owner: YardOwner, idleTime: number, parentView: string): void {
  // The names looked up here are those set in `ownerPlate`; a plate that lacks one of them fails
  // at this point.
  const label = (name: string) => plate.getChildByName<Label>(name)!;
  showHead(plate.getChildByName<PlayerHeadBox>('box_ava')!, owner.player_id, owner, parentView);
  plate.getChildByName<GenderImage>('gender')!.setGender(owner.gender);
  label('name').text = owner.name;
  label('star_num').text = owner.star;
  label('incomeSum').text = incomeText(idleTime);
}

/** Shows what a visit has brought, if anything, and then brings the counters up to date. */
export function showGains(data: readonly ItemAmount[], desc = ''): void {
  // With nothing gained there is neither a notice nor a sync.
  if (data.length === 0) return;
  const types = data.map(({ type }) => type);
  // The counters are synced from the notice's callback, not at once, and only for the types
  // gained.
  notify('COMMON_GET_AWARD', {
    data: [...data],
    desc,
    callback: Handler.once(null, () => notify('REQ_SYNC_PROP', types)),
  });
}
