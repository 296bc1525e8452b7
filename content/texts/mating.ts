/*
 * Holds the wording for breeding dogs: choosing the parents, borrowed dogs and their remaining
 * time, rest, full raises, and the odds of a better puppy. Short labels come first and the
 * failures of a breeding request last. Several entries are fragments that a value completes, so
 * their spaces and signs matter.
 */
import type { Texts } from '../Words';

/**
 * 101472 takes only the number of dogs owned: 2 gives 'SSSSS dogs: 2. Three open the Final Breed'.
 * The three is written into both languages, so a new requirement means editing both. 101112 adds
 * no unit, so {data.timeText} must arrive as finished text. 100263 follows a number, as in '3×
 * worth'. 101168 and 101169 both say that the full raises are used up, but only the first offers
 * VIP.
 */
export default {
  100253: { name: 'WELCOME_PUPPY', cn: '欢迎回家', en: 'Welcome!' },
  100254: { name: 'LOAN_RAN_OUT', cn: '借用已过期', en: 'The loan has run out' },
  100255: { name: 'CHOSEN', cn: '已选择', en: 'Chosen' },
  100257: { name: 'CHOOSE', cn: '选择', en: 'Choose' },
  100258: { name: 'DOG_ALREADY_CHOSEN', cn: '这只狗狗已经选好啦', en: 'That dog is already chosen' },
  100261: { name: 'OWN_DOG_NEEDED', cn: '至少要有一只自己的狗狗', en: 'One parent must be your own dog' },
  100262: { name: 'LOAN_LEFT', cn: '借用剩余 ', en: 'On loan for ' },
  100263: { name: 'TIMES_WORTH', cn: '倍身价', en: '× worth' },
  100264: { name: 'CHANGE', cn: '更换', en: 'Change' },
  100266: { name: 'DOG_STILL_RESTING', cn: '这只狗狗还在休息', en: 'That dog is still resting' },
  100391: {
    name: 'MATING_HELP_TODAY',
    cn: '今日已获帮助 {data.val0}/{data.val1}',
    en: 'Helped today: {data.val0}/{data.val1}',
  },
  101112: { name: 'REST_LEFT', cn: '休息 {data.timeText}', en: 'Rest {data.timeText}' },
  101138: { name: 'RESTED', cn: '狗狗已经休息好啦', en: 'That dog has finished resting' },
  101167: { name: 'USES_LEFT', cn: '剩余次数：', en: 'Uses left: ' },
  101168: {
    name: 'VIP_OFFER',
    cn: '一键培养的次数用完啦。成为VIP就能无限使用！',
    en: 'You have used all your full raises. VIPs get as many as they like!',
  },
  101169: { name: 'NO_FULL_RAISES_LEFT', cn: '一键培养的次数用完啦', en: 'No full raises left' },
  101472: {
    name: 'TOWARDS_FINAL_BREED',
    cn: '已有{data.num}只SSSSS级狗狗，集齐3只开启终极繁育',
    en: 'SSSSS dogs: {data.num}. Three open the Final Breed',
  },
  101477: {
    name: 'ODDS_RISE_UNTIL',
    cn: '繁育出{data.xiyoudu}级或更好的狗狗前，几率逐次提升',
    en: 'The odds rise until you get {data.xiyoudu} or better',
  },
  200561: {
    name: 'TARGET_IS_FIXED',
    cn: '已经开始繁育，不能再切换目标啦',
    en: 'The target can’t be changed after the first try',
  },
  301107: {
    name: 'ODDS_RISE',
    cn: '达成目标之前，每次繁育都会提升几率',
    en: 'Every try raises the odds, until you reach the target',
  },

  61310003: {
    name: 'DOG_NO_LONGER_ON_LOAN',
    cn: '这只狗狗的借用已经失效',
    en: 'That dog is no longer on loan to you',
  },
  61310004: { name: 'EVENT_OVER', cn: '事件已经过期', en: 'This event has ended' },
  61310005: { name: 'BREEDING_FAILED', cn: '培育失败', en: 'The breeding failed' },
  61310006: { name: 'SOMETHING_WENT_WRONG', cn: '数据错误', en: 'Something went wrong' },
  61310007: { name: 'NO_DOG_RECEIVED', cn: '狗狗信息为空', en: 'No dog was received' },
} satisfies Texts;
