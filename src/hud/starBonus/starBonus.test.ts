/*
 * Opens the star bonus popup against a small buff table and checks its rows, then closes it with a
 * tap. Time moves only through `clock.advance`, so the opening and closing each need their own
 * step before anything is checked.
 */
import { expect, it } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { clock, type Label } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { getMediator } from '#scene/VexaMediator';
import { findView, openView } from '#scene/view/openView';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { StarBuffMediator } from './StarBuffMediator';
import { StarBuffView } from './StarBuffView';

it('shows each bonus, and which of them the player has', () => {
  testScene();
  // Three entries cover the cases around the player's 100 stars: below, exactly equal and above.
  useTables({ 'buff/star_buff': { 0: { iPercent: 0 }, 100: { iPercent: 5 }, 500: { iPercent: 20 } } });
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.bag.updateStar(100);
  openView(StarBuffView);
  clock.advance(500);
  const { infoList, btnBack } = findView(StarBuffView)!;
  const rows = [0, 1, 2].map((index) => {
    const cell = infoList.getCell(index)!;
    const text = (name: string) => cell.getChildByName<Label>(name)!.text;
    return [text('starText'), text('percentText'), cell.getChildByName('lockBox')!.visible];
  });
  expect(rows).toEqual([
    ['0', '0%', false],
    ['100', '5%', false],
    ['500', '20%', true],
  ]);
  // Closing has to remove the mediator as well as the view, or the next opening could meet a stale
  // one.
  tap(btnBack);
  clock.advance(500);
  expect([findView(StarBuffView), getMediator(StarBuffMediator.NAME)]).toEqual([null, null]);
});
