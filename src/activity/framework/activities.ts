import type { Little_Activity_Id } from './wire';

/** What an activity adds to the frame on the client. */
export interface LittleActivity {
  /** Sends the notification on which the activity's command calls `openActivityPage`. */
  show(): void;
  /** Whether the player may enter. If not, it tells them why. */
  mayEnter?(): boolean;
  /** How the ranking writes a score. */
  scoreText?(score: number): string;
}

/** Each activity adds itself in its feature. One that is missing here is not listed. */
export const littleActivities: { [I in Little_Activity_Id]?: LittleActivity } = {};
