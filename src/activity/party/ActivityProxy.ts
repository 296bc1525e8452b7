import { ConstVal } from '#config/ConstVal';
import { getRewardContentByRewardId } from '#config/rewards';
import { PARTY_OFFLINE } from '#config/TextId';
import { SpaceTime } from '#config/time/SpaceTime';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { perPlayer, playerId } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { type HttpResult, httpGet } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GameConnection } from '#net/GameConnection';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { ShareQuery } from '#platform/share/query';
import { resync } from '#player/Resync';
import { parseJSON } from '#util/json';
import { MAX_MEMBER_CNT } from './rules';
import {
  BAD_TOKEN,
  type Outcome,
  type Team,
  type TeamAction,
  type TeamRecord,
  type UserRecord,
} from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** A team has been loaded, with `page_key` as it was asked for. */
    ON_TEAM_INFO: TeamRecord;
    /** The player could not join a team. */
    ON_JOIN_TEAM: Outcome;
  }
}

/** Plain HTTP would show the token to everybody on the way, so it is only for this machine. */
const SAFE_URL = /^(https:\/\/|\/(?!\/)|http:\/\/(localhost|127\.0\.0\.1)[:/])/;
/** The checks of the home wait for a followed link. */
const TIMEOUT_MS = 5000;

export const REWARDS = { ordinary: 3001, advanced: 3002 } as const;

type Done<T> = (reply: T | null) => void;

/** The client of the invitation service. Every callback runs once, with null if no usable reply came. */
export class ActivityProxy {
  /** The link that the player follows. */
  inviter: ShareQuery | undefined;
  private user: UserRecord | null = null;
  /** The player's last team. */
  team: Team | undefined;
  private token = '';
  private waiting: (() => void)[] | null = null;

  static get switch(): boolean {
    return ConstVal('REN_LA_REN_STAR', -1) >= 0 && SAFE_URL.test(gameConfig.team_url);
  }

  /** The player as the service knows them; null before the login. */
  getUserInfo(): UserRecord | null {
    return this.user;
  }

  isTeamValid(team = this.team): boolean {
    return !!team && expiryOf(team) > Now();
  }

  get canClaim(): boolean {
    const { team } = this;
    return !!team && team.member_cnt >= MAX_MEMBER_CNT && !team.redeemed;
  }

  hasJoinedIn(team = this.team): boolean {
    return !!team?.members.some(({ user_id }) => user_id === this.user?.user_id);
  }

  /** Logs in unless the player is logged in. `done` runs in any case. */
  doLogin(done: () => void = () => {}): void {
    if (this.user) done();
    else this.logIn(done);
  }

  /** Gets a new token. Callers that come meanwhile wait for the same one. */
  private logIn(done: () => void): void {
    if (this.waiting) return void this.waiting.push(done);
    this.waiting = [done];
    const args = {
      platform: sdkPlatform()?.getChannelAlias() || 'wx2',
      user_id: playerId(),
      session_code: GameConnection.getInstance().sessionCode ?? '',
    };
    this.getJsonSend<UserRecord>('login', args, (user) => {
      const callers = this.waiting ?? [];
      this.waiting = null;
      const answer = () => {
        for (const run of callers) run();
      };
      if (!user?.weixin_token) return answer();
      this.token = user.weixin_token;
      this.user = user;
      this.loadTeam(user, answer);
    });
  }

  /** Loads the player, with the owner of the given page. */
  queryUserInfo(page_key: string, done: Done<UserRecord> = () => {}): void {
    this.ask<UserRecord>('view_userinfo', { page_key }, (user) => {
      if (!user?.user_id) return done(null);
      this.user = user;
      this.loadTeam(user, done);
    });
  }

  private loadTeam(user: UserRecord, done: Done<UserRecord>): void {
    const loaded = (team?: Team) => {
      this.team = team;
      notify('UPDATE_VIEW_DATA');
      done(user);
    };
    if (!user.cur_team) return loaded();
    this.updateTeamMembers(user.page_key, (record) => (record ? loaded(record.cur_team) : done(null)));
  }

