import { GameLanguage } from '#config/GameLanguage';
import { RESOURCES_MISSING, RETRY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { type GameConfig, gameConfig } from '#core/gameConfig';
import { SceneEnum } from '#core/scene/SceneEnum';
import { toLogin } from '#core/scene/toLogin';
import { device, Handler, host, loadOne } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { AppSDK } from '#platform/native/AppSDK';
import type { ShellConfig } from '#platform/native/PlatformBridge';
import { isRecord } from '#util/json';

const FILE = 'gameConfig.json';

/** Settings that keep their default when the build leaves them empty. */
const IF_SET = [
  'clientVer',
  'addr_list',
  'cdn_list',
  'isPCDebug',
  'default_language',
  'app_id',
  'debug_show_enable',
  'report_urls',
  'team_url',
  'account_domain',
  'report_private_chats',
  'test_session_code',
  'test_signature',
] as const;

/** The settings that stay out of the log. */
const SECRET = /^(channel_settings$|test_)/;

/** The configuration could not be read, so the defaults apply. */
let isMissing = false;

/** Reads the configuration record and applies it; null when it can't be read. */
export async function readGameConfig(): Promise<ShellConfig | null> {
  const record = await new Promise<ShellConfig | null>(fetchRecord);
  const withoutKeys = (name: string, value: unknown) => (SECRET.test(name) ? undefined : value);
  console.log(`========>gameconfig\n${JSON.stringify(record, withoutKeys)}`);
  if (record) mergeGameConfig(record);
  isMissing = record === null;
  return record;
}

function fetchRecord(done: (record: ShellConfig | null) => void): void {
  if (device.native) return AppSDK.getGameConfig(done);
  const read = (data: unknown) => done(isRecord(data) ? data : null);
  loadOne(FILE, gameConfig, read, { type: 'json', cache: false, ignoreCache: true });
}

/** Overwrites the defaults with the record's values. */
function mergeGameConfig(record: ShellConfig): void {
  const merged: Partial<GameConfig> = {
    isRegStream: true,
    enable_cdn: record.enable_cdn ?? false,
    app_channel: record.app_channel ?? '',
    app_channel_addr_list: record.app_channel_addr_list ?? {},
    use_tex_compress: record.use_tex_compress ?? false,
    channel_settings: { ...gameConfig.channel_settings, ...record.channel_settings },
    auto_check_debug: record.auto_check_debug ?? gameConfig.auto_check_debug,
  };
  for (const key of IF_SET) if (record[key]) Object.assign(merged, { [key]: record[key] });
  Object.assign(gameConfig, merged);
}

/**
 * Opens the login scene. If the configuration could not be read, the player first chooses between restarting and
 * continuing with the defaults.
 */
export function enterLogin(): void {
  if (!isMissing) return toLogin();
  GameLogger.LogError(`${FILE} can't be read`);
  notify('SWITCH_SCENE', { from: SceneEnum.NONE, to: SceneEnum.ADAPTUI });
  notify('SHOW_MSG', {
    text: GameLanguage.getTextById(RESOURCES_MISSING),
    buttons: [GameLanguage.getTextById(RETRY)],
    key: FILE,
    onConfirm: Handler.once(null, host.restart ?? toLogin),
    onDecline: Handler.once(null, toLogin),
  });
}
