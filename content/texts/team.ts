/*
 * Words the dogs' party, in which a host gathers friends within a day and everybody is rewarded
 * once the group is complete. The entries cover its whole course: hosting or joining, the reasons
 * a guest is turned away, waiting, claiming the gift, and the end by success or by time running
 * out. The last three carry no symbolic name, so only their ids identify them.
 */
import type { Texts } from '../Words';

/**
 * The party size is part of the wording: four guests and the host make five, as PARTY_NONE_HINT,
 * PARTY_GATHER and 62800062 all say, so a different size means editing each in both languages. The
 * English of PARTY_NONE ends in a space, which keeps it apart from a sentence placed right after
 * it. PARTY_INVITED_BY is the only entry that needs a value, the inviter's name.
 */
export default {
  100467: { name: 'VIEW_DETAILS', cn: '查看详情', en: 'View details' },
  101259: { name: 'PARTY_HOST_AGAIN', cn: '再办一次派对', en: 'Host another party' },
  101260: { name: 'PARTY_JOIN', cn: '加入派对', en: 'Join the party' },

  101265: { name: 'PARTY_NONE', cn: '你还没有参加派对。', en: 'You aren’t in a party yet. ' },
  101266: {
    name: 'PARTY_NONE_HINT',
    cn: '邀请4位好友，一天内凑齐5人，人人有奖！',
    en: 'Bring four friends together within a day, and everybody gets a gift!',
  },
  101267: { name: 'PARTY_START', cn: '我来办派对', en: 'Host a party' },
  101328: { name: 'PARTY_OVER', cn: '来晚啦，这场派对已经结束了', en: 'Too late: this party is over' },
  101329: {
    name: 'PARTY_NEW_ONLY',
    cn: '这场派对现在只欢迎新朋友',
    en: 'This party only has room for new players now',
  },
  300169: { name: 'PARTY_FULL', cn: '这场派对已经满员啦', en: 'This party is full' },
  301159: {
    name: 'PARTY_INVITED_BY',
    cn: '{data.name}邀请你参加派对！',
    en: '{data.name} invites you to the party!',
  },
  301163: {
    name: 'PARTY_REWARDED',
    cn: '奖励已领取，派对圆满结束！',
    en: 'You have your gift, and the party is over',
  },
  301165: { name: 'PARTY_OWN_RUNS', cn: '你自己的派对还没结束呢', en: 'Your own party is still going on' },
  301166: { name: 'PARTY_JOINED', cn: '你已经参加了另一场派对', en: 'You’re at another party already' },

  62800050: { name: 'PARTY_CLOSE', cn: '好的', en: 'OK' },
  62800051: {
    name: 'PARTY_MISSED',
    cn: '时间到了，人还没到齐。再办一次吧！',
    en: 'Time is up before everybody came. Try again!',
  },
  62800052: {
    name: 'PARTY_WAIT',
    cn: '奖励已领取！派对结束后可以再办一次',
    en: 'You have your gift! You can host again after the party',
  },
  62800053: {
    name: 'PARTY_OFFLINE',
    cn: '派对暂时进不去，请稍后再试',
    en: 'The party can’t be reached. Please try later',
  },
  62800057: {
    name: 'PARTY_GATHER',
    cn: '点“+”邀请好友，来满4位客人，5人派对就能领奖！',
    en: 'Tap + to invite friends. With four guests, your party of five gets its gifts!',
  },
  62800054: { name: 'PARTY_ALL_HERE', cn: '人到齐了，开奖啦！', en: 'Everybody’s here. Gifts for all!' },
  62800056: { name: 'PARTY_CLAIM', cn: '领取奖励', en: 'Claim' },
  62800055: {
    name: 'PARTY_NEW_HERE',
    cn: '来了新朋友，奖励升级！',
    en: 'A new friend came: better gifts for all!',
  },

  62800061: { cn: '狗狗派对就差你啦！', en: 'The dogs’ party is only missing you!' },
  62800062: { cn: '凑齐5个人，人人有奖', en: 'Five friends, and a gift for each' },
  62800063: { cn: '快来，蛋糕要被吃完了', en: 'Hurry, the cake is nearly gone' },
} satisfies Texts;
