/*
 * Lays out one page that holds every arrangement of rewards at once, over a shared backdrop,
 * button and caption. The arrangements start hidden, and each has an opening and a closing
 * animation that the page's view can play by name. `moved` gives a node the id by which the
 * animations find it.
 */
import type { Words } from '#content/Words';
import type { PageLayout } from '#engine';
import { button, centredAt, colors, label, moved } from '#ui/kit';
import { timeline } from '#ui/kit/motion';
import { adGift, adGiftCloses, adGiftOpens } from './layout/adGift';
import { celebration, closing, grow, type Motion, opening, shining, shrink } from './layout/celebration';
import { dogGift, dogGiftCloses, dogGiftOpens, dogGiftRests } from './layout/dogGift';
import { bareGift, giftBox, giftsClose, giftsOpen, manyGifts, manyGiftsClose } from './layout/gifts';

export const path = 'game/getprops';
export const bundle = 'CommonGetAward';
export const assets = ['game/getprops.atlas', 'game/gold.atlas'];

/**
 * Ids must be unique across the page. These two fit between those of the layout pieces, which use
 * 3 to 24, 31 to 41, and 50 upwards.
 */
const [COLLECT, DESC] = [30, 42];

const text = { cn: '收下', en: 'Collect' };
const collect = button('primary', text, {
  ...centredAt(360, 884),
  var: 'btnShowoff',
  width: 300,
  labelStyle: { fontSize: 44 },
});
const description = label('number', '', {
  ...centredAt(360, 794),
  var: 'labDesc',
  fontSize: 32,
  color: colors.cream,
  width: 640,
  align: 'center',
});

/** The button appears with the last gift. */
const comes = (gifts: number): Motion => ({
  [COLLECT]: grow(16 + gifts * 5),
  [DESC]: grow(14),
});
const goes: Motion = { [COLLECT]: shrink(), [DESC]: shrink() };

/**
 * Children are listed from back to front. In `open2` the gifts start at frames 11 and 17 and the
 * button at 26; `openMore` treats any larger number as four.
 */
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
    moved(DESC, description),
    moved(COLLECT, collect),
  ],
  animations: [
    ...[1, 2, 3].map((count) => opening(`open${count}`, { ...giftsOpen(count), ...comes(count) })),
    opening('openMore', comes(4)),
    opening('open_commonAd', adGiftOpens),
    opening('boxGet01', { ...dogGiftOpens, ...comes(4) }),
    timeline('boxGet02', dogGiftRests),
    shining('loop4'),
    ...[1, 2, 3].map((count) => closing(`close${count}`, { ...giftsClose(count), ...goes })),
    closing('closeMore', { ...manyGiftsClose, ...goes }),
    closing('close_commonAd', adGiftCloses),
    closing('closeDog', { ...dogGiftCloses, ...goes }),
  ],
} satisfies PageLayout<Words>;
