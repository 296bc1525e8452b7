import type { Texts } from '../Words';

/** The texts of the walking puzzle. */
export default {
  100196: { name: 'FIRST_WALKS', cn: '新手散步 {data.val0}', en: 'Practice walk {data.val0}' },
  100197: { name: 'WALK_OF_DAY', cn: '今日第{data.val0}次散步', en: 'Today’s walk {data.val0}' },
  100198: { name: 'HINT', cn: '提示', en: 'Hint' },
  100200: { name: 'ASK_FOR_HINT', cn: '求助', en: 'Get help' },
  100341: { name: 'WALK_DONE_BEFORE', cn: '完成今日第', en: 'Walk ' },
  100342: { name: 'WALK_DONE_AFTER', cn: '次散步！', en: ' done!' },
  101288: { name: 'HINT_BY_AD', cn: '看视频得提示', en: 'Watch an ad for a hint' },
  300377: { name: 'HINT_BY_FRIEND', cn: '请好友帮忙得提示', en: 'A friend can bring you a hint' },
  30000004: {
    name: 'SHARE_WALK_HELP',
    cn: '这条路怎么走？快来帮帮我的狗狗！',
    en: 'Which way now? Help my dog find the path!',
  },
  30000006: {
    name: 'SHARE_WALK_DONE',
    cn: '我今天带狗狗散步{data.Time}次啦！',
    en: 'My dog and I have finished walk number {data.Time} today!',
  },
  100000101: { name: 'GIFT_WAIT', cn: '{data.time}秒后可收下', en: 'Ready in {data.time} s' },
  100000102: { name: 'GIFT_TAKE', cn: '收下', en: 'Great!' },
  63100101: { name: 'NOT_A_WALK', cn: '这条路走不通，再试试吧', en: 'That path doesn’t work. Try again' },
  63100102: {
    name: 'NO_HINT_LEFT',
    cn: '今天的提示用完了，明天再来吧',
    en: 'No more hints today. New ones come tomorrow',
  },
  63100103: { name: 'WALK_GIFTS', cn: '散步礼物', en: 'Gifts from your walks' },
  63100104: {
    name: 'WALK_GIFTS_MAIL',
    cn: '昨天散步得到的礼物还没领取，给你送来啦！',
    en: 'Here are the gifts that you earned on yesterday’s walks.',
  },
  63100105: {
    name: 'WALK_TIME',
    cn: '用时{data.time}秒，本周散步次数超过{data.percentage}%的玩家',
    en: 'Done in {data.time} s! You’ve walked more than {data.percentage}% of players this week',
  },
} satisfies Texts;
