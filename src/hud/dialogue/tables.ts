import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';

declare module '#config/Tables' {
  interface Tables {
    /** The steps of each conversation, by sub id: "1", "2" and so on, and "2-A" for what follows a choice. */
    'dialog/dialog': Rows<Readonly<Record<string, DialogRow>>>;
    'dialog/ani': Rows<{ cAniPath: string; cAniResPath: string }>;
    /** The speakers. One who is a pet of the player's home goes by its own name, once it has one. */
    'dialog/bust': Rows<{ cRes: string; cName: string; cPetId?: string }>;
  }
}

/** A step of a conversation. */
export interface DialogRow {
  /** The text, or "ANIMATION:" and the name of an animation. */
  cContent: string;
  iOptionA?: string;
  iOptionB?: string;
  iOptionC?: string;
  iOptionD?: string;
  /** 0 continues by itself; any other value waits for the player. */
  iPlayType: number;
  /** 1 dims the scene. */
  iBgMask: number;
  /** The mood's sound: happy if it contains "smile", none if empty, otherwise sad. */
  cMusic: string;
  iBustId: number;
  /** How far the speaker and the bubble are raised, to uncover the bottom of the scene. */
  iLift?: number;
  /** In an item dialogue, the type of the item. */
  iDialogueType?: number;
}

export const getMainDialogInfo = (mainId: string) => getGeneralConfig('dialog/dialog')?.[mainId];
export const getDialogAniInfo = (name: string) => getGeneralConfig('dialog/ani')?.[name];
export const getBustInfo = (bustId: number) => getGeneralConfig('dialog/bust')?.[bustId];
