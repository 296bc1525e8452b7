import { EventDispatcher } from '#engine';
import type { LoginChannel } from '#net/LoginChannel';
import type { AuthRecord } from '#net/requests/connection';

/** What the local server accepts in tests. */
export const testLogin = { sessionCode: '123456', signature: 'woof' };

/** A channel that signs in at once with the test's credentials. */
export class TestChannel extends EventDispatcher implements LoginChannel {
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
}
