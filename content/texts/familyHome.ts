/*
 * Holds the wording for life inside a family: its posts, chat and announcement, the hall's
 * figures, the member list, applications and settings. The entries are constant data keyed by
 * numeric id, with a Chinese and an English text side by side. Some are whole sentences with
 * braced places for values, while others are short labels that need a figure beside them. Several
 * entries describe neighbouring cases of one action, such as leaving, and the code that picks an
 * id has to tell those cases apart.
 */
import type { Texts } from '../Words';

/**
 * The three leaving texts promise different results: 62302004 only asks, 62302005 says that
 * another member will lead, and 62302006 says that the family will be gone. A leader who is also
 * the last member needs 62302006, since nobody is left to take over. 100132 and 100133 show their
 * limit {data.val0} in Chinese only, so the value must be passed even though English works without
 * it. 101021 goes after its number: 3 gives '3 left', and the leading space is part of the text.
 */
export default {
  // Posts
  101012: { name: 'LEADER_MARK', cn: '小区长', en: 'Leader' },
  101011: { name: 'VICE_LEADER_MARK', cn: '副手', en: 'Vice leader' },

  // Chat
  200475: {
    name: 'SHOWS_GIFT_REWARD',
    cn: '{data.name}打开小区礼物，得到了好东西！',
    en: '{data.name} has found this in a family gift!',
  },
  100155: { name: 'WRITE_SOMETHING', cn: '先写点什么吧', en: 'Write something first' },
  62302001: { name: 'RECRUIT_BY_TAP', cn: '自动招募', en: 'Recruit' },
  101385: { name: 'RECRUIT_LATER', cn: '招募消息还在冷却中', en: 'You can’t recruit again yet' },
  100297: {
    name: 'ONLY_LEADER_ANNOUNCES',
    cn: '只有小区长可以修改公告',
    en: 'Only the leader can change the announcement',
  },
  100132: {
    name: 'ANNOUNCEMENT_TOO_LONG',
    cn: '公告最多{data.val0}个字哦',
    en: 'That is too long. Please shorten it',
  },
  62302010: { name: 'ANNOUNCEMENT_TITLE', cn: '小区公告', en: 'Announcement' },
  62302011: { name: 'CONTACT_TITLE', cn: '联系方式', en: 'Contact' },
  101083: {
    name: 'CONTACT_IS_EMPTY',
    cn: '你没有填写联系方式，新邻居可能找不到你哦',
    en: 'You have left it empty, so new neighbours may not find you',
  },

  // The hall
  101017: { name: 'FAMILY_ID', cn: 'ID：', en: 'ID: ' },
  101018: { name: 'FAMILY_MEMBERS', cn: '成员：', en: 'Members: ' },
  101020: { name: 'FAMILY_SCORE', cn: '积分：', en: 'Score: ' },
  101022: { name: 'FAMILY_LED_BY', cn: '小区长：', en: 'Leader: ' },
  101019: { name: 'FAMILY_EARNED_TODAY', cn: '今日赚取：', en: 'Earned today: ' },
  101021: { name: 'BATTLE_TICKETS', cn: '张对决券', en: ' left' },
  62302002: {
    name: 'WELFARE_RENEWED',
    cn: '新的一天开始啦，福利已经更新',
    en: 'A new day has begun, with new rewards',
  },

  // Members
  100129: { name: 'MEMBER_COUNT', cn: '小区成员：', en: 'Members: ' },
  62302003: { name: 'LEAVE_FAMILY', cn: '离开', en: 'Leave' },
  62302004: {
    name: 'CONFIRM_LEAVING',
    cn: '真的要离开“{data.name}”吗？',
    en: 'Do you really want to leave “{data.name}”?',
  },
  62302005: {
    name: 'CONFIRM_LEAVING_AS_LEADER',
    cn: '真的要离开“{data.name}”吗？小区会交给下一位成员。',
    en: 'Do you really want to leave “{data.name}”? Another member will lead it.',
  },
  62302006: {
    name: 'CONFIRM_DISSOLVING',
    cn: '你是最后一位成员，离开后“{data.name}”就会解散。真的要离开吗？',
    en: 'You are the last member. If you leave, “{data.name}” will be gone. Leave anyway?',
  },
  62302007: {
    name: 'CONFIRM_REMOVING',
    cn: '要把{data.name}请出小区吗？',
    en: 'Remove {data.name} from the family?',
  },
  62302008: {
    name: 'CONFIRM_HANDING_OVER',
    cn: '要把小区交给{data.name}吗？你会成为普通成员。',
    en: 'Let {data.name} lead the family? You will be an ordinary member.',
  },
  62302012: { name: 'REMOVE_MEMBER', cn: '请出', en: 'Remove' },
  62302013: { name: 'HAND_OVER', cn: '移交', en: 'Hand over' },
  200555: {
    name: 'RECRUITED_JUST_NOW',
    cn: '刚刚招募过啦，过一会儿再试吧',
    en: 'You have just posted that. Try again in a moment',
  },
  100156: { name: 'RECRUITMENT_SENT', cn: '招募消息已发到世界频道', en: 'Posted to the world chat' },

  // Applications
  100154: {
    name: 'MOST_APPLICATIONS',
    cn: '最多保留{data.val0}份申请',
    en: 'Up to {data.val0} applications are kept',
  },
  100124: { name: 'APPLICANT_ACCEPTED', cn: '已加入', en: 'Joined' },
  100126: { name: 'APPLICANT_TAKEN', cn: '已有小区', en: 'In another family' },
  100127: { name: 'APPLICANT_TOO_MANY', cn: '小区已满', en: 'Family is full' },
  100131: { name: 'APPLICANT_IS_MEMBER', cn: '已是成员', en: 'Is a member' },
  101308: { name: 'NO_RANK_LAST_WEEK', cn: '上周未上榜', en: 'Unranked last week' },
  101309: { name: 'RANK_LAST_WEEK', cn: '上周排名前{data.per}', en: 'Top {data.per} last week' },

  // Settings
  100133: {
    name: 'NEW_NAME_TOO_LONG',
    cn: '名字最多{data.val0}个字哦',
    en: 'That name is too long. Please shorten it',
  },
  100134: { name: 'NAME_IS_EMPTY', cn: '小区需要一个名字', en: 'The family needs a name' },
} satisfies Texts;
