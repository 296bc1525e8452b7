/*
 * Drives the classic HUD as the game does, with notifications and taps, and checks what its nodes
 * show. Each test gets a new scene with a board, a HUD and small tables of its own. Animations
 * move on only as the tests advance the clock, which lets them look at a state halfway as well as
 * at the end.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { clock, FrameAnimation, type Label } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { dealTurns } from '#testing/dealTurns';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { ShootItemType } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { TurntableManager } from '../turn/TurntableManager';
import { GameUIView } from '../wheel/GameUIView';
import { MainInfoView } from './MainInfoView';

const style = { iSIZE: 20 };
/**
 * The three entries differ only in `iX`, so the position of the first label tells which one was
 * chosen.
 */
const line = (iX: number) => ({ cTEXT: '[plain,{data.curStrength}][plain,/{data.topStrength}]', iX });

let view: MainInfoView;
beforeEach(() => {
  const scene = testScene();
  useTables({
    'rich_text/text': { strth_001: line(20), strth_002: line(10), strth_003: line(0) },
    'rich_text/style': { plain: style },
    'donut/fruit': { 2: { cRes: 'board/fruit_orange.png' } },
  });
  dealTurns(() => {});
  const board = new GameUIView();
  scene.addChildToCenter(board);
  view = new MainInfoView();
  view.init();
  scene.addChildRelativePos(view);
});
afterEach(() => view.parent!.destroy());

const setStrength = (strength: number) => PlayerProxy.getCurPlayerProxy().bag.updateStrength(strength);

it('shows an icon for each knife of the turn, lit until it is thrown', () => {
  // The row also holds its background, which has no `light` and is skipped.
  const lit = () =>
    view.field
      .getChildByName('knife')!
      .children.flatMap((knife) => knife.getChildByName('light') ?? [])
      .map((light) => (light.visible ? 1 : 0));
  turntableData().setTurntableData(1, 5, [], 1);
  expect(lit()).toEqual([1, 1, 1, 1, 1]);
  // Thrown knives keep their place in the row and only go dark, from the right.
  for (let i = 0; i < 2; i++) notify('KNIFE_SHOOT');
  expect(lit()).toEqual([1, 1, 1, 0, 0]);
  // A bigger turn adds the missing marks and lights the dark ones again.
  turntableData().setTurntableData(1, 7, [], 1);
  expect(lit()).toEqual([1, 1, 1, 1, 1, 1, 1]);
});

// The values lie on both sides of the steps from one to two and from two to three digits.
it.each([
  [9, 20],
  [10, 10],
  [99, 10],
  [100, 0],
])('keeps %i points of strength centred', (strength, x) => {
  setStrength(strength);
  const texts = view.cntText.children as Label[];
  expect([texts[0]!.x, ...texts.map(({ text }) => text)]).toEqual([x, String(strength), '/30']);
});

// At 29 of 30 the next point is the last, so both times agree. At 20, nine more points add 45
// minutes. 90,000 seconds are a day and an hour, of which only the hour is shown.
it.each([
  [29, 100, ['00:01:40', '00:01:40']],
  [20, 100, ['00:01:40', '00:46:40']],
  [29, 90_000, ['01:00:00', '01:00:00']],
])('with %i points and %i seconds to the next it shows %o', (strength, remainTime, times) => {
  setStrength(strength);
  notify('EVENT_STRENGTH_PROGRESS_UPDATE', { progress: 0.25, remainTime });
  expect([view.nextTime.text, view.allTime.text]).toEqual(times);
  const ring = view.strengthRing;
  // The points lie just before a quarter turn, just after it, and in the last quarter. A progress
  // of 0.25 reaches only the first.
  expect([ring.shows(75, 35), ring.shows(75, 45), ring.shows(5, 35)]).toEqual([true, false, false]);
  setStrength(30);
  notify('STOP_STRENGTH_LOOP');
  expect([view.allTime.text, ring.shows(5, 35)]).toEqual(['00:00:00', true]);
});

it('a tap on the strength opens its countdown, a tap elsewhere closes it', () => {
  tap(view.strengthArea);
  expect(view.timeBox.visible).toBe(true);
  // This tap comes while the box is still opening and is ignored, so the box is open after the
  // wait. The second tap finds it at rest and closes it.
  tap(view.blackBg);
  clock.advance(400);
  expect(view.timeBox.visible).toBe(true);
  tap(view.blackBg);
  clock.advance(400);
  expect([view.timeBox.visible, view.blackBg.visible]).toEqual([false, false]);
});

// 5 and 10 are the combos from which the first and the second effect play; 4 shows the text alone.
it.each([
  [0, false, []],
  [4, true, []],
  [5, true, ['DountHit_01']],
  [10, true, ['DountHit_02']],
])('a combo of %i: text visible: %s, effects: %j', (combo, shows, effects) => {
  const word = view.field.getChildByName('comboLabelBox')!;
  const playing = () => view.field.children.filter((node) => node instanceof FrameAnimation).length;
  // The burst of coins is a `FrameAnimation` that stays in the field, so only the difference
  // counts.
  const before = playing();
  // The spy still calls the real method, so the effect plays while its file name is recorded.
  const load = vi.spyOn(FrameAnimation.prototype, 'load');
  notify('EVENT_UPDATE_COMBO', combo);
  expect([word.visible, playing() - before]).toEqual([shows, effects.length]);
  for (const name of effects) expect(load.mock.lastCall?.[0]).toContain(name);
  load.mockRestore();
  // Long enough for the effect to end and destroy itself.
  clock.advance(2000);
  expect(playing()).toBe(before);
});

it('the strength counter lights up when a turn awards strength', () => {
  const rewarded = (type: number) => {
    notify('TURNTABLE_GET_REWARD_RET', [{ type, amount: 1 }]);
    return view.boxLight.visible;
  };
  // Coins go first, since the light stays on until its animation ends and would hide a wrong
  // reaction to them.
  expect([rewarded(T.COIN), rewarded(T.STRENGTH)]).toEqual([false, true]);
  clock.advance(1000);
  expect(view.boxLight.visible).toBe(false);
});

it('one knife can hit a crown and two fruits, of which one flies off', () => {
  // The second fruit finds a flight already playing and is skipped, while the crown has its own
  // streak of light.
  TurntableManager.getInstance().last_crown_type = [
    ShootItemType.CROWN,
    ShootItemType.FRUIT2,
    ShootItemType.FRUIT2,
  ];
  notify('KNIFE_HIT_AWARD_RET');
  const fruits = [view.fruitget01, view.fruitget02, view.fruitget03];
  expect([view.daoguangAni.isPlaying, fruits.filter(({ isPlaying }) => isPlaying).length]).toEqual([true, 1]);
});
