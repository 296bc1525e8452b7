import { breeds, DOG_KINDS, TRAITS } from '../art/dogs/breeds';
import type { Texts } from '../Words';

/** A dog is called after its kind until it is named. */
const kindNames = DOG_KINDS.map((kind) => [
  61200000 + Number(kind),
  { cn: breeds[kind].cn, en: breeds[kind].en },
]);
const traitNames = TRAITS.map(({ cn, en }, i) => [83106001 + i, { cn, en }]);

export default {
  ...(Object.fromEntries([...kindNames, ...traitNames]) as Texts),

  100047: { cn: '已经晒到世界频道啦', en: 'Posted to the world chat' },
  100245: { cn: '基础身价 {data.val0}', en: 'Base worth {data.val0}' },
  100246: { cn: '幼犬身价', en: 'Puppy’s Worth' },
  100247: { cn: '倍', en: '×' },
  100248: { cn: '{data.val0}倍', en: '{data.val0}×' },
  100249: { cn: '成犬身价', en: 'Adult’s Worth' },
  100252: { cn: '身价 {data.val0}倍', en: 'Worth {data.val0}×' },
  100388: { cn: '幼犬窝住满啦，先把幼犬养大吧', en: 'The puppy beds are full. Raise a puppy first' },
  100390: { cn: '今日已获帮助 {data.val0}/{data.val1}', en: 'Helped today: {data.val0}/{data.val1}' },
  100392: { cn: '名字太长啦', en: 'That name is too long' },
  100393: { cn: '请先输入名字', en: 'Please enter a name' },
  100394: { cn: '数量 {data.val0}/{data.val1}', en: 'Dogs {data.val0}/{data.val1}' },
  100395: { cn: '身价 {data.val0}', en: 'Worth {data.val0}' },
  100396: { cn: '{data.val0}颗星解锁', en: 'Unlocks at {data.val0} stars' },
  100397: { cn: '空位，等一只新狗狗', en: 'Room for a new dog' },
  100398: { cn: '总身价 {data.val0}', en: 'Total worth {data.val0}' },
  101067: { cn: '狗粮不够啦', en: 'Not enough dog food' },
  101070: { cn: '评级加成 {data.x}倍', en: 'Grade bonus {data.x}×' },
  101115: { cn: '钻石不足', en: 'Not enough diamonds' },
  101264: {
    cn: '训犬师能帮狗狗提升等级，要请他来吗？',
    en: 'A trainer can raise your dogs’ levels. Invite the trainer?',
  },
  101334: { cn: '身价', en: 'Worth ' },
  101335: { cn: '还没有服装', en: 'No clothes yet' },
  101341: { cn: '钻石或服装券不足', en: 'You need diamonds or a clothes ticket' },
  101342: { cn: '服装店上新啦！', en: 'The clothes shop has a new collection!' },
  300576: { cn: '配对', en: 'Mate' },
  300755: { cn: '休息中', en: 'Resting' },
  301082: { cn: '去看看', en: 'Have a look' },
  30000049: { cn: '每个品种至少要留一只成犬哦', en: 'Keep at least one adult of each breed' },
  30000050: {
    cn: '快来看我的{data.petLevel}级狗狗{data.petType}，纯度{data.petPro}！',
    en: 'Meet {data.petType}, my grade {data.petLevel} dog with {data.petPro} purity!',
  },
  30000057: {
    cn: '我的狗狗饿坏啦，送它一点狗粮吧！',
    en: 'My puppy is hungry. Can you spare some dog food?',
  },

  61200001: { cn: '邀请他', en: 'Invite' },
  61200002: { cn: '已发出借狗请求', en: 'Your request has been sent' },
  61200003: {
    cn: '拥有2只SSS级狗狗且总身价达到100万后开启',
    en: 'Opens with 2 dogs of grade SSS and a total worth of 1,000,000',
  },
  61200004: {
    cn: '好友点开你的分享后，你就能得到狗粮',
    en: 'You get dog food when a friend opens your link',
  },
  61200005: { cn: '{data.val0} 后可再次培养', en: 'Next raise in {data.val0}' },
  61200006: { cn: '纯度 {data.val0}', en: 'Purity {data.val0}' },
  61200007: { cn: '未解锁', en: 'Locked' },
  61200008: { cn: '{data.val0}阶 · 碎片{data.val1}', en: 'Tier {data.val0} · {data.val1} pieces' },
  61200009: { cn: '配饰', en: 'Accessory' },
  61200010: { cn: '这只狗狗已经不在了', en: 'That dog is no longer here' },
  61200011: { cn: '找不到这位玩家', en: 'That player can’t be found' },
  61200012: { cn: '它已经长大啦', en: 'This dog is already grown up' },
  61200013: {
    cn: '它还饱着呢，{data.hours}小时内就能再培养',
    en: 'Still full! You can raise it again within {data.hours}h',
  },
  61200014: { cn: '它还是只幼犬', en: 'This dog is still a puppy' },
  61200015: { cn: '名字里有不能使用的字符', en: 'That name has characters that can’t be used' },
  61200016: { cn: '现在不能领取这个品种', en: 'That breed isn’t available now' },
  61200017: { cn: '还没有达到解锁条件', en: 'You haven’t earned another breed yet' },
  61200018: { cn: '现在没有幼犬在等你', en: 'No puppy is waiting for you' },
  61200019: { cn: '玩具', en: 'Toy' },
  61200020: { cn: '我的狗狗', en: 'My Dogs' },
  61200021: { cn: '特质', en: 'Trait' },
  61200023: { cn: '培养', en: 'Raise' },
} satisfies Texts;
