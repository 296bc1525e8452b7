import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { EventDispatcher, loadAll } from '#engine';
import type { AuthRecord } from '#net/requests/connection';
import type { Channel } from '#platform/sdkPlatform';

/** What the local server accepts in tests. */
export const testLogin = { sessionCode: '123456', signature: 'woof' };

/** A channel that signs in at once with the test's credentials. */
export class TestChannel extends EventDispatcher implements Channel {
  confType = GAME_CONF_TYPE.SERVER_CONF_SAVE;
  locale = GameLanguageSupport.CN;

  getChannelAlias(): string {
    return 'test';
  }
  doLogin(): void {
    this.event('EVENT_USER_INFO_RET', { ...testLogin, rawData: '{}' });
  }
  getDiInfo(): object {
    return { system: 'test' };
  }
  checkAuthData(_record: AuthRecord): void {}
  readonly specialEntries = new Set<number>();
  addSpecialEntry(entry: number): void {
    this.specialEntries.add(entry);
  }
  removeSpecialEntry(entry: number): void {
    this.specialEntries.delete(entry);
  }
  setSpecialEntryFromConf(): void {}
  onAuthSuccess(): void {}

  getConfType(): GAME_CONF_TYPE {
    return this.confType;
  }
  confsCDNPath(): string {
    return 'confs/';
  }
  getChannelTextID(textId: number): number {
    return textId;
  }
  getLocale(): GameLanguageSupport {
    return this.locale;
  }
  configCDN(): boolean {
    return false;
  }
  sdkCDN(): boolean {
    return false;
  }
  getPatchBaseUrl(): string {
    return '';
  }
  getVersionFileName(name: string): string {
    return name;
  }
  isAudit(): boolean {
    return false;
  }
  downloadFiles: Channel['downloadFiles'] = (paths, owner, done, progress) => {
    loadAll(paths, owner, done, { progress });
  };
  isLowPerformance(): boolean {
    return false;
  }
  triggerGC(): void {}

  systemInfo: { brand?: string; model?: string } | null = null;
  readonly localArgs: Record<string, unknown> = {};
  getPlatformSystemInfo(): { brand?: string; model?: string } | null {
    return this.systemInfo;
  }
  getLocalArgs(key: string): unknown {
    return this.localArgs[key];
  }
  getAid(): undefined {}
  getOldAccountid(): string {
    return '';
  }
}
