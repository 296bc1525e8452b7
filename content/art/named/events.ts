/*
 * Lists which drawing belongs to which image name, for sets of event, contest and shop images, and
 * turns each list into an art set at the end. The values are functions, so a picture is drawn when
 * its function is called. Many just pick a shared piece and its tone, while the balloons, the
 * shoals and the evil dog are composed here. That dog's figure is built once at load and shared by
 * its two pictures.
 */
import { button, plate, segment } from '../common/buttons';
import { arrowUp, gender, vip } from '../common/marks';
import { fill, headEmpty, headFrame, slot } from '../common/slots';
import { ribbon } from '../common/windows';
import { figure } from '../dogs/figure';
import { head } from '../dogs/head';
import type { Look } from '../dogs/look';
import { looks } from '../dogs/looks';
import { sit } from '../dogs/sit';
import { gift } from '../icons/gifts';
import icons from '../icons/index';
import { shop } from '../icons/places';
import { diamond } from '../icons/wealth';
import {
  artSet,
  centred,
  ellipse,
  gloss,
  line,
  P,
  type Picture,
  picture,
  put,
  slant,
  solid,
  type Tone,
} from '../kit';
import { fish } from './pieces';

type Drawings = Record<string, () => Picture>;

/**
 * These are drawing functions too, so the table refers to them without calling them.
 */
const { chest, chest_gold, food, food_bag, food_bag_gold, trophy, trophy_silver, question } = icons.pictures;
/**
 * The number in a tab's name does not tell its state: tab1 is on in the shop but off for
 * btn_dogclothes_tab1 and btn_kfhd_dabaogou_tab1, so check the pair before copying one.
 */
const on = () => segment('whole', true);
const off = () => segment('whole', false);

/**
 * Takes the tone first and returns the drawing function, so the table can hold balloon(P.red) as
 * it is. The gift is painted last and covers the end of the string at y 150.
 */
const balloon = (tone: Tone) => (): Picture =>
  picture(
    120,
    190,
    line('M60 112Q52 130 60 150', 4) +
      solid('M52 108H68L72 118H48Z', tone.dark, { line: 5, depth: 2 }) +
      solid(ellipse(60, 58, 47, 53), slant(tone.light, tone.base, tone.dark), { depth: 11, light: 0.8 }) +
      gloss('M28 48Q30 28 46 19', 8, 0.9) +
      put(60, 158, gift(), { scale: 0.62 }),
  );

/** Some fish on top of each other, each with its place and turn. */
const shoal = (...places: [x: number, y: number, turn: number][]): Picture =>
  centred(96, 96, places.map(([x, y, turn]) => put(x, y, fish(), { turn, scale: 0.78 })).join(''));

/** The evil dog: a husky as dark as the night. */
const villain: Look = {
  ...looks.husky,
  coat: '#54406f',
  pale: '#d6c6e6',
  brows: '#d6c6e6',
  iris: '#ff5b3a',
  collar: '#c23a34',
  face: looks.husky.face!.map((patch) => ({ ...patch, fill: '#d6c6e6' })),
};
/**
 * The line width is left out here, because the two pictures scale the dog differently and each
 * sets its own in a spread copy; rival itself stays unchanged.
 */
const rival = figure(villain, { mood: 'angry' });

