import { playerId } from '#core/playerChange';
import { storage } from '#engine';

/** How often a failed write is attempted, without a delay. */
const RETRY_COUNT = 3;

/** The user information that a host provides with the player's consent. */
interface HostUserInfo {
  encryptedData: string;
  iv: string;
  signature: string;
}

/** Access to persistent values. Writes return whether they succeeded; missing keys read as null. */
export class LocalStorageMgr {
  /** Stores a value as a string: 1 reads back as "1". */
  static setItem(key: string, value: string | number | boolean): boolean {
    return retry(() => LocalStorageMgr._setItem(key, value));
  }

  static setJSON(key: string, value: unknown): boolean {
    return retry(() => LocalStorageMgr._setJSON(key, value));
  }

  static removeItem(key: string): boolean {
    return retry(() => LocalStorageMgr._removeItem(key));
  }

  static getItem(key: string): string | null {
    return storage.get(key);
  }

  /** Also null for a value that can't be parsed. */
  static getJSON<T = unknown>(key: string): T | null {
    return storage.getJSON<T>(key);
  }

  /** Stores a value for the current player; each player on a device has their own. */
  static setUserItem(key: string, value: string | number | boolean): boolean {
    return LocalStorageMgr.setItem(ofPlayer(key), value);
  }

  static getUserItem(key: string): string | null {
    return LocalStorageMgr.getItem(ofPlayer(key));
  }

  static setUserJSON(key: string, value: unknown): boolean {
    return LocalStorageMgr.setJSON(ofPlayer(key), value);
  }

  static getUserJSON<T = unknown>(key: string): T | null {
    return LocalStorageMgr.getJSON<T>(ofPlayer(key));
  }

  // Values that several features share

  static readonly get_WX_MINIGAME_USERINFO = reader<HostUserInfo | null>('WX_MINIGAME_USERINFO', null);
  static readonly set_WX_MINIGAME_USERINFO = writer<HostUserInfo | null>('WX_MINIGAME_USERINFO');

  /** Whether the first pop-up of the week card is due. */
  static readonly get_FIRST_WEEK_CARD = reader<boolean>('FIRST_WEEK_CARD', false);
  static readonly set_FIRST_WEEK_CARD = writer<boolean>('FIRST_WEEK_CARD');

  /** The player's stars when the week card first became due. */
  static readonly get_WEEK_CARD_APPEAR_STAR = reader<number | null>('WEEK_CARD_APPEAR_STAR', null);
  static readonly set_WEEK_CARD_APPEAR_STAR = writer<number | null>('WEEK_CARD_APPEAR_STAR');

  /** The player that the stored star count belongs to. */
  static readonly get_PLAYER_ID = reader<string>('PLAYER_ID', '');
  static set_PLAYER_ID(): boolean {
    return LocalStorageMgr.setJSON('PLAYER_ID', playerId());
  }

  static readonly get_SIGN_IN_CAMOUFLAGE_OPEN = reader<boolean>('SIGN_IN_CAMOUFLAGE_OPEN', false);
  static readonly set_SIGN_IN_CAMOUFLAGE_OPEN = writer<boolean>('SIGN_IN_CAMOUFLAGE_OPEN');

  /** The balloon that was chosen last. */
  static readonly get_cat_adventure_choose_index = reader<number>('cat_adventure_choose_index', 0);
  static readonly set_cat_adventure_choose_index = writer<number>('cat_adventure_choose_index');

  /** An offset of 1 to 3 percent that keeps a quiz's ratios from showing 0 or 100. */
  static readonly get_quiz_rand_num = reader<number>('quiz_rand_num', 1);
  static readonly set_quiz_rand_num = writer<number>('quiz_rand_num');

  /** The highest announcement that was opened from the user centre. */
  static readonly get_read_annouceid = reader<number>('read_annouceid', -1);
  static readonly set_read_annouceid = writer<number>('read_annouceid');

  /** 1 once the dog shop's ten-draw has been unlocked. */
  static readonly get_unlock_ten_draw_dog = reader<0 | 1>('unlock_ten_draw_dog', 0);
  static readonly set_unlock_ten_draw_dog = writer<0 | 1>('unlock_ten_draw_dog');

  /** When the host reported a new version, in server milliseconds. */
  static readonly get_update_app_start_time = reader<number>('update_app_start_time', 0);
  static readonly set_update_app_start_time = writer<number>('update_app_start_time');

  // Single attempts, without retries

  static _setItem(key: string, value: string | number | boolean): boolean {
    return storage.set(key, String(value));
  }

  static _setJSON(key: string, value: unknown): boolean {
    return storage.setJSON(key, value);
  }

  static _removeItem(key: string): boolean {
    return storage.remove(key);
  }
}

function reader<T>(key: string, otherwise: T): () => T {
  return () => LocalStorageMgr.getJSON<T>(key) ?? otherwise;
}

function writer<T>(key: string): (value: T) => boolean {
  return (value) => LocalStorageMgr.setJSON(key, value);
}

function ofPlayer(key: string): string {
  return `${key}@${playerId()}`;
}

function retry(write: () => boolean): boolean {
  for (let tries = 0; tries < RETRY_COUNT; tries++) {
    if (write()) return true;
  }
  return false;
}
