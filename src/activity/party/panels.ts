/*
 * Decides what the page shows, without drawing or requesting anything: a team and the player's
 * standing go in, a `Panel` comes out. One function serves a followed link, the other the player's
 * own team. Both read the proxy afresh, so a panel holds only until the team or the clock changes
 * and has to be worked out again then.
 */
import {
  PARTY_ALL_HERE,
  PARTY_CLAIM,
  PARTY_CLOSE,
  PARTY_FULL,
  PARTY_GATHER,
  PARTY_HOST_AGAIN,
  PARTY_JOIN,
  PARTY_JOINED,
  PARTY_MISSED,
  PARTY_NEW_HERE,
  PARTY_NEW_ONLY,
  PARTY_NONE,
  PARTY_NONE_HINT,
  PARTY_OVER,
  PARTY_OWN_RUNS,
  PARTY_REWARDED,
  PARTY_START,
  PARTY_WAIT,
  type TextId,
  VIEW_DETAILS,
} from '#config/TextId';
import type { ActivityProxy } from './ActivityProxy';
import { ACTIVITY_STATE, canJoinIn, MAX_MEMBER_CNT } from './rules';
import type { Team } from './wire';

/** What the button of a panel does. `own` turns from a followed link to the player's own team. */
export type Action = 'create' | 'join' | 'claim' | 'own' | 'close';

/** What the page shows for the state of a team. */
export interface Panel {
  kind: 'start' | 'team' | 'reward' | 'tips';
  picture: 'party' | 'prizes' | 'late';
  texts: readonly TextId[];
  team?: Team;
  /**
   * Missing, like `label`, while the player's own team is still gathering.
   */
  action?: Action;
  label?: TextId;
}

/**
 * Leaves the `team` key out altogether when there is none, instead of setting it to undefined.
 */
const tips = (
  picture: Panel['picture'],
  texts: readonly TextId[],
  action: Action,
  label: TextId,
  team?: Team,
): Panel => ({
  kind: 'tips',
  picture,
  texts,
  action,
  label,
  ...(team && { team }),
});

const { can_join, team_valid, team_max, no_old_player, duplicate } = ACTIVITY_STATE;

/** For a followed link to a team. */
export function panelOfLink(proxy: ActivityProxy, linked: Team | undefined): Panel {
  const { team: own } = proxy;
  // The player must have logged in before a link's panel is asked for, or reading `is_new` below
  // throws.
  const me = proxy.getUserInfo()!;
  const isFull = !!own && own.member_cnt >= MAX_MEMBER_CNT;
  // A team binds the player while it runs, and also after its time if it is full and unclaimed.
  // With 5 members, time over and `redeemed` 0 it still binds, so the link can't draw the player
  // away from a waiting reward. With 3 members and time over it doesn't.
  const isBound = !!own && (proxy.isTeamValid() || (isFull && !own.redeemed));
  const isNew = me.cur_game_data.is_new;
  // Being bound outranks whatever is true of the linked team. An undefined `linked` gives
  // `team_valid`, so `linked!` under `can_join` is never undefined.
  switch (isBound ? duplicate : canJoinIn(linked?.members, proxy.isTeamValid(linked), isNew)) {
    case can_join:
      return { kind: 'team', picture: 'party', texts: [], team: linked!, action: 'join', label: PARTY_JOIN };
    case team_max:
      return tips('late', [PARTY_FULL], 'create', PARTY_HOST_AGAIN);
    case team_valid:
      return tips('late', [PARTY_OVER], 'create', PARTY_HOST_AGAIN);
    case no_old_player:
      return tips('late', [PARTY_NEW_ONLY], 'own', VIEW_DETAILS);
    case duplicate:
      return tips(
        'party',
        [own!.owner_id === me.user_id ? PARTY_OWN_RUNS : PARTY_JOINED],
        'own',
        VIEW_DETAILS,
      );
  }
}

/** For the player's own team. `hasClaimed`: they have just had its reward. */
export function panelOfOwn(proxy: ActivityProxy, hasClaimed: boolean): Panel {
  const { team } = proxy;
  const isRunning = proxy.isTeamValid();
  if (!team)
    return {
      kind: 'start',
      picture: 'party',
      texts: [PARTY_NONE, PARTY_NONE_HINT],
      action: 'create',
      label: PARTY_START,
    };
  // A team that isn't full either gathers on or has missed its time. Below this point the team is
  // full.
  if (team.member_cnt < MAX_MEMBER_CNT)
    return isRunning
      ? { kind: 'team', picture: 'party', texts: [PARTY_GATHER], team }
      : tips('late', [PARTY_MISSED], 'create', PARTY_HOST_AGAIN);
  // Comes before the look at the clock: a full team can be claimed from even when its time is
  // over.
  if (!team.redeemed)
    return {
      kind: 'reward',
      picture: 'prizes',
      texts: [team.has_new ? PARTY_NEW_HERE : PARTY_ALL_HERE],
      team,
      action: 'claim',
      label: PARTY_CLAIM,
    };
  // Claimed, but the team still runs, so a new one can't be started yet.
  if (isRunning) return tips('prizes', [PARTY_WAIT], 'close', PARTY_CLOSE, team);
  // Straight after a claim the button only closes the page. On a later visit it starts the next
  // party.
  return hasClaimed
    ? tips('prizes', [PARTY_REWARDED], 'close', PARTY_CLOSE)
    : tips('prizes', [PARTY_REWARDED], 'create', PARTY_HOST_AGAIN);
}
