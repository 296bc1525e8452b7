/*
 * Types the skill requests: fetching and unlocking reply with a list of records, while an upgrade
 * replies with a single record.
 */
import type { NoArgs } from '#net/Requests';
import type { SkillRecord } from './PlayerSkillData';

declare module '#net/Requests' {
  interface Requests {
    'skill/get_skills': { args: NoArgs; reply: { skill_list: SkillRecord[] } };
    'skill/upgrade_skill': { args: { skill_id: number }; reply: SkillRecord };
    'skill/unlock_skill': { args: { skill_list: readonly number[] }; reply: { skill_list: SkillRecord[] } };
  }
}
