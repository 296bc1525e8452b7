import { GameUIStatus } from '#board/turn/enums';
import { GameUIView } from '#board/wheel/GameUIView';
import { chainOf } from '#engine';
import { touchTargets } from '../touchTargets';

/** Describes the board if no page covers it and yet it has no knife to throw. */
export function stalledBoard(): string[] {
  const board = touchTargets()
    .flatMap(({ node }) => chainOf(node))
    .find((node) => node instanceof GameUIView);
  return board && board.status !== GameUIStatus.IDLE
    ? [`the board stays in ${GameUIStatus[board.status]}`]
    : [];
}
