/*
 * Serves the requests about visiting pets: listing a home's events, answering one's own, and
 * stealing from another player's red bag. The events lie in the `pet_events` of the home's owner,
 * and the red bag and foster modules change them in place. Neighbours have no timer here; their
 * part is caught up whenever somebody lists a home's events.
 */
import { NO_MORE_SHARES_TO_TAKE } from '#config/TextId';
import { PET_EVENT_TYPE } from '#home/events/enums';
import type { PetEvents } from '#home/events/wire';
import { text } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { Refused, textReason } from '#server/refusals';
import { areBlocked, playerNamed } from '#server/social/players/profiles';
import { answerFoster, sendFosterPetsHome } from './foster';
import { involveNeighbours } from './neighbours';
import { openRedBag, stealFrom } from './redBags';
import { eventNamed, withProfile } from './state';

const { PET_FOSTER, PET_RED_BAG } = PET_EVENT_TYPE;

/** Other players' pets that come to a home: with a red bag, with a return gift, or to be fostered. */
export const petEvents: Feature = {
  // A `red_bag` time of 0 means not yet scheduled; `involveNeighbours` then sets both times.
  newPlayer: () => ({ pet_events: [], next_pet_events: { red_bag: 0, foster: 0 } }),

  catchUp: sendFosterPetsHome,

  handlers: {
    'pet_event/get_pet_events': ({ player_id }, session) => {
      const owner = { server: session.server, player: playerNamed(session, player_id) };
      // Comes before the listing, so that bags and requests which have just fallen due are already
      // in the reply.
      involveNeighbours(owner);
      return { player_id, pet_event: eventsOf(owner, owner.player !== session.player) };
    },

    'pet_event/update_pet_event': ({ event_type, player_id, status }, session) => {
      const event = eventNamed(session.player, event_type, text(player_id));
      // Return gifts go to `openRedBag` too, which tells them apart by their type.
      const answer = event_type === PET_FOSTER ? answerFoster : openRedBag;
      return { pet_event: withProfile(session.server, answer(session, event, status)) };
    },

    'pet_event/steal_pet_red_bag': ({ player_id, sender_id, by_ad }, session) => {
      const owner = playerNamed(session, player_id);
      if (owner === session.player || areBlocked(owner, session.player))
        throw new Refused(textReason(NO_MORE_SHARES_TO_TAKE));
      const bag = eventNamed(owner, PET_RED_BAG, text(sender_id));
      const outcome = stealFrom(session, bag, by_ad === 1);
      // `stealFrom` records the try on `bag` itself, so the event sent back already includes it.
      return { ...outcome, player_id, sender_id, event: withProfile(session.server, bag) };
    },
  },
};

/** Only the oldest bags are listed, so that a foster pet always fits on the map. A visitor sees only red bags. */
function eventsOf({ server, player }: Actor, isVisit: boolean): PetEvents {
  const visible = player.pet_events.filter(({ event_type }) => !isVisit || event_type === PET_RED_BAG);
  const bags = visible.filter(({ event_type }) => event_type !== PET_FOSTER);
  const fostered = visible.filter(({ event_type }) => event_type === PET_FOSTER);
  const events: PetEvents = {};
  // Return gifts share the cap with red bags: with a cap of 4, three red bags and two return gifts
  // give four entries. Foster pets are added outside it.
  for (const event of [
    ...bags.slice(0, constant(server, 'MAX_HOME_RED_POCKET_PET_CNT', bags.length)),
    ...fostered,
  ])
    events[event.event_type] = [...(events[event.event_type] ?? []), withProfile(server, event)];
  return events;
}
