/*
 * Brings the crown challenge to the moments that the tour shows: countdown, banner, passed level,
 * result and ranking. Each stop starts a new game through `enter`, and `passLevel` builds on it to
 * go one level further. The clock steps decide at which point of an animation a stop ends.
 */
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { dealLevel } from '#server/board/challenge/run';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { clearWheel, isBoardReady, missWheel } from '../testing';
import type { CrownGameScene } from './CrownGameScene';
import { CrownChallengeRank } from './rank/CrownChallengeRank';

const hud = () => (getRunningScene() as CrownGameScene).challengeView!;

/** Enters a challenge at its sixth level, on a day whose best level is 8. */
async function enter(): Promise<TourGame> {
  const game = await tourGame({ star: 140, name: 'Biscuit' });
  Object.assign(game.player.challenge_best, { ever: 19, before_today: 19, today: 8, this_week: 5 });
  // Dealt on the server before the tap, so the scene's query finds a running challenge and does
  // not open a new one.
  dealLevel({ server: game.server!, player: game.player }, 6, 2);
  tap(controlBar().boxChallenge);
  await game.until(() => hud() && isBoardReady());
  return game;
}

async function passLevel(): Promise<TourGame> {
  const game = await enter();
  await game.advance(2600);
  clearWheel();
  await game.until(isBoardReady);
  return game;
}

export default {
  'board/challenge/countdown': async () => {
    const game = await enter();
    await game.advance(500);
    // Counts from the end of the box, so a piece added behind this one would make the tap hit
    // another child.
    tap(hud().box_bp.children.at(-3)!);
  },
  'board/challenge/banner': async (language) => {
    const game = await enter();
    const text = language === 'cn' ? '收集星星，让小镇更热闹！' : 'Collect stars to bring the town to life!';
    notify('TRIGGER_ROLLSCREEN_MSG', { type: 'text', meta: { text } });
    await game.advance(2600);
  },
  'board/challenge/passed': passLevel,
  'board/challenge/result': async () => {
    const game = await passLevel();
    missWheel();
    await game.advance(1300);
  },
  'board/challenge/rank': async () => {
    const game = await enter();
    tap(hud().btn_rank);
    // The button only requests the ranking, so the view has to be awaited before the clock moves
    // on.
    await game.opened(CrownChallengeRank);
    await game.advance(500);
  },
} satisfies TourStops;
