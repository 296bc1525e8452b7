/*
 * Provides the bilingual wording for contact between players: chat limits and refusals, private
 * message settings, following, gifts, stickers, patting pets, requests for lucky bag and puzzle
 * pieces, and news of what a visitor did. Some entries are whole messages, while others are
 * fragments meant to be joined to something else, such as a player's name or a switch state. Most
 * values arrive under the general names val0 and val1, so their meaning has to be read from each
 * sentence. Entries without a symbolic name, such as the three private message settings, are
 * identified by their id alone.
 */
import type { Texts } from '../Words';

/**
 * val0 is seconds in WORLD_CHAT_WAIT, a name in FAMILY_RECRUITS, a pet's level in PAT_MY_PET and
 * coins in COINS_TAKEN. PAT_MY_PET also shows why order must not matter: Chinese puts the level
 * first, English the name, so val0 5 and val1 Rex give "Come and pat Rex (Lv.5)". SWITCHED_OFF and
 * SWITCHED_ON are lower case in English so that they fit into 100103 and 100106, as in "Music
 * off". News such as SENT_A_MESSAGE or COINS_TAKEN has no subject and reads properly only after a
 * player's name. STICKER and STICKER_SUMMARY hold equal text under separate ids, so editing one
 * leaves the other unchanged.
 */
