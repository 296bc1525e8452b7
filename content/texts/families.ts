/*
 * Wording for families, which the Chinese texts call a residential quarter: finding and joining
 * one, founding it, changes of post and membership, chat limits, refusals and the reports in the
 * family chat. The same short word often has several ids, one for each place that shows it.
 * "Join", for instance, stands under 100137, 100115, 100148 and 100162, so rewording one leaves
 * the others as they are. Similar texts may also address different people: 62300012 tells players
 * that they already have a family, while 100030 says it of somebody else.
 */
import type { Texts } from '../Words';

/**
 * Some entries are fragments to be set around a value, so their spaces and quotation marks count.
 * 100036 and 100037 enclose a family's name, as in "Welcome to “Sunny”!", and " from your city"
 * starts with a space so that it can follow a number. 100048 adds the unit itself: val0 10 gives
 * "You can write again in 10s". In 100144 only the Chinese text shows the limit val0. Numeric keys
 * are enumerated in ascending order whatever their order here, so the grouping serves readers only
 * and the entries can be moved freely.
 */
export default {
  // Joining
  101155: {
    name: 'GUIDE_TO_FAMILIES',
    cn: '加入一个小区，就能和邻居们聊天、分礼物、一起比拼啦！',
    en: 'Join a family to chat, share gifts and compete together with your neighbours!',
  },
  62300004: { name: 'FIND_A_FAMILY', cn: '找个小区', en: 'Find a Family' },
  100137: { name: 'JOIN_FAMILY', cn: '加入', en: 'Join' },
  100138: {
    name: 'SEARCHING_TOO_OFTEN',
    cn: '搜索太频繁啦，歇一会儿吧',
    en: 'Please wait a moment before searching again',
  },
  100139: { name: 'FAMILY_APPLIED', cn: '已申请', en: 'Applied' },
  100140: { name: 'FAMILY_ID_IS', cn: 'ID：', en: 'ID: ' },
  100142: { name: 'FAMILY_IS_FULL', cn: '这个小区住满啦', en: 'This family is full' },
  100143: { name: 'APPLY_TO_FAMILY', cn: '申请', en: 'Apply' },
  100146: { name: 'TOO_FEW_STARS_TO_JOIN', cn: '你的星星还不够哦', en: 'You don’t have enough stars yet' },
  100148: { name: 'CONFIRM_JOIN', cn: '加入小区', en: 'Join' },
  100136: { name: 'CONFIRM_APPLY', cn: '申请加入', en: 'Apply' },
  100149: { name: 'MEMBERS_FROM_YOUR_CITY', cn: '位同城邻居', en: ' from your city' },
  100150: { name: 'MEMBERS_YOU_FOLLOW', cn: '位你关注的人', en: ' you follow' },
  100159: { name: 'APPLY_FROM_CHAT', cn: '申请加入', en: 'Apply' },
  100160: { name: 'NEIGHBOURS_FROM_YOUR_CITY', cn: '位同城邻居', en: ' from your city' },
  100161: { name: 'NEIGHBOURS_YOU_FOLLOW', cn: '位你关注的人', en: ' you follow' },
  100162: { name: 'JOIN_FROM_CHAT', cn: '加入小区', en: 'Join' },
  101023: { name: 'MEMBERS_ARE', cn: '成员：', en: 'Members: ' },
  101268: { name: 'CONTACT_LEADER', cn: '联系小区长', en: 'Ask leader' },
  100039: {
    name: 'NO_FAMILY_TO_JOIN',
    cn: '暂时没有合适的小区，自己建一个吧',
    en: 'No family has room for you now. Why not start one?',
  },
  100036: { name: 'JOINED_FAMILY_BEFORE', cn: '欢迎加入“', en: 'Welcome to “' },
  100037: { name: 'JOINED_FAMILY_AFTER', cn: '”！', en: '”!' },
  62300001: { name: 'FAMILY_LEADER_TITLE', cn: '(小区长)', en: ' (leader)' },
  62300002: { name: 'VICE_LEADER_TITLE', cn: '(小区副手)', en: ' (vice leader)' },
  62300003: { name: 'DEAR_PLAYER', cn: '亲爱的 {data.val0}', en: 'Dear {data.val0}' },

  // A recruiting family in the world chat
  100110: { name: 'APPLIED_FROM_CHAT', cn: '已申请', en: 'Applied' },
  100114: { name: 'YOUR_OWN_FAMILY', cn: '这就是你的小区呀', en: 'This is your own family' },
  100115: { name: 'JOIN_RECRUITER', cn: '加入', en: 'Join' },
  100116: { name: 'MEMBER_OF_RECRUITER', cn: '我的小区', en: 'Member' },
  100117: { name: 'APPLY_TO_RECRUITER', cn: '申请', en: 'Apply' },
  100118: {
    name: 'TOO_FEW_STARS_FOR_RECRUITER',
    cn: '你的星星还不够哦',
    en: 'You don’t have enough stars yet',
  },

  // Founding
  50000004: {
    name: 'DEFAULT_ANNOUNCEMENT',
    cn: '欢迎来到我们的小区，一起快乐养狗吧！',
    en: 'Welcome! Let’s raise happy dogs together.',
  },
  100135: {
    name: 'TOO_FEW_COINS_TO_FOUND',
    cn: '金币不够，暂时建不了小区',
    en: 'You don’t have enough coins to start a family',
  },
  100141: { name: 'ANYONE_MAY_JOIN', cn: '直接加入', en: 'Anyone' },
  100144: {
    name: 'FAMILY_NAME_TOO_LONG',
    cn: '名字最多{data.val0}个字哦',
    en: 'That name is too long. Please shorten it',
  },
  100145: { name: 'LEADERS_APPROVE', cn: '需要批准', en: 'On approval' },

  // What has become of a member
  100030: { name: 'ALREADY_A_MEMBER', cn: 'TA已经是小区成员了', en: 'They are already a member' },
  100031: {
    name: 'EXPELLED_FROM_FAMILY',
    cn: '你被请出了小区',
    en: 'You have been removed from your family',
  },
  100033: { name: 'APPLICATION_EXPIRED', cn: '这份申请已经失效', en: 'This application has expired' },
  100034: { name: 'LEFT_FAMILY', cn: '你离开了小区', en: 'You have left the family' },
  100038: { name: 'OWN_FAMILY_IS_FULL', cn: '小区已经住满啦', en: 'The family is full' },
  100041: { name: 'YOU_LEAD_NOW', cn: '你成为小区长啦！', en: 'You lead the family now!' },
  100042: {
    name: 'APPLICANT_JOINED_ANOTHER',
    cn: 'TA已经加入别的小区了',
    en: 'They have joined another family',
  },
  100043: { name: 'POST_CHANGED', cn: '职位已变更', en: 'The post has changed' },
  50000024: { name: 'MEMBER_REMOVED', cn: '已将TA请出小区', en: 'They have been removed from the family' },
  50000027: { name: 'MEMBER_APPOINTED', cn: '任命成功', en: 'They have their new post' },
  50000031: { name: 'LEADERSHIP_HANDED_OVER', cn: '小区长已移交', en: 'You have handed over the family' },

  // Chat
  100048: {
    name: 'WAIT_TO_WRITE_TO_FAMILY',
    cn: '{data.val0}秒后才能再发言哦',
    en: 'You can write again in {data.val0}s',
  },

  // Refusals by the server
  62300011: { name: 'NOT_IN_A_FAMILY', cn: '你还没有加入小区', en: 'You aren’t in a family' },
  62300012: { name: 'ALREADY_IN_A_FAMILY', cn: '你已经有小区啦', en: 'You already have a family' },
  62300013: { name: 'FAMILY_GONE', cn: '这个小区已经解散', en: 'This family no longer exists' },
  62300014: {
    name: 'FAMILIES_NOT_OPEN',
    cn: '达到{data.val0}颗星后才能加入小区',
    en: 'Families open at {data.val0} stars',
  },
  62300015: {
    name: 'ALREADY_APPLIED',
    cn: '已经申请过啦，请耐心等待',
    en: 'You have already applied. Please wait for an answer',
  },
  62300016: {
    name: 'TOO_MANY_APPLICATIONS',
    cn: '申请的人太多了，换个小区试试吧',
    en: 'This family has too many applications. Please try another',
  },
  62300017: { name: 'NO_FAMILY_RIGHT', cn: '你没有这个权限', en: 'Only your family’s leaders can do this' },
  62300019: { name: 'NOT_A_MEMBER', cn: 'TA不在你的小区', en: 'They aren’t in your family' },
  62300020: { name: 'NOT_YOUR_OWN_POST', cn: '不能更改自己的职位', en: 'You can’t change your own post' },
  62300021: { name: 'HAS_THAT_POST', cn: 'TA已经是这个职位了', en: 'They already have this post' },
  62300022: { name: 'NO_VICE_POST_LEFT', cn: '副手已经满员', en: 'There are enough vice leaders' },
  62300023: { name: 'GROUP_CHAT_EXISTS', cn: '小区已经有群聊了', en: 'The family already has a group chat' },
  62300024: {
    name: 'GREETED_TOO_SOON',
    cn: '刚刚打过招呼啦，晚点再来吧',
    en: 'You have just said hello. Come back later',
  },
  62300025: { name: 'NO_GREETING_LEFT', cn: '今天的招呼都打完啦', en: 'No greetings left for today' },
  62300026: { name: 'WELFARE_NOT_CLAIMABLE', cn: '现在还不能领取哦', en: 'You can’t claim this yet' },
  62300027: {
    name: 'RECRUITED_TOO_SOON',
    cn: '招募消息刚刚发过啦',
    en: 'Your family has just been announced',
  },

  // What the family chat reports
  62300031: {
    name: 'MEMBER_JOINED',
    cn: '{data.name}加入了小区，欢迎！',
    en: '{data.name} has joined. Welcome!',
  },
  62300032: { name: 'MEMBER_LEFT', cn: '{data.name}离开了小区', en: '{data.name} has left' },
  62300033: { name: 'NEW_LEADER', cn: '{data.name}成为了小区长', en: '{data.name} is the new leader' },
  62300034: {
    name: 'NEW_VICE_LEADER',
    cn: '{data.name}成为了小区副手',
    en: '{data.name} is now a vice leader',
  },
} satisfies Texts;