/** Events, contests and shops. */
const sets: Record<string, Drawings> = {
  shop: {
    btn_shop_tab1: on,
    btn_shop_tab2: off,
    icon_gender01: () => gender(1),
    icon_gender02: () => gender(2),
    img_title05: icons.pictures.shop,
    img_title05_free: () => centred(96, 96, shop() + put(24, 24, diamond(), { scale: 0.56 })),
    txt_shop_01: () => ribbon(P.red),
    txt_shop_02: () => ribbon(P.green),
  },
  'shop/DiaryGift': { btn_tab_01: on, btn_tab_02: off },
  'shop/First_charge': { btn_shouchong_tab1: on, btn_shouchong_tab2: off },
  'shop/newMonthlyGift': { btn_yuedudali_tab1: on, btn_yuedudali_tab2: off },
  dog_exchange: { btn_shouchong_tab1: on, btn_shouchong_tab2: off },
  'union/peak': { btn_dianfeng_tab1: on, btn_dianfeng_tab2: off },
  'petBreed/dogClothesShop': {
    btn_dogclothes_tab1: off,
    btn_dogclothes_tab2: on,
    btn_dogclothes_uptab1: on,
    btn_dogclothes_uptab2: off,
    img_dogclothes_box1: () => slot(P.sand),
    img_dogclothes_box2: () => slot(P.purple),
  },
  'petBreed/offline': {
    img_leiji_01: () => ribbon(P.gold),
    img_leiji_02: () => ribbon(P.blue),
    img_number_01: () => plate(P.grey),
    img_number_02: () => plate(P.gold),
    img_vip: () => vip(1),
    img_vip_on: () => vip(3),
  },
  openEvent: {
    btn_tab_01: on,
    btn_tab_02: off,
    btn_kfhd_dabaogou_tab1: off,
    btn_kfhd_dabaogou_tab2: on,
    icon_bar_green_box: () => plate(P.green, 122, 58),
    icon_bar_orange_box: () => plate(P.orange, 122, 58),
    // The heavy line makes up for the shrinking: 14 * 0.32 leaves about 4.5 in the finished icon.
    icon_dog_dead: () =>
      centred(96, 96, put(0, 8, head(figure(looks.shiba, { mood: 'sad', line: 14 })), { scale: 0.32 })),
    img_bar_dianjin_1: () => fill(P.green),
    img_bar_dianjin_2: () => fill(P.gold),
    img_item: () => slot(P.sand),
    img_item_orange: () => slot(P.gold),
  },
  task: { btn_mengwu04: () => button(P.green, 150, 66) },
  homeControl: { icon_jbs0: trophy, icon_tournament0: trophy_silver },
  mainLink: { img_secret_head: question },
  'operatingActivities/dogAdventure': {
    icon_baoxiang1_2: chest_gold,
    icon_yin_baoxiang1_2: chest,
    icon_dogfood01: food,
    icon_dogfood02: food_bag,
    icon_dogfood03: food_bag_gold,
    // Measured from the corner, unlike the centred icons, so the dog is moved to x 150, half of
    // the width. At this larger scale a line of 8 comes out at about 6.2.
    img_boss_dog: () => picture(300, 340, put(150, 326, sit({ ...rival, line: 8 }), { scale: 0.78 })),
    img_boss_dog_head: () => centred(96, 96, put(0, 8, head({ ...rival, line: 14 }), { scale: 0.32 })),
  },
  'operatingActivities/kingDog': {
    img_kingdog_purpleribbon: () => ribbon(P.purple),
    img_kingdog_redribbon: () => ribbon(P.red),
  },
  dogBattle: {
    img_up: arrowUp,
    'img_40%up': () => arrowUp(P.gold),
    img_all: icons.pictures.paw,
  },
  bigColorful: { img_ordinary_gift: balloon(P.red), img_special_gift: balloon(P.gold) },
  'home/walkingdog': {
    img_touxiang_2: () => headFrame(P.sand),
    img_touxiang_4: () => headFrame(P.green),
    img_goutou: () => centred(92, 92, put(0, 8, head(figure(looks.shiba, { line: 14 })), { scale: 0.31 })),
    img_head: headEmpty,
  },
  'home/petsystem': {
    icon_fish01: () => centred(96, 96, fish()),
    icon_fish02: () => shoal([-6, -15, -8], [6, 15, -8]),
    // Later places are painted over earlier ones, so the lowest fish lies on top.
    icon_fish03: () => shoal([2, -25, -8], [-9, 0, -8], [8, 24, -8]),
  },
};

/**
 * A new key in the table is enough to add a set; it is passed on unchanged as the name, slashes
 * included.
 */
export const events = Object.entries(sets).map(([name, pictures]) => artSet({ name, pictures }));
