import { rewardRow, WORTH_UNIT } from '#activity/opening/rules';
import type { Competition, OpenServerData } from '#activity/opening/wire';
import type { ItemAmount } from '#config/items';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { adultsOf, hasRoom, payPrice } from '#server/dogs/kennel/dogs';
import { unlockedKinds } from '#server/dogs/unlock/index';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { hasPlayed } from '#server/neighbours/results';
import { isNeighbour, type Ranked, ranked } from '#server/neighbours/rivals';
import { rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { cardOf } from '#server/social/players/profiles';
import { dayOf, toSeconds, weekOf } from '#server/time/days';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';
import type { AwardItem } from '#ui/reward/AwardItem';
import { dogKind, givePrizes } from '../givePrizes';
import { endOfOwnDay, LAST_NEW_DAY, ownDay, ROUNDS } from './days';

type Name = 'pet_breed' | 'title_contention';

declare module '#server/State' {
  interface PlayerState {
    /** The rewards of competitions that have ended, until the player opens the events. */
    opening_prizes: Record<Name, ItemAmount[]>;
  }
}

/** How many places are listed and earn a reward. */
const PLACES = 10;
/** New players compete with each other, and with this many neighbours with about as many stars. */
const NEAR_NEIGHBOURS = 30;
const DOG_GRADE = Grade.B;
/** The keys of the title requirements. */
const AREAS = { NEW: 1, ALL: 2 };

/** Whether a player is in the first competition, of the worth of all their dogs of a kind. */
export const isWorthContest = (actor: Actor): boolean => ownDay(actor) <= ROUNDS;

/** The competition that a player is in: of the worth of all their dogs of a kind at first, then of the best one. */
function contestOf(actor: Actor) {
  const { server } = actor;
  const day = ownDay(actor);
  const isDaily = day <= LAST_NEW_DAY;
  const name: Name = isWorthContest(actor) ? 'pet_breed' : 'title_contention';
  const { OPEN_DAYS_DOG_ORDER: daily, OPEN_DAYS_DOG_ORDER_NEW: weekly } = server.table('open_days/args');
  const kinds = (isDaily ? daily : weekly).map(String);
  // New players only compete with kinds that they could get when the day began.
  const unlocked = unlockedKinds(actor.player, endOfOwnDay(actor, day - 1));
  const offered = kinds.filter((kind) => !isDaily || unlocked.includes(kind));
  const turn = isDaily ? (day - 1) % ROUNDS : weekOf(seasonNow(server));
  const kind = offered[turn % offered.length]!;
  const round = kinds.indexOf(kind) + 1;
  const score = (player: PlayerState): number => {
    const worths = adultsOf(player, kind).map(({ price }) => price);
    return name === 'pet_breed' ? worths.reduce((sum, worth) => sum + worth, 0) : Math.max(0, ...worths);
  };
  return { day, isDaily, name, round, kind, score, area: isDaily ? AREAS.NEW : AREAS.ALL };
}

function placesOf(actor: Actor): Ranked<PlayerState>[] {
  const { isDaily, score } = contestOf(actor);
  const rivals = isDaily ? newRivals(actor) : [...actor.server.state.allPlayers()];
  return ranked(rivals, score)
    .filter((entry) => entry.score > 0)
    .slice(0, PLACES);
}

function newRivals({ server, player }: Actor): PlayerState[] {
  const all = [...server.state.allPlayers()];
  const distance = ({ star }: PlayerState) => Math.abs(star - player.star);
  const neighbours = all
    .filter((one) => isNeighbour(server, one))
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, NEAR_NEIGHBOURS);
  const isNew = (one: PlayerState) => {
    const day = ownDay({ server, player: one });
    return !isNeighbour(server, one) && day > 0 && day <= LAST_NEW_DAY;
  };
  return [...all.filter(isNew), ...neighbours];
}

