/*
 * Fills the image sets for players, chat and families with shared drawings, chosen by tone, size
 * or state. The tab and sticker entries are defined once and spread into both the social and the
 * union set, so an edit to them reaches both. Small factories such as icon and point take the
 * artwork or colours first and give back a function that returns the picture; other entries are
 * plain arrow functions around a shared piece.
 */
import { cats } from '../cats/looks';
import { chatBubble, strip, tip } from '../common/bubbles';
import { button, plate, segment } from '../common/buttons';
import { gender, medal, ratingStar } from '../common/marks';
import { avatarFrame, fill, headEmpty } from '../common/slots';
import { row } from '../common/windows';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import { looks } from '../dogs/looks';
import { crown } from '../icons/gifts';
import icons from '../icons/index';
import { area, artSet, both, centred, clip, down, ellipse, P, type Picture, put, solid } from '../kit';
import { claw, smile } from './pieces';

const { coin, food, food_bag, strength } = icons.pictures;
/**
 * Scales artwork made for a box of 96 to the requested size: the default 72 gives 0.75, and the
 * paw badges in tips pass 96 to keep full size. The icon helper that items.ts imports is a
 * separate function of the same name.
 */
const icon =
  (svg: string, size = 72) =>
  (): Picture =>
    centred(size, size, put(0, 0, svg, { scale: size / 96 }));
const greySmile = icon(smile(P.grey));
/**
 * Asks for just a light and a dark colour, so a caller can pair them freely: img_dot1 uses the
 * grey base as its dark end.
 */
const point = (tone: { light: string; dark: string }) => (): Picture =>
  centred(28, 28, solid(ellipse(0, 0, 10), down(tone.light, tone.dark), { line: 4, depth: 3 }));
const tabs = { btn_tab01: () => segment('whole', true), btn_tab02: () => segment('whole', false) };
const stickers = {
  icon_expression: icon(smile()),
  icon_expression01: greySmile,
  icon_selected: () => plate(P.gold, 90, 60),
  icon_selected_2: () => plate(P.sand, 90, 60),
};

/** Ears that stick out from behind a frame, relative to the centre of its top edge. */
const ear =
  solid('M-70 28Q-78 -22 -58 -34Q-32 -26 -18 2Z', P.orange.base, { line: 5, depth: 5 }) +
  area('M-60 14Q-64 -12 -55 -20Q-42 -14 -33 2Z', P.blush);
/**
 * The ear is drawn wholly left of x 0, between -78 and -18, and both makes the pair from it.
 */
const dogEars = both(0, ear);

/** A half-filled rating star. */
const halfStar = (): Picture => {
  // The empty star supplies the size and the background, and the left half of the full one, x 0 to
  // 36, is laid over it. The clip is fixed to a star of 72, so it must change if ratingStar's size
  // does.
  const [on, off] = [ratingStar(true), ratingStar(false)];
  return { ...off, svg: off.svg + clip('M0 0H36V72H0Z', on.svg) };
};

/** Players, chat and families. */
export const people = [
  artSet({
    name: 'social',
    pictures: {
      ...tabs,
      ...stickers,
      btn_s_1: () => button(P.green, 120, 58),
      icon_expression_2: icon(claw(P.orange)),
      icon_expression_3: icon(claw(P.grey)),
      icon_gender00: () => gender(0),
      icon_gender01: () => gender(1),
      icon_gender02: () => gender(2),
      // The line is set thick because scale 0.24 shrinks 16 to about 3.8.
      icon_dog: () => centred(72, 72, put(0, 6, head(figure(looks.shiba, { line: 16 })), { scale: 0.24 })),
      // The cat's look goes through the same figure and head functions as the dog's.
      icon_cat: () => centred(72, 72, put(0, 6, head(figure(cats.ginger, { line: 16 })), { scale: 0.24 })),
      img_head: headEmpty,
      img_kuang: row,
      img_kuang_2: row,
      img_chat_2: () => chatBubble(false),
      img_chat_3: () => chatBubble(true),
      img_chat_4: () => chatBubble(false),
      img_chat_4B: () => chatBubble(true),
      img_chat_5: () => chatBubble(false),
    },
  }),
  artSet({
    name: 'union',
    pictures: {
      ...tabs,
      ...stickers,
      // These states are the reverse of the spread tabs: btn_tab01 is on, img_tab01 is off.
      img_tab01: () => segment('whole', false),
      img_tab02: () => segment('whole', true),
      btn_fb_01: () => button(P.blue, 170, 76),
      btn_fb_02: () => button(P.green, 170, 76),
      icon_boom01: strength,
      icon_dogfood: food,
      icon_gouliang: food_bag,
      icon_gold01: coin,
      icon_gold03: coin,
      icon_star: () => ratingStar(false),
      icon_star_2: halfStar,
      icon_star_3: () => ratingStar(true),
      img_head: headEmpty,
      img_chat_2: () => chatBubble(false),
      img_chat_6: () => chatBubble(true),
      img_dot1: point({ light: P.grey.light, dark: P.grey.base }),
      img_dot2: point({ light: P.green.light, dark: P.green.dark }),
      progress_empty_3: () => fill(P.green),
      progress_empty_5: () => fill(P.red),
      progress_empty_6: () => fill(P.wood),
    },
  }),
  artSet({
    name: 'commonColorful',
    pictures: {
      btn_m_1: () => button(P.green, 170, 76),
      btn_m_2: () => button(P.blue, 170, 76),
      btn_m_3: () => button(P.gold, 170, 76),
      btn_mengwu00: () => button(P.green, 150, 66),
      icon_gender00: () => gender(0),
      icon_gender01: () => gender(1),
      icon_gender02: () => gender(2),
      icon_gift01: icons.pictures.gift,
      icon_gift02: icons.pictures.chest_open,
      icon_rank1: () => medal(1),
      icon_rank2: () => medal(2),
      icon_rank3: () => medal(3),
      img_ad: icons.pictures.video,
      img_ad02: icons.pictures.video,
      img_ad_null: icons.pictures.play,
    },
  }),
  artSet({
    name: 'frame',
    pictures: {
      fra_head01_4: () => avatarFrame(P.gold, '', crown(0.9, P.red)),
      fra_doghead01_4: () => avatarFrame(P.purple, dogEars),
    },
  }),
  artSet({
    name: 'tips',
    pictures: {
      img_tips: tip,
      img_daodan: icons.pictures.rocket,
      img_hongbao: icons.pictures.red_bag,
      img_petfoot01: icon(claw(P.pink), 96),
      img_petfoot02: icon(claw(P.orange), 96),
      img_petfoot03: icon(claw(P.purple), 96),
      // strip gets a gradient rather than a tone, so each call picks its own upper and lower
      // colour.
      img_info: () => strip(down('#ffe9e0', '#ffc9b8')),
      img_info02: () => strip(down('#fffbe2', P.gold.light)),
      img_info03: () => strip(down('#ffffff', '#d5f0fd')),
    },
  }),
];
