import { FateLinkState } from '#activity/fateLink/enums';
import { constant } from '#server/constant';
import type { Actor } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { starsReached } from '#server/gates/index';
import { hash, isNeighbour } from '#server/neighbours/rivals';
import type { PlayerState } from '#server/State';
import { MINUTE, SECOND } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    fate_link: FateLink | null;
    /** When the search for a partner began, in milliseconds; 0 without a search. */
    fate_search: number;
    /** Who has last invited the player, until they answer. */
    fate_inviter: string;
    /** Until when their invitation is open, in milliseconds. */
    fate_invited_until: number;
    /** From when on a neighbour may invite the player, in milliseconds; 0 until they have played with enough stars. */
    next_fate_call: number;
    /** What the player has gained by finishing links. */
    popularity: number;
  }
}

interface FateLink {
  partner: string;
  /** Whether the player's own search found the partner. */
  is_sender: boolean;
  /** In milliseconds. */
  start: number;
  /** The player's wheels at the start. */
  from: number;
  finished: boolean;
}

/** The wheels that each of the two plays. */
export const WHEELS = 20;
/** Pages show no hours. */
export const TASK_TIME = 59 * MINUTE;

export const searchTime = (server: GameServer): number =>
  constant(server, 'FATE_LINK_SEARCH_TIME', 60) * SECOND;

/** Whether the player may search for a partner. */
export const isFree = (server: GameServer, player: PlayerState): boolean =>
  starsReached(player) >= constant(server, 'FATE_LINK_OPEN_STAR', 50) &&
  !player.fate_link &&
  player.fate_search === 0;

/** Whether the player has an open invitation. */
export const isInvited = (server: GameServer, { fate_inviter, fate_invited_until }: PlayerState): boolean =>
  fate_inviter !== '' && server.time.now() < fate_invited_until;

/** Whether the player may be invited: an open invitation isn't replaced. */
export const isInvitable = (server: GameServer, player: PlayerState): boolean =>
  isFree(server, player) && !isInvited(server, player);

export function stateOf({ fate_link, fate_search }: PlayerState): FateLinkState {
  if (fate_link) return fate_link.finished ? FateLinkState.FinishedTask : FateLinkState.ProcessingTask;
  return fate_search > 0 ? FateLinkState.Matching : FateLinkState.NoTask;
}

/** Links the player who searched to the one who accepted. A neighbour keeps no record of it. */
export function connect(server: GameServer, sender: PlayerState, receiver: PlayerState): void {
  const start = server.time.now();
  for (const [one, partner] of [
    [sender, receiver],
    [receiver, sender],
  ] as const) {
    if (isNeighbour(server, one)) continue;
    const link = { partner: partner.user_id, start, from: one.wheels, finished: false };
    Object.assign(one, {
      fate_link: { ...link, is_sender: one === sender },
      fate_search: 0,
      fate_inviter: '',
    });
    announce(server, one);
  }
}

/** How many wheels the player and their partner have played for the task. */
export function progressOf({ server, player }: Actor, link: FateLink): { own: number; partner: number } {
  if (link.finished) return { own: WHEELS, partner: WHEELS };
  const partner = server.state.player(link.partner)!;
  const theirs = isNeighbour(server, partner)
    ? Math.floor((WHEELS * (server.time.now() - link.start)) / neighbourTime(player, link))
    : partner.wheels - (partner.fate_link?.from ?? partner.wheels);
  return { own: Math.min(WHEELS, player.wheels - link.from), partner: Math.min(WHEELS, theirs) };
}

/** A neighbour plays steadily, and is done in time. */
const neighbourTime = ({ user_id }: PlayerState, { partner, start }: FateLink): number =>
  (30 + 25 * hash(user_id, partner, start)) * MINUTE;

/** Ends the task for both if both are done, or if its time is over. */
export function settle(actor: Actor): void {
  const { server, player } = actor;
  const link = player.fate_link;
  if (!link || link.finished) return;
  const { own, partner } = progressOf(actor, link);
  const isDone = own === WHEELS && partner === WHEELS;
  if (!isDone && server.time.now() < link.start + TASK_TIME) return;
  const other = server.state.player(link.partner)!;
  const both = other.fate_link?.partner === player.user_id ? [player, other] : [player];
  for (const one of both) {
    if (isDone) one.fate_link!.finished = true;
    else one.fate_link = null;
    announce(server, one);
  }
}

/** Makes the player's client ask for the link again. */
export const announce = (server: GameServer, { user_id }: Pick<PlayerState, 'user_id'>): void =>
  server.push(user_id, 'fate_link/dyn_fate_link_success', {});
