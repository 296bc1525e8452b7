import { getGeneralConfig } from './getGeneralConfig';
import type { Rows } from './Tables';

declare module './Tables' {
  interface Tables {
    'guide/task': Rows<GuideTaskRow>;
  }
}

/** A step of a guide. */
export interface GuideTaskRow {
  iGuideId: number;
  iMainId: number;
  /** The node that the step points at. */
  cNodeName: string;
}

export function getGuideTaskConfig(): Rows<GuideTaskRow> {
  return getGeneralConfig('guide/task') ?? {};
}

export function getGuideTaskInfo(guideId: string | number): GuideTaskRow | undefined {
  return getGuideTaskConfig()[guideId];
}

/** The steps of a guide in their order. */
export function getGuideTaskConfigByMainId(iMainId: number): GuideTaskRow[] {
  const steps = (Object.values(getGuideTaskConfig()) as GuideTaskRow[]).filter(
    (row) => row.iMainId === iMainId,
  );
  return steps.sort((a, b) => a.iGuideId - b.iGuideId);
}

export function getGuideTaskInfosByNodeName(nodeName: string): GuideTaskRow[] {
  return (Object.values(getGuideTaskConfig()) as GuideTaskRow[]).filter((row) => row.cNodeName === nodeName);
}
