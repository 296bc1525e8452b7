import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { MiniHost } from './miniHost';
import { TelvoMgr } from './reports/TelvoMgr';
import { Telvotype } from './reports/Telvotype';

type UpdatingHost = Pick<MiniHost, 'getUpdateManager'>;

/** Starts a mini-game host's standard services. One that is missing or fails doesn't affect the others. */
export function startHostServices(host: MiniHost): void {
  for (const service of [announceUpdates, followMemory, keepScreenOn]) {
    try {
      service(host);
    } catch (error) {
      GameLogger.LogError(`${service.name} failed: ${(error as Error).stack}`);
    }
  }
}

/** Announces a downloaded update and restarts into it, whichever button the player presses. */
function announceUpdates(host: MiniHost): void {
  followUpdates(host, (success) =>
    host.showModal?.({ title: '更新提示', content: '新版本已经准备好,准备更新', success }),
  );
}

/** Restarts into a downloaded update without asking the player. */
export function applyUpdatesAtOnce(host: UpdatingHost): void {
  followUpdates(host, (apply) => apply());
}

function followUpdates(host: UpdatingHost, onReady: (apply: () => void) => void): void {
  const updates = host.getUpdateManager?.();
  if (!updates) return;
  updates.onCheckForUpdate(({ hasUpdate }) => {
    if (hasUpdate) report(0);
  });
  updates.onUpdateReady(() =>
    onReady(() => {
      updates.applyUpdate();
      report(1);
    }),
  );
  updates.onUpdateFailed(() => {
    GameLogger.LogError('onUpdateFailed');
    report(-1);
  });
}

function report(status: 0 | 1 | -1): void {
  TelvoMgr.getInstance().postToTelvo(Telvotype.Update, { status });
}

function followMemory(host: MiniHost): void {
  host.onMemoryWarning?.(() => stage.event('MEMORY_WARNING', 'wx onMemoryWarning'));
}

function keepScreenOn(host: MiniHost): void {
  host.setKeepScreenOn?.({ keepScreenOn: true });
}
