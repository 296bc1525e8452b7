import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { GradeStatus } from './rules';

/** By area key. */
export type Scores = Record<string, number | undefined>;

export interface FurnitureScoreData {
  score: Scores;
  /** By area key and grade index. A missing grade is open. */
  progress: Record<string, Record<number, { status: GradeStatus } | undefined> | undefined>;
}

export const gradesOf = (key: string) => getGeneralConfig('home/gradeset')?.[key] ?? [];

/** The furniture score of each area, and which of its grades have been claimed. */
export class FurnitureScoreManager {
  static readonly getInstance = perPlayer(() => new FurnitureScoreManager());

  furnitureScoreData: FurnitureScoreData = { score: {}, progress: {} };

  getScore(key: string): number {
    return this.furnitureScoreData.score[key] ?? 0;
  }

  addScores(changes: Scores): void {
    for (const [key, change = 0] of Object.entries(changes))
      this.furnitureScoreData.score[key] = this.getScore(key) + change;
  }

  /** An open grade that the score has reached is claimable. */
  getStatus(key: string, index: number): GradeStatus {
    const stored = this.furnitureScoreData.progress[key]?.[index]?.status;
    const isReached = this.getScore(key) >= (gradesOf(key)[index]?.iGrade ?? Number.POSITIVE_INFINITY);
    return stored || (isReached ? GradeStatus.claimable : GradeStatus.open);
  }

  setStatus(key: string, index: number, status: GradeStatus): void {
    const { progress } = this.furnitureScoreData;
    progress[key] = { ...progress[key], [index]: { status } };
  }

  /** Whether the player has ever claimed a grade's reward. */
  hasClaimed(): boolean {
    return Object.values(this.furnitureScoreData.progress).some((grades = {}) =>
      Object.values(grades).some((grade) => grade?.status === GradeStatus.claimed),
    );
  }

  areaHasProgressReward(key: string): boolean {
    return (
      this.getScore(key) > 0 &&
      gradesOf(key).some((_, index) => this.getStatus(key, index) === GradeStatus.claimable)
    );
  }

  hasProgressReward(): boolean {
    return Object.keys(this.furnitureScoreData.score).some((key) => this.areaHasProgressReward(key));
  }
}
