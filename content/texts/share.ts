/*
 * Gathers the bilingual wording around sharing: titles for shared links, the replies when a link
 * is followed or refused, recorded videos, customer service and the FAQ. Many entries have no
 * symbolic name, which Texts accepts, so those can be told apart only by their numeric id, and
 * renumbering one breaks whatever refers to it. Several groups depend on how their ids line up:
 * thanks to the follower pair with news for the sharer, and FAQ questions pair with answers. The
 * wording itself is inert, and values such as a fruit or a count are left as named placeholders.
 */
import type { Texts } from '../Words';

/**
 * The follower's 63300020 to 63300026 match the sharer's 63300030 to 63300036, ten apart: 63300021
 * thanks for dog food and 63300031 reports it. The English sharer lines start with a lower-case
 * verb because they need the helper's name in front. In the FAQ an odd id is a question and the
 * next even id its answer, from 63300101 to 63300112, so a new question needs both. The red bag
 * titles fill 30000092 to 30000101 without a gap. Fruit and number swap places between languages,
 * so values must go in by name: 3 apples give "You brought apple x3."
 */
export default {
  // The title of the host menu's forward, and of every share without one of its own.
  30000001: {
    name: 'PUPPIES_SHARE_TITLE',
    cn: '这里的小狗需要你，快来一起照顾吧！',
    en: 'These puppies need you. Come and join me!',
  },

  // Links.
  101216: {
    name: 'ORDER_LIMIT_REACHED',
    cn: '今天帮忙的订单已经够多啦，明天再来吧',
    en: 'You’ve helped with enough orders today. Come back tomorrow',
  },
  63300001: { name: 'LINK_COPIED', cn: '链接已复制，快发给好友吧', en: 'Link copied. Send it to a friend!' },
  63300002: { name: 'RED_BAG_EXPIRED', cn: '该红包已经失效了', en: 'This red packet has expired' },
  63300004: { cn: '这个链接无效', en: 'This link isn’t valid' },
  63300005: { cn: '今天已经打开过这位好友的链接啦', en: 'You’ve already followed this friend’s link today' },
  63300006: { cn: '这次已经不需要帮忙啦，谢谢你！', en: 'No more help is needed this time. Thank you!' },
  63300007: { cn: '你已经领过，或者红包被领完了', en: 'You’ve had your share, or the red packet is empty' },
  63300008: { cn: '今天的次数用完了，明天再来吧', en: 'That’s all for today. Come back tomorrow' },

  // Feedback: the follower's, then the sharer's.
  30009: { cn: '谢谢你来看我！\n一起养狗狗吧！', en: 'Thanks for dropping by!\nLet’s raise dogs together!' },
  100068: {
    name: 'PUPPY_RESTED',
    cn: '小狗休息好了，\n又能活蹦乱跳啦！',
    en: 'The puppy has had a good rest\nand is full of bounce again!',
  },
  100069: { name: 'GREAT', cn: '太好了', en: 'Great!' },
  // Whatever a followed link has brought.
  100070: { name: 'LOVELY', cn: '好呀！', en: 'Lovely!' },
  63300012: { name: 'THANKS_FOR_HELP', cn: '多谢帮忙', en: 'Thank you!' },
  63300013: { name: 'GROUP_RED_PACKET', cn: '红包拆开啦', en: 'Red Packet!' },
  63300020: {
    cn: '你送来了{data.num}个{data.fruit}，这是谢礼！',
    en: 'You brought {data.fruit} x{data.num}. This is for you!',
  },
  63300021: {
    cn: '你送来了{data.num}份狗粮，这是谢礼！',
    en: 'You brought {data.num} dog food. This is for you!',
  },
  63300022: {
    cn: '你送来了{data.num}点体力，这是谢礼！',
    en: 'You brought {data.num} energy. This is for you!',
  },
  63300023: {
    cn: '你送来了{data.num}个技能点，这是谢礼！',
    en: 'You brought skill points (+{data.num}). This is for you!',
  },
  63300024: { cn: '谢谢你来照顾我的小狗！', en: 'Thank you for looking after my puppy!' },
  63300025: { cn: '这份群红包是你的啦！', en: 'This share of the red packet is yours!' },
  63300026: { cn: '谢谢你帮我的狗狗找到路！', en: 'Thank you for showing my dog the way!' },
  63300030: {
    cn: '给你的订单送来了\n{data.num}个{data.fruit}！',
    en: 'brought {data.fruit} x{data.num}\nfor your order!',
  },
  63300031: {
    cn: '给你的狗狗送来了\n{data.num}份狗粮！',
    en: 'brought {data.num} dog food\nfor your puppies!',
  },
  63300032: { cn: '给你送来了{data.num}点体力！', en: 'brought you {data.num} energy!' },
  63300033: { cn: '给你送来了{data.num}个技能点！', en: 'brought you skill points (+{data.num})!' },
  63300034: { cn: '赶来照顾你的小狗了！', en: 'came to look after your puppy!' },
  63300035: { cn: '打开了你的群红包，你也有一份！', en: 'opened your red packet, so you get a share too!' },
  63300036: { cn: '给你的狗狗指了路，提示+1！', en: 'showed your dog the way.\nYou get another hint!' },

  // The titles of a shared group red bag.
  30000092: { cn: '汪！我叼来一个大红包', en: 'Woof! I fetched a big red packet' },
  30000093: { cn: '群红包来啦，手慢无！', en: 'A red packet for the group. Be quick!' },
  30000094: { cn: '本姑娘请客，见者有份', en: 'My treat, everyone!' },
  30000095: { cn: '今天手气好，分你一点', en: 'I got lucky today. Have some!' },
  30000096: { cn: '装修缺金币？点这里', en: 'Short of coins for your home? Tap here' },
  30000097: { cn: '红包已备好，就等你来拆', en: 'It’s wrapped and waiting for you' },
  30000098: { cn: '再不来领，就被我拆家啦', en: 'Open it before I chew it up' },
  30000099: { cn: '好朋友就要一起发财', en: 'Good friends get rich together' },
  30000100: { cn: '悄悄给你留了一份哦', en: 'I saved a share just for you' },
  30000101: { cn: '拆个红包，给狗狗加餐', en: 'Open it and treat your dog' },

  // Screen recording.
  101194: {
    name: 'VIDEO_READY',
    cn: '录好啦！把精彩瞬间分享给好友吧',
    en: 'Your video is ready. Show it to your friends!',
  },
  101195: { name: 'SHARE_VIDEO', cn: '分享视频', en: 'Share video' },

  // Customer service.
  100066: {
    name: 'HOW_TO_ASK',
    cn: '请在“常见问题”底部点击“联系客服”提问',
    en: 'To ask a question, tap “Contact us” at the end of the FAQ',
  },
  101171: {
    name: 'ANSWER_COMES_SOON',
    cn: '已收到，我们会尽快回复',
    en: 'We’ve got it and will answer soon',
  },
  101172: { cn: '请填写标题', en: 'Please enter a subject' },
  101173: {
    cn: '标题最多{data.maxLetter}个字',
    en: 'The subject can have up to {data.maxLetter} characters',
  },
  101174: {
    cn: '问题最多{data.maxLetter}个字',
    en: 'The question can have up to {data.maxLetter} characters',
  },
  101175: { cn: '游戏问题', en: 'About the game' },
  101176: { cn: '请描述你的问题', en: 'Please describe your problem' },
  63300009: {
    cn: '谢谢你的反馈！我们已经记录下来，会尽快处理。',
    en: 'Thank you for writing! We’ve noted it and will look into it.',
  },
  63300010: {
    cn: '前面的问题还在处理中，请稍后再问',
    en: 'We’re still on your earlier questions. Please ask again later',
  },
  63300011: {
    name: 'REPORTED_TODAY',
    cn: '今天已经举报过这位玩家了',
    en: 'You’ve already reported this player today',
  },

  // The FAQ.
  63300101: { cn: '怎样获得金币？', en: 'How do I get coins?' },
  63300102: {
    cn: '扔飞刀是最快的办法。完成水果订单、领取离线收益和狗狗银行的收益也能得到金币。',
    en: 'Throwing knives is the quickest way. Fruit orders, offline earnings and the dogs’ bank pay too.',
  },
  63300103: { cn: '体力用完了怎么办？', en: 'What if I run out of energy?' },
  63300104: {
    cn: '体力会随时间恢复。也可以看视频、请好友帮忙，或者到商店购买。',
    en: 'It comes back over time. You can also watch a video, ask your friends or visit the shop.',
  },
  63300105: { cn: '星星有什么用？', en: 'What are stars for?' },
  63300106: {
    cn: '装修房子和培育好狗狗都能得到星星。星星越多，开放的玩法越多。',
    en: 'Furnishing your home and raising fine dogs earn stars. More stars open more of the game.',
  },
  63300107: { cn: '怎样得到第一只狗狗？', en: 'How do I get my first dog?' },
  63300108: {
    cn: '继续装修第一座房子，你会发现一个纸箱。照顾好里面的小狗，后院就会开放。',
    en: 'Keep furnishing your first house and you’ll find a box. Care for the puppy in it, and the yard opens.',
  },
  63300109: { cn: '狗粮从哪里来？', en: 'Where does dog food come from?' },
  63300110: {
    cn: '后院的成犬会不断产出狗粮，记得常去领取。好友每天也可以送你一些。',
    en: 'The adult dogs in your yard earn it, so collect it often. Friends can bring you some each day.',
  },
  63300111: { cn: '付款后没有到账？', en: 'I paid but got nothing' },
  63300112: {
    cn: '网络不好时可能稍有延迟，重新登录后会自动补发。仍未到账请联系客服。',
    en: 'A poor connection can delay it; it arrives at your next login. If not, please contact us.',
  },
} satisfies Texts;
