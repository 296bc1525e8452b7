import type { Texts } from '../Words';

/** The texts of the mini-game channels. */
export default {
  100289: {
    name: 'AD_FAILED',
    cn: '视频暂时看不了，奖励直接送给你',
    en: 'The video isn’t available, so here is your reward',
  },
  100290: { name: 'I_NEED_HELP', cn: '我需要帮助', en: 'I need help' },
  101059: {
    name: 'WELCOME_BACK',
    cn: '欢迎回来！狗狗们都在等你',
    en: 'Welcome back! The dogs have been waiting for you',
  },
  101060: { name: 'CONTINUE', cn: '继续游戏', en: 'Continue' },
  101068: {
    name: 'CHAT_TIMED_OUT',
    cn: '进入群聊超时，请稍后再试',
    en: 'Joining the chat timed out. Please try again later',
  },
  101069: { name: 'ALREADY_IN_CHAT', cn: '你已经在这个群聊里了', en: 'You are already in this chat' },
  101157: { name: 'RECORDED', cn: '录制完成', en: 'Recording finished' },
  101158: {
    name: 'RECORDING_TOO_SHORT',
    cn: '录制时间不能少于3秒',
    en: 'A recording must last at least 3 seconds',
  },
  31000008: { name: 'WATCH_ME_THROW', cn: '快来看看我的飞刀技术！', en: 'Watch me throw!' },
  31000009: { name: 'MENU_SHARE_TITLE', cn: '甜甜圈狗狗', en: 'Donut Dogs' },
  31000010: { cn: '一起养狗狗', en: 'Raise dogs with me' },
  63200001: {
    cn: '今天的游戏时间到了，请注意休息',
    en: 'Your play time for today is over. Time for a break',
  },
} satisfies Texts;
