import { CHANNELS } from '#content/channels';
import { gameConfig } from '#core/gameConfig';
import type { SDK_TYPE } from '#platform/SDK_TYPE';
import { HOST_GLOBALS, type StandInName } from './globals';
import { StandIn, type Surroundings } from './StandIn';

/** Installs a stand-in host on the local page, for `?host=NAME&account=NAME`. Returns the type of its channel. */
export function useOnPage(name: string): SDK_TYPE {
  if (!Object.hasOwn(HOST_GLOBALS, name))
    throw new Error(`?host= is one of ${Object.keys(HOST_GLOBALS).join(', ')}`);
  // The host reports the rest of the address to the game, which forgets a link once it has followed it.
  const { host: _, account, ...query } = Object.fromEntries(new URLSearchParams(location.search));
  const host = new StandIn({
    account: account ?? `${name}-player`,
    post,
    confirm: (dialog) => confirm(`Test ${dialog} on "${name}". Complete it?`),
    showButton,
  });
  host.launch.query = query;
  const [width, height] = [innerWidth, innerHeight];
  Object.assign(host.system, {
    screenWidth: width,
    windowWidth: width,
    screenHeight: height,
    windowHeight: height,
  });
  // `standIn` is for scripting the host from the console.
  Object.assign(globalThis, HOST_GLOBALS[name as StandInName](host), { standIn: host });
  const { sdk_target, app_channel } = CHANNELS[name as StandInName];
  gameConfig.app_channel = app_channel;
  gameConfig.channel_settings.ad_unit = 'test';
  return sdk_target;
}

const post: Surroundings['post'] = async (path, body) => {
  const response = await fetch(path, { method: 'POST', body: JSON.stringify(body) });
  if (!response.ok) throw { errMsg: await response.text() };
  return response.json();
};

const showButton: Surroundings['showButton'] = (style, onclick) => {
  const button = Object.assign(document.createElement('button'), {
    textContent: 'Host button (test)',
    onclick,
  });
  button.style.position = 'fixed';
  for (const side of ['left', 'top', 'width', 'height'] as const) button.style[side] = `${style[side]}px`;
  document.body.append(button);
  return () => button.remove();
};
