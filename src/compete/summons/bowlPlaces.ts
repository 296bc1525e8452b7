/** Where the ten bones lie in the bowl, and how they are turned. The last ones are in front. */
export const BONE_PLACES = [
  [170, 42, 20],
  [236, 40, -30],
  [108, 56, 40],
  [294, 56, 10],
  [140, 74, -20],
  [262, 74, 50],
  [200, 86, 0],
  [84, 84, 70],
  [316, 84, -40],
  [202, 12, 30],
] as const;

/** The bones in the order in which they fill the bowl. */
export const FILL_ORDER = [6, 0, 4, 5, 8, 1, 7, 3, 2, 9] as const;
