import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { GameFacade, notify } from '#core/GameFacade';
import { onPlayerChange } from '#core/playerChange';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { PlayerProxy } from '#player/PlayerProxy';
import type { GuideNode } from '#ui/components/guideNodes';
import { GuideTaskStatus } from './enums';
import {
  type GuideTaskRow,
  getGuideTaskConfigByMainId,
  getGuideTaskInfo,
  getGuideTaskInfosByNodeName,
} from './guideTasks';
import { isReachable } from './target';

const MATING = { mainId: 16, guideId: 10020 };
/** How often a postponed step looks for its target. */
const RETRY_MS = 300;

const statusOf = (row: GuideTaskRow) =>
  PlayerProxy.getCurPlayerProxy().guides.guideTaskData[row.iGuideId]?.status;
const stepsBefore = (row: GuideTaskRow) =>
  getGuideTaskConfigByMainId(row.iMainId).filter(({ iGuideId }) => iGuideId < row.iGuideId);

/** Knows the guide nodes on screen, and starts the step that the server has opened for one of them. */
export class GuideProxy extends FacadeProxy {
  static override readonly NAME = 'GuideProxy';

  /** The nodes with each name, the one to point at last: a page's button can repeat one of the bar below. */
  private readonly nodeMap = new Map<string, readonly GuideNode[]>();
  /** The steps that the trigger check has started. */
  readonly alreadyTriggerMap = new Set<number>();
  /** The running step, if the trigger check started it. */
  guideId: number | null = null;
  shouldTrigger = false;
  /** The running step, if a feature started it. */
  private directStep: number | null = null;
  /** Steps whose target was out of reach. They start again once it is back. */
  private readonly postponed = new Set<number>();

  constructor() {
    super(GuideProxy.NAME);
    onPlayerChange(() => this.reset());
  }

  /** Whether a step is being shown. */
  get isGuiding(): boolean {
    return this.guideId !== null || this.directStep !== null;
  }

  isRunning(guideId: number): boolean {
    return guideId === this.guideId || guideId === this.directStep;
  }

  /** Whether a step may start now. */
  get isIdle(): boolean {
    return this.shouldTrigger && !this.isGuiding;
  }

  /** Whether a step is running, or waits for its target in this scene to be uncovered. */
  get isStepDue(): boolean {
    const hasNode = (id: number) => this.nodeMap.has(getGuideTaskInfo(id)?.cNodeName ?? '');
    return this.isGuiding || [...this.postponed].some(hasNode);
  }

  /** Registering a node again makes it the one to point at. Of those with one name, only one should be within reach. */
  registerNode(nodeName: string, node: GuideNode): void {
    const others = (this.nodeMap.get(nodeName) ?? []).filter((other) => other !== node);
    if (others.some((other) => isReachable(other))) GameLogger.LogWarning(`nodeName${nodeName}`);
    this.nodeMap.set(nodeName, [...others, node]);
    this.triggerPossibleGuideTask();
  }

  unregisterNode(nodeName: string, node: GuideNode): void {
    const nodes = this.nodeMap.get(nodeName);
    if (!nodes) return GameLogger.LogWarning(`nodeName${nodeName} not exists`);
    const others = nodes.filter((other) => other !== node);
    if (others.length > 0) this.nodeMap.set(nodeName, others);
    else this.nodeMap.delete(nodeName);
  }

  getNode(nodeName: string): GuideNode | undefined {
    return this.nodeMap.get(nodeName)?.at(-1);
  }

  /** What the guide points at after this step. */
  nodeAfter(guideId: number): GuideNode | undefined {
    const steps = getGuideTaskConfigByMainId(getGuideTaskInfo(guideId)?.iMainId ?? 0);
    const next = steps.find(({ iGuideId }) => iGuideId > guideId);
    return next && this.getNode(next.cNodeName);
  }

  setTrigger(on: boolean): void {
    this.shouldTrigger = on;
  }