export default {
  100023: { name: 'INVALID_CONTENT', cn: '内容不合法', en: 'Invalid content' },
  100024: { cn: '这句话发不出去，换个说法吧', en: 'That can’t be sent. Try other words' },
  100026: { name: 'TOO_MANY_MESSAGES', cn: '发言过于频繁', en: 'Too many messages' },
  100028: { cn: '说得太快啦，歇一歇吧', en: 'Not so fast! Take a breath' },
  100055: {
    name: 'WORLD_CHAT_WAIT',
    cn: '{data.val0}秒后才能再发言哦',
    en: 'You can write again in {data.val0}s',
  },
  100103: { cn: '音效已{data.val0}', en: 'Sound effects {data.val0}' },
  100104: { name: 'SWITCHED_OFF', cn: '关闭', en: 'off' },
  100105: { name: 'SWITCHED_ON', cn: '打开', en: 'on' },
  100106: { cn: '音乐已{data.val0}', en: 'Music {data.val0}' },
  100108: { name: 'STICKER', cn: '[表情]', en: '[Sticker]' },
  100112: { name: 'PAT', cn: '摸摸头', en: 'Pat' },
  100113: { name: 'PATTED', cn: '摸过啦', en: 'Patted' },
  100268: { name: 'SENT_A_MESSAGE', cn: '发来一条新消息', en: 'sent a new message' },
  100271: {
    name: 'FAMILY_RECRUITS',
    cn: '小区“{data.val0}”正在招募',
    en: '“{data.val0}” is looking for members',
  },
  100272: { name: 'A_FAMILY_RECRUITS', cn: '有小区正在招募', en: 'A family is looking for members' },
  100273: { name: 'STICKER_SUMMARY', cn: '[表情]', en: '[Sticker]' },
  100294: { name: 'NO_EMOTIONS', cn: '领养宠物后就能用它的表情啦', en: 'Adopt a pet to use its stickers' },
  100295: { name: 'NO_PET', cn: '你还没有宠物哦', en: 'You don’t have a pet yet' },
  101009: { name: 'FUZHOU', cn: '福州', en: 'Fuzhou' },
  101043: {
    name: 'PAT_MY_PET',
    cn: '快来摸摸{data.val0}级的{data.val1}',
    en: 'Come and pat {data.val1} (Lv.{data.val0})',
  },
  101045: { name: 'SENT_A_STICKER', cn: '发来一个表情', en: 'sent a sticker' },
  101116: {
    name: 'FOUND_IN_BAG',
    cn: '从狗狗礼包里开出了{data.level}级{data.petname}，纯度{data.purity}%',
    en: 'found a grade {data.level} {data.petname} of {data.purity}% purity in a dog bag!',
  },
  101120: {
    name: 'FOUND_A_DOG',
    cn: '开出了{data.level}级{data.petname}',
    en: 'found a grade {data.level} {data.petname}',
  },
  101162: { name: 'HELP', cn: '帮帮TA', en: 'Help' },

  62100001: {
    name: 'NOBODY_TO_VISIT',
    cn: '暂时没有可以拜访的邻居',
    en: 'There is nobody to visit right now',
  },
  62100002: { cn: '接收所有人的私信', en: 'Messages from everyone' },
  62100003: { cn: '只接收我关注的人', en: 'Only players I follow' },
  62100004: { cn: '不接收私信', en: 'No messages' },

  62100010: { name: 'NO_SUCH_PLAYER', cn: '找不到这位玩家', en: 'That player can’t be found' },
  62100011: { name: 'NOT_YOURSELF', cn: '不能对自己这样做哦', en: 'You can’t do that to yourself' },
  62100012: { name: 'FOLLOWS_FULL', cn: '关注的人已经满啦', en: 'You can’t follow any more players' },
  62100013: { name: 'TEXT_TOO_LONG', cn: '内容太长啦', en: 'That is too long' },
  62100014: {
    name: 'CHAT_BLOCKED',
    cn: '你们之间已屏蔽，消息无法送达',
    en: 'One of you has blocked the other',
  },
  62100015: {
    name: 'MESSAGES_NOT_ACCEPTED',
    cn: '对方暂时不接收你的私信',
    en: 'They aren’t accepting your messages',
  },
  62100016: { name: 'NO_SUCH_GIFT', cn: '找不到这份礼物', en: 'That gift can’t be found' },
  62100017: {
    name: 'GIFT_SETTLED',
    cn: '这份礼物已经被领取或撤回了',
    en: 'That gift has been claimed or taken back',
  },
  62100018: { name: 'GIFT_EXPIRED', cn: '这份礼物已经过期了', en: 'That gift has expired' },
  62100019: { name: 'CHANNEL_NOT_JOINED', cn: '还没有加入这个频道', en: 'You haven’t joined that channel' },
  62100020: { name: 'GIFT_SUMMARY', cn: '[礼物]', en: '[Gift]' },
  62100021: { name: 'DOG_SUMMARY', cn: '[狗狗]', en: '[Dog]' },
  62100022: {
    cn: '福袋还差一个粉色猫爪，谁能送我一个？',
    en: 'Can anyone spare a pink cat paw for my lucky bag?',
  },
  62100023: {
    cn: '福袋还差一个橙色狗爪，谁能送我一个？',
    en: 'Can anyone spare an orange dog paw for my lucky bag?',
  },
  62100024: {
    cn: '福袋还差一个紫色猪爪，谁能送我一个？',
    en: 'Can anyone spare a purple pig foot for my lucky bag?',
  },
  62100025: {
    name: 'FRAGMENT_WANTED',
    cn: '拼图还差{data.val0}号碎片，谁能送我一块？',
    en: 'Can anyone spare puzzle piece {data.val0}?',
  },
  62100030: {
    name: 'RED_BAG_SENT',
    cn: '送给你一个红包，里面有{data.val0}金币',
    en: 'sent you a red packet with {data.val0} coins',
  },
  62100031: {
    name: 'FURNITURE_DAMAGED',
    cn: '来你家捣蛋，弄坏了家具',
    en: 'played a trick and damaged your furniture',
  },
  62100032: {
    name: 'COINS_TAKEN',
    cn: '来你家捣蛋，拿走了{data.val0}金币',
    en: 'played a trick and took {data.val0} coins',
  },
  62100033: {
    name: 'SHIELD_TAKEN',
    cn: '想来捣蛋，被你的糖果打发走了',
    en: 'came for a trick, and left with one of your sweets',
  },
  62100034: {
    name: 'PATTED_YOUR_PET',
    cn: '摸了摸你的宠物，留下一个爪印',
    en: 'patted your pet and left a paw',
  },
  62100035: {
    name: 'PETS_ARE_AWAY',
    cn: '宠物出门旅行啦，等它回来再用表情吧',
    en: 'Your pet is on a trip. You can use its stickers when it’s back',
  },
} satisfies Texts;
