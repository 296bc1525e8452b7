/** The arena and its teams. */
export default {
  62500001: { name: 'TEAM_EMPTY', cn: '队伍里还没有狗狗', en: 'Each team needs at least one dog' },
  62500002: { name: 'NOT_YOUR_DOG', cn: '队伍里有不属于你的狗狗', en: 'A dog of the team isn’t yours' },
  62500003: { name: 'DOG_TWICE', cn: '每只狗狗只能上场一次', en: 'Each dog can only be in one team' },
  62500004: { name: 'EVIL_DOG', cn: '邪恶狗狗', en: 'Evil Dog' },
  62500005: {
    name: 'BATTLE_NOT_SHOWN',
    cn: '战斗画面加载失败，先看看结果吧',
    en: 'The battle can’t be shown. Here is how it ended',
  },
};
