import { notify } from '#core/GameFacade';
import { type AskOptions, GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { ArgsOf, Refusal, ReplyOf, RequestName } from '#net/Requests';
import { FamilyRet } from '../enums';
import { FamilyProxy } from './FamilyProxy';

/** A refusal by the server says why in `ret_code`. It is missing if the request was lost. */
export type FamilyRefusal = Refusal & { ret_code?: FamilyRet };

export interface FamilyOptions extends Omit<AskOptions, 'onRefused'> {
  onRefused?: (refusal: FamilyRefusal) => unknown;
}

/** Sends a family request. Whichever request learns that the player has no family any more clears it here. */
export function askFamily<N extends RequestName & `family/${string}`>(
  name: N,
  args: ArgsOf<N>,
  onReply?: (details: ReplyOf<N>) => unknown,
  { key, onRefused = (refusal) => showReason(refusal, key), ...options }: FamilyOptions = {},
): void {
  GameMessageMgr.ask(name, args, onReply, {
    ...options,
    onRefused: (refusal: FamilyRefusal) => {
      if (refusal.ret_code === FamilyRet.SELF_NO_FAMILY || refusal.ret_code === FamilyRet.FAMILY_ID_NO_YOU)
        leaveFamilyPages();
      onRefused(refusal);
    },
  });
}

/** Forgets the player's family and closes what shows it. */
export function leaveFamilyPages(): void {
  notify('HIDE_SOCIAL_UNION_TAB');
  FamilyProxy.getInstance().clearFamilyData();
  notify('HIDE_FAMILY_MAIN_UI');
}
