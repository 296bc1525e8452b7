import type { Texts } from '../Words';

/** Accessories and toys. */
export default {
  101590: {
    name: 'PAY_FOR_ACCESSORY_TICKETS',
    cn: '配饰卡不足，是否花费{data.num}钻石补足并抽取？',
    en: 'Not enough accessory tickets. Pay {data.num} diamonds for the rest and draw?',
  },
  200628: {
    name: 'PAY_FOR_TICKETS',
    cn: '{data.item}不足，是否花费{data.num}钻石补足并抽取？',
    en: 'Not enough tickets. Pay {data.num} diamonds for the rest and draw?',
  },
  61900001: { name: 'FOR_TRAIT', cn: '适合{data.name}狗狗', en: 'For {data.name} dogs' },
  61900002: { name: 'FOR_BREED', cn: '适合{data.name}', en: '{data.name}' },
  61900003: { name: 'MACHINE_TITLE', cn: '{data.name}扭蛋机', en: '{data.name} Machine' },
  61900004: {
    name: 'TRAIT_ACCESSORIES_HINT',
    cn: '每件配饰都能提升对应特质狗狗的身价',
    en: 'Each accessory adds worth to dogs with its trait',
  },
  61900005: {
    name: 'BREED_TOYS_HINT',
    cn: '每件玩具都能提升对应品种狗狗的身价',
    en: 'Each toy adds worth to every dog of its breed',
  },
  61900006: {
    name: 'ITEM_NOT_ENOUGH',
    cn: '没有足够的{data.item}',
    en: 'You need more of this: {data.item}',
  },
  61900007: { name: 'COLLECTION_TITLE', cn: '{data.name}图鉴', en: '{data.name} Collection' },
  61900008: { name: 'NEW_ACCESSORY', cn: '获得新{data.name}', en: 'New {data.name}!' },
  61900009: { name: 'ACCESSORY_UPGRADED', cn: '{data.name}提升', en: '{data.name} Upgraded' },
  61900010: {
    name: 'ACCESSORIES_OPEN',
    cn: '配饰扭蛋机开张啦！收集配饰，让狗狗身价大涨',
    en: 'The accessory machine is open! Collect accessories to raise your dogs’ worth.',
  },
  61900011: {
    name: 'WEEKLY_ACCESSORY_TICKETS',
    cn: '本周的免费配饰卡到啦，快来试试手气！',
    en: 'This week’s free accessory tickets are here. Try your luck!',
  },
  61900012: { name: 'PACKS_TITLE', cn: '{data.name}礼包', en: '{data.name} Packs' },
  61900013: {
    name: 'OPENS_WITH_STARS',
    cn: '还没有开放，再多收集些星星吧',
    en: 'This isn’t open yet. Collect more stars!',
  },
  61900015: {
    cn: '玩具扭蛋机开张啦！每种狗狗都有最爱的玩具',
    en: 'The toy machine is open! Every breed has a favourite toy.',
  },
  61900016: {
    cn: '本周的免费玩具券到啦，快来试试手气！',
    en: 'This week’s free toy tickets are here. Try your luck!',
  },
} satisfies Texts;
