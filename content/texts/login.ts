/*
 * Supplies the wording for choosing a server and for a request that got no answer. 60600902 adds
 * the sign itself, so the number 12 gives '#12' in English and '12区' in Chinese.
 */
import type { Texts } from '../Words';

export default {
  100915: { name: 'CANCEL', cn: '取消', en: 'Cancel' },
  101441: { name: 'ALREADY_ON_SERVER', cn: '你已经在这个区了', en: 'You are on this server already' },
  101442: { name: 'SWITCH_SERVER', cn: '要去{data.server}区吗？', en: 'Switch to server {data.server}?' },
  200539: { name: 'CHARACTER_LIMIT', cn: '你的角色数量已达上限', en: 'You can’t have another character' },
  60600901: {
    name: 'REQUEST_LOST',
    cn: '网络不太顺畅，请再试一次',
    en: 'The server isn’t responding. Please try again',
  },
  60600902: { name: 'SERVER_NUMBER', cn: '{data.num}区', en: '#{data.num}' },
} satisfies Texts;
