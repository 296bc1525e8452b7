/*
 * Maps picture names to drawing functions for the art sets of the board, the home and the breeding
 * room. Little is drawn here: an entry either reuses a function of the icon set as it is, or wraps
 * a shared drawing with a tone and a size. Values are functions and not finished pictures, so a
 * drawing that needs arguments sits in an arrow. The helpers above the list return such functions
 * too, while stars and point below it are hoisted declarations that the list can already refer to.
 */
import { houses } from '../../homes';
import { classic, royal } from '../board/knives';
import { speech } from '../common/bubbles';
import { button, plate, segment, toggle } from '../common/buttons';
import { medal, ratingStar } from '../common/marks';
import { headEmpty } from '../common/slots';
import { card, ownRow, row } from '../common/windows';
import { houseIcon } from '../home/portraits';
import icons, { icon } from '../icons/index';
import { bell as bellOf, exclamation, heart as heartOf } from '../icons/signs';
import { coin as coinOf } from '../icons/wealth';
import { area, artSet, centred, clear, down, P, type Picture, picture, put, spot, star } from '../kit';
import { claw, dogCard, fish, houseNumber, mud } from './pieces';

/**
 * These are functions that draw, not drawings. The sets take them uncalled, and wish calls the one
 * it is given; writing heart() in an entry would put a picture where a function is expected.
 */
const { coin, diamond, food, strength, heart, red_bag, chat, clock, cross, bone, crown, bell, tick } =
  icons.pictures;
/**
 * Makes the entries for a run of pictures that differ by a number. Both callbacks count from 1, so
 * a list has to be read at i - 1: the count of 4 for img_home gives the names img_home_3 to
 * img_home_6 and reads houses 0 to 3. Names are made at once, but a drawing runs only when its
 * entry is called.
 */
const numbered = (
  count: number,
  name: (i: number) => string,
  drawing: (i: number) => Picture,
): Record<string, () => Picture> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [name(i + 1), () => drawing(i + 1)]));
/**
 * Spread into both petBreed and petBreed/petsystem, so a change here alters the tabs of both sets.
 */
const tabs = { btn_tab01: () => segment('whole', true), btn_tab02: () => segment('whole', false) };

/** A bubble over a house or a pet that shows a pending item. */
const wish = (thing: () => Picture) => (): Picture => {
  const bubble = speech(down('#ffffff', '#fff3dc'));
  // The spread has to come first, because the fields after it replace the bubble's own grid and
  // svg. The thing is joined after the bubble, since SVG paints later elements on top; the other
  // way round the bubble would cover it. Width and height stay those of the bubble, whatever the
  // size of the thing.
  return { ...bubble, grid: undefined, svg: bubble.svg + put(26, 12, thing().svg, { scale: 0.7 }) };
};

/** The light behind the bubble of a rank reward's red bag. */
const shine = (): Picture =>
  centred(
    120,
    120,
    area(star(0, 0, 60, 34, 12, 3), spot('#fff7c9', [P.gold.base, 45], clear(P.gold.base, 0))),
  );

/** The icon of a remaining knife, or the empty slot of a thrown one. */
const knifeSlot = (drawing: string, left: boolean) => (): Picture =>
  centred(34, 70, put(0, 0, drawing, { scale: 0.66, opacity: left ? 1 : 0.3 }));

/** A knife of the board: the point that sticks in the wheel's edge is at (33, 30), a little below the tip. */
const thrown = (svg: string) => (): Picture => picture(66, 104, put(33, 52, svg));

