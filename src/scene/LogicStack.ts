import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { reportError } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { LogicStackName, QueueSteps } from './queueSteps';
import type { UIScene } from './UIScene';
import { showNext } from './view/PopUpQueue';

interface StepOptions {
  /** The step ends as soon as its function returns, without waiting for anything that it starts. */
  autoNext?: boolean;
  /** The step may be removed before its turn, which runs it immediately. */
  barrier?: boolean;
}

interface Step extends StepOptions {
  name: string;
  /** Receives a function that ends this step; calling that twice does nothing. */
  func: (end: () => void) => unknown;
}

interface Queue {
  steps: Step[];
  /** The scene during whose entry it runs. */
  scene: UIScene | null;
}

/** Matches the queues that run on entering a scene. Once that scene is left, they pause until the next entry. */
const OF_ENTRY = /_PRECHECK$/;

/**
 * Named queues of sequential steps, each of which may wait for a response or for the player. They persist for the
 * whole run: steps left over from one entry into a scene run first at the next.
 */
export class LogicStack {
  private static readonly logicStackData = new Map<LogicStackName, Queue>();

  /** Appends a step. Nothing runs before `triggerStack`. */
  static addStack<Q extends LogicStackName>(
    stackName: Q,
    name: QueueSteps[Q],
    func: (end: () => void) => unknown,
    options: StepOptions = {},
  ): void {
    const step = { name, func, ...options };
    const queue = LogicStack.logicStackData.get(stackName);
    if (queue) queue.steps.push(step);
    else LogicStack.logicStackData.set(stackName, { steps: [step], scene: null });
  }

  /** Runs the first step of a queue, even if it has run before. */
  static triggerStack(stackName: LogicStackName): void {
    const queue = LogicStack.logicStackData.get(stackName);
    if (!queue) return;
    queue.scene = getRunningScene();
    LogicStack.runNext(stackName, queue);
  }

  /** Ends the first step, which must have this name, and starts the next. A barrier step is run out of turn instead. */
  static removeStack<Q extends LogicStackName>(stackName: Q, name: QueueSteps[Q]): void {
    const steps = LogicStack.logicStackData.get(stackName)?.steps;
    if (!steps) return;
    const barrier = steps.findIndex((step) => step.name === name && step.barrier);
    if (barrier > 0) return LogicStack.callStackFunc(stackName, steps.splice(barrier, 1)[0]!);
    const [head] = steps;
    if (head!.name === name) LogicStack.end(stackName, head!);
    else {
      GameLogger.LogWarning(
        `stackName ${stackName} name ${name} should not trigger, curName is ${head!.name}`,
      );
    }
  }

  /** Drops a queue with all its steps. */
  static clearStack(stackName: LogicStackName): void {
    LogicStack.logicStackData.delete(stackName);
  }

  /** Runs the first step. The checks of a scene's entry may open pages, so they wait for others as pop-ups do. */
  private static runNext(stackName: LogicStackName, queue: Queue): void {
    const step = queue.steps[0]!;
    const isNext = () => LogicStack.logicStackData.get(stackName)?.steps[0] === step;
    const run = () => isNext() && LogicStack.callStackFunc(stackName, step);
    if (OF_ENTRY.test(stackName)) showNext(run, queue.scene);
    else run();
  }

  /** Runs a step. One that throws is ended, so that it doesn't block the queue. */
  private static callStackFunc(stackName: LogicStackName, step: Step): void {
    const end = () => LogicStack.end(stackName, step);
    try {
      step.func(end);
    } catch (error) {
      reportError(error);
      return end();
    }
    if (step.autoNext) end();
  }

  private static end(stackName: LogicStackName, step: Step): void {
    const queue = LogicStack.logicStackData.get(stackName);
    if (queue?.steps[0] !== step) return;
    queue.steps.shift();
    if (queue.steps.length === 0) LogicStack.clearStack(stackName);
    else if (!OF_ENTRY.test(stackName) || isStaying(queue.scene)) LogicStack.runNext(stackName, queue);
  }
}
