/*
 * Supplies short bilingual notices about the player's own account: shortages of coins, items or
 * stars, problems with a chosen name, the state of a skill, and thanks for spending or for adding
 * the game.
 */
import type { Texts } from '../Words';

/**
 * Only GIFTS_FOR_SPENDING and ITEMS_SHORT take a value, num and item. The English of ITEMS_SHORT
 * puts the item after a colon, so "You need more of this: Bone" works without an article or a
 * plural.
 */
export default {
  100029: { name: 'COINS_SHORT', cn: '金币不足', en: 'Not enough coins' },
  100073: { name: 'NAME_MISSING', cn: '请写下你的名字', en: 'Please enter your name' },
  100074: {
    name: 'NAME_SHORTENED',
    cn: '名字太长了，已经截短',
    en: 'The name was too long and has been shortened',
  },
  100059: { name: 'OK', cn: '确定', en: 'OK' },
  101298: {
    name: 'GIFTS_FOR_SPENDING',
    cn: '感谢你的支持，送你{data.num}个小区礼盒',
    en: 'Thank you for your support! {data.num} family gift boxes for you',
  },
  60700001: { name: 'ITEMS_SHORT', cn: '{data.item}不足', en: 'You need more of this: {data.item}' },
  60700002: { name: 'ITEM_UNUSABLE', cn: '这个道具不能在这里使用', en: 'This can’t be used here' },
  60700003: { name: 'STARS_SHORT', cn: '星星还不够', en: 'You need more stars' },
  60700004: { name: 'SKILL_AT_TOP_LEVEL', cn: '已经是最高等级了', en: 'This is the highest level' },
  60700005: { name: 'SKILL_LOCKED', cn: '这个技能还没有解锁', en: 'This skill is still locked' },
  60700011: {
    name: 'NAME_REFUSED',
    cn: '这个名字不能用，换一个吧',
    en: 'This name can’t be used. Please try another',
  },
  80000101: {
    name: 'OPENED_FROM_ICON',
    cn: '从桌面图标进入的奖励',
    en: 'For opening the game from its icon',
  },
  80000100: {
    name: 'APP_ADDED',
    cn: '谢谢你把我们加入“我的小程序”，送你一份金币！',
    en: 'Thank you for adding the game to your list. Here are some coins!',
  },
} satisfies Texts;
