/*
 * Animates a claimed reward over the main bar and has no part in granting it. `flyReward`
 * schedules the flights, `flyBones` sends the bones off, and `colorBoneFeedback` lights the badge
 * once they have landed. Delays given to `clock.once` are in milliseconds, while the `_FRAMES`
 * constants count frames.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon, type ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock, ANI_FRAME_INTERVAL as F, type Node, tween } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import type { MainControlMediator, MainControlView } from '#hud/widgets';
import { getChildEx } from '#scene/lookup';
import { getMediator } from '#scene/VexaMediator';
import { pointIn } from '#ui/fly/pointIn';
import { goldTournamentMgr } from './GoldTournamentMgr';

const BONES_AFTER = 1500;
const FLIGHT_FRAMES = 60;
/**
 * Three waves of two flights each make six coin flights per coin entry; the last wave starts 1300
 * ms before the bones.
 */
const COIN_WAVES = [0, 100, 200];
const SWELL_FRAMES = 5;
const BADGE_AFTER = 100;

/** Flies a season's reward across the board: coins to their counter, and rainbow bones to the tournament's button. */
export function flyReward(rewards: readonly ItemAmount[]): void {
  const bar = getMediator<MainControlMediator>('MainControlMediator')?.view;
  // Without the bar there is nothing to fly over, and the badge that follows the flight isn't lit
  // either.
  if (!bar) return;
  for (const { type, amount } of rewards) {
    if (type === T.COLOR_BONE_SSSS) clock.once(BONES_AFTER, bar, () => flyBones(bar, amount));
    // Other kinds of bone, such as the gold ones, get no flight.
    if (type !== T.COIN) continue;
    const from = { x: bar.width / 2, y: bar.height / 4 };
    for (const ms of COIN_WAVES)
      clock.once(ms, bar, () => flyCoins(bar, { from, spread: [1.5, 1.7], times: 2 }));
  }
}

function flyBones(bar: MainControlView, bones: number): void {
  const button = bar.boxGoldChallenge;
  const { x: destX, y: destY } = pointIn(bar, button, button.width / 4, button.height / 4);
  notify('FLY_IMG', {
    parent: bar,
    itemNum: bones,
    startX: bar.width / 3,
    startY: bar.height / 4,
    destX,
    destY,
    itemScale: 0.8,
    offScaleX: 0.3,
    offScaleY: 0.3,
    fadeScale: 0.2,
    endScaleX: 0.5,
    endScaleY: 0.5,
    resUrl: getItemIcon(T.COLOR_BONE_SSSS),
  });
  clock.frameOnce(FLIGHT_FRAMES, bar, () => colorBoneFeedback(button, bones));
}

/** The button swells as the bones arrive, and then invites the player to spend them. */
function colorBoneFeedback(button: Node, bones: number): void {
  const icon = getChildEx(button, 'icon')!;
  // The swelling lasts longer with more bones: 10 bones take 5 * 10 = 50 frames, and shrinking
  // back takes 5.
  tween(icon, { scaleX: 1.2, scaleY: 1.2 }, SWELL_FRAMES * bones * F).append(
    icon,
    { scaleX: 1, scaleY: 1 },
    SWELL_FRAMES * F,
  );
  // The delay counts from the start of the swelling, not its end. `SUMMON` is set directly here,
  // and the next change of a single bone's badge works it out again from the bones.
  clock.once(BADGE_AFTER, button, () => goldTournamentMgr().setRedPointVisible('SUMMON', true));
}
