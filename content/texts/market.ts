/*
 * Supplies purchase refusals and gift announcements. 200471 names the receiver first and 101199
 * the sender, so values must go by key, not by position.
 */
import type { Texts } from '../Words';

export default {
  101163: { cn: 'iOS设备暂时不能购买', en: 'You can’t buy this on an iOS device yet' },
  101199: {
    cn: '{data.sender}送了一份礼物给{data.receiver}',
    en: '{data.sender} has sent {data.receiver} a gift',
  },
  200447: { cn: '游客不能购买，请先绑定账号', en: 'Guests can’t buy. Please link an account first' },
  200471: {
    cn: '{data.receiver}收到了{data.sender}送的周卡',
    en: '{data.receiver} has got a week card from {data.sender}',
  },
} satisfies Texts;
