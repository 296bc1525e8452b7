/*
 * Describes the page for choosing an area as a tree of pieces: a mask, a sitting dog and two
 * speech bubbles, one offering a single card and the other two. `option` builds a card and
 * `bubble` places cards under a question; the page holds no behaviour.
 */
import type { Words } from '#content/Words';
import { box, button, image, label, mask, type Piece, page } from '#ui/kit';

export const path = 'game/home/HomeChoose';
export const bundle = 'HomeChoose';

const CARD = { width: 280, height: 350 };

/** One area: a piece of its furniture, and its name. The whole card is a button. */
function option(index: 0 | 1, centerX: number): Piece {
  // Both bubbles have a card named `btnSure0`, so code that looks one up has to search inside its
  // own bubble.
  const card = button('primary', '', { name: `btnSure${index}`, skin: 'game/common/row_gold.png', ...CARD, centerX, top: 116 });
  // Later children lie on top: glow, picture box, green strip, then the label over the strip.
  card.child = [
    image('game/effect/glow.png', { width: 270, height: 270, centerX: 0, top: 0 }),
    box({ name: 'boxPicture', width: 220, height: 210, centerX: 0, top: 26 }),
    image('game/common/btn_green_m.png', { left: 16, right: 16, bottom: 22 }),
    label('number', '', {
      name: 'labelOption',
      left: 32,
      right: 32,
      bottom: 30,
      height: 68,
      align: 'center',
      valign: 'middle',
      fontSize: 30,
      strokeColor: '#2f7a2c',
    }),
  ];
  return card;
}

/**
 * Cards centred at -150 and 150 are 280 wide, which leaves 20 between them and 40 to each edge of
 * the 660-wide bubble.
 */
function bubble(name: string, question: Words, ...options: Piece[]): Piece {
  const title = label('heading', question, { left: 30, right: 30, top: 40, align: 'center', fontSize: 38 });
  return box(
    { var: name, width: 660, height: 540, centerX: 0 },
    image('game/common/speech.png', { name: 'qipao', width: 660, height: 540 }, title, ...options),
  );
}

/** A dog asks which area to build next. */
export default page(
  mask(),
  box(
    { width: 720, height: 860, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 20 },
    image('game/dogs/1001_adult_sit.png', { left: 16, bottom: 0 }),
    bubble('boxOption1', { cn: '接下来装修这里吧！', en: 'Let’s do this one next!' }, option(0, 0)),
    bubble('boxOption2', { cn: '接下来装修哪里呢？', en: 'Which one shall we do next?' }, option(0, -150), option(1, 150)),
  ),
);
