/*
 * Opens the activity page through the QQ host; nothing happens where the host or its optional
 * `openActivity` is absent, and a failure is only logged.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLogger } from '#log/GameLogger';
import type { HostCalls, MiniHost } from '../../miniHost';
import { hostNamed } from '../hostInterface';

export interface QQHost extends MiniHost {
  openActivity?(options: { url: string } & HostCalls): void;
}

/** Opens the game's activity page on QQ. */
export function doQQOpenActivity(): void {
  hostNamed<QQHost>('qq')?.openActivity?.({
    url: ConstVal('QQ_CHANNEL_ACTIVITY_URL', ''),
    fail: ({ errMsg }) => GameLogger.Log(`openActivity fail:${errMsg}`),
  });
}
