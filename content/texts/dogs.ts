/*
 * Combines generated names for dog kinds and traits with the written texts about owning, raising,
 * pairing and selling dogs. The names come from the breed data, so a kind or trait is renamed
 * there and not here. Both lists become pairs of id and text, and are spread into the export ahead
 * of the written entries. A kind's id is 61200000 plus its own number, which keeps it independent
 * of its place in the list: kind 45 would get 61200045. The kind therefore has to convert to a
 * number, as anything else would give the key NaN.
 */
import { breeds, DOG_KINDS, TRAITS } from '../art/dogs/breeds';
import type { Texts } from '../Words';

/** A dog is called after its kind until it is named. */
const kindNames = DOG_KINDS.map((kind) => [
  61200000 + Number(kind),
  { cn: breeds[kind].cn, en: breeds[kind].en },
]);
/**
 * A trait's id comes from its position, unlike that of a kind: the first gets 83106001, the third
 * 83106003. Inserting, removing or reordering traits shifts the ids of those behind, so anything
 * that stores or writes out such an id would then show another trait's name. Adding a trait at the
 * end leaves the earlier ids alone. The entries have no name field and can be told apart only by
 * number.
 */
const traitNames = TRAITS.map(({ cn, en }, i) => [83106001 + i, { cn, en }]);

/**
 * The spread stands first, so a written entry replaces a generated one with the same id without
 * any error; a kind numbered 20 would lose its name to 61200020. The cast is needed because the
 * pairs are inferred as plain arrays, for which Object.fromEntries returns any, and spreading that
 * would make the whole export any. The sale questions differ in their condition: 61200027 sells to
 * make room, 61200029 only if a dog of that breed comes, 61200031 only if the new one is worth
 * more, and 61200030 names no breed.
 */
