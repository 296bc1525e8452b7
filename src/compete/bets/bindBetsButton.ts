import { listen } from '#core/listen';
import type { Node } from '#engine';
import { openBets, queryQuizDigest } from './requests';

/** Shows a button with a badge `iconRed` while the player can bet, and lets it open the bets. */
export function bindBetsButton(button: Node): void {
  button.visible = false;
  button.onClick(button, () => openBets(button), { throttle: 500 });
  listen(button, {
    // Each stage has a match of its own.
    UPDATE_PEAK_ARENA_BASIC_INFO: queryQuizDigest,
    UPDATE_QUIZ_DIGEST: ({ open, red_point }) => {
      button.visible = open === 1;
      button.getChildByName('iconRed')!.visible = red_point === 1;
    },
  });
  queryQuizDigest();
}
