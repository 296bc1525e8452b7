import { afterEach, expect, test } from 'vitest';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import type { TestGame } from '#testing/testConnection';
import { testYard, yardHub } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { ArenaMainRankView } from './arena/ArenaMainRankView';
import { ArenaMenuView } from './arena/ArenaMenuView';
import { ArenaRankResultView } from './arena/ArenaRankResultView';
import { ArenaRecordListView } from './arena/ArenaRecordListView';
import { ArenaSelectRankView } from './arena/ArenaSelectRankView';
import { PetBattlePlayView } from './battle/PetBattlePlayView';
import { ArenaPreChallengeView } from './team/challenge/ArenaPreChallengeView';
import { ArenaSetTeamView } from './team/defense/ArenaSetTeamView';

afterEach(() => stage.destroyChildren());

let game: TestGame;

function opened<V extends BaseUIView>(Page: PageClass<V>): V {
  game.until(() => findView(Page) !== null);
  game.advance(1500);
  return findView(Page)!;
}

test('a player sets a team, fights an opponent and watches the fight again', async () => {
  const dogs = [1, 2, 3, 4, 5, 6].map((kind) => ({ type: `100${kind}`, evaluate: 8 }));
  game = await testYard(dogs, { star: 200 }, { neighbours: true, seed: 1 });
  tap(yardHub().boxDogBattle);
  tap(opened(ArenaMenuView).boxJinjichang);
  tap(opened(ArenaMainRankView).btnDefense);
  tap(opened(ArenaSetTeamView).btnDone);
  game.advance(1000);
  expect(game.player.arena.defense).toHaveLength(5);

  tap(findView(ArenaMainRankView)!.btnDone);
  tap(opened(ArenaSelectRankView).rankList.getCell(4)!.getChildByName('btnDone')!);
  tap(opened(ArenaPreChallengeView).btnDone);
  opened(PetBattlePlayView);
  game.until(() => findView(ArenaRankResultView) !== null);
  game.advance(1500);
  tap(findView(ArenaRankResultView)!.blackBg);
  opened(CommonGetAwardView).closeView();
  game.advance(2000);

  tap(findView(ArenaMainRankView)!.btnDeploy);
  tap(opened(ArenaRecordListView).recordList.getCell(0)!.getChildByName('btnWatch')!);
  opened(PetBattlePlayView);
  game.until(() => findView(ArenaRankResultView) !== null);
  game.advance(1500);
  tap(findView(ArenaRankResultView)!.blackBg);
  game.advance(1500);
  expect(findView(PetBattlePlayView)).toBeNull();
});
