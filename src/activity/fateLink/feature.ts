import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { isPageLoading, openView } from '#scene/view/openView';
import { isSceneCovered } from '#scene/view/PopUpQueue';
import { FateLinkCommand } from './FateLinkCommand';
import { FateLinkInviteView } from './FateLinkInviteView';
import { isReadyForLink } from './fateLink';
import { queryFateLink, sendFateLinkResponse } from './requests';
import { type Invitation, LinkAnswer } from './wire';

/** A task that two players, linked by fate, finish together. */
export const fateLink: Feature = {
  commands: [FateLinkCommand],
  pushes: {
    'fate_link/dyn_fate_link_request': (ok, invitation) => ok && offer(invitation),
    'fate_link/dyn_fate_link_success': (ok) => ok && queryFateLink(),
  },
  registerHooks: () => listen(fateLink, { RESYNC_PLAYER: queryFateLink }),
};

const { LOGIN, PET_BREED_SCENE } = SceneEnum;

/** An invitation lasts only a few seconds, so it is refused at once if it would have to wait. */
function offer(invitation: Invitation): void {
  const isBusy =
    [LOGIN, PET_BREED_SCENE].includes(getToScene()) ||
    isSceneCovered() ||
    isPageLoading() ||
    !isReadyForLink();
  if (isBusy) sendFateLinkResponse(LinkAnswer.REFUSE, invitation.send_player_info.player_id);
  else
    openView(FateLinkInviteView, { layer: UI_ZORDER_POPUP, opened: (view) => view.updateView(invitation) });
}
