/*
 * Describes the popup shown after the fight against the boss: the boss's picture, the number of
 * tickets, a text and the buttons. The title, the text and the label of btnDone are empty here and
 * have to be filled by whoever shows the page. The boss sways without end, between 126 and 116 in
 * height and between -3 and 3 in rotation.
 */
import { adButton, box, button, chip, image, label, middle, moved, popup, sway, timeline } from '#ui/kit';

export const path = 'game/operatingActivities/DogAdventure/DogAdventureResult';
export const bundle = 'DogAdventure';
export const assets = ['game/operatingActivities/dogAdventure.atlas', 'game/getprops.atlas'];

/**
 * Links the picture of the boss to its track in the timeline below, so both places must use the
 * same number.
 */
const HERO = 10;
/**
 * Both retry buttons take this same spot, one for an ad and one for a ticket, so if both were
 * visible they would cover each other.
 */
const retry = { width: 360, centerX: 0, top: 0 } as const;

/** How the fight against the boss has ended. */
export default popup({
  width: 620,
  height: 700,
  colour: 'orange',
  title: { var: 'labTitle' },
  close: false,
  child: [
    image(
      'game/market/stage/red.png',
      { width: 548, height: 250, centerX: 0, top: 6 },
      moved(
        HERO,
        image('game/operatingActivities/dogAdventure/img_boss_dog.png', { var: 'imgHero', x: 274, y: 126, width: 200, height: 226, ...middle }),
      ),
      chip('game/icons/ticket_adventure.png', { var: 'boxTickets', x: 396, y: 14, width: 130 }, { var: 'ticketNum' }),
    ),
    label('heading', '', { var: 'labText', left: 24, right: 24, top: 270, height: 90, fontSize: 29, align: 'center', valign: 'middle', wrap: true }),
    box(
      { var: 'boxRetry', left: 0, right: 0, top: 372, height: 100 },
      adButton('primary', { cn: '再次挑战', en: 'Try again' }, { var: 'btnWatch', ...retry }),
      {
        ...button('primary', { cn: '再次挑战', en: 'Try again' }, { var: 'btnTicket', ...retry, labelStyle: { left: 124 } }),
        child: [
          image('game/icons/ticket_adventure.png', { x: 18, y: 12, width: 64, height: 64 }),
          label('number', 'x1', { x: 82, y: 28, width: 60, fontSize: 30 }),
        ],
      },
    ),
    button('calm', '', { var: 'btnDone', width: 360, centerX: 0, bottom: 12 }),
  ],
  animations: [timeline('loop', { [HERO]: { y: sway(126, 116), rotation: sway(-3, 3) } })],
});
