/** A whole, where a level adds or takes a share. */
export const WHOLE = 10_000;

/** How a level changes a value: adds to it, or takes ten-thousandths of it away. */
export const skillOperations = {
  ADD_ABS: (value: number, by: number) => value + by,
  PERCENT_DEC: (value: number, by: number) => (value * (WHOLE - by)) / WHOLE,
};
export type SkillOperation = keyof typeof skillOperations;
