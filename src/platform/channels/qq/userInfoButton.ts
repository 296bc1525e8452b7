import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { BaseSDK } from '../../BaseSDK';
import type { HostProfile, MiniHost } from '../../miniHost';
import { removeProfileButton, showProfileButton } from '../login';
import type { ProfileFields } from '../wire';

/** The channels whose player has answered in this run. */
const answered = new WeakSet<BaseSDK>();

/**
 * Asks once in a run for the player's profile and completes the channel's login, with the profile or without. A consent is
 * written into `record`.
 */
export function QQminiCreateUserInfoButton(
  channel: BaseSDK,
  host: MiniHost | null | undefined,
  record: { is_user_info_auth?: boolean },
): void {
  if (answered.has(channel)) return void channel.event('EVENT_USER_INFO_RET');
  const done = (profile: HostProfile | null) => {
    answered.add(channel);
    removeProfileButton();
    if (profile) {
      const { encryptedData, iv, signature } = profile;
      LocalStorageMgr.set_WX_MINIGAME_USERINFO({ encryptedData, iv, signature });
      channel.event('EVENT_USER_AUTHORIZE', { encryptedData, iv, signature });
      Object.assign(record, { is_user_info_auth: true, ...profileFields(profile) });
    }
    channel.event('EVENT_USER_INFO_RET');
  };
  LocalStorageMgr.set_WX_MINIGAME_USERINFO(null);
  if (!host || !showProfileButton(host, 'wxlocal/btn_login.png', done)) done(null);
}

export function profileFields({ userInfo }: HostProfile): ProfileFields {
  const { nickName, avatarUrl, gender, country, province, city } = userInfo;
  return { name: nickName, photo: avatarUrl, gender, country, province, city } as ProfileFields;
}
