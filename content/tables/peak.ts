/**
 * Writes the rules page of the Peak Championship as a list of headings and paragraphs, each in
 * Chinese and English. The two helpers differ only in the type they give a block.
 */
const heading = (cn: string, en: string) => ({ type: 'announce_main', content: { cn, en } });
/**
 * A paragraph may carry tags, such as the bold ones in the first, and both languages need them.
 */
const text = (cn: string, en: string) => ({ type: 'rich_text', content: { cn, en } });

/**
 * Times and numbers are plain prose here, so a change to the schedule must be made by hand in both
 * languages.
 */
export default {
  'pet_arena/peak_rules': {
    cHeading: { cn: '巅峰赛', en: 'Peak Championship' },
    cParseContent: [
      heading('三支队伍', 'Three teams'),
      text(
        '每场比赛双方各派三支队伍，依次对战，<b>先赢两场</b>的选手获胜。同一只狗狗只能进一支队伍。每轮开战前都能重新布置。',
        'Each player brings three teams, which fight in order. Whoever <b>wins two battles</b> wins the match. A dog can only be in one team, and you can change your teams before each round.',
      ),
      heading('周一：小组赛', 'Monday: groups'),
      text(
        '和同组的每位对手各赛一场，每组最后一名淘汰。',
        'You meet everyone in your group once. The last of each group is out.',
      ),
      heading('周二至周日：晋级赛', 'Tuesday to Sunday: knockout'),
      text(
        '每天一轮，午夜开战；决赛在周日22点。竞技场的种子选手和小组赛的佼佼者可能轮空，直接进入下一轮。',
        'One round a day, fought at midnight, and the final on Sunday at 10 pm. The arena’s seeds and the best of the groups may move on without a match.',
      ),
      heading('荣耀巅峰', 'Glory'),
      text(
        '八强选手会登上荣耀巅峰，戴上专属头像框直到下一场决赛，还会收到狗粮奖励。',
        'The last eight stand on the summit and wear a special frame until the next final. They also win dog food.',
      ),
    ],
  },
};
