export interface SkillRecord {
  skill_id: number;
  level: number;
  unlocked: boolean;
}

type Skills = Record<string, Omit<SkillRecord, 'skill_id'> | undefined>;

/** The player's skills by id. A skill that the server hasn't sent is locked, at level 0. */
export class PlayerSkillData {
  private readonly skills: Skills = {};

  getSkillLevel(skillId: number): number {
    return this.skills[skillId]?.level ?? 0;
  }

  getSkillUnlocked(skillId: number): boolean {
    return this.skills[skillId]?.unlocked ?? false;
  }

  getSkillData(): Readonly<Skills> {
    return this.skills;
  }

  updateData(skills: readonly SkillRecord[]): void {
    for (const { skill_id, level, unlocked } of skills) this.skills[skill_id] = { level, unlocked };
  }
}
