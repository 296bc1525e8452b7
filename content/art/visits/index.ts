/*
 * Gathers the pictures for visits, the odds wheel and pet events into art sets, where the keys
 * name the pictures.
 */
import { cats } from '../cats/looks';
import { looks } from '../dogs/looks';
import { artSet, P } from '../kit';
import { alarm, bigGift, bigRedBag, caught, foster, presentStage, sneak, street, succeed } from './scenes';
import { lose, needle, rim, win, winCoins } from './wheel';

/**
 * Plain painters are passed uncalled, whereas presentStage and bigGift are called here with their
 * tones because they return the painter.
 */
export default [
  artSet({ scale: 1.25, pictures: { sneak, succeed, alarm, caught } }),
  artSet({
    name: 'visits/pages',
    files: 'png',
    pictures: {
      street,
      foster,
      red_stage: presentStage(P.orange, looks.shiba),
      gift_stage: presentStage(P.teal, cats.smoky),
    },
  }),
  artSet({ name: 'oddsWheel', scale: 1.25, pictures: { lose, win, rim, needle } }),
  artSet({
    name: 'petEvents',
    pictures: {
      red_bag: bigRedBag,
      wheel_win: winCoins,
      gift: bigGift(P.green),
      frame_rankbuff_gift01: bigGift(P.purple),
      frame_rankbuff_gift02: bigGift(P.blue),
    },
  }),
];
