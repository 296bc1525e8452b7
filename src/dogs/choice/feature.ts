/*
 * Registers the command for the choosing pages and, in the yard's checks, offers tickets again
 * that were put off.
 */
import { notify } from '#core/GameFacade';
import { atOnce } from '#scene/entryChecks';
import type { Feature } from '#scene/Feature';
import { DogChoiceCommand } from './DogChoiceCommand';
import { CHOICE_TICKETS } from './rules';
import { ticketChoice } from './UsePetTicketView';

export const choice: Feature = {
  commands: [DogChoiceCommand],
  checks: {
    yard: {
      CHECK_PET_TICKETS: atOnce(() => {
        // This is cleared before the reload, or the command would still ignore the ticket.
        ticketChoice().isPostponed = false;
        notify('REQ_SYNC_PROP', CHOICE_TICKETS);
      }),
    },
  },
};
