import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { HostProfile, MiniHost } from '../../miniHost';
import type { IfNewest } from '../login';
import type { ByteDanceLogin } from '../wire';

/** What the host's login returns. Even a failure may carry the code of an anonymous account. */
interface LoginResult {
  code?: string;
  isLogin?: boolean;
  anonymousCode?: string;
  errMsg?: string;
}

/** The number of attempts that follow the first one, which prompts the player. */
const MAX_LOGIN_TRY_COUNT = 5;
const RETRY_MS = 1000;
const NO_PROFILE = JSON.stringify({
  nickName: '',
  avatarUrl: '',
  gender: 0,
  country: '',
  province: '',
  city: '',
});

/** Signs in to the ByteDance host: with an account if possible, otherwise anonymously. */
export class HostLogin {
  constructor(
    private readonly host: MiniHost,
    private readonly ifNewest: IfNewest,
    private readonly done: (login: ByteDanceLogin) => void,
    private readonly failed: (error: unknown) => void,
  ) {}

  /** Prompts the player on the first attempt only. */
  attempt(count = 0): void {
    const options = {
      force: count === 0,
      success: ({ code, isLogin, anonymousCode }: LoginResult) =>
        this.addProfile((isLogin ? code : anonymousCode) ?? '', anonymousCode),
      fail: this.ifNewest((error: LoginResult) => {
        const { anonymousCode } = error;
        if (anonymousCode) return this.finish(anonymousCode, anonymousCode);
        if (count === 0) return this.attempt(1);
        if (count === MAX_LOGIN_TRY_COUNT) return this.failed(error);
        GameLogger.LogError(`TT login fail:${JSON.stringify(error)}`);
        clock.once(RETRY_MS, this, this.attempt, count + 1);
      }),
    };
    this.host.login!(options);
  }

  private addProfile(code: string, anonymousCode?: string): void {
    const finish = (profile?: HostProfile) => this.finish(code, anonymousCode, profile);
    if (!this.host.getUserInfo) return finish();
    this.host.getUserInfo({ withCredentials: true, success: finish, fail: () => finish() });
  }

  private finish(session_code: string, anonymous_code?: string, profile?: HostProfile): void {
    const { rawData = NO_PROFILE, signature = '' } = profile ?? {};
    this.done({ session_code, rawData, anonymous_code, signature, is_user_info_auth: profile !== undefined });
  }
}
