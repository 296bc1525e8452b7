/*
 * The message that accompanies a placement reward the player had not claimed.
 */
import type { Texts } from '../Words';

export default {
  62690001: {
    name: 'UNCLAIMED_REWARD',
    cn: '恭喜你获得第{data.place}名！你还没有领取的奖励放在这里啦。',
    en: 'You finished No.{data.place}! Here is the reward that you hadn’t claimed yet.',
  },
} satisfies Texts;
