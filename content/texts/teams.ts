/** The pages on which players put teams of dogs together. */
export default {
  101332: { name: 'VIEW_DOGS', cn: '看狗狗', en: 'Dogs' },
  101333: { name: 'ABOUT_BONUSES', cn: '加成说明', en: 'Bonuses' },
  101383: { name: 'NEXT_TEAM', cn: '下一队', en: 'Next team' },
  101384: { name: 'SAVE_TEAMS', cn: '保存阵容', en: 'Save teams' },
  101386: {
    name: 'DOG_IN_OTHER_TEAM',
    cn: '这只狗狗已经在队伍{data.num}里了',
    en: 'This dog is already in team {data.num}',
  },
  62500040: { name: 'TEAM_FULL', cn: '阵容已满', en: 'The team is full' },
  62500041: { name: 'TEAM_NUMBER', cn: '队伍{data.num}', en: 'Team {data.num}' },
  62500045: { name: 'BATTLE_NUMBER', cn: '第{data.num}场', en: 'Battle {data.num}' },
  62500044: { name: 'OPPONENT_PLACE', cn: '第{data.rank}名的阵容', en: 'No.{data.rank}’s Team' },
};
