import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Rows } from '#config/Tables';
import type { GuideHand } from './enums';

declare module '#config/Tables' {
  interface Tables {
    'guide/task': Rows<GuideTaskRow>;
    /** The steps that introduce an item, by item type. */
    'guide/item': Rows<readonly number[]>;
  }
}

/** A step of a guide. */
export interface GuideTaskRow {
  iGuideId: number;
  /** The guide that the step belongs to. Its steps run in the order of their ids. */
  iMainId: number;
  /** Of the steps that could start, the lowest goes first. */
  iPriority: number;
  /** The node that the step points at. */
  cNodeName: string;
  /** The dialogues before and after the finger; 0 for none. */
  iPreDialogId: number;
  iPostDialogId: number;
  iHand: GuideHand;
}

export function getGuideTaskConfig(): Rows<GuideTaskRow> {
  return getGeneralConfig('guide/task') ?? {};
}

export function getGuideTaskInfo(guideId: string | number): GuideTaskRow | undefined {
  return getGuideTaskConfig()[guideId];
}

/** The steps of a guide in their order. */
export function getGuideTaskConfigByMainId(mainId: number): GuideTaskRow[] {
  return allSteps().filter((row) => row.iMainId === mainId);
}

export function getGuideTaskInfosByNodeName(nodeName: string): GuideTaskRow[] {
  return allSteps().filter((row) => row.cNodeName === nodeName);
}

/** Numeric keys are always listed in ascending order. */
const allSteps = () => Object.values(getGuideTaskConfig()) as GuideTaskRow[];
