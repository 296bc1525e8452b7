import { REWARD_STATE, type SignInReward } from '#activity/bonus/wire';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { isOpen } from '#server/gates/index';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf, HOUR, MINUTE, startOfDay, toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The windows whose rewards the player has claimed on a day, and on the day before. */
    sign_in: { day: number; claimed: number[]; before: number[] };
  }
}

type ClaimsOfDay = Pick<PlayerState['sign_in'], 'day' | 'claimed'>;

const { NOT_RECEIVED, RECEIVED, INVALID } = REWARD_STATE;

/** A claim may come this long after its window, because an ad can precede it, which some leave open for a while. */
const GRACE = 30 * MINUTE;

/** A reward for each of the day's windows, which can be claimed only while its window is open. */
export const signIn: Feature = {
  newPlayer: () => ({ sign_in: { day: 0, claimed: [], before: [] } }),

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    const last = player.sign_in;
    if (last.day === day) return;
    player.sign_in = { day, claimed: [], before: last.day === day - 1 ? last.claimed : [] };
  },

  badges: {
    [RedPointType.SIGN_IN]: (actor) => {
      const windows = windowsOf(actor.server, actor.player.sign_in);
      const now = toSeconds(actor.server.time.now());
      const changes = [...windows.flatMap(({ timestamp_range }) => timestamp_range), midnight(actor)];
      return {
        status: Number(isOpen(actor, 'bonus') && windows.some(({ state }) => state === NOT_RECEIVED)),
        recheck_time: Math.min(...changes.filter((time) => time > now)) - now,
      };
    },
  },

  handlers: {
    'login_reward/query_state': (_, { server, player }) => ({ content: windowsOf(server, player.sign_in) }),

    'login_reward/get_reward': ({ type }, session) => {
      const { server, player } = session;
      const { day, claimed, before } = player.sign_in;
      // The last window of a day closes at midnight.
      for (const one of [
        { day, claimed },
        { day: day - 1, claimed: before },
      ]) {
        const reward = windowsOf(server, one, GRACE)[whole(type)];
        if (reward?.state !== NOT_RECEIVED) continue;
        one.claimed.push(type);
        return { type, reward: give(server, player, reward.reward_id), state: RECEIVED };
      }
      throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
    },
  },
};

const midnight = ({ player }: Actor): number => toSeconds(startOfDay(player.sign_in.day + 1));

function windowsOf(server: GameServer, { day, claimed }: ClaimsOfDay, grace = 0): SignInReward[] {
  const now = server.time.now();
  const rewards = server.table('daily/sign_in');
  return constant(server, 'SIGNIN_REWARD_TIME', []).map((hours, type) => {
    const [start, end] = [0, 1].map((i) => startOfDay(day) + hours[i]! * HOUR) as [number, number];
    const isNow = start <= now && now < end + grace;
    return {
      type,
      state: claimed.includes(type) ? RECEIVED : isNow ? NOT_RECEIVED : INVALID,
      reward_id: rewards[type % rewards.length]!,
      timestamp_range: [toSeconds(start), toSeconds(end)],
    };
  });
}
