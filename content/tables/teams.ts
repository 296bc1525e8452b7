/** Bonuses in percent for two and more, or from the first grade listed on. */
const from = (first: number, ...percents: number[]) => ({
  1: Object.fromEntries(percents.map((iBuffRatio, i) => [first + i, { iBuffRatio }])),
});

/** What the dogs of a team gain by the kind and the label trait that they share, and by their grade. */
export default {
  'buff/kind_buff': from(2, 5, 10, 15, 25),
  'buff/char_buff': from(2, 5, 10, 20, 30),
  'buff/eval_buff': from(9, 20, 40),
};
