/*
 * Builds the event page from layout pieces, with the light effect first and then the boxes, and
 * names the path, bundle and atlas that go with it.
 */
import { gold, thousandGold } from './layout/coins';
import { gift } from './layout/gift';
import { guess } from './layout/guess';
import { items } from './layout/items';
import { eventPage, lightEffect } from './layout/pieces';
import { trick } from './layout/trick';

export const path = 'game/main/event';
export const bundle = 'CrownEvent';
export const assets = ['game/getprops.atlas'];

/** One box for each event that can follow a turn. */
export default eventPage(
  lightEffect(280),
  gift,
  trick('treat', { text: { cn: '去谁家捣蛋？', en: 'Who gets the trick?' } }),
  gold(),
  thousandGold(),
  guess,
  ...items,
);
