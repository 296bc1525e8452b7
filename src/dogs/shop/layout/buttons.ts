/*
 * Builds the single and ten draw buttons from one shared frame. Both captions lie in the same
 * place and only one is visible at first. The child names matter: the functions in prices find the
 * icons, labels and boxes by them to fill in the cost.
 */
import type { Words } from '#content/Words';
import { box, button, image, label, type Piece, type Props } from '#ui/kit';

const SIZE = { width: 310, height: 128 };
const CAPTION = { left: 22, right: 22, top: 12, fontSize: 32, align: 'center' } as const;

const icon = (skin: 'diamond' | 'ticket', name: string, x: number) => image(`game/icons/${skin}.png`, { name, x, y: 58, width: 46, height: 46 });
/**
 * Starts empty and gets its text when the prices are shown.
 */
const amount = (name: string, x: number) => label('number', '', { name, x, y: 62, width: 84, fontSize: 32 });

/** Where a draw may not be sold as such, `boxApp` replaces `text`: the player buys coins, and the dogs are a gift. */
function drawButton(look: 'primary' | 'secondary', text: Words, protectedText: Words, props: Props<'Button'>, ...price: Piece[]): Piece {
  const captions = [
    label('number', text, { name: 'text', ...CAPTION }),
    label('number', protectedText, { name: 'boxApp', ...CAPTION, visible: false }),
  ];
  return { ...button(look, '', { ...SIZE, ...props }), child: [...captions, ...price] } as Piece;
}

export const singleButton = (props: Props<'Button'>): Piece =>
  drawButton(
    'primary',
    { cn: '抽一只', en: 'Draw 1' },
    { cn: '买金币送1只', en: 'Coins + 1 dog' },
    props,
    icon('diamond', 'imgIcon', 104),
    amount('labPrice', 156),
  );

/**
 * Holds two price layouts, one with diamonds and tickets and one with diamonds alone. The code
 * that fills in the price shows one and hides the other.
 */
export const tenButton = (text: Words, props: Props<'Button'>): Piece =>
  drawButton(
    'secondary',
    text,
    { cn: '买金币送10只', en: 'Coins + 10 dogs' },
    props,
    box({ name: 'boxBuy' }, icon('diamond', 'imgIcon', 36), amount('labPrice', 86), icon('ticket', 'imgTicket', 166), amount('labTicketNum', 216)),
    box({ name: 'boxBuyNoTicket' }, icon('diamond', 'imgIcon', 96), amount('labPrice', 148)),
  );
