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

/** The names of the tables, and what an update of them still waits for. */
export class GameConfMgr {
  static readonly GAME_CONF = GAME_CONF;
  /** What the server has, as of the latest update. */
  static confGlobalMd5: Md5List | null = null;
  /** The tables that have not come yet. */
  static readonly confFilesRetrive = new Set<string>();

  static setConfFilesToRetrive(files: readonly string[]): void {
    GameConfMgr.confFilesRetrive.clear();
    for (const file of files) GameConfMgr.confFilesRetrive.add(file);
  }

  static isConfFileRetriveComplete(): boolean {
    return GameConfMgr.confFilesRetrive.size === 0;
  }

  /** Records what has been fetched and announces the end of the update, whether the record can be kept or not. */
  static setGlobalJsonMd5(): void {
    const { confGlobalMd5 } = GameConfMgr;
    if (confGlobalMd5) storeMd5List(confGlobalMd5, () => notify('PRE_CONF_FINISHED'));
    else GameLogger.LogError('confGlobalMd5 is not setting!!');
  }
}
