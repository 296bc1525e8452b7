/*
 * Lays out the page of the opening events: a background picture, and over it a centred box with
 * the ribbon, tabs, window and back button. The five event boxes come from the layout modules and
 * share one area of 648 by 930 inside the window.
 */
import { dogAssets } from '#dogs/kit';
import { box, closeButton, image, page, ribbon } from '#ui/kit';
import { competition } from './layout/competition';
import { fund, pass } from './layout/funds';
import { promotion, superShop } from './layout/shops';
import { tabBar } from './layout/tabs';

export const path = 'game/openEvent/OpenCampaign';
export const bundle = 'OpenServer';
/**
 * The dog kit's entries are spread in, so a change to that list also reaches this page.
 */
export const assets = [
  ...dogAssets,
  'game/dogs.atlas',
  'game/openEvent.atlas',
  'game/getprops.atlas',
  'game/icons.atlas',
  'game/dress.atlas',
  'game/common.atlas',
];

/** The opening events: a tab for each that is running, and one box for each kind. */
export default page(
  image('game/opening/festival.jpg', { width: 1760, height: 1760, centerX: 0, centerY: 0 }),
  box(
    { var: 'center', width: 720, height: 1280, centerX: 0, centerY: 0, anchorX: 0.5, anchorY: 0.5 },
    ribbon({ cn: '开服庆典', en: 'Town Festival' }, { width: 480, centerX: 0, top: 8 }),
    tabBar(),
    image('game/common/window_pink.png', { x: 6, y: 224, width: 708, height: 1010 }),
    box({ x: 36, y: 258, width: 648, height: 930 }, competition(), promotion(), superShop(), fund(), pass()),
    closeButton({ var: 'btnBack', x: 634, y: 18 }),
  ),
);
