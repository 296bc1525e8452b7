/*
 * Defines the hidden templates from which chat messages are built: one outer cell and four kinds
 * of content. Only a template itself has a `var`; the parts inside that code has to reach have a
 * `name`, so they can be found within one copy.
 */
import { dogRow } from '#dogs/kit';
import { box, button, colors, image, label, type Piece, playerHead, slot } from '#ui/kit';

/**
 * The width of a dog's row inside a bubble. The row is laid out at 512 and scaled by 420 / 512,
 * about 0.82, on both axes, so it keeps its proportions.
 */
const DOG_WIDTH = 420;
const template = (name: string, width: number, height: number, ...child: Piece[]) => box({ var: name, width, height, visible: false }, ...child);
/**
 * Stretches a caption over the full width of its cell, so that its text is centred whatever its
 * length.
 */
const note = { left: 0, right: 0, align: 'center' } as const;
/**
 * Shared by the three buttons under a dog. Decline covers 10 to 200 and Agree 220 to 410, while
 * the single button sits in the middle, from 115 to 305. It overlaps both, so it can only stand in
 * for the pair.
 */
const small = { size: 'small', y: 176, width: 190 } as const;

/** A message is a copy of `box_cell` whose bubble holds a copy of one of the other templates. */
export const cellTemplates: Piece[] = [
  template(
    'box_cell',
    612,
    100,
    label('caption', '', { name: 'no_msg', ...note }),
    label('caption', '', { name: 'time', ...note, fontSize: 20 }),
    playerHead({ name: 'head', size: 76 }),
    image('game/social/img_chat_2.png', { name: 'img_chat_bg' }),
  ),
  template('box_dialog', 400, 32, label('body', '', { name: 'labContent', bold: true })),
  template(
    'box_reward',
    380,
    132,
    slot({ name: 'iconBg', width: 128, height: 128, y: 2 }, { name: 'icon', centerY: -6 }, { visible: false }),
    { type: 'Image', props: { name: 'img_number', x: 4, y: 6, width: 38, height: 38 } },
    label('heading', '', { name: 'zhua_num', x: 144, y: 2, width: 236, fontSize: 28 }),
    label('caption', '', { name: 'no_time', x: 144, y: 40, width: 236 }),
    button('primary', { cn: '领取', en: 'Claim' }, { name: 'dautBtn', size: 'small', x: 142, y: 74, width: 190 }),
  ),
  template(
    'box_oppo',
    360,
    300,
    { type: 'HTMLDivElement', props: { name: 'html_div', width: 360, fontSize: 26, lineHeight: 33, color: '#ba5430' } },
    { type: 'Image', props: { name: 'img_pohoto', width: 360, height: 288 } },
    button('primary', '', { name: 'dautBtn', size: 'small', x: 85, width: 190 }),
  ),
  template(
    'box_mating',
    DOG_WIDTH,
    236,
    label('body', '', { name: 'petText', bold: true, width: DOG_WIDTH, color: colors.ink }),
    dogRow(
      { name: 'petItem', y: 42, width: 512, scaleX: DOG_WIDTH / 512, scaleY: DOG_WIDTH / 512 },
      { type: 'Button', props: { name: 'btnInfo', skin: 'game/icons/search.png', right: 32, y: 38, width: 64, height: 64 } },
    ),
    button('calm', { cn: '拒绝', en: 'Decline' }, { name: 'reqRefuseBtn', x: 10, ...small }),
    button('primary', { cn: '同意', en: 'Agree' }, { name: 'reqAgreeBtn', x: 220, ...small }),
    button('primary', '', { name: 'gotoBreedBtn', x: 115, ...small }),
  ),
];
