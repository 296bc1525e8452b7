/*
 * Holds the Chinese and English wording for winnings and the small features around them: items
 * won, gifts and tricks between players, coin guesses, red packets, fruit orders, lucky bags and
 * the weekly puzzle. The table is plain data keyed by number, and nothing here picks a language or
 * fills a placeholder. Entries are grouped by feature rather than by number, so neighbouring ids
 * may sit far apart: 100220 is among the won items and 100221 among the guesses. `satisfies Texts`
 * checks the entries against the shared type without replacing the table's own inferred type.
 */
import type { Texts } from '../Words';

/**
 * The spaces at the end of 'Cat paw ', 'Dog paw ', 'Pig foot ' and 'Puzzle piece ' belong to the
 * text: they keep whatever is put after them from running into the word. The Chinese has none, so
 * trimming would show in English only. Equal texts aren't always duplicates. PICK_HER and PICK_HIM
 * both read 'Pick' in English but differ in Chinese, and merging them would lose the gender there.
 * STRENGTH_WON and STRENGTH_PREVIEW match in both languages, yet their separate ids let them be
 * worded apart. With a val0 of 5, both give '+5' in English.
 */
export default {
  // Won items.
  100214: { cn: '猫爪', en: 'Cat paw ' },
  100215: { name: 'GOT_SHIELD', cn: '获得护盾', en: 'A shield!' },
  100216: { name: 'GOT_INSPIRATION', cn: '获得灵感', en: 'Inspiration!' },
  100218: { cn: '狗爪', en: 'Dog paw ' },
  100220: { cn: '猪爪', en: 'Pig foot ' },
  100223: { name: 'GOT_STRENGTH', cn: '体力+', en: 'Energy +' },

  // Gifts and tricks.
  100217: { name: 'OH_MY_FURNITURE', cn: '哎呀，家具被弄坏了！', en: 'Oh no, my furniture!' },
  100219: { cn: '捣蛋比分', en: 'Tricks' },
  100222: { name: 'GOT_TREAT', cn: '讨到骨头啦，开心！', en: 'Got a treat. Yum!' },
  100224: { name: 'PICK_HER', cn: '选她', en: 'Pick' },
  100225: { cn: '你还没有关注任何人', en: 'You aren’t following anyone yet' },
  100226: { cn: '暂时没有推荐的玩家', en: 'Nobody to suggest right now' },
  100227: { name: 'PICK_HIM', cn: '选他', en: 'Pick' },
  100228: { name: 'NO_TREAT', cn: '没讨到骨头，那就捣蛋！', en: 'No treat? Then trick!' },
  100229: { cn: '红包往来', en: 'Gifts' },
  100230: { name: 'THAT_WAS_MINE', cn: '哎呀，被叼走了！', en: 'Hey, that was mine!' },
  101187: { name: 'SUPER_TRICK', cn: '超级捣蛋', en: 'Super trick' },
  101202: { name: 'YOUR_SUPER_TRICK', cn: '你的超级捣蛋', en: 'Your Super Trick' },
  101203: { name: 'SUPER_TRICK_OF', cn: '{data.name}的超级捣蛋', en: '{data.name}’s Super Trick' },
  101213: { cn: '小区里还没有其他成员', en: 'No family members yet' },
  61000001: { name: 'PLAYER_NOT_LISTED', cn: '这位玩家不在名单里', en: 'This player isn’t on the list' },

  // Guesses and coins.
  100221: { name: 'GUESS_RIGHT_TO_WIN', cn: '猜对可得', en: 'Guess right to win' },
  101159: { name: 'TAKE_COINS', cn: '领取{data.coin_buy}金币', en: 'Take {data.coin_buy} coins' },
  101281: {
    name: 'VIDEO_MULTIPLIES_COINS',
    cn: '看一段视频，金币变{data.count}倍',
    en: 'Watch a video for {data.count} times the coins',
  },
  20000005: {
    name: 'SHARING_MULTIPLIES_COINS',
    cn: '分享给好友，金币翻倍',
    en: 'Share with a friend to multiply your coins',
  },
  61000002: {
    name: 'COINS_SHARE_TITLE',
    cn: '我在甜甜圈里挖到了一堆金币！',
    en: 'I found a heap of coins in a donut!',
  },
  61000003: { name: 'SHARE_FAILED', cn: '分享没有完成', en: 'The share didn’t go through' },

  // The super red bag.
  30000087: {
    name: 'RED_PACKET_SHARE_TITLE',
    cn: '我抽到一个超级红包，快来一起拆！',
    en: 'I won a super red packet. Come and open it with me!',
  },
  30000091: {
    name: 'RED_PACKET_OPENED',
    cn: '这个红包已经拆过了',
    en: 'This red packet has already been opened',
  },

  // Fruit orders.
  100239: { name: 'STRENGTH_WON', cn: '体力 +{data.val0}', en: '+{data.val0}' },
  100383: { cn: '求助', en: 'Ask' },
  100384: { cn: '提交', en: 'Deliver' },
  100385: { name: 'STRENGTH_PREVIEW', cn: '体力 +{data.val0}', en: '+{data.val0}' },
  30000013: {
    name: 'ASK_FOR_FRUIT',
    cn: '我的订单还差几个水果，帮帮我吧！',
    en: 'My order is a few fruit short. Can you help?',
  },
  61000010: { name: 'ORDER_OVER', cn: '这个订单已经结束了', en: 'This order is over' },

  // The lucky bag.
  100362: { name: 'TOO_FEW_CLAWS', cn: '爪印不足', en: 'Not enough paws' },
  100363: { name: 'NO_BAG_LEFT', cn: '今日福袋已开完', en: 'No lucky bags left today' },
  100364: { cn: '今天的福袋开完啦，明天再来吧', en: 'That was today’s last bag. Come back tomorrow!' },
  100365: { name: 'BAGS_LEFT', cn: '今天还能开{data.val0}个', en: '{data.val0} left today' },
  100366: { cn: '爪印还不够，去扔飞刀或向朋友要吧', en: 'You need more paws. Throw knives, or ask a friend' },
  101164: { name: 'GIVE', cn: '赠送', en: 'Give' },
  101165: { name: 'SHARE', cn: '分享', en: 'Share' },

  // The puzzle.
  101062: {
    name: 'PUZZLE_PRIZES_WON',
    cn: '本周的拼图大奖已经领完',
    en: 'You have won all of this week’s prizes',
  },
  101063: { name: 'FINISH_THE_PUZZLE', cn: '拼好整幅图，赢取大奖', en: 'Finish the puzzle to win a prize' },
  101064: { name: 'GOT_PUZZLE_PIECE', cn: '拼图碎片', en: 'Puzzle piece ' },
  101065: { name: 'PIECE_ALREADY_PLACED', cn: '这块碎片已经拼上了', en: 'This piece is already in place' },
  101066: {
    name: 'NO_PIECE_FITS',
    cn: '没有可以拼的碎片，去扔飞刀或向朋友要吧',
    en: 'No piece fits. Throw knives, or ask a friend',
  },
  101107: { name: 'DAYS_UNIT', cn: '天', en: 'd' },
  101144: { cn: '还没有拼图数据', en: 'The puzzle hasn’t loaded yet' },
} satisfies Texts;