  /** Records that the overlay is about to run a step. One that a feature starts replaces the running step. */
  stepStarted(guideId: number): void {
    if (guideId === this.guideId) return;
    this.cancel();
    this.directStep = guideId;
  }

  clearGuideTask(guideId: number): void {
    if (this.guideId === guideId) this.guideId = null;
    if (this.directStep === guideId) this.directStep = null;
  }

  /** Forgets the running step, so that it can be offered again. */
  cancel(): void {
    if (this.guideId !== null) this.alreadyTriggerMap.delete(this.guideId);
    this.guideId = this.directStep = null;
  }

  /** Offers a step again as soon as its target can be pressed. Until then it doesn't hold back other steps. */
  postpone(guideId: number): void {
    if (this.alreadyTriggerMap.delete(guideId)) this.watchTarget(guideId);
  }

  /** If the list isn't empty, a guide may take over the screen now. */
  anyPossibleGuideTask(): GuideTaskRow[] {
    return this.getPossibleGuideTaskList();
  }

  /** The open steps whose nodes exist and whose turn it is, the most urgent first. */
  getPossibleGuideTaskList(): GuideTaskRow[] {
    const isPassed = (row: GuideTaskRow) =>
      this.alreadyTriggerMap.has(row.iGuideId) || statusOf(row) === GuideTaskStatus.FINISH;
    return [...this.nodeMap.keys()]
      .flatMap(getGuideTaskInfosByNodeName)
      .filter((row) => statusOf(row) === GuideTaskStatus.START && stepsBefore(row).every(isPassed))
      .filter((row) => !this.postponed.has(row.iGuideId) || isReachable(this.getNode(row.cNodeName)))
      .sort((a, b) => a.iPriority - b.iPriority);
  }

  triggerPossibleGuideTask(): void {
    if (!this.isIdle) return;
    const rows = this.getPossibleGuideTaskList();
    const heldBack = rows.filter((one) => !this.guideConditionCheck(one.iMainId, one.iGuideId));
    for (const { iGuideId } of heldBack) this.watchTarget(iGuideId);
    const row = rows.find((one) => !heldBack.includes(one));
    if (!row || this.alreadyTriggerMap.has(row.iGuideId)) return;
    if (stepsBefore(row).some((one) => statusOf(one) === GuideTaskStatus.START)) return;
    this.postponed.delete(row.iGuideId);
    this.alreadyTriggerMap.add(row.iGuideId);
    this.guideId = row.iGuideId;
    notify('TRIGGER_GUIDE', row.iGuideId);
  }

  guideConditionCheck(mainId: number, guideId: number): boolean {
    return mainId !== MATING.mainId || guideId !== MATING.guideId || this.mate_guide_check();
  }

  /** The mating guide starts only in the yard, while no dog card or other page covers its button. */
  mate_guide_check(): boolean {
    const nodeName = getGuideTaskInfo(MATING.guideId)?.cNodeName ?? '';
    return getToScene() === SceneEnum.PET_BREED_SCENE && isReachable(this.getNode(nodeName));
  }

  private watchTarget(guideId: number): void {
    this.postponed.add(guideId);
    clock.loop(RETRY_MS, this, this.retry);
  }

  private retry(): void {
    for (const id of this.postponed) {
      const row = getGuideTaskInfo(id);
      if (!row || statusOf(row) !== GuideTaskStatus.START) this.postponed.delete(id);
    }
    if (this.postponed.size === 0) clock.clear(this, this.retry);
    else this.triggerPossibleGuideTask();
  }

  private reset(): void {
    this.cancel();
    this.alreadyTriggerMap.clear();
    this.postponed.clear();
    this.shouldTrigger = false;
  }
}

/** The proxy is registered on first use. */
export function guideProxy(): GuideProxy {
  const facade = GameFacade.getInstance();
  if (!facade.hasProxy(GuideProxy.NAME)) facade.registerProxy(new GuideProxy());
  return facade.retrieveProxy(GuideProxy.NAME) as GuideProxy;
}
