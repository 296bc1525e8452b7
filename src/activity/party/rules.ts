export const MAX_MEMBER_CNT = 5;
/** A team takes this many players who aren't new to the game. */
const MOST_OLD = 2;

/** Whether a player may join a team, and if not, why. */
export enum ACTIVITY_STATE {
  can_join = 1,
  /** The team doesn't exist, or its time is over. */
  team_valid = -1,
  team_max = -2,
  /** It only takes new players now. */
  no_old_player = -3,
  /** The player has a team of their own. */
  duplicate = -4,
}

export function canJoinIn(
  members: readonly { is_new: boolean }[] | undefined,
  isRunning: boolean,
  isNew: boolean,
): ACTIVITY_STATE {
  if (!members || !isRunning) return ACTIVITY_STATE.team_valid;
  if (members.length >= MAX_MEMBER_CNT) return ACTIVITY_STATE.team_max;
  const old = members.filter(({ is_new }) => !is_new).length;
  return old >= MOST_OLD && !isNew ? ACTIVITY_STATE.no_old_player : ACTIVITY_STATE.can_join;
}
