import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';
import { GAME_CONF } from './GAME_CONF';
import { type Md5List, storeMd5List } from './storedTables';

declare module '#core/Notifications' {
  interface Notifications {
    /** The configuration tables are current. */
    PRE_CONF_FINISHED: void;
  }
}

/** Tracks the list of tables and which of them an update is still waiting for. */
export class GameConfMgr {
  static readonly GAME_CONF = GAME_CONF;
  /** The server's digests, as of the latest update. */
  static confGlobalMd5: Md5List | null = null;
  /** The tables not yet downloaded. */
  static readonly confFilesRetrive = new Set<string>();

  static setConfFilesToRetrive(files: readonly string[]): void {
    GameConfMgr.confFilesRetrive.clear();
    for (const file of files) GameConfMgr.confFilesRetrive.add(file);
  }

  static isConfFileRetriveComplete(): boolean {
    return GameConfMgr.confFilesRetrive.size === 0;
  }

  /** Stores the digest list and sends `PRE_CONF_FINISHED`, even if storing fails. */
  static setGlobalJsonMd5(): void {
    const { confGlobalMd5 } = GameConfMgr;
    if (confGlobalMd5) storeMd5List(confGlobalMd5, () => notify('PRE_CONF_FINISHED'));
    else GameLogger.LogError('confGlobalMd5 is not setting!!');
  }
}
