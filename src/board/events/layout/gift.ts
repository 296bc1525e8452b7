/*
 * Lays out the gift event as two layers: choosing a player under a closed bag, then the result
 * with both players and their coins. The four timelines come from two functions that take the
 * bag's picture name, so the red bag and the dog bag share the same nodes and differ only in the
 * skin set at the start. One timeline of each pair belongs to the choice and the other to the
 * result.
 */
import { box, centredAt, image, label, move, moved, timeline } from '#ui/kit';
import { picker } from './picker';
import {
  amount,
  around,
  confirm,
  fadeIn,
  GOLD,
  grow,
  layer,
  line,
  type Motion,
  type Part,
  pickedCard,
  playerCard,
  rays,
  skin,
  standing,
} from './pieces';

/**
 * Each id appears once in the node tree and again as a key in the motions, so a change has to be
 * made in both places.
 */
const [BAG, PICKER, CARDS, OPENED, RAYS, TO_OTHER, TO_SELF, GAINS, BUBBLE, DONE] = [100, 101, 102, 103, 104, 105, 106, 107, 108, 109];
/**
 * The two columns lie 170 to either side of the screen centre at 360. Cards, flying bags and coin
 * labels all use them, which keeps each player's things in one line.
 */
const [SELF_X, OTHER_X, CARD_Y] = [190, 530, 300];

/** The bag drops in and wobbles while the picker opens. */
const entrance = (bag: string): Motion => ({
  [BAG]: { skin: skin(`event/${bag}`), y: move(-20, [22, 440, 'backOut']), rotation: move(0, [20, 0], [27, -9], [34, 7], [41, -3], [46, 0]) },
  [PICKER]: grow(8, 20),
});

/** The bag bursts open, and a small one flies to each player. */
const opening = (bag: string): Motion => {
  // The small bag waits at 360, 720 and is invisible until frame 20. It leaves at 22 and arrives
  // at height 520 on frame 50, so for SELF_X it moves from 360 to 190. It stays opaque until 60
  // and is gone at 72.
  const flight = (x: number) => ({
    x: move(360, [22, 360], [50, x, 'quadOut']),
    y: move(720, [22, 720], [50, 520, 'quadOut']),
    alpha: move(0, [20, 0], [24, 1], [60, 1], [72, 0]),
  });
  // The start frames tell the story in order: the bag opens at 0, the small bags fly from 22 to
  // 50, the coins fade in from 66 while those bags disappear, the thanks follow at 70 and the
  // button at 84. Moving one step means checking its neighbours.
  return {
    [CARDS]: fadeIn(0),
    [OPENED]: { ...grow(0, 20), skin: skin(`event/${bag}`) },
    [RAYS]: { rotation: move(0, [100, 40, 'quadOut']) },
    [TO_OTHER]: flight(OTHER_X),
    [TO_SELF]: flight(SELF_X),
    [GAINS]: fadeIn(66),
    [BUBBLE]: grow(70, 18),
    [DONE]: fadeIn(84),
  };
};

/**
 * The label is 240 wide and starts 120 left of the given x, so its centred text stays under the
 * player's card whatever its length.
 */
const gain = (name: string, x: number) =>
  label('number', '', { var: name, x: x - 120, y: 540, width: 240, fontSize: 44, color: GOLD, align: 'center' });

/** The gift: a picker under a red bag, then both players with their coins. */
export const gift: Part = {
  node: layer(
    { var: 'gift' },
    layer(
      { var: 'giftChoice' },
      moved(BAG, standing('game/event/red_bag.png', 360, 440)),
      moved(PICKER, picker({ title: { cn: '红包送给谁？', en: 'Who gets the red packet?' }, colour: 'orange', props: { var: 'gift1' } })),
    ),
    layer(
      { var: 'giftResult' },
      rays(RAYS, 360, 780, 800),
      moved(
        CARDS,
        box(
          {},
          playerCard({ var: 'giftSelf', x: SELF_X - 110, y: CARD_Y }),
          image('game/icons/heart.png', { ...centredAt(360, CARD_Y + 110) }),
          pickedCard('game/icons/red_bag.png', { var: 'giftOther', x: OTHER_X - 110, y: CARD_Y }),
        ),
      ),
      moved(
        BUBBLE,
        image(
          'game/common/speech.png',
          { x: 456, y: CARD_Y + 6, anchorX: 0.15, anchorY: 1, width: 290, height: 160 },
          label('body', { cn: '谢谢你的红包！', en: 'Thank you for the gift!' }, { left: 24, right: 24, top: 22, align: 'center' }),
          image('game/icons/coin.png', { x: 70, y: 62, width: 52, height: 52 }),
          label('heading', '', { var: 'giftCount', x: 130, y: 68, width: 140 }),
        ),
      ),
      moved(OPENED, image('game/event/red_bag_open.png', centredAt(360, 760))),
      moved(TO_OTHER, image('game/icons/red_bag.png', { var: 'icon1', ...around(360, 720, 120, 120) })),
      moved(TO_SELF, image('game/icons/red_bag.png', { var: 'icon2', ...around(360, 720, 120, 120) })),
      moved(GAINS, box({}, gain('selfGold', SELF_X), gain('otherGold', OTHER_X))),
      moved(
        DONE,
        box(
          { width: 720, y: 944 },
          line({ cn: '你获得了金币', en: 'Your coins' }, 0, { fontSize: 28 }),
          amount(34, { var: 'redBagCoin' }),
          confirm({ var: 'btnOK1', top: 140 }),
        ),
      ),
    ),
  ),
  animations: [
    timeline('redbag01', entrance('red_bag')),
    timeline('redbagdog01', entrance('red_bag_dog')),
    timeline('redbag02', opening('red_bag_open')),
    timeline('redbagdog02', opening('red_bag_dog')),
  ],
};
