/*
 * Turns notifications about skills into requests to the server. The command keeps no state:
 * results come back through the notifications that the request functions send. Each name in the
 * list has its handler in the class, called `_do_` plus the name in lower case.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { openView } from '#scene/view/openView';
import { GeneralRewardView } from '#ui/reward/panels/GeneralRewardView';
import { sendReqSkillInfo, sendReqUnlockSkill, sendReqUpgradeSkill } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    REQ_GET_PLAYER_SKILL_DATA: void;
    REQ_UPGRADE_SKILL: { skillId: number };
    REQ_UNLOCK_SKILL: { skillList: readonly number[] };
    /** Offers skill points for inviting friends. */
    SHOW_SKILL_SHARE: void;
  }
}

const names = [
  'REQ_GET_PLAYER_SKILL_DATA',
  'REQ_UPGRADE_SKILL',
  'REQ_UNLOCK_SKILL',
  'SHOW_SKILL_SHARE',
] as const;

/** Sends the requests that upgrade and unlock the player's skills. */
export class SkillCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_req_get_player_skill_data(): void {
    sendReqSkillInfo();
    // The skill reply contains skills only, so the points to spend on them are synced separately.
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.SKILL_POINT]);
  }
  _do_req_upgrade_skill({ skillId }: { skillId: number }): void {
    // An id of 0 sends nothing, and no notification follows.
    if (skillId) sendReqUpgradeSkill(skillId);
  }
  _do_req_unlock_skill({ skillList }: { skillList: readonly number[] }): void {
    sendReqUnlockSkill(skillList);
  }
  _do_show_skill_share(): void {
    if (cur_sdk() === SDK_TYPE.SDK_FACEBOOK) return;
    // One layer above ordinary popups. On Facebook the view isn't opened at all.
    openView(GeneralRewardView, { layer: UI_ZORDER_POPUP + 1 });
  }
}
