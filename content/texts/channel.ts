import type { Texts } from '../Words';

/** The channels' texts about payments, ads and notices. */
export default {
  100275: {
    name: 'ORDER_FAILED',
    cn: '下单失败，请稍后再试',
    en: 'The order failed. Please try again later',
  },
  100282: { name: 'SIGN_IN_FIRST', cn: '请先登录再购买', en: 'Please sign in before you buy' },
  101084: {
    name: 'PAYMENT_RECEIVED',
    cn: '支付成功，物品马上就到',
    en: 'Payment received. Your goods are on their way',
  },
  101177: { name: 'NOT_READY_YET', cn: '还没到时间哦，请稍等', en: 'Not ready yet. Please wait a moment' },
  60300002: { cn: '已经为你关闭个性化广告', en: 'Personalised ads are off' },
  60300003: { cn: '已经为你开启个性化广告', en: 'Personalised ads are on' },
  60300004: { cn: '已经为你关闭礼包智能推荐', en: 'Personalised offers are off' },
  60300005: { cn: '已经为你开启礼包智能推荐', en: 'Personalised offers are on' },
  60300006: { name: 'NO_NEWS', cn: '暂无公告', en: 'There is no news' },
  60300001: {
    name: 'ALL_CLAIMED_TODAY',
    cn: '今天的奖励已经领完啦',
    en: 'You have claimed all of today’s rewards',
  },
  101197: {
    name: 'NO_AD',
    cn: '暂时没有视频，请稍后再试',
    en: 'There is no video right now. Please try again later',
  },
  101200: {
    name: 'PAYMENT_UNCONFIRMED',
    cn: '支付结果无法确认，请查看订单',
    en: 'We couldn’t confirm the payment. Please check your orders',
  },
  101201: { name: 'NOT_PAID', cn: '支付未完成', en: 'The payment wasn’t completed' },
  200616: { cn: '已经为你关闭消息推送', en: 'Notifications are off' },
  200617: { cn: '已经为你开启消息推送', en: 'Notifications are on' },
} satisfies Texts;
