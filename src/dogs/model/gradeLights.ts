/** The colour of the light around a dog, by grade; white until the grade is known. */
export const GRADE_LIGHTS = [
  '#ffffff',
  '#d8cfc2',
  '#8fe060',
  '#4fe0cc',
  '#58b8ff',
  '#c08cff',
  '#ffd24a',
  '#ffa040',
  '#ff6a58',
  '#ff8fc4',
  '#a596ff',
] as const;
