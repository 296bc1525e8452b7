/*
 * Wording for getting, training and trading dogs: the draws, the packs with rewards of one's
 * choice, the conditions for a level, the stalls that swap dogs, and the server label of the
 * leaderboards. Entries without a name carry only their id, among them the pack titles and what a
 * dog says about its training. Values are put in by placeholder name, so the two languages may
 * place them in a different order.
 */
import type { Texts } from '../Words';

/**
 * The stall offer shows why the placeholder names matter: Chinese puts num2 before wupin, English
 * after it. With num 2, xiyoudu2 S, wupin Bones and num2 5, the English price reads "2 dogs of
 * grade S and Bones x5". Gains carry their own plus sign, so 500 gives "Worth +500" and the value
 * must come without one. The states 61800020 to 61800023 and the dog's remarks 61800050 to
 * 61800053 run in the same order: top level, short of material, ready, conditions unmet. The 1 in
 * "Bought: {data.num}/1" is fixed wording.
 */
export default {
  // The shop
  101231: { name: 'TEN_DRAW_TOO_DEAR', cn: '钻石和抽狗券不足', en: 'Not enough diamonds and dog tickets' },
  61800001: { name: 'FREE_DOG_TAKEN', cn: '今天的免费狗狗已经领过啦', en: 'You’ve had today’s free dog' },
  61800002: { name: 'MORE_DRAWS_TO_GO', cn: '再抽几次就能领取啦', en: 'A few more draws to go' },
  61800003: { name: 'BREED_NOT_CHOOSABLE', cn: '这种狗狗不能选择', en: 'That breed can’t be chosen' },

  // The handbook and the packs
  61800010: {
    name: 'NOTHING_TO_UNLOCK',
    cn: '该狗狗没有可解锁的奖励',
    en: 'This dog has no reward to unlock',
  },
  61800011: {
    name: 'SLOT_FILLED',
    cn: '该物品槽已经有选择的物品了',
    en: 'That slot is filled. Tap it to empty it',
  },
  61800012: {
    name: 'ITEM_ALREADY_CHOSEN',
    cn: '不可以选择重复的物品哦',
    en: 'You can choose each item only once',
  },
  61800013: {
    name: 'SLOTS_EMPTY',
    cn: '未选满自选奖励，请选择你心仪的奖励~',
    en: 'Fill every slot with a reward you like',
  },
  61800014: { name: 'BUY', cn: '购买', en: 'Buy' },
  61800015: { name: 'BOUGHT_OF_ONE', cn: '限购次数（{data.num}/1）', en: 'Bought: {data.num}/1' },
  61800017: { cn: '名犬登门，只等你带它回家！', en: 'Champions have come to call. Take one home!' },
  61800018: { cn: '老朋友专享，稀有名犬限时相见！', en: 'For good friends only: our rarest dogs!' },
  101598: { cn: '精选礼包', en: 'Select' },
  101599: { cn: '豪华礼包', en: 'Deluxe' },
  101600: { cn: '至尊礼包', en: 'Royal' },
  101601: { cn: '传奇礼包', en: 'Legendary' },

  // Levels
  101277: {
    name: 'LEVEL_CONDITIONS_UNMET',
    cn: '还没有达到升级条件',
    en: 'You don’t meet this level’s conditions yet',
  },
  101279: {
    name: 'DOG_AT_TOP_LEVEL',
    cn: '已经达到最高等级啦',
    en: 'This dog has reached its highest level',
  },
  86902002: {
    cn: '需要{data.num}只{data.grade}级以上的狗狗',
    en: 'Needs {data.num} dogs of grade {data.grade} or better.',
  },
  86902101: { cn: '需要{data.num}只{data.level}级狗狗', en: 'Needs {data.num} dogs of level {data.level}.' },
  61800020: { cn: '满级', en: 'Top level' },
  61800021: { cn: '材料不足', en: 'Need more' },
  61800022: { cn: '升级', en: 'Level up' },
  61800023: { cn: '条件不足', en: 'Locked' },
  61800024: { name: 'WORTH_GAIN', cn: '身价 +{data.num}', en: 'Worth +{data.num}' },
  61800025: { name: 'STAR_GAIN', cn: '星级 +{data.num}', en: 'Stars +{data.num}' },
  61800026: {
    name: 'BREED_A_DOG',
    cn: '繁育出SSS级以上的狗狗，就能来这里训练',
    en: 'Breed a dog of grade SSS or better to train it here',
  },
  61800027: { name: 'CANT_LEVEL_UP_NOW', cn: '这只狗狗现在不能升级', en: 'This dog can’t level up now' },
  61800028: { name: 'ALL_BREEDS', cn: '全部品种', en: 'All breeds' },
  61800050: { cn: '我已经是最棒的啦！', en: 'I’m as good as it gets!' },
  61800051: { cn: '肚子空空的，练不动啦……', en: 'I can’t train on an empty tummy…' },
  61800052: { cn: '我准备好了，开始训练吧！', en: 'I’m ready. Let’s train!' },
  61800053: { cn: '等小伙伴们跟上，我再突破！', en: 'My friends have to catch up first!' },

  // Stalls
  101466: { name: 'ENOUGH_DOGS', cn: '已经选够狗狗了', en: 'You’ve chosen enough dogs' },
  101467: { name: 'NEW_OFFERS_IN', cn: '{data.time}后刷新', en: 'New offers in {data.time}' },
  101468: { name: 'TOO_FEW_DOGS', cn: '选择的狗狗数量不够', en: 'Choose more dogs first' },
  101469: { name: 'PAYMENT_ITEM_SHORT', cn: '所需物品不足', en: 'You don’t have enough of the item' },
  101473: {
    name: 'STALL_OFFER',
    cn: '我有一只{data.xingge}的{data.xiyoudu}级{data.dog}，想换{data.num}只{data.xiyoudu2}级狗狗和{data.num2}份{data.wupin}。',
    en: 'My {data.xingge} {data.xiyoudu} {data.dog} is yours for {data.num} dogs of grade {data.xiyoudu2} and {data.wupin} x{data.num2}.',
  },
  101474: { name: 'WRONG_GRADE', cn: '这只狗狗的品级不符合要求', en: 'This dog has the wrong grade' },
  101475: { name: 'DOG_LEVEL_TOO_LOW', cn: '这只狗狗的等级不够', en: 'This dog’s level is too low' },
  61800030: { name: 'STALL_CLOSED', cn: '这个摊位已经收摊了', en: 'This stall has closed' },

  // Leaderboards
  61800040: { name: 'SERVER_NAME', cn: '{data.num}区', en: 'Server {data.num}' },
} satisfies Texts;
