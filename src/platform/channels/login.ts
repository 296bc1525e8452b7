import { notify } from '#core/GameFacade';
import { host as engineHost, formatUrl } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { ArgsOf } from '#net/Requests';
import type { ChosenRole } from '#net/requests/connection';
import type { BaseSDK } from '../BaseSDK';
import type { HostProfile, MiniHost, UserInfoButton } from '../miniHost';
import { serverLink } from '../serverLink';

type AuthRequest = `auth/do_auth_${'bd' | 'tt' | 'fb' | 'op' | 'ts'}`;

/** Sends a channel's own auth request, with its alias and the server that the player has chosen. */
export function signIn<N extends AuthRequest>(
  channel: BaseSDK,
  name: N,
  sessionCode: string,
  login: Omit<ArgsOf<N>, 'channel'>,
): void {
  const role: ChosenRole = {};
  channel.checkAuthData(role);
  const record = { channel: channel.getChannelAlias(), ...login, ...role } as ArgsOf<N>;
  serverLink.now.signIn(name, sessionCode, record);
}

export type IfNewest = ReturnType<typeof beginLogin>;

/** The newest login of each channel. */
const newest = new WeakMap<BaseSDK, object>();

/**
 * Begins a login to the host. The returned function wraps its callbacks, which are ignored once the channel has begun
 * another login. Otherwise one that a lost connection has left behind could sign in a second time, or end the new
 * connection by its failure.
 */
export function beginLogin(channel: BaseSDK) {
  const login = {};
  newest.set(channel, login);
  removeProfileButton();
  return <A extends unknown[]>(callback: (...args: A) => void) =>
    (...args: A): void => {
      if (newest.get(channel) === login) callback(...args);
    };
}

/** Ends a login that the host has refused. The host's error is only logged, since it isn't meant for players. */
export function loginFailed(channel: BaseSDK, hostName: string, error: unknown): void {
  GameLogger.LogError(`${hostName} login fail:${JSON.stringify(error)}`);
  channel.event('EVENT_LOGIN_FAILED', '');
}

/** Whether the host's response has all the fields that it returns only after the player has consented. */
export function hasConsented(profile?: Partial<HostProfile> | null): profile is HostProfile {
  return (['userInfo', 'rawData', 'encryptedData', 'iv', 'signature'] as const).every(
    (key) => profile?.[key],
  );
}

/** The button's size in design units. */
const [WIDTH, HEIGHT] = [274, 136];
let button: UserInfoButton | null = null;

/**
 * Shows the host's button that requests the profile, until it is removed or another login begins. `tapped` receives null if
 * the player refuses. Returns false if the host has no such button.
 */
export function showProfileButton(
  host: MiniHost,
  image: string,
  tapped: (profile: HostProfile | null) => void,
): boolean {
  if (!host.createUserInfoButton) return false;
  notify('STOP_TIP_LOADING');
  const screen = engineHost.screenSize!();
  const { screenWidth = screen.width, screenHeight = screen.height } = host.getSystemInfoSync?.() ?? {};
  const scale = screenWidth / 720;
  const style = {
    left: (screenWidth - WIDTH * scale) / 2,
    top: 0.85 * screenHeight - ((HEIGHT / 2) * screenHeight) / 1280,
    width: WIDTH * scale,
    height: HEIGHT * scale,
    lineHeight: 40,
    borderColor: '#000000',
    borderRadius: 4,
    textAlign: 'center',
    fontSize: 16,
  };
  button = host.createUserInfoButton({
    type: 'image',
    image: formatUrl(image),
    withCredentials: true,
    style,
  });
  button.onTap((profile) => {
    if (!hasConsented(profile)) return tapped(null);
    notify('START_TIP_LOADING');
    tapped(profile);
  });
  return true;
}

export function removeProfileButton(): void {
  button?.destroy();
  button = null;
}
