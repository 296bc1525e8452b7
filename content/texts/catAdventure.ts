/*
 * Wording for the cat's flight: choosing copters, meeting the eagle, and flying home with all or
 * half of the rewards. The texts follow the choices of a flight, from running out of copters to
 * the grand prize at the top. The cat's own remarks come last and have no name, only an id.
 */
import type { Texts } from '../Words';

/**
 * The share that the eagle takes is written out as half in 63000106 and again in 63000107, so the
 * two must change together. In 301139 the placeholder time holds a count, not a duration: 3 gives
 * "Up to 3 times in a flight".
 */
export default {
  101233: {
    name: 'REVIVES_LEFT',
    cn: '还可以赶走老鹰{data.revive_cnt}次',
    en: 'Chances to drive it away: {data.revive_cnt}',
  },
  101235: {
    name: 'FLY_HOME_QUESTION',
    cn: '要带着奖励回家吗？',
    en: 'Fly home with everything you’ve collected?',
  },
  101236: { name: 'FLY_HOME', cn: '回家', en: 'Fly home' },
  101238: { name: 'COPTER_NEEDED', cn: '竹蜻蜓用完啦', en: 'You’re out of bamboo copters' },
  101239: { name: 'DART_NEEDED', cn: '复活飞镖用完啦', en: 'You’re out of darts' },
  301139: {
    name: 'REVIVES_PER_FLIGHT',
    cn: '每次飞行最多赶走{data.time}次',
    en: 'Up to {data.time} times in a flight',
  },
  63000100: { name: 'CAT_ADVENTURE', cn: '猫咪飞天记', en: 'Cat in the Clouds' },
  63000101: { name: 'CAT_ELSEWHERE', cn: '猫咪已经飞走啦', en: 'The cat has already flown on' },
  63000102: { name: 'METRES', cn: '{data.height}米', en: '{data.height} m' },
  63000103: { name: 'CAT_AT_THE_TOP', cn: '云端之上', en: 'Above the Clouds' },
  63000104: {
    name: 'CAT_AT_THE_TOP_TEXT',
    cn: '猫咪飞到了最高处！大奖和一路的收获都是你的。',
    en: 'The cat made it all the way up! The grand prize is yours, too.',
  },
  63000105: { name: 'CAT_EAGLE', cn: '老鹰来啦', en: 'An Eagle!' },
  63000106: {
    name: 'CAT_EAGLE_TEXT',
    cn: '它想抢走一半的收获。要赶走它继续飞吗？',
    en: 'It’s after half of your rewards. Drive it away and fly on?',
  },
  63000107: { name: 'FLY_HOME_HALF', cn: '带一半回家', en: 'Go home with half' },
  63000108: { name: 'TAKE_ALL', cn: '满载而归', en: 'Take it all home' },
  63000110: { cn: '给我一个竹蜻蜓，我就能飞！', en: 'Give me a copter, and I can fly!' },
  63000111: { cn: '选哪个好呢？', en: 'Which one shall we take?' },
  63000112: { cn: '风景真好呀！', en: 'What a view!' },
  63000113: { cn: '希望后面没有老鹰…', en: 'I hope there’s no eagle…' },
  63000114: { cn: '再高一点，再高一点！', en: 'Higher, higher!' },
  63000115: { cn: '我好像闻到了小鱼干。', en: 'I think I smell dried fish.' },
} satisfies Texts;
