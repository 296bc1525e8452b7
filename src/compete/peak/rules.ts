import { PeakArenaState as State } from './enums';

/**
 * The bracket has 127 places in heap order: those at 2k + 1 and 2k + 2 meet, and the winner moves on to place k. Place 0 is
 * the champion's, and the last 64 stand on places 63 to 126.
 */
export const BRACKET_PLACES = 127;

const PLAYERS_LEFT: { readonly [S in State]?: number } = {
  [State.TOP64]: 64,
  [State.TOP32]: 32,
  [State.TOP16]: 16,
  [State.TOP8]: 8,
  [State.TOP4]: 4,
  [State.TOP2]: 2,
};

/** How many players a knockout stage begins with; 0 in any other stage. */
export function playersLeft(state: State): number {
  return PLAYERS_LEFT[state] ?? 0;
}

/** The places on which the players of a knockout stage stand. */
export function placesOf(state: State): number[] {
  const count = playersLeft(state);
  return Array.from({ length: count }, (_, i) => count - 1 + i);
}

/** The place whose player a place's player meets. */
export function siblingOf(place: number): number {
  return place % 2 === 1 ? place + 1 : place - 1;
}

/** How many places of the bracket are on the level of one. */
export function levelOf(place: number): number {
  return 2 ** Math.floor(Math.log2(place + 1));
}

/** A place with those that lead to it, level by level, up to place `end`. */
export function placesUnder(start: number, end: number): number[] {
  const places = [start];
  for (const place of places) {
    for (const child of [2 * place + 1, 2 * place + 2]) if (child < end) places.push(child);
  }
  return places;
}

/** The group of a place, from 1 to 8: each leads to one of the last eight. Those above belong to none. */
export function groupOfPlace(place: number): number | undefined {
  let at = place;
  while (at > 14) at = Math.floor((at - 1) / 2);
  return at >= 7 ? at - 6 : undefined;
}

/** The avatar frame of the season's best: one for the champion, one up to rank 3 and one up to rank 7, from 0. */
export function gloryFrame(rank: number): string {
  if (rank === 0) return '12011';
  return rank < 4 ? '12012' : '12013';
}
