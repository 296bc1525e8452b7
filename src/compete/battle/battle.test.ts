/*
 * Runs whole replays through the `PLAY_BATTLE` notification on a clock moved by hand, and checks
 * the page's texts and how often each callback ran. Most tests call `play`, advance past the
 * opening pause, tap a button and advance again. The counters and the scene are set up afresh
 * before each test. The last test needs no page and checks only how plates are handed out.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { getRunningScene, setRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { recordNotifications } from '#testing/notifications';
import { testScene } from '#testing/testScene';
import { PetBattleCommand } from './PetBattleCommand';
import { PetBattlePlayView } from './PetBattlePlayView';
import { traitPlates } from './traitPlates';
import type { BattleAction, Fighter, FightPlayer } from './wire';

/**
 * Must match the view's pause before the first action, or the tests tap and look at the wrong
 * moments.
 */
const START = 1300;
/**
 * Long enough for one blow to land, and too short for the second one to do so.
 */
const TURN = 2000;

const dog = (hp: number, tag = 1): Fighter => ({
  type: '1001',
  hp,
  max_hp: 20_000,
  tag,
  evaluate: 5,
  level: 3,
});
const player = { name: 'Ann', icon: '' } as FightPlayer;
/**
 * The attacker loses nothing, so only the target's HP changes.
 */
const blow = (player_id: string, delta_hp: number): BattleAction => ({
  action_type: 'attack',
  attacker: { player_id, index: 0, delta_hp: 0 },
  defender: { index: 0, delta_hp },
});

let ended: number;
let interrupted: number;

/**
 * Adds the "finish" itself. The player ends at the last entry without playing it, so a sequence
 * that ended in a blow would lose that blow.
 */
function play(...actions: BattleAction[]): void {
  const attack_info = { player_id: 'ann', fight_list: [dog(20_000), dog(0, 2)] };
  const defense_info = { player_id: 'bob', fight_list: [dog(12_345)] };
  notify('PLAY_BATTLE', {
    src: 'challenge_player',
    video_data: {
      attack_info,
      defense_info,
      battle_sequence: [...actions, { action_type: 'finish' }],
      winner_player_id: 'ann',
      after_attack_info: attack_info,
      after_defense_info: defense_info,
    },
    attack_player_info: player,
    defense_player_info: player,
    callback: () => ended++,
    interrupted: () => interrupted++,
  });
}

const page = () => findView(PetBattlePlayView)!;
/**
 * Reads the shortened text on the bar, which rounds down: 12,345 reads `12K` and 19,500 reads
 * `19K`.
 */
const hpOf = (name: 'adultDog01' | 'enemyDog01') => page()[name].getChildByName('labPower').text;

beforeEach(() => {
  testScene();
  PetBattleCommand.register();
  ended = interrupted = 0;
});

test('plays every attack and ends once, while the page stays', () => {
  play(blow('ann', 2345), blow('bob', 500), blow('ann', 10_000));
  // Only one is shown, but what follows the other must not be lost.
  play(blow('ann', 1));
  // The refused battle reports this at once, before the clock has moved.
  expect(interrupted).toBe(1);
  clock.advance(START + TURN);
  expect([hpOf('enemyDog01'), page().enemyDog01.getChildByName('labPh').text, ended]).toEqual([
    '10K',
    '-2345',
    0,
  ]);
  clock.advance(2 * TURN);
  expect([hpOf('enemyDog01'), hpOf('adultDog01'), ended]).toEqual(['0', '19K', 1]);
  // Boxes are shown by the number of fighters, not by HP: the attacker's second dog starts with 0
  // HP and still has its place.
  expect([page().enemyDog02.visible, page().adultDog02.visible]).toEqual([false, true]);
  // A skip after the end must not run the callback again.
  tap(page().btnAttac);
  clock.advance(TURN);
  expect(ended).toBe(1);
  notify('HIDE_BATTLE_PLAYER');
  clock.advance(500);
  expect(page()).toBeNull();
});

test('a second blow before the number has counted down still counts in full', () => {
  // No blows are needed, as the dogs exist as soon as the page starts. The 1100 ms below also stay
  // within the opening pause.
  play();
  const target = page().battle_player!.dogs.defender[0]!;
  target.loseHp(6000);
  clock.advance(100);
  // 6000 and 6345 add up to the full 12,345. Counting from the number on the screen instead of the
  // true HP would leave a rest.
  target.loseHp(6345);
  clock.advance(1000);
  expect([target.hp.left, target.pet.gray]).toEqual([0, true]);
});

test('a pause takes effect after the action on the screen; a skip ends the battle at once', () => {
  play(blow('ann', 1000), blow('ann', 1000), blow('ann', 1000));
  // The first blow is under way here, so it still lands after the pause: 12,345 - 1000 reads
  // `11K`, however long the pause lasts.
  clock.advance(START + 300);
  tap(page().btnWatch);
  clock.advance(5 * TURN);
  expect([hpOf('enemyDog01'), ended]).toEqual(['11K', 0]);
  tap(page().btnWatch);
  clock.advance(TURN);
  expect(hpOf('enemyDog01')).toBe('10K');
  tap(page().btnAttac);
  // Checked without advancing the clock, because a skip doesn't wait for the action.
  expect(ended).toBe(1);
});

test('starts over on a new page, and ends once', () => {
  const effects = recordNotifications('PLAY_SCENE_MUSIC');
  play(blow('ann', 1000), blow('ann', 1000));
  clock.advance(START + 300);
  const first = page();
  tap(first.btnReplay);
  // Covers the rest of the blow, the closing and the new page's opening, but not its first blow,
  // so the HP is back at `12K`.
  clock.advance(TURN + 1000);
  expect([first.destroyed, page() === first, hpOf('enemyDog01'), effects.length]).toEqual([
    true,
    false,
    '12K',
    2,
  ]);
  clock.advance(START + 3 * TURN);
  expect(ended).toBe(1);
});

test('leaving the scene while it starts over counts as an interruption', () => {
  play(blow('ann', 1000), blow('ann', 1000));
  clock.advance(START + 300);
  tap(page().btnReplay);
  // Small steps stop the clock just as the old page begins to close, before the new one can take
  // over.
  for (let ms = 0; ms < TURN && !page().closing; ms += 50) clock.advance(50);
  const scene = getRunningScene()!;
  setRunningScene(null);
  scene.destroy();
  expect({ ended, interrupted }).toEqual({ ended: 0, interrupted: 1 });
});

test('a trait that several dogs have gets a colour by its number', () => {
  const side = (...tags: number[]) => ({ player_id: '', fight_list: tags.map((tag) => dog(1, tag)) });
  const plateOf = traitPlates({ attack_info: side(7, 3, 7, 5), defense_info: side(3, 9) });
  // 3 and 7 occur twice and get plates 1 and 2 in order of number; 5 and 9 occur once and get 6.
  // The fifth character from the end is the digit before `.png`.
  expect([3, 7, 5, 9].map((tag) => plateOf(tag).at(-5))).toEqual(['1', '2', '6', '6']);
});
