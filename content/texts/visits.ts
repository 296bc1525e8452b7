import type { Texts } from '../Words';

/** Visits to yards, and the pets that come to a home. */
export default {
  100180: { name: 'NO_THIEVES', cn: '还没有人抢过', en: 'Nobody has had a share yet' },
  100181: { name: 'SHARES_TAKEN', cn: '已有{data.val0}人抢到', en: 'Shares taken: {data.val0}' },
  100182: { name: 'TOOK_SHARE', cn: '抢到', en: '+' },
  100302: { name: 'LETS_GO', cn: '出发', en: 'Let’s go' },
  100303: {
    name: 'VISIT_NOTICE',
    cn: '随机去一位邻居家做客，看看有没有红包可以抢！',
    en: 'Drop in on a random neighbour. There may be a red packet lying around!',
  },
  200586: {
    name: 'NOTHING_TO_TAKE',
    cn: '来晚啦，这里已经空空的了',
    en: 'Too late: there was nothing left to take',
  },
  20000007: {
    name: 'THANK_YOU_GIFT',
    cn: '{data.name}带着回礼来谢谢你',
    en: '{data.name} brings you a thank-you gift',
  },
  20000008: {
    name: 'RED_PACKET_UNGUARDED',
    cn: '送来的红包还没人收，快抢一点！',
    en: 'Their red packet is unguarded. Grab a share!',
  },

  61700001: { cn: '谢谢你的赞！', en: 'Thank you for the like!' },
  61700002: { cn: '欢迎常来玩', en: 'Come again soon' },
  61700003: { cn: '狗狗们很喜欢你', en: 'The dogs like you' },
  61700011: { cn: '你的院子真漂亮', en: 'What a lovely yard' },
  61700012: { cn: '狗狗太可爱了', en: 'Such sweet dogs' },
  61700013: { cn: '给你点个赞', en: 'Here is a like for you' },
  61700021: {
    name: 'YARD_COOLING_DOWN',
    cn: '暂时不可收取，快去其它人那儿逛逛吧~',
    en: 'Nothing to take for now. Try another yard!',
  },
  61700022: {
    name: 'YARD_WORTH_GAP',
    cn: '当前身价差距太大，无法收取，去其他人那逛逛吧~',
    en: 'Your dogs differ too much in worth. Try another yard!',
  },
  61700023: { name: 'NOT_YOUR_OWN_YARD', cn: '不能拜访自己后院', en: 'You can’t visit your own yard' },
  61700024: {
    name: 'NO_YARDS_TO_VISIT',
    cn: '暂时没有可以拜访的后院',
    en: 'There are no yards to visit yet',
  },
  61700025: { name: 'INCOME_SAVED', cn: '累积收益：{data.time}', en: 'Income saved: {data.time}' },
  61700026: { name: 'TRY_AGAIN_IN', cn: '获取倒计时：{data.time}', en: 'Try again in {data.time}' },
  61700027: { name: 'LIKE', cn: '点赞', en: 'Like' },
  61700028: { name: 'LIKED', cn: '已点赞', en: 'Liked' },
  61700029: { name: 'YARD_CLOSED', cn: '现在还不能拜访这个后院', en: 'That yard can’t be visited now' },
  61700030: { name: 'LIKED_ALREADY', cn: '今天已经点过赞了', en: 'You have liked this yard today' },

  61700031: {
    name: 'NEIGHBOURS_LIKED_YARD',
    cn: '邻居们给你的院子点了赞！奖励已到账',
    en: 'Your neighbours liked your yard! This is already yours',
  },

  61700041: { name: 'PET_HAS_LEFT', cn: '它已经走啦', en: 'That pet has already left' },
  61700042: {
    name: 'NO_MORE_SHARES_TO_TAKE',
    cn: '这个红包不能再抢了',
    en: 'You can’t take any more from this red packet',
  },
  61700043: {
    name: 'BRINGS_RED_PACKET',
    cn: '{data.name}给你送红包来啦',
    en: '{data.name} brings you a red packet',
  },
  61700051: {
    cn: '我要出门几天，能帮我照顾一下{data.name}吗？',
    en: 'I’m going away for a while. Could you look after {data.name}?',
  },
  61700052: {
    cn: '太好了！不过{data.name}爱啃拖鞋，还会打呼噜……没关系吧？',
    en: 'Wonderful! {data.name} does chew slippers, and snores a little… Is that all right?',
  },
  61700053: {
    cn: '真的不行吗？{data.name}把小枕头都带来了……',
    en: 'Won’t you think again? {data.name} has even packed a pillow…',
  },
  61700054: {
    cn: '谢谢你！{data.name}就交给你啦，谢礼请收下。',
    en: 'Thank you! {data.name} is in good hands. Here is something for your trouble.',
  },
  61700055: {
    cn: '没关系，我再带{data.name}去问问别人吧。',
    en: 'Never mind. {data.name} and I will ask someone else.',
  },
} satisfies Texts;
