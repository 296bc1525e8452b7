/*
 * Registers the accessories, the toys and the larger pictures of their machines and rooms as three
 * art sets. Drawings stay wrapped in functions, so nothing is drawn until a picture is asked for.
 */
import { artSet, centred, P, type Picture } from '../kit';
import { handbook } from '../yard/emblems';
import { accessories, toys } from './items';
import { CAPSULE_TONES, capsule, knob, machine, room } from './machine';
import { accessoryTicket, fan, toyTicket } from './tickets';

type Drawings = Record<string, () => Picture>;

/**
 * Prefixes each key: '01' becomes `item01`, and 1001 becomes `item1001`. The drawings reach 56
 * from the origin, so a side of 124 leaves a margin of 6.
 */
const items = (drawings: Record<string, () => string>): Drawings =>
  Object.fromEntries(
    Object.entries(drawings).map(([key, draw]) => [`item${key}`, () => centred(124, 124, draw())]),
  );

/**
 * Names count from 1 but `draw` gets an index from 0, which is why the ticket fans add one:
 * `toy_tickets_3` shows three tickets.
 */
const numbered = (name: string, draw: (i: number) => Picture): Drawings =>
  Object.fromEntries([0, 1, 2, 3].map((i) => [`${name}_${i + 1}`, () => draw(i)]));

export default [
  artSet({
    name: 'Accessories',
    pictures: {
      ...items(accessories),
      ...numbered('capsule', (i) => centred(112, 112, capsule(CAPSULE_TONES[i]!))),
      ...numbered('accessory_tickets', (i) => centred(146, 132, fan(accessoryTicket(), i + 1))),
      ...numbered('toy_tickets', (i) => centred(146, 132, fan(toyTicket(), i + 1))),
      knob: () => centred(100, 100, knob()),
      book: () => centred(96, 96, handbook()),
    },
  }),
  artSet({ name: 'dogToys', pictures: items(toys) }),
  artSet({
    name: 'Accessories/pages',
    files: 'png',
    pictures: {
      accessory_machine: () => machine(P.red, accessories['09']()),
      accessory_room: () => room(P.purple, [accessories['04'](), accessories['02'](), accessories['06']()]),
      toy_machine: () => machine(P.blue, toys[1002]()),
      toy_room: () => room(P.teal, [toys[1004](), toys[1008](), toys[1005]()]),
    },
  }),
];
