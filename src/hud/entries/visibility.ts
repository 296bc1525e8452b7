import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { type EntryName, UNFLAGGED_ENTRIES } from '#scene/view/entryNames';
import { CUSTOM_VIEW_TYPE, type CustomViewType } from '#scene/view/viewTypes';
import { custom_view_map } from './predicates';

/** Entries that share one place on a bar. The first of a list that is available takes it. */
const SHARED_PLACES: readonly (readonly EntryName[])[] = [
  ['dog_gift', 'return_gift', 'new_gift', 'holiday_gift', 'shop'],
  ['family_tournament', 'star_tournament'],
];

const UNFLAGGED: ReadonlySet<string> = new Set(UNFLAGGED_ENTRIES);
const CUSTOM: ReadonlySet<string> = new Set(CUSTOM_VIEW_TYPE);

/** Whether an entry's button is visible now. */
export function isEntryShown(name: EntryName): boolean {
  const rivals = SHARED_PLACES.find((names) => names.includes(name)) ?? [name];
  return rivals.find(isAvailable) === name;
}

function isAvailable(name: EntryName): boolean {
  const entry = entries[name];
  const { views } = PlayerProxy.getCurPlayerProxy();
  if (!entry || views.viewShouldHide(name)) return false;
  const isOffered = views.viewShouldShow(name) || isOfferedByClient(name);
  return isOffered && (entry.isShown?.() ?? true);
}

/** Without the server's flag, a custom entry needs a rule: a common one, or its feature's. */
function isOfferedByClient(name: EntryName): boolean {
  if (!CUSTOM.has(name)) return UNFLAGGED.has(name);
  return custom_view_map[name as CustomViewType]?.() ?? entries[name]?.isShown !== undefined;
}
