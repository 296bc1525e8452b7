/*
 * Draws the join button of a recruiting family and answers its taps. Label, greying and tap all
 * follow from one state, worked out from the player's family, applications and stars. It is worked
 * out afresh for each redraw and each tap, so a tap never relies on what was last drawn.
 */
import { GameLanguage } from '#config/GameLanguage';
import {
  APPLIED_FROM_CHAT,
  APPLY_TO_RECRUITER,
  JOIN_RECRUITER,
  MEMBER_OF_RECRUITER,
  TOO_FEW_STARS_FOR_RECRUITER,
  YOUR_OWN_FAMILY,
} from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Button } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { FamilyProxy } from '../model/FamilyProxy';
import type { FamilyBriefInfo } from '../wire';

/** The button of a family that recruits in the world chat, which follows what becomes of the player. */
export function drawJoinButton(button: Button, family: FamilyBriefInfo): void {
  const draw = () => {
    const state = stateOf(family);
    button.label = GameLanguage.getTextById(labelOf(state, family));
    button.gray = state !== 'open';
    // Grey buttons can still be tapped: 'member' and 'locked' answer with a tip, and 'applied'
    // does nothing. Only 'elsewhere' takes no taps.
    button.mouseEnabled = state !== 'elsewhere';
  };
  button.onClick(button, () => tryToJoin(family), { strict: true, throttle: 1000 });
  listen(button, { UPDATE_FAMILY_WANTED: draw, UPDATE_FAMILY_DATA: draw, HIDE_FAMILY_MAIN_UI: draw });
  // The listeners redraw on later changes only, so the first drawing is done here.
  draw();
}

type State = 'open' | 'member' | 'elsewhere' | 'applied' | 'locked';

/**
 * The order decides. A family of one's own comes first, then an application, then the stars: who
 * has applied reads 'applied' even if their stars are below the condition. Stars equal to the
 * condition suffice, so 120 of 120 is 'open'.
 */
function stateOf({ id, join_condition }: FamilyBriefInfo): State {
  const { family_id, highestStar } = PlayerProxy.getCurPlayerProxy();
  if (family_id) return family_id === id ? 'member' : 'elsewhere';
  if (FamilyProxy.getInstance().familyWanted.includes(id)) return 'applied';
  return highestStar < join_condition.star ? 'locked' : 'open';
}

function labelOf(state: State, { join_condition }: FamilyBriefInfo) {
  if (state === 'member') return MEMBER_OF_RECRUITER;
  if (state === 'applied') return APPLIED_FROM_CHAT;
  // 'elsewhere' and 'locked' keep the wording of 'open', and differ from it by being grey.
  return join_condition.filter > 0 ? APPLY_TO_RECRUITER : JOIN_RECRUITER;
}

function tryToJoin(family: FamilyBriefInfo): void {
  const state = stateOf(family);
  if (state === 'member') tip(YOUR_OWN_FAMILY, 'already member');
  if (state === 'locked') tip(TOO_FEW_STARS_FOR_RECRUITER, 'star condition');
  if (state === 'open') notify('SHOW_FAMILY_RECONFIRM', family);
}
