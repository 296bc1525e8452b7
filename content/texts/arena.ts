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
  62500006: { name: 'ARENA_NOT_OPEN', cn: '先养大一只狗狗再来吧', en: 'Raise a dog first' },
  62500007: {
    name: 'NO_SUCH_OPPONENT',
    cn: '这位对手已经离开了，换一个吧',
    en: 'That opponent has left. Choose another one',
  },
  62500008: {
    name: 'NO_CHALLENGES_LEFT',
    cn: '今天的免费挑战用完了，需要竞技券',
    en: 'No free challenges left today. You need a ticket',
  },
  62500009: {
    name: 'OPPONENT_CHANGED',
    cn: '对手换了阵容，再看一眼吧',
    en: 'Your opponent has changed their team. Take another look',
  },
  62500010: {
    name: 'TICKET_PRICE_CHANGED',
    cn: '价格变了，请重新打开商店',
    en: 'The price has changed. Please open the shop again',
  },
  62500011: { name: 'NO_SUCH_FIGHT', cn: '找不到这场战斗了', en: 'That fight is no longer stored' },
  101307: {
    name: 'TICKETS_SOLD_OUT',
    cn: '今天的竞技券已经买完啦',
    en: 'You’ve bought all tickets for today',
  },
  200504: { name: 'REFRESH_LATER', cn: '刷新太快啦，稍等一下', en: 'Please wait a moment before refreshing' },

  62500021: { cn: '王者第{data.rank}名', en: 'Champion No.{data.rank}' },
  62500022: { cn: '黄金犬', en: 'Gold' },
  62500023: { cn: '紫晶犬', en: 'Amethyst' },
  62500024: { cn: '蓝星犬', en: 'Blue Star' },
  62500025: { cn: '青草犬', en: 'Meadow' },
};
