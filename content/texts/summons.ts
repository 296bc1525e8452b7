/*
 * Words two ways of using bones: summoning a new dog from a bowl, and advancing an owned dog to
 * the next grade. The texts follow the player through both, from the tabs and the hints on what is
 * required, through the choice of a dog or the placing of bones, to the messages that explain why
 * a step can't go ahead yet. Every entry has a symbolic name and both languages.
 */
import type { Texts } from '../Words';

/**
 * The summoning hints spell out ten bones and their colour: white for SS, yellow for SSS, rainbow
 * for SSSS, golden for SSSSS. The ADVANCE_TO texts take level and num instead, so only their
 * grades and bone colours are fixed. Their names give the target, while the sentence asks for the
 * grade below: ADVANCE_TO_SSSS wants an SSS dog. With level 12 and num 3 it asks for level 12 or
 * higher and 3 rainbow bones. The levels 45, 30 and 10 are written into their messages, so a
 * changed limit must be edited there too.
 */
export default {
  // The tabs
  101542: { name: 'ADVANCE_TAB_SSSSSS', cn: '进化SSSSSS', en: 'To SSSSSS' },
  101543: { name: 'ADVANCE_TAB_SSSSS', cn: '进化SSSSS', en: 'To SSSSS' },
  101544: { name: 'ADVANCE_TAB_SSSS', cn: '进化SSSS', en: 'To SSSS' },
  62900201: { name: 'SUMMON_TAB', cn: '{data.grade}狗狗', en: '{data.grade} dog' },

  // The bowl
  86403009: {
    name: 'SUMMON_SS_HINT',
    cn: '集齐10根白骨头，召唤一只SS级狗狗',
    en: 'Ten white bones summon an SS dog',
  },
  86403010: {
    name: 'SUMMON_SSS_HINT',
    cn: '集齐10根黄骨头，召唤一只SSS级狗狗',
    en: 'Ten yellow bones summon an SSS dog',
  },
  84603006: {
    name: 'SUMMON_SSSS_HINT',
    cn: '集齐10根彩骨头，召唤一只SSSS级狗狗',
    en: 'Ten rainbow bones summon an SSSS dog',
  },
  86403011: {
    name: 'SUMMON_SSSSS_HINT',
    cn: '集齐10根金骨头，召唤一只SSSSS级狗狗',
    en: 'Ten golden bones summon an SSSSS dog',
  },
  62900202: { name: 'SUMMON_BONES_SHORT', cn: '骨头在黄金赛赢取', en: 'Win bones in the Gold Cup' },
  62900203: { name: 'SUMMON_NOW', cn: '直接召唤', en: 'Summon' },
  62900204: { name: 'PLACE_BONE', cn: '投放骨头', en: 'Add a bone' },
  62900205: { name: 'NO_SUCH_SUMMON', cn: '这种骨头不能召唤狗狗', en: 'These bones don’t summon dogs' },

  // Advancing a dog
  101522: {
    name: 'ADVANCE_TO_SSSSSS',
    cn: '放入一只{data.level}级以上的SSSSS狗狗，\n用{data.num}根金骨头让它进化吧！',
    en: 'Choose an SSSSS dog of level {data.level} or higher. {data.num} golden bones make it evolve!',
  },
  101546: {
    name: 'ADVANCE_TO_SSSSS',
    cn: '放入一只{data.level}级以上的SSSS狗狗，\n用{data.num}根金骨头让它进化吧！',
    en: 'Choose an SSSS dog of level {data.level} or higher. {data.num} golden bones make it evolve!',
  },
  101545: {
    name: 'ADVANCE_TO_SSSS',
    cn: '放入一只{data.level}级以上的SSS狗狗，\n用{data.num}根彩骨头让它进化吧！',
    en: 'Choose an SSS dog of level {data.level} or higher. {data.num} rainbow bones make it evolve!',
  },
  101523: { name: 'READY_TO_ADVANCE', cn: '汪！我准备好进化啦！', en: 'Woof! I’m ready to evolve!' },
  101547: {
    name: 'TRAIN_A_DOG_FIRST',
    cn: '狗狗要先练到{data.level}级才能进化哦，现在就去训练吗？',
    en: 'A dog must reach level {data.level} before it can evolve. Train one now?',
  },
  62900211: {
    name: 'NO_5S_DOG',
    cn: '暂时没有5S狗狗哦，快去培育吧~',
    en: 'You have no SSSSS dog yet. Go and breed one!',
  },
  62900212: {
    name: 'NO_4S_DOG',
    cn: '暂时没有4S狗狗哦，快去培育吧~',
    en: 'You have no SSSS dog yet. Go and breed one!',
  },
  62900213: {
    name: 'NO_3S_DOG',
    cn: '暂时没有3S狗狗哦，快去培育吧~',
    en: 'You have no SSS dog yet. Go and breed one!',
  },
  62900214: {
    name: 'ABOVE_LEVEL_45_ONLY',
    cn: '只有超过45级的狗狗才能晋阶哦~',
    en: 'Only dogs from level 45 can evolve',
  },
  62900215: {
    name: 'ABOVE_LEVEL_30_ONLY',
    cn: '只有超过30级的狗狗才能晋阶哦~',
    en: 'Only dogs from level 30 can evolve',
  },
  62900216: {
    name: 'ABOVE_LEVEL_10_ONLY',
    cn: '只有超过10级的狗狗才能晋阶哦~',
    en: 'Only dogs from level 10 can evolve',
  },
  62900217: {
    name: 'CHOOSE_A_DOG_FIRST',
    cn: '需要先选择出想要进化的狗狗哦~',
    en: 'Choose the dog that is to evolve first',
  },
  62900218: {
    name: 'GOLD_BONES_SHORT',
    cn: '进化材料不足，快去获取金色骨头吧~',
    en: 'You need more golden bones',
  },
  62900219: {
    name: 'RAINBOW_BONES_SHORT',
    cn: '进化材料不足，快去获取七彩骨头吧~',
    en: 'You need more rainbow bones',
  },
  62900220: { name: 'DOG_NOT_READY', cn: '这只狗狗还不能进化', en: 'This dog can’t evolve yet' },
} satisfies Texts;
