/*
 * Brings a simulated game to one battle screen after another, so that a tour can stop at each.
 * Every stop builds on the same steps: a new game with a team of dogs and a family, a skip of the
 * clock to the wanted hour, then taps, requests and notices until the view is open. The order
 * matters, as the hour has to be set before a page is opened, and the short advances give views
 * time to open and move before the next tap. Stops share only constants, since each starts its own
 * game.
 */
import { notify } from '#core/GameFacade';
import type { RowOf } from '#engine';
import { tap } from '#engine/input/testing';
import { DAY, HOUR } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { MainFamilyView } from '../main/MainFamilyView';
import { FamilyMgr } from '../model/FamilyMgr';
import { sendReqPlayerFamilyData } from '../model/membership';
import { joinQuietly } from '../testing';
import { FamilyDetailView } from './detail/FamilyDetailView';
import { FamilyPetFightView } from './fight/FamilyPetFightView';
import { checkBattle } from './notice/checkBattle';
import { UnionBattleTipsView } from './notice/UnionBattleTipsView';
import { FamilyRankView } from './rank/FamilyRankView';
import { FamilyBattleResultView } from './result/FamilyBattleResultView';
import { FamilyBattleView } from './tab/FamilyBattleView';

/**
 * The index makes the type, so the six dogs run from type 1001 with evaluate 9 to type 1006 with
 * evaluate 6.
 */
const TEAM = [9, 8, 8, 7, 7, 6].map((evaluate, i) => ({ type: `100${1 + i}`, evaluate }));
/** From the tour's start, a Monday at 20:00, to Tuesday afternoon, and to Sunday. */
const [FIGHT, PEAK] = [20 * HOUR, 5 * DAY + 18 * HOUR];

/** A member of a neighbours' family, `wait` after the start, or the founder of a new one. */
async function start(wait: number, founds = false): Promise<TourGame> {
  const game = await tourGame({ star: 150, name: 'Robin', coin: 300_000 });
  giveDogs(game, ...TEAM);
  // Takes the world's second family, so at least two must exist, even for a founder, because the
  // renaming below reads its members too.
  const [, family] = Object.values(game.server!.state.world.families);
  if (!founds) joinQuietly(game, family!.id);
  // The longest name that a beaten dog's plate shows whole.
  for (const { user_id } of family!.members.slice(1, 3)) game.as(user_id).player.name = '阳光小饼干';
  // A member has joined before this skip and so belongs to the family all the while; a founder's
  // family is created after it and is brand new at the hour of the stop.
  game.skip(wait);
  if (founds) {
    const join_condition = { star: 0, filter: 0 };
    const charter = { name: '阳光里', announcement: '', join_condition, contact_statement: '' };
    game.ask('family/create_family', charter);
    sendReqPlayerFamilyData();
  }
  await game.advance(1000);
  return game;
}

async function tab(wait: number, founds = false): Promise<{ game: TourGame; view: FamilyBattleView }> {
  const game = await start(wait, founds);
  // Or else a letter would lie over the page.
  game.ask('family_pk/get_final_reward', { is_peak: 0 });
  FamilyMgr.getInstance().openFamilyPanel();
  const main = await game.opened(MainFamilyView);
  tap(main.tagBattle);
  await game.advance(3000);
  // The page was put into boxBattle by the create hook that feature.ts registers, so it is looked
  // up by class. Without that hook, view would be undefined despite the type.
  return { game, view: main.boxBattle.children.find((child) => child instanceof FamilyBattleView)! };
}

/** Opens the first fight that the house offers. */
async function fight(ms: number): Promise<{ game: TourGame; view: FamilyPetFightView }> {
  const { game } = await tab(FIGHT);
  const { member_list } = game.ask('family_pk/pk_member_list', {}) as {
    member_list: {
      player: { player_id: string };
      pet_list: Record<string, { is_died?: number; count: number }>;
    }[];
  };
  // Gathers the living dogs of the last three members in the list; an entry without is_died counts
  // as alive.
  const targets = member_list.slice(-3).flatMap(({ player, pet_list }) =>
    Object.entries(pet_list)
      .filter(([, { is_died }]) => !is_died)
      .map(([type, { count }]) => ({ player_id: player.player_id, type, count })),
  );
  // The largest count wins: of 2, 5 and 3 it is the 5, and equal counts keep their list order. If
  // no dog is alive, the destructuring throws.
  const { player_id, type } = targets.sort((a, b) => b.count - a.count)[0]!;
  notify('SHOW_FAMILY_PREFIGHT', game.ask('family_pk/pk_pre_fight', { player_id, type }) as never);
  const view = await game.opened(FamilyPetFightView);
  await game.advance(ms);
  return { game, view };
}

