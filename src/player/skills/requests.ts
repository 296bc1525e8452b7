import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { PlayerProxy } from '../PlayerProxy';
import { requestFresh } from '../requests/requestFresh';
import type { SkillRecord } from './PlayerSkillData';

declare module '#core/Notifications' {
  interface Notifications {
    /** The skill request has finished, whether it succeeded or was rejected. */
    UPDATE_SKILL_VIEW: void;
    UPGRADE_SKILL: { skillId: number; data: SkillRecord };
    UNLOCKED_SKILL: { skill_list: readonly SkillRecord[] };
  }
}

export function sendReqSkillInfo(): void {
  // If the request is rejected, the login continues without skills.
  requestFresh('skill/get_skills', {}, takeSkills, () => notify('UPDATE_SKILL_VIEW'));
}

function takeSkills(this: PlayerProxy, { skill_list }: { skill_list: SkillRecord[] }): void {
  this.skills.updateData(skill_list);
  notify('UPDATE_SKILL_VIEW');
}

export function sendReqUpgradeSkill(skill_id: number): void {
  GameMessageMgr.ask('skill/upgrade_skill', { skill_id }, (data) => {
    notify('REQ_SYNC_PROP', [ITEM_PROP_TYPE.SKILL_POINT]);
    sendReqSkillInfo();
    notify('UPGRADE_SKILL', { skillId: skill_id, data });
  });
}

const unlocking = perPlayer(() => ({ isPending: false }));

/**
 * Unlocks skills, unless an earlier request is still doing so: the board looks for them on entering and with each star. Since
 * nobody has tapped for it, a lost request goes unmentioned; the next star sends another.
 */
export function sendReqUnlockSkill(skill_list: readonly number[]): void {
  const state = unlocking();
  if (state.isPending) return;
  state.isPending = true;
  const onReply = (unlocked: { skill_list: readonly SkillRecord[] }) => {
    state.isPending = false;
    PlayerProxy.getCurPlayerProxy().skills.updateData(unlocked.skill_list);
    sendReqSkillInfo();
    notify('UNLOCKED_SKILL', unlocked);
  };
  const onRefused = ({ reason }: Refusal) => {
    state.isPending = false;
    showReason({ reason });
  };
  GameMessageMgr.ask('skill/unlock_skill', { skill_list }, onReply, { onRefused });
}
