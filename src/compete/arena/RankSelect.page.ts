/*
 * Lays out the popup in which the player picks an opponent, with the ticket count, a button for
 * more tickets and one for new rivals below the list. The button in a row has two looks, free or
 * paid with a ticket, and the row must hold both because the list repeats one template for its
 * opponents.
 */
import { box, button, chip, colors, image, label, list, panel, popup } from '#ui/kit';
import { competitorRow, POWER } from './layout/competitor';

export const path = 'game/dogBattle/RankSelect';
export const bundle = 'ArenaSelectRank';
export const assets = ['game/dogBattle.atlas', 'game/common.atlas'];

const WIDTH = 600;

/**
 * It has a `name` and no `var` because there is one in each row; code finds it through its cell,
 * as the arena tests do.
 */
const challenge = button('primary', '', { name: 'btnDone', size: 'small', x: 418, y: 26, width: 150 });
// The assignment replaces whatever children `button` gave it. `boxPay` is as wide as the button
// and starts hidden, so a challenge looks free until the code that fills the row shows the price
// of one ticket.
challenge.child = [
  image(
    'game/common/btn_yellow_s.png',
    { name: 'boxPay', width: 150, visible: false },
    image('game/getprops/icon_pk.png', { x: 34, y: 4, width: 46, height: 46 }),
    label('number', '1', { x: 84, y: 12, fontSize: 26 }),
  ),
];

/** Opponents that the player can challenge. */
export default popup({
  width: 672,
  height: 930,
  colour: 'blue',
  title: { cn: '选择对手', en: 'Choose an Opponent' },
  closeOnMask: true,
  child: [
    panel({ x: 8, y: 0, width: WIDTH, height: 706 }),
    list(
      { var: 'rankList', x: 18, y: 10, width: WIDTH - 20, height: 686, elasticDistance: 40, elasticBackTime: 150 },
      competitorRow(
        { width: WIDTH - 20, height: 132, score: POWER, reserved: 152, family: { x: 191, y: 88 } },
        box(
          { name: 'boxGain', x: 424, y: 86, width: 144, height: 34 },
          image('game/icons/food.png', { width: 34, height: 34 }),
          label('body', '', { name: 'textRank', x: 38, y: 4, width: 106, fontSize: 21, overflow: 'shrink', color: colors.good }),
        ),
        challenge,
      ),
    ),
    chip('game/getprops/icon_pk.png', { x: 28, bottom: 24, width: 190 }, { var: 'labelNum' }),
    { type: 'Button', props: { var: 'btn_Add', skin: 'game/common/btn_plus.png', x: 196, bottom: 22, width: 52, height: 52 } },
    button('calm', { cn: '刷新', en: 'New rivals' }, { var: 'btnRefresh', size: 'medium', right: 20, bottom: 12, width: 260 }),
  ],
});
