/*
 * Samples the renderer's statistics and posts them together with device, account and scene
 * details. The draw call count arrives by stage event and is kept until the next sample, while the
 * other figures are read when the report is built. `startPostPellum` drives the cycle by
 * scheduling itself again.
 */
import { gameConfig } from '#core/gameConfig';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { clock, stage, statistics } from '#engine';
import { debugMode } from '#log/debugMode';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getRandomInt } from '#util/random';
import { postReport } from './postReport';
import { accountInfo } from './subject';

const MINUTE = 60_000;

/** Reports rendering performance to the publisher's monitoring service every few minutes. */
export class PellumMgr {
  static readonly getInstance = perPlayer(() => new PellumMgr());

  private draw_call_value = 0;
  /** The server's time at the first sample. */
  private start_login_time = 0;

  constructor() {
    statistics.enable();
    stage.on('set_draw_call', this, this.setDrawCall);
  }

  /** Takes a sample now and then every 5 to 10 minutes. Calling it again restarts the cycle. */
  startPostPellum(): void {
    // Set only while it is still 0, so later rounds keep the first time and `online_time` goes on
    // growing.
    this.start_login_time ||= Now();
    this.postToPellum();
    clock.once(getRandomInt(5 * MINUTE, 10 * MINUTE), this, this.startPostPellum);
  }

  /**
   * Without a platform SDK, the brand and model are undefined and the report is still posted. The
   * online time is in whole seconds since the first sample: 90,500 ms gives 90.
   */
  postToPellum(): void {
    const { brand, model } = sdkPlatform()?.getPlatformSystemInfo() ?? {};
    const { host_name, user_id, user_name } = accountInfo();
    postReport('pellum', {
      platform: brand,
      device_model: model,
      scope: debugMode.IS_DEBUG || debugMode.IS_TESTING ? 'test' : 'release',
      user_id,
      draw_call: this.draw_call_value,
      fps: statistics.fps,
      vertex_count: statistics.triangles,
      mem_usage: statistics.memory,
      time: Now(),
      host_name,
      user_name,
      online_time: Math.floor((Now() - this.start_login_time) / 1000),
      script_version: gameConfig.clientVer,
      map_id: String(getRunningScene()?.sceneType ?? ''),
    });
  }

  private setDrawCall(calls: number): void {
    this.draw_call_value = calls;
  }
}
