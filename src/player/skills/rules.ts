/** 100%, in ten-thousandths. */
export const WHOLE = 10_000;

/** How a level modifies a value: by adding to it, or by subtracting a fraction in ten-thousandths. */
export const skillOperations = {
  ADD_ABS: (value: number, by: number) => value + by,
  PERCENT_DEC: (value: number, by: number) => (value * (WHOLE - by)) / WHOLE,
};
export type SkillOperation = keyof typeof skillOperations;