async function blow(ms: number, wins: boolean): Promise<void> {
  const { game, view } = await fight(2200);
  // Replaced only once the fight is open and before the tap, so every later chance on this server
  // gives the same answer, whatever the odds.
  game.server!.random.chance = () => wins;
  tap(view.btnAttack);
  await game.advance(ms);
}

async function result(is_peak: 0 | 1): Promise<{ game: TourGame; view: FamilyBattleResultView }> {
  const game = await start(is_peak ? PEAK : FIGHT);
  // Whoever isn't there during a battle gets no letter.
  game.ask('family_pk/get_final_reward', { is_peak: 0 });
  // Nine hours on from Tuesday 16:00 is Wednesday 01:00, and from Sunday 14:00 it is Sunday 23:00.
  game.skip(9 * HOUR);
  notify('QUERY_FAMILY_BATTLE_RESULT');
  const view = await game.opened(FamilyBattleResultView);
  tap(view.blackBg);
  await game.advance(900);
  return { game, view };
}

/**
 * The helpers return the game and view for further steps; void drops them where a stop has none.
 */
export default {
  'family/battle/choose': async () => void (await tab(0)),
  'family/battle/chosen': async () => {
    const { game, view } = await tab(0, true);
    tap(view.pkList.getCell<RowOf<typeof view.pkList>>(2)!.getChildByName('btnChal'));
    await game.advance(1000);
  },
  'family/battle/late': async () => void (await tab(FIGHT, true)),
  'family/battle/peak/late': async () => void (await tab(PEAK, true)),
  'family/battle/house': async () => void (await tab(FIGHT)),
  'family/battle/peak/soon': async () => void (await tab(5 * DAY + 6 * HOUR)),
  'family/battle/peak': async () => void (await tab(PEAK)),
  'family/battle/fight': async () => void (await fight(2200)),
  'family/battle/fight/blow': () => blow(660, true),
  'family/battle/fight/lost': () => blow(900, false),
  'family/battle/fight/won': async () => {
    const { game, view } = await fight(2200);
    // Chance is left alone here, so the number of duels varies. The loop ends when the result box
    // shows or the view is gone, and after 20 duels, or 48 seconds of game time, at the latest.
    for (let duels = 0; duels < 20 && !view.fightResultBox.visible && !view.destroyed; duels++) {
      tap(view.btnAttack);
      await game.advance(2400);
    }
  },
  'family/battle/letter': async () => void (await result(0)),
  'family/battle/peak/letter': async () => void (await result(1)),
  'family/battle/ranking': async () => {
    const { game } = await tab(PEAK);
    notify('SHOW_FAMILY_RANK');
    await game.opened(FamilyRankView);
    await game.advance(800);
  },
  'family/battle/ranking/players': async () => {
    const { game } = await tab(PEAK);
    notify('SHOW_FAMILY_RANK');
    const view = await game.opened(FamilyRankView);
    await game.advance(800);
    tap(view.btnTabUser);
    await game.advance(400);
  },
  'family/battle/detail': async () => {
    const game = await start(FIGHT);
    notify('SHOW_COMMON_FAMILY_DETAIL_INFO', { family_id: game.player.family_id });
    await game.opened(FamilyDetailView);
    await game.advance(500);
  },
  'family/battle/notice': async () => {
    const game = await start(FIGHT);
    // Called directly with a callback that does nothing, while in play it runs as a check of the
    // home scene.
    checkBattle(() => {});
    await game.opened(UnionBattleTipsView);
  },
} satisfies TourStops;
