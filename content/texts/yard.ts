/*
 * Gives the Chinese and English wording for raising and trading dogs: sharing, free and traded
 * dogs, raids during an absence, the bank and its top-ups, and breeding goals. The table is plain
 * data keyed by number, with placeholders left for the caller to fill. Line breaks are written
 * into the text per language: the two raid reports break in English only, the offer to trade a dog
 * in Chinese only.
 */
import type { Texts } from '../Words';

/**
 * In TOP_UPS_LEFT, buy_cnt is worded as the number still left, not the number used: 2 with a
 * max_cnt of 5 reads '2 of 5 left today'. The 30% in BREEDERS_CARD_OFFER is fixed text in both
 * languages and has to be edited by hand if the bonus changes. The English raid reports put the
 * count after a colon, so 1 and 5 both read correctly without a plural form.
 */
export default {
  101151: { name: 'SHARED', cn: '分享成功', en: 'Shared!' },
  101152: { name: 'NOT_SHARED', cn: '分享没有成功，再试一次吧', en: 'That wasn’t shared. Please try again' },
  101435: {
    name: 'TOP_UPS_LEFT',
    cn: '今日剩余 {data.buy_cnt}/{data.max_cnt} 次',
    en: '{data.buy_cnt} of {data.max_cnt} left today',
  },
  101437: {
    name: 'BREEDERS_BONUS_DAYS',
    cn: '繁育卡加成 · 剩余{data.num}天',
    en: 'Breeder’s bonus · {data.num}d left',
  },
  101438: { name: 'BREEDERS_CARD_OFFER', cn: '开通繁育卡，收益+30%', en: 'Breeder’s Card: 30% more' },
  200538: {
    name: 'WORTH_TOO_LOW',
    cn: '狗狗总身价还不够，再多养几只吧',
    en: 'Your dogs aren’t worth enough yet',
  },
  200545: {
    name: 'LOOKING_FOR_DOGS',
    cn: '我来收购狗狗啦，快来看看吧！',
    en: 'I’m looking for dogs. Come and see!',
  },
  200546: {
    name: 'DOG_TO_TRADE',
    cn: '我带来一只{data.xiyoudu}级的{data.dog}，\n来换吗？',
    en: 'I’ve brought a grade {data.xiyoudu} {data.dog}. Care to trade?',
  },
  30000058: {
    name: 'SHARE_FOR_ANOTHER',
    cn: '分享给好友，再送你一只一样的！',
    en: 'Share it with a friend and get another just like it!',
  },
  30000059: {
    name: 'GIVE_UP_FREE_DOG',
    cn: '机会只有一次，\n真的要放弃这只免费的狗狗吗？',
    en: 'This offer comes only once. Give up your free dog?',
  },
  30000060: {
    name: 'DOG_SHARE_TITLE',
    cn: '我养出了一只超棒的狗狗，快来看！',
    en: 'I raised a wonderful dog. Come and look!',
  },

  61300001: { name: 'COMING_SOON', cn: '敬请期待', en: 'More breeds are coming soon' },
  61300002: {
    name: 'NEXT_BREED_NOT_EARNED',
    cn: '暂未达到开启新狗条件哦，请再接再厉~',
    en: 'You haven’t earned a new breed yet. Keep going!',
  },
  61300003: { name: 'DAYS_OF_TOTAL', cn: '{data.val0}/{data.val1}天', en: '{data.val0}/{data.val1} days' },
  61300004: {
    name: 'RAIDS_STOPPED',
    cn: '主人不在时，有{data.count}位不速之客来访，都被警铃成功拦截！',
    en: 'Raids while you were away: {data.count}.\nYour alarm stopped them all!',
  },
  61300005: {
    name: 'RAIDS_LOST_COINS',
    cn: '主人不在时，有{data.count}位不速之客来访，损失金币{data.coins}，狗粮{data.food}',
    en: 'Raids while you were away: {data.count}.\nLost: {data.coins} coins, {data.food} dog food',
  },
  61300006: { name: 'CAN_LEVEL_UP', cn: '{data.val0}可以升级啦', en: '{data.val0} can level up' },
  61300007: { name: 'BANK_EMPTY', cn: '银行里还没有收益', en: 'The bank is still empty' },
  61300008: { name: 'BANK_AT_TOP_LEVEL', cn: '银行已经是最高等级啦', en: 'The bank is at its highest level' },
  61300009: { name: 'NO_TOP_UPS_LEFT', cn: '今天的加速次数用完啦', en: 'No more top-ups today' },
  61300010: { name: 'COIN_STORE_FULL', cn: '金币已经存满啦', en: 'The coin store is already full' },
  61300011: {
    name: 'REWARD_NOT_CLAIMABLE',
    cn: '这个奖励现在不能领取',
    en: 'That reward can’t be claimed now',
  },
  61300012: {
    name: 'NOTHING_TO_SHARE',
    cn: '现在没有可以分享的狗狗',
    en: 'There is no dog to share right now',
  },
  61300013: { name: 'BREEDING_GOALS', cn: '繁育成就 · 第{data.val0}章', en: 'Breeding Goals {data.val0}' },
} satisfies Texts;
