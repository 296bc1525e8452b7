/*
 * Opens the account centre, then the announcement and the server choice from it in turn. Each must
 * appear on top, close by its own button and leave the centre open.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import type { Button } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { testGame } from '#testing/testGame';
import { UserCenterView } from './UserCenterView';

test('the announcement and the server choice open above the account centre', async () => {
  const game = await testGame();
  notify('SHOW_USER_CENTER_VIEW');
  game.advance(500);
  const center = findView(UserCenterView)!;
  for (const [entry, close] of [
    [center.btnGonggao, 'btnDone'],
    [center.btnServer, 'btnClose'],
  ] as const) {
    // A copy, because the scene's list may change as the page opens. The new page is the view that
    // this copy lacks.
    const before = [...getRunningScene()!.views];
    tap(entry);
    game.advance(500);
    const page = getRunningScene()!.views.find((view) => !before.includes(view))!;
    // `tap` throws if another page covers the button.
    tap((page as unknown as Record<typeof close, Button>)[close]);
    game.advance(500);
    expect([page.destroyed, center.destroyed]).toEqual([true, false]);
  }
});
