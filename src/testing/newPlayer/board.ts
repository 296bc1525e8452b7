import { NCMainInfoView } from '#board/newCrown/hud/NCMainInfoView';
import { getRunningBoard, isBoardReady } from '#board/testing';
import type { Turntable } from '#board/wheel/Turntable';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { stage } from '#engine';
import type { MainControlView } from '#hud/control/MainControlView';
import { badgedOn, entryOn } from '../entryOn';
import type { Curiosity } from './Curiosity';
import { FRAME_MS, type Hands } from './Hands';
import type { Plan } from './Plan';
import { held, sceneView } from './screen';

/** How long a knife flies, and the most by which the player's timing is off. They clear about two wheels in three. */
const FLIGHT_MS = 70;
const SLIP_MS = 200;
/** The longest wait for a crown. */
const PATIENCE_MS = 5000;
/** They stay until they can pay for this many steps. For something as dear as a house, one is enough. */
const STEPS_PER_TRIP = 3;
const DEAR = 50_000;

/** Throws a knife. Between two wheels, the player first collects what waits, or goes home to spend their coins. */
export function playBoard(bar: MainControlView, hands: Hands, plan: Plan, curiosity: Curiosity): boolean {
  const board = getRunningBoard();
  const wheel = board?.playfield.wheel;
  if (!wheel || !isBoardReady()) return hands.wait(2 * FRAME_MS);
  if (bar.board.isWheelUntouched() && (curiosity.tryEntry(bar) || takeBreak(bar, hands, plan))) return true;
  aim(wheel, hands);
  hands.tapAt({ x: stage.width / 2, y: stage.height * 0.7 });
  hands.wait(hands.pace.knife);
  if (wheel.destroyed || board.canUseKnifes === 0 || wheel.items.size === 0) {
    plan.wheelsThrown++;
    plan.wheelsLeft--;
  }
  return true;
}

function takeBreak(bar: MainControlView, hands: Hands, plan: Plan): boolean {
  const goal = sceneView(NCMainInfoView)?.boxDonutRewards;
  const isRich = held(T.COIN) >= plan.price * (plan.price < DEAR ? STEPS_PER_TRIP : 1);
  if (held(T.STRENGTH) === 0) plan.wheelsLeft = 0;
  return (
    hands.tap(goal?.getChildByName('Available').visible && goal) ||
    hands.tap(plan.take('order') && badgedOn(bar, 'order')) ||
    hands.tap(plan.take('donut') && badgedOn(bar, 'mengwu')) ||
    hands.tap(plan.take('bonus') && badgedOn(bar, 'bonus')) ||
    hands.tap(plan.take('activities') && entryOn(bar, 'little_activities')) ||
    hands.tap(
      plan.take('tournament') && (entryOn(bar, 'star_tournament') ?? entryOn(bar, 'family_tournament')),
    ) ||
    hands.tap((isRich || plan.wheelsLeft <= 0) && bar.btn_home)
  );
}

/** Waits until a crown is about to pass the knife. */
function aim(wheel: Turntable, hands: Hands): void {
  const lead = FLIGHT_MS + SLIP_MS * (Math.random() + Math.random() - 1);
  for (let waited = 0; waited < PATIENCE_MS && isBoardReady(); waited += FRAME_MS) {
    const before = wheel.angleBelow;
    hands.wait(FRAME_MS);
    const speed = turnBetween(before, wheel.angleBelow) / FRAME_MS;
    const times = [...wheel.items.values()].map(
      ({ angle }) => turnBetween(wheel.angleBelow, angle) / speed - lead,
    );
    const due = times.find((ms) => ms >= 0 && ms < FRAME_MS);
    if (due !== undefined) return void hands.wait(due);
  }
}

/** The shorter way round, in degrees. */
const turnBetween = (from: number, to: number): number => ((((to - from) % 360) + 540) % 360) - 180;
