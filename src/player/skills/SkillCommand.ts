import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { sendReqSkillInfo, sendReqUnlockSkill, sendReqUpgradeSkill } from './requests';

declare module '#core/Notifications' {
  interface Notifications {
    REQ_GET_PLAYER_SKILL_DATA: void;
    REQ_UPGRADE_SKILL: { skillId: number };
    REQ_UNLOCK_SKILL: { skillList: readonly number[] };
  }
}

const names = ['REQ_GET_PLAYER_SKILL_DATA', 'REQ_UPGRADE_SKILL', 'REQ_UNLOCK_SKILL'] as const;

/** Has the server raise and unlock the player's skills. */
export class SkillCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static readonly NAME = 'SkillCommand';
  static override readonly commands = names;

  _do_req_get_player_skill_data(): void {
    sendReqSkillInfo();
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.SKILL_POINT]);
  }
  _do_req_upgrade_skill({ skillId }: { skillId: number }): void {
    if (skillId) sendReqUpgradeSkill(skillId);
  }
  _do_req_unlock_skill({ skillList }: { skillList: readonly number[] }): void {
    sendReqUnlockSkill(skillList);
  }
}
