import { PlayerProxy } from '#player/PlayerProxy';
import { entries } from '#scene/entries';
import { type EntryName, UNFLAGGED_ENTRIES } from '#scene/view/entryNames';
import { CUSTOM_VIEW_TYPE, type CustomViewType } from '#scene/view/viewTypes';
import { custom_view_map } from './predicates';

/** Entries that are hidden while one of the others is visible. The shop stays beside a triggered gift. */
const GIVES_WAY_TO: { readonly [N in EntryName]?: readonly EntryName[] } = {
  return_gift: ['dog_gift'],
  new_gift: ['dog_gift', 'return_gift'],
  holiday_gift: ['dog_gift', 'return_gift', 'new_gift'],
  shop: ['dog_gift', 'return_gift', 'holiday_gift'],
  star_tournament: ['family_tournament'],
};

const UNFLAGGED: ReadonlySet<string> = new Set(UNFLAGGED_ENTRIES);
const CUSTOM: ReadonlySet<string> = new Set(CUSTOM_VIEW_TYPE);

/** Whether an entry's button is visible now. */
export function isEntryShown(name: EntryName): boolean {
  return isAvailable(name) && !GIVES_WAY_TO[name]?.some(isEntryShown);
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