export default {
  ...(Object.fromEntries([...kindNames, ...traitNames]) as Texts),

  61200100: {
    name: 'NO_DRAWS_TODAY',
    cn: '今天还能抽{data.left}次，明天再来吧',
    en: 'Draws left today: {data.left}. More tomorrow!',
  },
  100047: { name: 'POSTED_TO_WORLD_CHAT', cn: '已经晒到世界频道啦', en: 'Posted to the world chat' },
  100245: { name: 'BASE_WORTH', cn: '基础身价 {data.val0}', en: 'Base worth {data.val0}' },
  100246: { name: 'PUPPY_WORTH', cn: '幼犬身价', en: 'Puppy’s Worth' },
  100247: { name: 'TIMES_SIGN', cn: '倍', en: '×' },
  100248: { name: 'LEVEL_MULTIPLIER', cn: '{data.val0}倍', en: '{data.val0}×' },
  100249: { name: 'ADULT_WORTH', cn: '成犬身价', en: 'Adult’s Worth' },
  100252: { name: 'PURITY_MULTIPLIER', cn: '身价 {data.val0}倍', en: 'Worth {data.val0}×' },
  100388: {
    name: 'PUPPY_BEDS_FULL',
    cn: '幼犬窝住满啦，先把幼犬养大吧',
    en: 'The puppy beds are full. Raise a puppy first',
  },
  100390: {
    name: 'FOOD_HELP_TODAY',
    cn: '今日已获帮助 {data.val0}/{data.val1}',
    en: 'Helped today: {data.val0}/{data.val1}',
  },
  100392: { name: 'NAME_TOO_LONG', cn: '名字太长啦', en: 'That name is too long' },
  100393: { name: 'NAME_EMPTY', cn: '请先输入名字', en: 'Please enter a name' },
  100394: { name: 'DOG_COUNT', cn: '数量 {data.val0}/{data.val1}', en: 'Dogs {data.val0}/{data.val1}' },
  100395: { name: 'WORTH', cn: '身价 {data.val0}', en: 'Worth {data.val0}' },
  100396: { name: 'OPENS_AT_STARS', cn: '{data.val0}颗星解锁', en: 'Unlocks at {data.val0} stars' },
  100397: { name: 'FREE_PLACE', cn: '空位，等一只新狗狗', en: 'Room for a new dog' },
  100398: { name: 'TOTAL_WORTH', cn: '总身价 {data.val0}', en: 'Total worth {data.val0}' },
  101067: { name: 'FOOD_SHORT', cn: '狗粮不够啦', en: 'Not enough dog food' },
  101070: { name: 'GRADE_BONUS', cn: '评级加成 {data.x}倍', en: 'Grade bonus {data.x}×' },
  101115: { name: 'DIAMONDS_SHORT', cn: '钻石不足', en: 'Not enough diamonds' },
  101264: {
    name: 'INVITE_TRAINER',
    cn: '训犬师能帮狗狗提升等级，要请他来吗？',
    en: 'A trainer can raise your dogs’ levels. Invite the trainer?',
  },
  101334: { name: 'CLOTHES_WORTH', cn: '身价', en: 'Worth ' },
  101335: { name: 'NO_CLOTHES', cn: '还没有服装', en: 'No clothes yet' },
  101341: {
    name: 'CLOTHES_TICKET_NEEDED',
    cn: '钻石或服装券不足',
    en: 'You need diamonds or a clothes ticket',
  },
  101342: { name: 'NEW_CLOTHES', cn: '服装店上新啦！', en: 'The clothes shop has a new collection!' },
  300576: { name: 'MATE', cn: '配对', en: 'Mate' },
  300755: { name: 'RESTING', cn: '休息中', en: 'Resting' },
  301082: { name: 'HAVE_A_LOOK', cn: '去看看', en: 'Have a look' },
  30000049: {
    name: 'LAST_OF_KIND',
    cn: '每个品种至少要留一只成犬哦',
    en: 'Keep at least one adult of each breed',
  },
  30000050: {
    name: 'SHOW_OFF_LINE',
    cn: '快来看我的{data.petLevel}级狗狗{data.petType}，纯度{data.petPro}！',
    en: 'Meet {data.petType}, my grade {data.petLevel} dog with {data.petPro} purity!',
  },
  30000057: {
    name: 'ASK_FOR_DOG_FOOD',
    cn: '我的狗狗饿坏啦，送它一点狗粮吧！',
    en: 'My puppy is hungry. Can you spare some dog food?',
  },

  61200001: { name: 'INVITE', cn: '邀请他', en: 'Invite' },
  61200002: { name: 'REQUEST_SENT', cn: '已发出借狗请求', en: 'Your request has been sent' },
  61200003: {
    cn: '拥有2只SSS级狗狗且总身价达到100万后开启',
    en: 'Opens with 2 dogs of grade SSS and a total worth of 1,000,000',
  },
  61200004: {
    name: 'FOOD_WHEN_OPENED',
    cn: '好友点开你的分享后，你就能得到狗粮',
    en: 'You get dog food when a friend opens your link',
  },
  61200005: { name: 'NEXT_RAISE', cn: '{data.val0} 后可再次培养', en: 'Next raise in {data.val0}' },
  61200006: { name: 'PURITY', cn: '纯度 {data.val0}', en: 'Purity {data.val0}' },
  61200007: { name: 'LOCKED', cn: '未解锁', en: 'Locked' },
  61200008: {
    name: 'ACCESSORY_PROGRESS',
    cn: '{data.val0}阶 · 碎片{data.val1}',
    en: 'Tier {data.val0} · Pieces: {data.val1}',
  },
  61200009: { cn: '配饰', en: 'Accessory' },
  61200010: { name: 'NO_SUCH_DOG', cn: '这只狗狗已经不在了', en: 'That dog is no longer here' },
  61200012: { name: 'GROWN_UP', cn: '它已经长大啦', en: 'This dog is already grown up' },
  61200013: {
    name: 'STILL_FULL',
    cn: '它还饱着呢，{data.hours}小时内就能再培养',
    en: 'Still full! You can raise it again in {data.hours}h',
  },
  61200014: { name: 'STILL_A_PUPPY', cn: '它还是只幼犬', en: 'This dog is still a puppy' },
  61200015: {
    name: 'NAME_INVALID',
    cn: '名字里有不能使用的字符',
    en: 'That name has characters that can’t be used',
  },
  61200016: { name: 'BREED_NOT_AVAILABLE', cn: '现在不能领取这个品种', en: 'That breed isn’t available now' },
  61200017: { name: 'NO_BREED_EARNED', cn: '还没有达到解锁条件', en: 'You haven’t earned another breed yet' },
  61200018: { name: 'NO_PUPPY_WAITING', cn: '现在没有幼犬在等你', en: 'No puppy is waiting for you' },
  61200019: { cn: '玩具', en: 'Toy' },
  61200020: { name: 'MY_DOGS', cn: '我的狗狗', en: 'My Dogs' },
  61200021: { name: 'TRAIT', cn: '特质', en: 'Trait' },
  61200023: { name: 'RAISE', cn: '培养', en: 'Raise' },
  61200024: {
    name: 'TWO_ADULTS_NEEDED',
    cn: '先把它养大吧！有两只成犬后才能出售幼犬',
    en: 'Raise it first! You can sell puppies once you have two grown dogs',
  },
  61200025: {
    name: 'DOG_SOLD_FOR_ROOM',
    cn: '{data.dog}住满了，{data.grade}级的那只卖了{data.coin}金币',
    en: 'No room left: a grade {data.grade} {data.dog} was sold for {data.coin} coins',
  },
  61200026: {
    name: 'DOGS_SOLD_FOR_ROOM',
    cn: '狗狗住满了，有{data.count}只卖了，共{data.coin}金币',
    en: 'No room left: {data.count} dogs were sold for {data.coin} coins',
  },
  61200028: { name: 'NONE_YET', cn: '还没有', en: 'None yet' },
  61200027: {
    name: 'ROOM_NEEDED',
    cn: '{data.dog}已经住满了。要卖掉{data.grade}级的那只（{data.coin}金币），迎接新狗狗吗？',
    en: 'There’s no room for another {data.dog}. Sell your grade {data.grade} one for {data.coin} coins?',
  },
  61200029: {
    name: 'ROOM_FOR_PRIZE',
    cn: '{data.dog}已经住满了。如果来了新的，就要卖掉{data.grade}级的那只（{data.coin}金币）。继续吗？',
    en: 'There’s no room for another {data.dog}. If one comes, your grade {data.grade} one is sold for {data.coin} coins. Go on?',
  },
  61200031: {
    name: 'ROOM_IF_BETTER',
    cn: '{data.dog}已经住满了。如果新来的更值钱，就要卖掉{data.grade}级的那只（{data.coin}金币）。继续吗？',
    en: 'There’s no room for another {data.dog}. If the new one is worth more, your grade {data.grade} one is sold for {data.coin} coins. Go on?',
  },
  61200030: {
    name: 'ALL_KINDS_FULL',
    cn: '狗狗全都住满了。要卖掉同品种里最便宜的一只，迎接新狗狗吗？',
    en: 'There’s no room for another dog. Sell the cheapest one of its breed when it comes?',
  },
} satisfies Texts;
