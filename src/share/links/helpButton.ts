import { notify } from '#core/GameFacade';
import type { Button } from '#engine';
import { SHARE_TYPE } from '#platform/share/enums';
import { getquery } from '#platform/share/query';

/** What readers can open, beside the requests for help. */
const INVITATIONS: readonly string[] = [SHARE_TYPE.SHARE_GROUP_SHARE, SHARE_TYPE.SHARE_RENLAREN];

/** Whether a share in a chat has something for its reader to do. */
export function showHelpButton(query: string): boolean {
  const { share_type = '' } = getquery(query);
  return share_type.includes('help') || INVITATIONS.includes(share_type);
}

/** Follows the link of a share in a chat, and disables its button. */
export function shareActionHandler(queryText: string, button: Button): void {
  const query = getquery(queryText);
  notify('SHARE_LOGIC', { shareType: query.share_type ?? '', playerId: query.user_id ?? '', query });
  button.disabled = button.gray = true;
}
