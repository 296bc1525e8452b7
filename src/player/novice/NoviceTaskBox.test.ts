/*
 * Builds the task strip from its real layout and takes it through an open task, a finished task
 * and the end of all tasks. The strip reads the player's records only when told to update, so each
 * change is followed by an update call.
 */
import { expect, it } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { buildNode, clock, type Label, layoutOf } from '#engine';
import { testScene } from '#testing/testScene';
import { useTables } from '#testing/testTables';
import { PlayerProxy } from '../PlayerProxy';
import type { NoviceTaskBox } from './NoviceTaskBox';
import './NoviceTaskBox';

it('a new player sees the current task, then its reward, and nothing once all are done', () => {
  const scene = testScene();
  useTables({ 'achieve/content': { 7: { cDesc: 'Feed {data.count} dogs' } } });
  const template = layoutOf('game/CommonComponent')!.child![0]!;
  const task = scene.addChild(buildNode<NoviceTaskBox>(template));
  const info = { all_task_state: 1, cur_task_info: { achieve_id: 7, cnt: 5, state: 0 } };
  const player = new PlayerProxy();
  GameFacade.getInstance().registerProxy(player);
  player.records.noviceTaskInfo = info;
  const shown = () => ['imgTitleBg', 'gift', 'lightBox'].map((name) => task.getChildByName(name)?.visible);
  task.updateNoviceTaskBox();
  expect([task.getChildByName<Label>('labTask')?.text, shown()]).toEqual([
    'Feed 5 dogs',
    [true, false, false],
  ]);
  // The record holds this same object, so changing it here changes what the strip reads next.
  info.cur_task_info.state = 1;
  task.updateNoviceTaskBox();
  // The gift starts level, so time must pass before its rotation can show that the animation is
  // running.
  clock.advance(100);
  expect([shown(), task.getChildByName('gift')?.rotation]).toEqual([[false, true, true], expect.any(Number)]);
  expect(task.getChildByName('gift')?.rotation).not.toBe(0);
  info.all_task_state = 2;
  task.updateNoviceTaskBox();
  expect(task.destroyed).toBe(true);
});
