import { ConstVal } from '#config/ConstVal';
import { gameConfig } from '#core/gameConfig';
import { urls } from '#engine';
import { debugMode } from '#log/debugMode';
import { loginChannel } from '#net/LoginChannel';
import { GamePerformace, GamePerformaceLevel } from '#platform/GamePerformace';
import { GET_CONF_ADD_TYPE } from '#platform/GET_CONF_ADD_TYPE';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { RES_ROOT, ResManager } from '#res/ResManager';
import { getDeviceLevel } from './deviceLevel';

const { HIHG, MIDDLE, LOW } = GamePerformaceLevel;
const LEVELS = { high: HIHG, middle: MIDDLE, low: LOW } as const;

/** Sets the performance level from the device table, or else from what the device reports. */
export function applyPerformanceLevel(): void {
  const { model } = loginChannel().getPlatformSystemInfo();
  const level = model ? getDeviceLevel(model) : undefined;
  GamePerformace.initPerformaceLevel(level && LEVELS[level]);
}

/** Sets the base URLs of resources and share images. `typedCdn` is the address entered in a manual login. */
export function applyAddresses(typedCdn: string): void {
  const { resources, shares } = debugMode.IS_DEBUG ? debugAddresses(typedCdn) : releaseAddresses();
  ResManager.setCDNUrl(resources);
  if (shares !== undefined) ResManager.setShareCDNUrl(shares);
}

interface Addresses {
  /** Empty keeps the current URL. */
  resources: string;
  shares?: string;
}

function releaseAddresses(): Addresses {
  if (cur_sdk() === SDK_TYPE.SDK_FACEBOOK) return facebookAddresses();
  const channel = loginChannel();
  if (channel.isAppSDK()) {
    const patch = channel.getPatchBaseUrl();
    return { resources: patch, shares: patch + shareFolder() };
  }
  // The server's CDN takes precedence over the build's, unless it is only a path, as that of the local server is.
  const fromServer = ConstVal('CDN_ROOT', '');
  const usesOwn = channel.configCDN() && !/^https?:/.test(fromServer);
  const root = usesOwn ? channel.getConfCdnUrl(GET_CONF_ADD_TYPE.PRODUCTION) : fromServer;
  return { resources: root + ConstVal('CDN_ADDR', ''), shares: root + shareFolder() };
}

function debugAddresses(typedCdn: string): Addresses {
  const isFacebook = cur_sdk() === SDK_TYPE.SDK_FACEBOOK;
  const channel = loginChannel();
  const typed = { resources: typedCdn + ConstVal('CDN_ADDR', ''), shares: typedCdn + shareFolder() };
  if (channel.configCDN()) return isFacebook ? facebookAddresses(typedCdn) : typed;
  if (isFacebook && gameConfig.enable_cdn) return facebookAddresses();
  if (channel.isAppSDK()) return { resources: ResManager.getPreCdn(RES_ROOT.GAME) };
  // Without a base URL, tips and sounds wouldn't load.
  return { ...typed, resources: urls.basePath || typed.resources };
}

function facebookAddresses(base?: string): Addresses {
  const addressOf = (root: RES_ROOT) => ResManager.getPreCdn(root, !gameConfig.enable_cdn, base);
  return { resources: addressOf(RES_ROOT.GAME), shares: addressOf(RES_ROOT.SHARE) };
}

const shareFolder = (): string => ConstVal('SHARE_ADDR', '');
