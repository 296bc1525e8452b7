/** What the furniture ticket guides need from the home, which replaces these functions. */
export const furnitureGuide = {
  /** Requests the free ticket. On success it sets `guide_first_furniture_ticket_reward` and calls `claimed`. */
  claimFirstTicket: (_claimed: () => void): void => {},
  /** Repeats the tap on the furniture that started the guide. */
  tryOpenFurniture: (): void => {},
  /** Puts the map's finger on the furniture that a sub-task has built. */
  furnitureShowHand: (_subTaskId: number): void => {},
};

export const FIRST_TICKET_DIALOG = '3001';
export const SPEND_TICKET_DIALOG = '3002';
