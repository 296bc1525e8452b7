import { CHANNELS } from '#content/channels';
import { gameConfig } from '#core/gameConfig';
import { type HttpResult, httpPost, release, storage, useHost } from '#engine';
import { headlessFiles, png } from '#engine/host/headless';
import type { BaseSDK } from '#platform/BaseSDK';
import { SDKFactory } from '#platform/SDKFactory';
import { sdkPlatform, setSdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { installFeatures } from '#scene/Feature';
import type { PlayerState } from '#server/State';
import { SERVER_URL, type TestGame, testConnection } from '../testConnection';
import { httpOf } from './billing';
import { HOST_GLOBALS, type StandInName } from './globals';
import { StandIn, type Surroundings } from './StandIn';

const GLOBALS = ['wx', 'swan', 'tt', 'qg', 'qq', 'hbs', 'FBSDK', 'SdkMgr'];

/** A channel with its stand-in host and a server, driven by a test. */
export class TestHost implements Surroundings {
  readonly standIn = new StandIn(this);
  readonly account: string;
  channel!: BaseSDK;
  /** Whether the player cancels the host's dialogs. */
  cancels = false;
  /** The native buttons that are shown. Call one to tap it. */
  readonly buttons = new Set<() => void>();

  constructor(readonly game: TestGame) {
    this.account = game.userId;
  }

  /** Sets the most stars that the player has ever had. Today they may have fewer, having sold dogs. */
  setStars(star: number): void {
    PlayerProxy.getCurPlayerProxy().bag.highestStar = star;
  }

  confirm = (): boolean => !this.cancels;

  showButton: Surroundings['showButton'] = (_style, tapped) => {
    this.buttons.add(tapped);
    return () => this.buttons.delete(tapped);
  };

  post: Surroundings['post'] = async (path, body) => {
    const { ok, data } = await new Promise<HttpResult>((done) => httpPost(path, body, {}, done));
    if (!ok) throw { errMsg: data };
    return JSON.parse(String(data));
  };

  /** Advances the clock, and lets the host's promises settle in between. */
  async advance(ms = 600): Promise<void> {
    for (let passed = 0; passed < ms; passed += 20) {
      this.game.advance(20);
      await new Promise(setImmediate);
    }
  }

  /** Connects, which starts the channel's login. */
  async connect(): Promise<void> {
    this.game.connection.disconnect('stop');
    this.game.connection.connect(SERVER_URL);
    await this.advance();
  }

  async tapButtons(): Promise<void> {
    for (const tap of [...this.buttons]) tap();
    await this.advance();
  }

  async signIn(): Promise<this> {
    await this.connect();
    await this.tapButtons();
    return this;
  }
}

/** Starts a channel on its stand-in host, not yet signed in. `prepare` scripts the host before the channel sees it. */
export async function testHost(
  name: StandInName,
  state?: Partial<PlayerState>,
  prepare?: (host: StandIn) => void,
): Promise<TestHost> {
  for (const name of GLOBALS) Reflect.deleteProperty(globalThis, name);
  release(sdkPlatform() ?? {});
  const game = await testConnection(state);
  game.connection.disconnect('stop');
  // The account must come from the host's code.
  game.connection.userId = undefined;
  const routes = httpOf(() => game.server);
  useHost(headlessFiles((url) => (url.endsWith('.png') ? png(5, 4) : routes(url))));
  storage.clear();
  installFeatures([{ proxies: [PlayerProxy] }]);

  const host = new TestHost(game);
  prepare?.(host.standIn);
  Object.assign(globalThis, HOST_GLOBALS[name](host.standIn));
  gameConfig.app_channel = CHANNELS[name].app_channel;
  gameConfig.channel_settings.ad_unit = 'unit';
  setSdkPlatform(null);
  SDKFactory.set_cur_sdk(CHANNELS[name].sdk_target);
  host.channel = SDKFactory.getSDK();
  host.channel.init();
  await host.advance(40);
  return host;
}
