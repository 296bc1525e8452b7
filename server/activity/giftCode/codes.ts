/** The gift codes that are valid, in capitals, with their rewards in the tables. */
export const CODES: Readonly<Record<string, number>> = {
  PAWS4U: 28_040,
  DONUTDOGS: 28_041,
};
