declare module '#config/Tables' {
  interface Tables {
    'small_goal/args': { LEVELS_PER_BOX: number };
    /** The first boxes of the chain. */
    'small_goal/level_reward': readonly GoalRow[];
    /** The boxes that follow them, with consecutive ids, repeated without end. */
    'small_goal/repeat_level_reward': readonly GoalRow[];
  }
}

export interface GoalRow {
  iBoxId: number;
  /** One reward id, or three: during the cat adventure, during the dog adventure, and otherwise. */
  arrReward: readonly number[];
}

/** The reward id of a box, given the ids of the little activities that are running. */
export function getRewardID(
  boxId: number,
  first: readonly GoalRow[],
  repeated: readonly GoalRow[],
  running: readonly string[],
): number | undefined {
  const start = repeated[0]?.iBoxId ?? Number.POSITIVE_INFINITY;
  const [rows, id] = boxId < start ? [first, boxId] : [repeated, ((boxId - start) % repeated.length) + start];
  const ids = rows.findLast(({ iBoxId }) => iBoxId === id)?.arrReward ?? [];
  if (ids.length !== 3 || running.includes('cat_adventure')) return ids[0];
  return running.includes('dog_adventure') ? ids[1] : ids[2];
}
