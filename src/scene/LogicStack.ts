import { getRunningScene, isStaying } from '#core/scene/currentScene';
import { reportError } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { LogicStackName, QueueSteps } from './queueSteps';
import type { UIScene } from './UIScene';

interface StepOptions {
  /** The step ends as soon as its function has returned: nothing waits for what it starts. */
  autoNext?: boolean;
  /** The step may be ended before its turn, which runs it at once. */
  barrier?: boolean;
}

interface Step extends StepOptions {
  name: string;
  /** Gets the way to end this very step; a second call does nothing. */
  func: (end: () => void) => unknown;
}

interface Queue {
  steps: Step[];
  /** The scene in whose entry it runs. */
  scene: UIScene | null;
}

/** Queues of a scene's entry: once that scene is left, the next step waits for the next entry. */
const OF_ENTRY = /_PRECHECK$/;

/**
 * Named queues of steps that happen one after another, each of which may wait for an answer or for the player. They
 * live for the whole run: what one entry of a scene has left over comes first at the next.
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

  /** Runs the first step of a queue, also when it has run before. */
  static triggerStack(stackName: LogicStackName): void {
    const queue = LogicStack.logicStackData.get(stackName);
    if (!queue) return;
    queue.scene = getRunningScene();
    LogicStack.callStackFunc(stackName, queue.steps[0]!);
  }

  /** Ends the first step, which must have this name, and starts the next one. A barrier runs before its turn. */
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

  /** A step that fails ends, so that it holds up no other. */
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
    else if (!OF_ENTRY.test(stackName) || isStaying(queue.scene)) {
      LogicStack.callStackFunc(stackName, queue.steps[0]!);
    }
  }
}