  /** Loads the team of the page's owner. */
  updateTeamMembers(page_key: string, done: Done<TeamRecord>): void {
    this.ask<TeamRecord>('view_member', { page_key }, (reply) => {
      if (!reply?.success) return done(null);
      const { cur_team } = reply;
      done({ success: true, page_key, ...(cur_team && { cur_team: removeDuplicateMembers(cur_team) }) });
    });
  }

  createTeam(done?: () => void): void {
    this.change('create_team', {}, done);
  }

  joinTeam(page_key: string, done?: () => void): void {
    this.change('join_team', { page_key }, done, (refusal) => notify('ON_JOIN_TEAM', refusal));
  }

  /** Claims the team's reward, and shows it once the service confirms that it was paid, even if a reply was lost. */
  getReward(done?: () => void): void {
    const wasClaimed = !!this.team?.redeemed;
    this.change('redeem', { type: 1 }, () => {
      const { team } = this;
      if (team?.redeemed && !wasClaimed) {
        const data = getRewardContentByRewardId(team.has_new ? REWARDS.advanced : REWARDS.ordinary);
        notify('COMMON_GET_AWARD', { data, with_bg: true });
      } else resync().schedule();
      done?.();
    });
  }

  /** Sends a change, and loads the player and their team afterwards. */
  private change(
    action: TeamAction,
    args: Record<string, string | number>,
    done: () => void = () => {},
    refused?: (refusal: Outcome) => void,
  ): void {
    this.ask<Outcome>(action, args, (reply) => {
      if (reply?.success === false) {
        if (reply.msg && !BAD_TOKEN.includes(reply.msg)) notify('SHOW_TIPS', { text: reply.msg });
        refused?.(reply);
      }
      this.refresh(done);
    });
  }

  /** Loads the player and their team for the page. */
  refresh(done: () => void = () => {}): void {
    const key = this.user?.page_key ?? '';
    this.queryUserInfo(key, (user) => {
      done();
      if (user) notify('ON_TEAM_INFO', this.ownRecord());
      else tip(PARTY_OFFLINE);
    });
  }

  ownRecord(): TeamRecord {
    const { team } = this;
    return { success: true, page_key: this.user?.page_key ?? '', ...(team && { cur_team: team }) };
  }

  /** Sends an action. If the token has expired, logs in and tries once more. */
  private ask<T extends object>(
    action: TeamAction,
    args: Record<string, string | number>,
    done: Done<T>,
  ): void {
    if (!this.user) {
      GameLogger.LogError('[invite activity] not login before join team');
      return done(null);
    }
    const send = (answered: Done<T & Partial<Outcome>>) =>
      this.getJsonSend<T>(action, { user_id: this.user!.user_id, token: this.token, ...args }, answered);
    send((reply) => {
      if (BAD_TOKEN.includes(reply?.msg ?? '')) this.logIn(() => send(done));
      else done(reply);
    });
  }

  private getJsonSend<T extends object>(
    action: TeamAction,
    args: Record<string, string | number>,
    done: Done<T & Partial<Outcome>>,
  ): void {
    if (!ActivityProxy.switch) return done(null);
    const query = Object.entries(args).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
    const url = `${gameConfig.team_url}/${action}?${query.join('&')}`;
    const answered = ({ ok, data }: HttpResult) =>
      done((ok && parseJSON<T & Partial<Outcome>>(String(data))) || null);
    httpGet(url, this, answered, { timeout: TIMEOUT_MS });
  }
}

export const activityProxy = perPlayer(() => new ActivityProxy());

export const expiryOf = ({ expire_time }: Team): number => SpaceTime.fromTimeString(expire_time)?.epoch ?? 0;

/** The service may list a player who joined twice more than once. */
function removeDuplicateMembers(team: Team): Team {
  const ids = team.members.map(({ user_id }) => user_id);
  const members = team.members.filter(({ user_id }, i) => ids.indexOf(user_id) === i);
  return members.length === team.members.length ? team : { ...team, members, member_cnt: members.length };
}
