import { ConfProxy } from '#config/ConfProxy';
import { removeStoredTables } from '#config/storedTables';
import { notify } from '#core/GameFacade';
import { toLogin } from '#core/scene/toLogin';
import { clock, device } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

const STORED = 'device_perf_level_low';
const RESTART_MS = 1000;

/**
 * Whether this is an old phone with too little memory to hold everything. Decided once, after the channel is created.
 */
export function checkPerformanceLevelLow(): boolean {
  return ConfProxy.PerformanceLevelLow ?? decide();
}

function decide(): boolean {
  const isLow = device.miniGame && isWeakModel(sdkPlatform()?.getPlatformSystemInfo()?.model ?? '');
  const before = LocalStorageMgr.getJSON<boolean>(STORED);
  LocalStorageMgr.setJSON(STORED, isLow);
  device.isPerformanceLevelLow = isLow;
  ConfProxy.PerformanceLevelLow = isLow;
  if (before !== null && before !== isLow) renewTables();
  return isLow;
}

function isWeakModel(name: string): boolean {
  const model = name.replaceAll(' ', '').toLowerCase();
  return /iphone6(?!s)|ipadmini2g/.test(model);
}

/**
 * Low-end devices store tables in a different format, so the tables are downloaded again. Other stored data is
 * untouched.
 */
function renewTables(): void {
  notify('SHOW_TIPS', { text: '正在进行缓存检查,请耐心等待' });
  ConfProxy.clearing_local_storage = true;
  removeStoredTables({});
  clock.once(RESTART_MS, ConfProxy, () => {
    ConfProxy.clearing_local_storage = false;
    toLogin();
  });
}
