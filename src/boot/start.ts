/*
 * Boots the client in a fixed order in which each awaited step supplies what the next one needs.
 * The configuration record names the channel, the channel knows the language, and the version file
 * is enabled before the login's small files load. Slow downloads overlap with the engine's start
 * and are awaited only where their result is used. The game's own features stay out of this
 * sequence until GameCode.source is called.
 */
import { GameLanguage } from '#config/GameLanguage';
import { loadFonts } from '#content/fonts/load';
import { device, type ScreenMode, startApp } from '#engine';
import { GameCode } from '#login/flow/GameCode';
import { loadLoginAssets } from '#login/loginAssets';
import { AppAD } from '#platform/native/AppAD';
import { initNativeShell } from '#platform/native/initNativeShell';
import type { ShellConfig } from '#platform/native/PlatformBridge';
import { Platform } from '#platform/Platform';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { SDKFactory } from '#platform/SDKFactory';
import { cur_sdk } from '#platform/sdkPlatform';
import { initMiniAdpter } from '#res/minigame/initMiniAdpter';
import { ResManager } from '#res/ResManager';
import { ResourceVersion } from '#res/ResourceVersion';
import { loadLoginSmallFiles } from '#res/smallFiles';
import { readGameConfig } from './configuration';
import { keepCoverUntilFirstPage } from './cover';
import { GameMain } from './GameMain';

/** Starts the client: the engine, the configuration, the channel, its language, the resources, then the game. */
export async function start(): Promise<void> {
  keepCoverUntilFirstPage();
  initMiniAdpter();
  initNativeShell();
  // Fonts and configuration download while the engine starts.
  const fonts = loadFonts();
  // The promise is kept and awaited after Platform.init, so the download does not delay the
  // engine.
  const configuration = readGameConfig();
  await startApp({ mode: screenMode() });
  Platform.init();
  const record = await configuration;
  // Outside release builds a host parameter in the page address selects a test host: ?a=1&host=abc
  // gives abc. It takes precedence over the configured sdk_target; with neither, the null channel
  // is used.
  const standIn =
    import.meta.env.MODE !== 'release' && /[?&]host=(\w+)/.exec(globalThis.location?.search ?? '')?.[1];
  const type = standIn ? (await import('#testing/hosts/onPage')).useOnPage(standIn) : record?.sdk_target;
  await startChannel(type ?? SDK_TYPE.SDK_NULL);
  ResManager.init();
  GameLanguage.init();
  if (record && cur_sdk() === SDK_TYPE.SDK_APP_ANDROID) AppAD.getInst().setADDevice(hasAds(record));
  await new Promise<void>((done) =>
    ResourceVersion.enable(ResManager.getVersionFile(), ResourceVersion, done),
  );
  GameLanguage.performOnVersionPrepared();
  await new Promise<void>(loadLoginSmallFiles);
  loadLoginAssets(start, () => {});
  await fonts;
  // Set before the game is created. It is only a function, so the chunk is not fetched until
  // something calls it.
  GameCode.source = async () => (await import('./gameFeatures')).gameFeatures;
  GameMain.getInstance();
}

/** Resolves once the channel knows the player's language. */
async function startChannel(type: SDK_TYPE): Promise<void> {
  console.log('setting sdk is:', type);
  // getSDK takes no argument, so the type has to be set before it is called.
  SDKFactory.set_cur_sdk(type);
  const channel = SDKFactory.getSDK();
  channel.init();
  await new Promise<void>((ready) => channel.onLanguageInitReady(ready));
}

/** A build has the ad plug-in unless its configuration turns it off. */
function hasAds({ Ferrowad = true }: ShellConfig): boolean {
  // A missing setting means true. The string 0 needs its own comparison, because a non-empty
  // string is truthy.
  return Boolean(Ferrowad) && Ferrowad !== '0';
}

function screenMode(): ScreenMode {
  // A PC page without H5API falls through to portrait, as does a browser on a phone.
  if (device.pc && 'H5API' in globalThis) return 'fit';
  return device.miniGame || device.native ? 'full' : 'portrait';
}
