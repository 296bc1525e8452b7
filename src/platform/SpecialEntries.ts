import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { SPECIAL_ENTRY } from './SPECIAL_ENTRY';

const { EDIT_INFO, GLOBAL_TIME } = SPECIAL_ENTRY;

/** The special entries enabled for the channel. */
export class SpecialEntries extends Set<SPECIAL_ENTRY> {
  constructor() {
    super([EDIT_INFO]);
  }

  switch(entry: SPECIAL_ENTRY, on: boolean): void {
    if (on) this.add(entry);
    else this.delete(entry);
  }

  /** Sets the two entries that depend on server switches. Call it once the tables are loaded. */
  followSwitches(): void {
    this.switch(EDIT_INFO, ModuleSwitchMgr.isModuleOpen('EDIT_INFO_OPEN'));
    this.switch(GLOBAL_TIME, ModuleSwitchMgr.isModuleOpen('GLOBAL_TIME_OPEN'));
  }
}
