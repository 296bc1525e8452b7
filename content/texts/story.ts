import type { Texts } from '../Words';

/** Dialogues and the opening story. */
export default {
  100356: {
    name: 'ALSO_CHOSEN_BY',
    cn: '{data.val0}%的玩家也选择了“{data.val1}”',
    en: '{data.val0}% of players also chose “{data.val1}”',
  },
  60950000: { name: 'SKIP', cn: '跳过', en: 'Skip' },
  60950001: {
    cn: '城里又下了一整天的雨。\n就在这时，一封信飞到了窗前……',
    en: 'Another long, rainy day in the city.\nAnd then a letter arrived…',
  },
  60950002: {
    cn: '“亲爱的，我去环游世界啦！\n乡下的小屋就交给你了。——奶奶”',
    en: '“I’m off to see the world, dear!\nThe cottage is yours. Love, Granny”',
  },
  60950003: {
    cn: '于是你收拾好行李，\n搭上了第一班开往小镇的车。',
    en: 'So you packed your bags\nand caught the first ride out of town.',
  },
  60950004: {
    cn: '小屋嘛……\n比奶奶画的稍微旧了那么一点点。',
    en: 'The cottage was…\na little older than Granny drew it.',
  },
  60950005: {
    cn: '好在邻居们都来了，\n带着锤子，还有甜甜圈！',
    en: 'Luckily, the neighbours came round\nwith a hammer. And donuts!',
  },
  60950006: {
    cn: '总有一天，这里会摇满小尾巴。\n你的故事，现在开始！',
    en: 'One day it will be full of wagging tails.\nYour story starts now!',
  },
} satisfies Texts;
