import { PET_EVENT_TYPE, RedBagAnswer } from '#home/events/enums';
import { PetID, PetInitStatus, PetStatus } from '#player/records/enums';
import type { Actor } from '#server/Feature';
import { starsReached } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { actAs } from '#server/neighbours/actAs';
import { neighboursOf } from '#server/neighbours/index';
import type { PlayerState } from '#server/State';
import { areBlocked } from '#server/social/players/profiles';
import { DAY, HOUR, MINUTE } from '#server/time/days';
import { spotsOf } from '../pets/index';
import { askToFoster } from './foster';
import { sendRedBag } from './redBags';
import { findEvent } from './state';

const { PET_RED_BAG, PET_FOSTER } = PET_EVENT_TYPE;
const FIRST_AFTER = 20 * MINUTE;
const RED_BAG_EVERY = 6 * HOUR;
/** How long a neighbour leaves a bag unopened. */
const UNOPENED = 2 * HOUR;
/** The spots' scenario for a foster request. */
const FOSTER_SPOT = 1;

/** Plays the neighbours' part in a home's events, for the time since the last look at them. */
export function involveNeighbours(owner: Actor): void {
  const { server, player } = owner;
  const all = neighboursOf(server);
  const others = all.filter((other) => other !== player && !areBlocked(player, other));
  if (others.length === 0 || starsReached(player) < LADDER.pet) return;
  const now = server.time.now();
  const isNeighbour = all.includes(player);
  const first = isNeighbour ? now : now + FIRST_AFTER;
  if (player.next_pet_events.red_bag === 0) player.next_pet_events = { red_bag: first, foster: first };
  const next = player.next_pet_events;

  for (const neighbour of isNeighbour
    ? [player]
    : others.filter((other) => findEvent(other, PET_RED_BAG, player.user_id)))
    openOldBags({ server, player: neighbour });
  if (now >= next.red_bag) {
    next.red_bag = now + RED_BAG_EVERY;
    deliverRedBag(owner, server.random.sample(others, 3));
  }
  if (!isNeighbour && now >= next.foster && canFoster(owner)) {
    next.foster = now + DAY;
    askToFoster(owner, server.random.pick(others));
  }
}

/** The first neighbour sends it, and the others try their luck. */
function deliverRedBag({ server, player }: Actor, [sender, ...thieves]: PlayerState[]): void {
  sendRedBag({ server, player: sender! }, player, server.random.int(10, 30) * 100);
  const bag = { player_id: player.user_id, sender_id: sender!.user_id, by_ad: 0 } as const;
  for (const thief of thieves) actAs(server, thief, 'pet_event/steal_pet_red_bag', bag);
}

function openOldBags({ server, player }: Actor): void {
  const old = player.pet_events.filter(({ since }) => server.time.now() - since >= UNOPENED);
  for (const { event_type, player_id } of old)
    actAs(server, player, 'pet_event/update_pet_event', { event_type, player_id, status: RedBagAnswer.OPEN });
}

/** Two dogs that look alike would confuse a player whose own dog still waits to be rescued and named. */
function canFoster(owner: Actor): boolean {
  const dog = owner.player.pets[PetID.DEFAULT_DOG];
  if (dog?.petStatus === PetStatus.NONE && dog.petInitStatus > PetInitStatus.NOT_TRIGGER) return false;
  const spots = owner.server.table('home/pet_pos');
  const hasSpot = spotsOf(owner).some((id) => spots[id]?.cScenario.includes(FOSTER_SPOT));
  return hasSpot && !owner.player.pet_events.some(({ event_type }) => event_type === PET_FOSTER);
}
