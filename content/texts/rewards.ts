/*
 * Words the arrival of a dog, the calls for friends' help and the offer of energy for a video.
 */
import type { Texts } from '../Words';

/**
 * val0 is a dog in DOG_ARRIVED but an amount in VIDEO_FOR_STRENGTH. count1 belongs to new players,
 * count2 to old friends.
 */
export default {
  100250: { name: 'DOG_ARRIVED', cn: '{data.val0}来啦！', en: 'It’s a {data.val0}!' },

  // Inviting friends to help.
  30000075: { cn: '帮帮我！一起学新技能', en: 'Help me learn new skills!' },
  30000076: {
    name: 'FRIENDS_BRING_SKILL_POINTS',
    cn: '新朋友带来{data.count1}个技能点\n老朋友带来{data.count2}个技能点',
    en: 'New players bring {data.count1} skill points\nOld friends bring {data.count2}',
  },
  30000085: { cn: '我没力气啦，快来帮帮我！', en: 'I ran out of energy. Help me!' },
  30000086: {
    name: 'FRIENDS_BRING_STRENGTH',
    cn: '新朋友带来{data.count1}点体力\n老朋友带来{data.count2}点体力',
    en: 'New players bring {data.count1} energy\nOld friends bring {data.count2}',
  },

  // An ad has been watched.
  101114: {
    name: 'VIDEO_FOR_STRENGTH',
    cn: '看完视频，获得{data.val0}点体力！',
    en: 'Watch a video and get {data.val0} energy!',
  },
} satisfies Texts;
