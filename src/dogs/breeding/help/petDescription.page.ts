/*
 * Lays out the breeding guide as a popup with a panel of topics and a button below it. `TOPICS`
 * holds the content, and `topic` turns each entry into a row placed by its index. A new topic
 * therefore needs only a new entry in the list.
 */
import type { PicturePath } from '#content/art/paths';
import type { Words } from '#content/Words';
import { button, image, label, type Piece, popup, row } from '#ui/kit';

export const path = 'game/petBreed/petDescription';

/**
 * The order here is the order on the page, from top to bottom. Each entry needs its title and text
 * in both languages.
 */
const TOPICS: [icon: PicturePath, title: Words, text: Words][] = [
  [
    'game/yard/mating_heart.png',
    { cn: '配对', en: 'Mating' },
    {
      cn: '点击空的小窝，选两只成犬配对。父母评级越高，幼犬纯度越高。',
      en: 'Tap an empty bed and choose two adults. Better parents have purer puppies.',
    },
  ],
  [
    'game/icons/food.png',
    { cn: '培养', en: 'Raising' },
    { cn: '每次培养都会提升一项特质。培养5次后，幼犬就长大啦。', en: 'Each raise improves one trait. After five, the puppy is grown up.' },
  ],
  [
    'game/icons/worth.png',
    { cn: '身价与评级', en: 'Worth and grade' },
    { cn: '特质和纯度决定身价与评级。A级以上的狗狗还会带来星星。', en: 'Traits and purity decide both. Dogs of grade A and up also bring stars.' },
  ],
  [
    'game/icons/coin.png',
    { cn: '狗狗银行', en: 'The bank' },
    {
      cn: '成犬会为你攒下金币和狗粮。总身价越高，银行等级越高。',
      en: 'Adults save up coins and dog food. The more they are worth, the higher the bank’s level.',
    },
  ],
  [
    'game/icons/lock.png',
    { cn: '新品种', en: 'New breeds' },
    { cn: '常来后院并提高总身价，就能点击神秘狗狗解锁新品种。', en: 'Come back daily and raise your dogs’ worth, then tap the mystery dog.' },
  ],
  [
    'game/icons/kennel.png',
    { cn: '狗舍容量', en: 'Room' },
    { cn: '每个品种住满后，身价最低的成犬会被自动出售。', en: 'When a breed has no room left, its least valuable adult is sold.' },
  ],
  [
    'game/icons/bell.png',
    { cn: '警铃', en: 'Alarm bells' },
    {
      cn: '邻居会溜进后院，顺走一点银行里的收益。飞刀时赢到的警铃，每个能拦住一次。',
      en: 'Neighbours may sneak off with some of your savings. Each bell that you win on the donut board stops one.',
    },
  ],
];

/**
 * Rows are 164 high and start 170 apart, which leaves a gap of 6. The seventh, with i = 6, starts
 * at 1020 and ends at 1184, beyond the panel's height of 776, so the list has to scroll.
 */
const topic = ([icon, title, text]: (typeof TOPICS)[number], i: number): Piece =>
  row(
    'plain',
    { y: i * 170, width: 564, height: 164 },
    image(icon, { x: 20, y: 32, width: 92, height: 92 }),
    label('heading', title, { x: 128, y: 14, width: 410, fontSize: 28 }),
    label('body', text, { x: 128, y: 52, width: 416, fontSize: 23, wrap: true }),
  );

/**
 * `PetHelpInfoView` attaches its closing handlers to `btnDone` and `balck`, so these two names
 * must stay the same in both places.
 */
export default popup({
  width: 640,
  height: 1020,
  colour: 'green',
  title: { cn: '繁育指南', en: 'Breeding Guide' },
  close: false,
  mask: { var: 'balck' },
  child: [
    {
      type: 'Panel',
      props: { var: 'panel', x: 10, y: 6, width: 564, height: 776, elasticDistance: 100, elasticBackTime: 10 },
      child: TOPICS.map(topic),
    },
    button('primary', { cn: '知道了', en: 'Got it' }, { var: 'btnDone', centerX: 0, bottom: 12 }),
  ],
});