/** The board, the home and the breeding room. */
export const places = [
  artSet({
    name: 'home',
    pictures: {
      btn_s_1: () => button(P.green, 120, 58),
      btn_s_3: () => button(P.gold, 120, 58),
      btn_use: () => button(P.green, 120, 58),
      btn_sinin_receive: () => button(P.grey, 120, 58),
      btn_home_1: () => card('#fff7cf', '#ffdf7c', P.gold.dark),
      btn_home_2: row,
      icon_aixinbg1: icon(heartOf({ ...P.steel, light: '#ffffff' })),
      icon_aixinbg2: heart,
      icon_boom01: strength,
      ...numbered(
        3,
        (i) => `icon_star_${i}`,
        (i) => stars(i),
      ),
      icon_bubble: wish(red_bag),
      icon_bubble_1: wish(icons.pictures.gift),
      icon_bubble_2: wish(heart),
      icon_bubble_3: wish(icon(exclamation())),
      icon_bubble_5: wish(food),
      icon_rankbuff_gift01: wish(icons.pictures.gift_purple),
      icon_rankbuff_gift02: shine,
      img_head: headEmpty,
      // These names spell the number out, so name and argument have to be kept in step by hand.
      img_one: () => houseNumber(1),
      img_two: () => houseNumber(2),
      img_three: () => houseNumber(3),
      img_four: () => houseNumber(4),
      ...numbered(
        4,
        (i) => `img_home_${i + 2}`,
        (i) => houseIcon(houses[i - 1]!),
      ),
      img_point01: () => point(P.gold),
      img_point02: () => point(P.grey),
      img_wuzi01: icon(mud(1)),
      img_wuzi02: icon(mud(4)),
    },
  }),
  artSet({
    name: 'main',
    pictures: {
      btn_mengwu01: () => button(P.gold, 150, 66),
      icon_boom01: strength,
      icon_guanqia: icons.pictures.flag,
      icon_kinfe1: thrown(classic()),
      icon_king: crown,
      icon_label_1: () => plate(P.orange),
      icon_label_2: () => plate(P.sand),
      icon_tulitubiao: icons.pictures.inspiration,
      img_chatappear: chat,
      img_chatdisappear: cross,
      img_ddadd1: icons.pictures.rocket,
      img_hbadd1: red_bag,
      img_gold2: coin,
      img_turntable_icon01: coin,
      img_turntable_icon02: icon(coinOf(P.steel)),
      img_turntable_icon05: diamond,
      img_gutou: bone,
      img_info02: () => speech(down('#fff7cf', P.gold.light)),
      img_info03: () => speech(down('#ffffff', '#dcf3fd')),
      img_kinfe: thrown(classic()),
      img_kinfe1: thrown(classic(P.blue)),
      icon_rankbuff_kinfe01: thrown(royal()),
      img_wuzi: icon(mud(2)),
      img_head_default: headEmpty,
    },
  }),
  artSet({
    name: 'main/crownchallenge',
    pictures: {
      img_power01: knifeSlot(classic(), true),
      img_power01B: knifeSlot(classic(), false),
      img_power02: knifeSlot(royal(), true),
      img_power02B: knifeSlot(royal(), false),
    },
  }),
  artSet({
    name: 'main/order',
    pictures: {
      btn_mengwu01: () => button(P.gold, 150, 66),
      btn_mengwu02: () => button(P.green, 150, 66),
      icon_zhua01: icon(claw(P.pink)),
      icon_zhua02: icon(claw(P.orange)),
      icon_zhua03: icon(claw(P.purple)),
    },
  }),
  artSet({
    name: 'petBreed',
    pictures: {
      ...tabs,
      icon_dogfood: food,
      icon_gem: diamond,
      ...numbered(
        3,
        (i) => `icon_rankbuff_title0${i}`,
        (i) => medal(i as 1 | 2 | 3),
      ),
      icon_gougoutujian: icons.pictures.tasks,
      icon_switch01: () => toggle(false),
      icon_switch02: () => toggle(true),
      img_all: icons.pictures.paw,
      img_head: headEmpty,
      img_touxiang_01: () => plate(P.gold, 96, 96),
      img_touxiang_02: () => plate(P.sand, 96, 96),
      ...numbered(10, (i) => `img_diban_${i}`, dogCard),
      pnl_pet_1: ownRow,
      pnl_pet_2: row,
    },
  }),
  artSet({
    name: 'petBreed/petVisitor',
    pictures: {
      btn_dianzan: heart,
      btn_yidianzan: tick,
      icon_gold_con: coin,
      icon_jinzhi: cross,
      icon_time: clock,
      icon_small_alarm_lamp1: bell,
      icon_small_alarm_lamp2: icon(bellOf(P.grey)),
    },
  }),
  artSet({ name: 'petBreed/petsystem', pictures: { ...tabs, icon_fish01: icon(fish()), img_love02: heart } }),
];

/** One to three stars in a row. */
function stars(count: number): Picture {
  // One star is drawn and its markup repeated, each copy shifted by a full width. For three stars
  // the offsets are 0, w and 2w, and the picture is 3w wide at the height of a single star.
  const { w, h, svg } = ratingStar(true);
  return { w: w * count, h, svg: Array.from({ length: count }, (_, i) => put(i * w, 0, svg)).join('') };
}

/** A dot of a step indicator. */
function point(tone: { light: string; dark: string }): Picture {
  // The circle names no centre, so it sits at the origin, which centred places in the middle. Its
  // radius of 10 and half of the stroke of 4 reach 12, which leaves 2 free on each side.
  return centred(
    28,
    28,
    put(0, 0, `<circle r="10" fill="${down(tone.light, tone.dark)}" stroke="${P.ink}" stroke-width="4"/>`),
  );
}
