/*
 * Describes the popup that DogAdventureTicketShopView drives: a stepper for the count, the price
 * of one ticket, and a button with the total. The numbers are empty here because the view writes
 * them. The stepper's parts carry names instead of vars, as the view looks them up among the
 * children of boxFilter, so they have to stay directly inside it.
 */
import { arrowButton, box, button, chip, colors, image, label, middle, moved, panel, popup, sway, timeline } from '#ui/kit';

/**
 * Corresponds to the DogAdventureShopUI class that the view extends, so renaming one involves the
 * other.
 */
export const path = 'game/operatingActivities/DogAdventure/DogAdventureShop';
export const bundle = 'DogAdventure';
export const assets = ['game/getprops.atlas'];

/**
 * Shared by the ticket's picture and its track in the timeline; with different numbers the picture
 * would not sway.
 */
const TICKET = 10;

/** Sells tickets for further fights against the boss. */
export default popup({
  width: 560,
  height: 620,
  title: { cn: '探险券', en: 'Adventure Tickets' },
  closeOnMask: true,
  child: [
    image(
      'game/market/stage/purple.png',
      { width: 488, height: 200, centerX: 0, top: 6 },
      moved(TICKET, image('game/icons/ticket_adventure.png', { x: 244, y: 100, width: 150, height: 150, ...middle })),
    ),
    chip('game/icons/ticket_adventure.png', { left: 30, top: 16, width: 130 }, { var: 'labTickets' }),
    chip('game/icons/diamond.png', { right: 16, top: 16, width: 150 }, { var: 'labDiamonds' }),
    panel(
      { x: 30, y: 222, width: 444, height: 96 },
      box(
        { var: 'boxFilter', width: 444, height: 96 },
        arrowButton('left', { name: 'btnLeft', x: 54, y: 48 }),
        label('heading', '', { name: 'goodsNum', x: 100, y: 26, width: 244, align: 'center', fontSize: 36 }),
        arrowButton('right', { name: 'btnRight', x: 390, y: 48 }),
      ),
    ),
    label('caption', { cn: '单价', en: 'Each' }, { x: 130, y: 338, width: 100, align: 'right', fontSize: 24 }),
    image('game/icons/diamond.png', { x: 242, y: 332, width: 40, height: 40 }),
    label('heading', '', { var: 'laNum', x: 288, y: 335, width: 100, fontSize: 27, color: colors.gold }),
    {
      ...button('secondary', '', { var: 'btnBuyGEMS', centerX: 0, bottom: 14, width: 300 }),
      child: [
        image('game/icons/diamond.png', { x: 74, y: 14, width: 56, height: 56 }),
        label('number', '', { var: 'labPrice', x: 138, y: 20, width: 110, fontSize: 38 }),
      ],
    },
  ],
  animations: [timeline('loop', { [TICKET]: { rotation: sway(-6, 6) } })],
});
