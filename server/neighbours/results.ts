import type { ItemAmount } from '#config/items';
import { type TextId, UNCLAIMED_REWARD } from '#config/TextId';
import type { Actor, Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { give } from '../player/inventory';
import { textReason } from '../refusals';
import type { PlayerState } from '../State';
import { postMail } from '../social/mail';
import { toSeconds } from '../time/days';
import type { Season, SeasonName } from '../time/seasons';
import { isNeighbour } from './rivals';

declare module '../State' {
  interface PlayerState {
    /** The result of the last season in which the player took part, by competition. */
    season_results: Record<string, SeasonResult>;
  }
}

/** How a player did in a season. Whatever else the competition's page shows must be copied, since names change. */
export interface SeasonResult {
  season: number;
  place: number;
  score: number;
  reward_list: ItemAmount[];
  /** 1 once the reward has been claimed, or sent by mail. */
  claimed: 0 | 1;
  /** Until when, in milliseconds, the reward can be claimed on the competition's page. Then it goes out by mail. */
  claim_until: number;
  /** The competition's name, as the title of that mail. */
  title: TextId;
  /** What the mail says, if not the place. */
  mail_text?: string;
}

/** Whether somebody is to be paid for a season: a player who has been online since it began, not a neighbour. */
export function hasPlayed(server: GameServer, player: PlayerState, { start }: Season): boolean {
  return player.seen >= toSeconds(start) && !isNeighbour(server, player);
}

/** Keeps the result of a season that has just ended. The one before, if it is still unclaimed, goes out by mail. */
export function keepResult(
  actor: Actor,
  { name, number }: Season,
  result: Omit<SeasonResult, 'season' | 'claimed'>,
): void {
  const { player } = actor;
  mailReward(actor, player.season_results[name]);
  player.season_results[name] = {
    ...result,
    season: number,
    claimed: result.reward_list.length === 0 ? 1 : 0,
  };
}

/** The result that a competition's page shows, if there is one. */
export function resultOf({ season_results }: PlayerState, name: SeasonName): SeasonResult | undefined {
  return season_results[name];
}

/** Pays a result's reward and returns it, for the reply. Returns undefined if there is nothing to claim. */
export function claimResult({ server, player }: Actor, name: SeasonName): ItemAmount[] | undefined {
  const result = player.season_results[name];
  if (!result || result.claimed) return undefined;
  result.claimed = 1;
  return give(server, player, result.reward_list);
}

/** What players have in competitions. Rewards that aren't claimed in time go out by mail. */
export const competitors: Feature = {
  newPlayer: () => ({ season_points: {}, season_results: {} }),

  catchUp: (actor) => {
    const now = actor.server.time.now();
    for (const result of Object.values(actor.player.season_results)) {
      if (result.claim_until <= now) mailReward(actor, result);
    }
  },
};

function mailReward(actor: Actor, result?: SeasonResult): void {
  if (!result || result.claimed) return;
  result.claimed = 1;
  const { title, place, reward_list, mail_text } = result;
  postMail(actor, {
    title: textReason(title),
    content: mail_text ?? textReason(UNCLAIMED_REWARD, { place }),
    reward_list,
  });
}
