/*
 * Holds the Chinese and English wording for the opening events: contests over dogs' worth, shows,
 * growth, clothes and training funds, packs, the pass, and the ticket and food purchases that go
 * with them. Each numeric id leads to an entry with a symbolic name, a cn string and an en string.
 * The strings are data only: placeholders such as {data.num} are ordinary characters here, to be
 * replaced by whatever displays the entry. Both languages of an entry use the same placeholder
 * names, so one set of values serves either. Because the import is type-only, the table loads
 * nothing at run time.
 */
import type { Texts } from '../Words';

/**
 * Ids need not be in order: JavaScript lists integer keys like these in ascending order, so
 * 62701028 standing before 62701023 changes nothing. Using satisfies checks the entries against
 * Texts yet keeps the exact ids in the exported type, which an annotation would lose. A renamed
 * placeholder must change in both languages and wherever its value is supplied. With place 3 and
 * num 500, TITLE_CONDITION reads "Top 3 with 500". Some rules are written out instead of passed
 * in, such as the top 10 in both contest rules and in WON_IN_CONTEST, or grade B in
 * WON_DOG_NEEDS_ROOM, so changing those means rewording both languages.
 */
export default {
  100560: { name: 'NOT_ON_SALE', cn: '暂不出售', en: 'Not on sale' },
  101432: {
    name: 'BUY_DOG_TICKETS',
    cn: '用{data.num}钻石购买这份抽狗券吗？',
    en: 'Buy these dog tickets for {data.num} diamonds?',
  },
  101433: {
    name: 'BUY_CLOTHES_TICKETS',
    cn: '用{data.num}钻石购买这份服装券吗？',
    en: 'Buy these clothes tickets for {data.num} diamonds?',
  },
  101434: {
    name: 'BUY_TRAINING_FOOD',
    cn: '用{data.num}钻石购买这份训练狗粮吗？',
    en: 'Buy this training food for {data.num} diamonds?',
  },
  101443: {
    name: 'CLOTHES_STILL_CLOSED',
    cn: '服装店还没有开门。回家多赚些星星吧！',
    en: 'The clothes shop isn’t open yet. Earn more stars at home!',
  },
  101444: {
    name: 'NO_DOG_TO_TRAIN',
    cn: 'SSS级的狗狗才能训练。先去抽一只吧！',
    en: 'Only SSS dogs can be trained. Try to draw one first!',
  },
  101445: { name: 'FUND_NEEDS_STARS', cn: '达到{data.num}颗星', en: 'Reach {data.num} stars' },
  101446: { name: 'FUND_NEEDS_WORTH', cn: '狗狗身价{data.num}', en: 'Dog worth {data.num}' },
  101527: {
    name: 'EXTRA_REWARD',
    cn: '买满{data.num}份，再送一份大礼',
    en: '{data.num} packs bring an extra gift',
  },
  101541: {
    name: 'LAST_PASS_PAID',
    cn: '上一轮通行证的奖励都领完啦',
    en: 'That was everything from the last pass',
  },
  200585: { name: 'CLAIM_PAID', cn: '进阶领取', en: 'Premium' },

  62701001: { name: 'OPENING_DOG_WORTH', cn: '名犬赛', en: 'Top Dogs' },
  62701002: { name: 'OPENING_DOG_SHOW', cn: '犬展', en: 'Dog Show' },
  62701003: { name: 'OPENING_SUPER_SHOP', cn: '超级礼包', en: 'Packs' },
  62701004: { name: 'OPENING_PROMOTION', cn: '快速成长', en: 'Boost' },
  62701005: { name: 'OPENING_GROWTH_FUND', cn: '成长基金', en: 'Growth' },
  62701006: { name: 'OPENING_CLOTHES_FUND', cn: '服装基金', en: 'Fashion' },
  62701007: { name: 'OPENING_ARENA_FUND', cn: '训练基金', en: 'Training' },
  62701008: { name: 'OPENING_PASS', cn: '通行证', en: 'Pass' },

  62701011: { name: 'WORTH_CONTEST', cn: '{data.name}身价排行', en: 'The Finest {data.name} Dogs' },
  62701012: {
    name: 'WORTH_CONTEST_RULE',
    cn: '比一比所有{data.name}的总身价\n前10名有奖',
    en: 'Your {data.name} dogs’ total worth counts. The best 10 win',
  },
  62701013: { name: 'SHOW_CONTEST', cn: '{data.name}犬展', en: 'The {data.name} Show' },
  62701014: {
    name: 'SHOW_CONTEST_RULE',
    cn: '派出身价最高的{data.name}，前10名有奖',
    en: 'Your most valuable {data.name} competes. The best 10 win',
  },
  62701015: {
    name: 'TITLE_CONDITION',
    cn: '前{data.place}名，达到{data.num}',
    en: 'Top {data.place} with {data.num}',
  },
  62701021: {
    name: 'PASS_LEVEL',
    cn: '本轮已过{data.num}关',
    en: 'Levels passed this round: {data.num}',
  },
  62701022: { name: 'FUND_BOUGHT', cn: '已开通，达成就能领', en: 'Yours! Claim each step as you reach it' },
  62701028: { name: 'FUND_RULE', cn: '买一次，每达成一步都有奖励', en: 'Buy it once, and every step pays' },
  62701029: { name: 'GET_IT_FOR', cn: '{data.price}开通', en: 'Get it for {data.price}' },
  62701030: { name: 'WORTH_PRICE', cn: '原价{data.price}', en: 'Worth {data.price}' },
  62701023: { name: 'PASS_LEVEL_SHORT', cn: '{data.num}关', en: 'Lv.{data.num}' },
  62701024: { name: 'GO_HOME', cn: '跳转到家园', en: 'Go home' },
  62701025: { name: 'DRAW_DOGS', cn: '抽取狗狗', en: 'Draw dogs' },
  62701026: { name: 'PACK_NUMBER', cn: '礼包{data.num}', en: 'Pack {data.num}' },
  62701031: {
    name: 'WON_DOG_NEEDS_ROOM',
    cn: '你赢得了一只B级{data.dog}，可是已经住满了。要以{data.coin}金币卖掉{data.grade}级的那只，接它回家吗？',
    en: 'You won a grade B {data.dog}, but there’s no room. Sell your grade {data.grade} one for {data.coin} coins to take it in?',
  },
  62701034: {
    name: 'WON_IN_CONTEST',
    cn: '{data.name}：你进了前10名！',
    en: '{data.name}: you made the top 10!',
  },
  62701032: { name: 'TAKE_IT_IN', cn: '接回家', en: 'Take it in' },
  62701033: { name: 'TAKE_ITS_PRICE', cn: '换成金币', en: 'Take coins' },
  62701027: { name: 'BOUGHT_TODAY', cn: '今日已购买', en: 'Bought today' },
  62701041: {
    name: 'CONTEST_BREED_LOCKED',
    cn: '先在后院解锁{data.name}，就能参赛啦',
    en: 'Unlock the {data.name} in your yard to compete',
  },
  62701042: { name: 'USABLE_FROM', cn: '{data.num}星\n起可用', en: 'From\n{data.num} stars' },
  62701043: {
    name: 'CLOTHES_TICKETS_FROM',
    cn: '服装券{data.num}星起可用',
    en: 'Clothes tickets work from {data.num} stars',
  },
  62701044: {
    name: 'FUND_TERMS',
    cn: '买一次就一直有效，每一步的奖励都能领',
    en: 'You buy it once, and it pays at every step you reach',
  },
  62701045: {
    name: 'PASS_TERMS',
    cn: '只在本轮有效，还剩{data.time}',
    en: 'Valid for this round only: {data.time} left',
  },
} satisfies Texts;