/** The running competition, for the reply. */
export function competitionData(actor: Actor): Pick<OpenServerData, Name | 'area'> {
  const { server, player } = actor;
  const { day, isDaily, name, round, kind, score, area } = contestOf(actor);
  const now = seasonNow(server);
  const places = placesOf(actor);
  const rowOf = ({ one, place, score }: Ranked<PlayerState>) => ({
    ...cardOf({ server, player: one }),
    rank: place - 1,
    score,
  });
  const competition: Competition = {
    countdown: isDaily ? endOfOwnDay(actor, day) : toSeconds(seasonAt('week', now).phaseEnd),
    round,
    kind,
    is_unlocked: unlockedKinds(player).includes(kind) ? 1 : 0,
    rank_list: places.map(rowOf),
    rank_me: rowOf(
      places.find(({ one }) => one.user_id === player.user_id) ?? {
        one: player,
        place: 0,
        score: score(player),
      },
    ),
  };
  return { [name]: competition, area };
}

/** Keeps the rewards of the competitions that are ending, for those who have played meanwhile. */
export function settleCompetitions(server: GameServer, season: Season, areDaily: boolean): void {
  for (const player of server.state.allPlayers()) {
    const actor = { server, player };
    // The hours before the first full day belong to it.
    const hasBegun = player.opening_day > 0 && dayOf(seasonNow(server)) >= player.opening_day;
    if (!hasBegun || !hasPlayed(server, player, season) || contestOf(actor).isDaily !== areDaily) continue;
    const entry = placesOf(actor).find(({ one }) => one.user_id === player.user_id);
    if (entry) player.opening_prizes[contestOf(actor).name].push(...prizesOf(actor, entry));
  }
}

function prizesOf(actor: Actor, { place, score }: Ranked<PlayerState>): ItemAmount[] {
  const { server } = actor;
  const { name, round, area } = contestOf(actor);
  const required = server.table('open_days/title_required')[area]![round]!;
  if (name === 'pet_breed') {
    const row = rewardRow(server.table('open_days/reward')[round]!, place)!;
    const hasTitle = score >= required.iTileRequired * WORTH_UNIT;
    return [
      ...rewardItems(server, row.iBasicReward),
      ...(hasTitle ? rewardItems(server, row.iExtraReward) : []),
    ];
  }
  const row = rewardRow(server.table('open_days/title_fight_reward'), place)!;
  const hasTitle = score >= required.iTitleRequired2;
  const title = row.iExtraReward[round - 1];
  return [...rewardItems(server, row.iBasicReward), ...(hasTitle && title ? rewardItems(server, title) : [])];
}

/** Whether the player has won something that they haven't had yet. */
export const hasPrizes = ({ player }: Actor): boolean =>
  Object.values(player.opening_prizes).some((prizes) => prizes.length > 0);

/** Grants what the player has won. A dog whose kind is full waits until they have decided. */
export function payPrizes(actor: Actor): Required<OpenServerData>['open_server_info'] {
  const pet_breed_reward_list = payWon(actor, 'pet_breed');
  const title_contention_reward_list = payWon(actor, 'title_contention');
  const waiting_dogs = Object.values(actor.player.opening_prizes).flat();
  return { pet_breed_reward_list, title_contention_reward_list, waiting_dogs };
}

function payWon(actor: Actor, name: Name): AwardItem[] {
  const { opening_prizes: prizes } = actor.player;
  return prizes[name].splice(0).flatMap((prize) => {
    const kind = dogKind(actor, prize);
    if (!kind || hasRoom(actor, kind)) return givePrizes(actor, [prize], DOG_GRADE);
    prizes[name].push(prize);
    return [];
  });
}

/** Grants a dog that has been waiting, or its price. */
export function payWaitingDog(actor: Actor, type: number, isWanted: boolean): AwardItem[] {
  for (const prizes of Object.values(actor.player.opening_prizes)) {
    const index = prizes.findIndex((prize) => prize.type === type && dogKind(actor, prize));
    if (index < 0) continue;
    const dog = prizes.splice(index, 1);
    return isWanted ? givePrizes(actor, dog, DOG_GRADE) : payPrice(actor, { evaluate: DOG_GRADE });
  }
  throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
}
