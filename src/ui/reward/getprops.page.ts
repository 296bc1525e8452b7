import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { button, label } from '#ui/kit';
import { timeline } from '#ui/kit/motion';
import { adGift, adGiftCloses, adGiftOpens } from './layout/adGift';
import { celebration, closing, grow, middle, moved, opening, shining, shrink } from './layout/celebration';
import { dogGift, dogGiftCloses, dogGiftOpens, dogGiftRests } from './layout/dogGift';
import { bareGift, giftBox, giftsClose, giftsOpen, manyGifts } from './layout/gifts';

export const path = 'game/getprops';
export const bundle = 'CommonGetAward';
export const assets = ['game/getprops.atlas', 'game/gold.atlas', 'game/commonDog.atlas'];

const COLLECT = 30;
const collect = button(
  'primary',
  { cn: '收下', en: 'Collect' },
  {
    ...{ var: 'btnShowoff', width: 300, ...middle(360, 884) },
    labelStyle: { fontSize: 44 },
  },
);

/** The button comes with the last gift. */
const collectComes = (gifts: number) => ({ [COLLECT]: grow(16 + gifts * 5) });
const collectGoes = { [COLLECT]: shrink() };

export default {
  type: 'View',
  props: { width: 720, height: 1280 },
  child: [
    ...celebration({ cn: '恭喜获得', en: 'Congratulations!' }),
    giftBox('OneGiftBox', 1, 230, 0, bareGift()),
    giftBox('doubleGiftBox', 2, 210, 40),
    giftBox('tripleGiftBox', 3, 194, 26),
    manyGifts(),
    adGift(),
    dogGift(),
    label('number', '', {
      ...{ var: 'labDesc', fontSize: 32, color: '#fff6e3', x: 40, y: 774, width: 640, align: 'center' },
    }),
    moved(COLLECT, collect),
  ],
  animations: [
    ...[1, 2, 3].map((count) => opening(`open${count}`, { ...giftsOpen(count), ...collectComes(count) })),
    opening('openMore', collectComes(4)),
    opening('open_commonAd', adGiftOpens),
    opening('boxGet01', { ...dogGiftOpens, ...collectComes(4) }),
    timeline('boxGet02', dogGiftRests),
    shining('loop4'),
    ...[1, 2, 3].map((count) => closing(`close${count}`, { ...giftsClose(count), ...collectGoes })),
    closing('closeMore', collectGoes),
    closing('close_commonAd', adGiftCloses),
    closing('closeDog', { ...dogGiftCloses, ...collectGoes }),
  ],
} satisfies PageLayout<Words>;
