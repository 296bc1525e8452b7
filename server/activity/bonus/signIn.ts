import { REWARD_STATE, type SignInReward } from '#activity/bonus/wire';
import { REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, HOUR, MINUTE, startOfDay, toSeconds } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** The windows whose rewards the player has claimed on a day. */
    sign_in: { day: number; claimed: number[] };
  }
}

const { NOT_RECEIVED, RECEIVED, INVALID } = REWARD_STATE;

/** A claim may come this long after its window, because an ad can precede it. */
const GRACE = 2 * MINUTE;

/** A reward for each of the day's windows, which can be claimed only while its window is open. */
export const signIn: Feature = {
  newPlayer: () => ({ sign_in: { day: 0, claimed: [] } }),

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    if (player.sign_in.day !== day) player.sign_in = { day, claimed: [] };
  },

  badges: {
    [RedPointType.SIGN_IN]: (actor) => {
      const windows = windowsOf(actor);
      const now = toSeconds(actor.server.time.now());
      const changes = [...windows.flatMap(({ timestamp_range }) => timestamp_range), midnight(actor)];
      return {
        status: Number(isOpen(actor, 'bonus') && windows.some(({ state }) => state === NOT_RECEIVED)),
        recheck_time: Math.min(...changes.filter((time) => time > now)) - now,
      };
    },
  },

  handlers: {
    'login_reward/query_state': (_, session) => ({ content: windowsOf(session) }),

    'login_reward/get_reward': ({ type }, session) => {
      const { server, player } = session;
      const reward = windowsOf(session, GRACE).find((one) => one.type === type && one.state === NOT_RECEIVED);
      if (!reward) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      player.sign_in.claimed.push(type);
      return { type, reward: give(server, player, reward.reward_id), state: RECEIVED };
    },
  },
};

const midnight = ({ player }: Actor): number => toSeconds(startOfDay(player.sign_in.day + 1));

function windowsOf({ server, player }: Actor, grace = 0): SignInReward[] {
  const now = server.time.now();
  const { day, claimed } = player.sign_in;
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
