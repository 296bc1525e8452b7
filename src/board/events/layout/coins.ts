/*
 * Builds the two coin offers of the event page: coins that can be multiplied, and a small sum set
 * against a paid thousandfold one. Each function returns a Part, which is a node tree plus the
 * named timelines that animate it. The two halves are tied by numeric ids: moved() gives an id to
 * a node, and the timelines use the same id as a key. Amounts and button captions that depend on
 * the event are left empty here, under a var or a name.
 */
import { box, button, centredAt, image, label, move, moved, type Piece, ribbon, slot, type Text, timeline } from '#ui/kit';
import { shrink } from '#ui/reward/layout/celebration';
import { amount, around, bob, fadeIn, GOLD, grow, layer, line, type Part, rays, turn } from './pieces';

const title = (text: Text) => ribbon(text, { ...centredAt(360, 220), width: 560 });

/** A row of reward slots named `boxGoods01` and so on. */
export function goods(count: number, props: { var: string; top: number }): Piece {
  // Slots start every 138 units, and the box width leaves out the gap after the last one. For 4
  // goods the slots are at 0, 138, 276 and 414 in a box 544 wide, which centres the row exactly.
  const slots = Array.from({ length: count }, (_, i) => slot({ name: `boxGoods0${i + 1}`, x: i * 138, rarity: 4 }));
  return box({ width: count * 138 - 8, height: 130, centerX: 0, ...props }, ...slots);
}

/** Coins that an ad or a share multiplies. */
export function gold(): Part {
  // These ids connect the nodes below with the timelines at the end of this function. The other
  // part uses numbers from 400 on, so the two do not collide.
  const [ALL, RAYS, PILE, SEAL, CHOICES] = [300, 301, 302, 303, 304];
  // The button gets no caption of its own, because its content is the video icon and the eventGold
  // label assigned next.
  const multiplied = button('primary', '', { var: 'btnEvent', width: 440, height: 110, centerX: 0, top: 56 });
  multiplied.child = [
    image('game/icons/video.png', { name: 'iconAD', x: 40, y: 14, width: 72, height: 72 }),
    label('number', '', { var: 'eventGold', left: 110, right: 50, top: 22, fontSize: 46, strokeColor: '#2f7a2c', align: 'center' }),
  ];
  // Shared by btnGold and btnGoldSame, which therefore lie exactly on top of each other. They are
  // alternatives, so whoever fills the page has to show one at a time.
  const base = { size: 'medium', width: 300, centerX: 0, top: 186 } as const;
  // The choices fade in after the pile and the seal have begun to grow. In gold02 the seal swings
  // from 12 to -4 and 22 and ends at 12 again, the rotation it is laid out with, so a repeat has
  // no jump. In gold04 the choices are gone by frame 6, while the whole box stays opaque until 14
  // and reaches zero at 24.
  return {
    node: layer(
      { var: 'gold' },
      moved(
        ALL,
        box(
          around(360, 640, 720, 1280),
          rays(RAYS, 360, 470, 1000),
          title({ cn: '金币大放送', en: 'Coin Shower' }),
          moved(PILE, image('game/event/coin_pile.png', { var: 'goldIcon', ...centredAt(360, 460) })),
          moved(
            SEAL,
            image(
              'game/event/seal.png',
              { ...centredAt(556, 380), rotation: 12 },
              line('x', 60, { left: 34, right: 96, fontSize: 40 }),
              line('', 48, { var: 'fanbei', left: 58, right: 32, fontSize: 60, color: GOLD }),
            ),
          ),
          amount(610, { var: 'goldText' }),
          line({ cn: '翻倍领取还有机会获得', en: 'Multiply for a chance to win' }, 702, { var: 'labAward', fontSize: 24 }),
          goods(4, { var: 'boxAward', top: 736 }),
          moved(
            CHOICES,
            box(
              { width: 720, y: 886 },
              line('', 0, { var: 'eventText', fontSize: 30 }),
              multiplied,
              button('calm', { cn: '直接领取', en: 'Just collect' }, { var: 'btnGold', ...base }),
              button('primary', { cn: '普通领取', en: 'Just collect' }, { var: 'btnGoldSame', ...base }),
            ),
          ),
        ),
      ),
    ),
    animations: [
      timeline('gold01', { [ALL]: { alpha: move(0, [8, 1]) }, [PILE]: grow(0, 22), [SEAL]: grow(16, 18), [CHOICES]: fadeIn(24) }),
      timeline('gold02', { [RAYS]: turn(160), [PILE]: bob(460, 160), [SEAL]: { rotation: move(12, [110, 12], [120, -4], [132, 22], [144, 12]) } }),
      timeline('gold03', { [PILE]: shrink(0, 36) }),
      timeline('gold04', { [ALL]: { alpha: move(1, [14, 1], [24, 0]) }, [SEAL]: shrink(), [CHOICES]: { alpha: move(1, [6, 0]) } }),
    ],
  };
}

/** A few coins for free, or a thousand times as many for a price. */
export function thousandGold(): Part {
  const [RAYS, CHEST, CHOICES, GAIN] = [400, 401, 402, 403];
  const paid = button('secondary', '', { var: 'superGet', width: 520, height: 150, centerX: 0 });
  const letters = { strokeColor: '#a85c10', left: 40, right: 40 };
  // Both lines share the outline and side margins, and are told apart by name: label1 is the large
  // upper one, label2 the smaller one below.
  paid.child = [line('', 16, { name: 'label1', fontSize: 52, ...letters }), line('', 80, { name: 'label2', fontSize: 32, ...letters })];
  // In tGoldGet the choices vanish by frame 8, and the gained coins grow meanwhile. The extra key
  // at frame 60 changes no value; it stretches the timeline, so the result stays in view before it
  // ends.
  return {
    node: layer(
      { var: 'thousandGold' },
      rays(RAYS, 360, 520, 1100),
      title({ cn: '千倍金币', en: 'Coins x1000!' }),
      moved(CHEST, image('game/event/coin_chest.png', { var: 'chestIcon', ...centredAt(360, 520) })),
      moved(
        GAIN,
        box(
          { var: 'goldIconBox', ...around(360, 790, 400, 96) },
          image('game/icons/coin.png', { x: 70 }),
          amount(4, { name: 'name', left: 176, align: 'left' }),
        ),
      ),
      moved(CHOICES, box({ width: 720, y: 850 }, paid, button('calm', '', { var: 'commonGet', size: 'medium', width: 360, centerX: 0, top: 176 }))),
    ),
    animations: [
      timeline('tGoldOpen', { [CHEST]: grow(0, 24), [CHOICES]: fadeIn(22) }),
      timeline('tGoldLoop', { [RAYS]: turn(160), [CHEST]: bob(520, 160) }),
      timeline('tGoldGet', { [CHOICES]: { alpha: move(1, [8, 0], [60, 0]) }, [GAIN]: grow(4, 18) }),
    ],
  };
}
