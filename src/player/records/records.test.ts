/*
 * Tests the records through the current player's proxy. Each test runs as a new player, feeds
 * server replies to the update methods, and then compares the stored data or the notifications
 * that were sent. A recorder has to be started before the calls it should hear, so where it stands
 * in a test decides what is expected.
 */
import { beforeEach, expect, test } from 'vitest';
import { setPlayer } from '#core/playerChange';
import { setRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock } from '#engine';
import { UIScene } from '#scene/UIScene';
import { recordNotifications } from '#testing/notifications';
import { useTables } from '#testing/testTables';
import { PlayerProxy } from '../PlayerProxy';
import { PetInitStatus, PetStatus } from './homePet';
import type { RankEntry } from './Ranks';

/**
 * Counts on across the tests, so that each gets its own id: `player1`, `player2` and so on.
 */
let players = 0;
beforeEach(() => {
  useTables({
    'global/args': {
      SIGNIN_REWARD_TIME: [
        [8, 10],
        [12, 14],
        [18, 20],
      ],
    },
    'reward/reward': { 7: { cShow: 'coin.png:500', cReward: '' } },
  });
  setPlayer(`player${++players}`);
});
const me = () => PlayerProxy.getCurPlayerProxy();
/**
 * `splice(0)` also empties the recording, so a second call would return only what was heard since.
 */
const bodies = (heard: [string, unknown?][]) => heard.splice(0).map(([, body]) => body);

test('a leaderboard page extends or replaces the list', () => {
  const { ranks } = me();
  const entry = (player_id: string) => ({ player_id, name: player_id }) as RankEntry;
  const page = (begin: number, ...ids: string[]) => {
    const list = ids.map(entry);
    ranks.updateRankList({ type: 'world_rank', begin, end: begin + ids.length, list });
    return ranks.rankData.world_rank!.list.map(({ player_id }) => player_id).join('');
  };
  // The pages are loaded from left to right. `c` begins at 2, where the held list ends, so it is
  // appended; `d` begins at 0, before the held end of 3, so it replaces everything.
  expect([page(0), page(0, 'a', 'b'), page(2, 'c'), page(0, 'd')]).toEqual(['', 'ab', 'abc', 'd']);

  const heard = recordNotifications('UPDATE_RANK_LIST');
  const dogs = { type: 'pet_1001_rank', begin: 0, end: 0, list: [] };
  // No breeding scene is running yet, so this call stores the list but sends nothing. The one
  // notification expected below comes from the second call.
  ranks.updateRankList(dogs);
  class Kennels extends UIScene {
    override readonly sceneType = SceneEnum.PET_BREED_SCENE;
  }
  setRunningScene(new Kennels());
  ranks.updateRankList(dogs);
  // The running scene is shared state and would otherwise stay set for the following tests.
  setRunningScene(null);
  expect(heard).toEqual([['UPDATE_RANK_LIST', 'pet_1001_rank']]);
});

test('claimable furniture invitations are counted down as they are claimed', () => {
  const heard = recordNotifications('UPDATE_INVITE_CNT');
  const { rewardStates } = me();
  const invites = [0, 1, 1].map((state) => ({ state, need_invite_num: 1, pos_id: 'sofa' }));
  rewardStates.initFurnitureInviteRewardState(2, invites, []);
  for (let i = 0; i < 3; i++)
    rewardStates.updateFurnitureInviteRewardState({ type: 0, state: 2, pos_id: 'sofa' });
  // Two of the three states are claimable, which gives the first 2. The third claim finds nothing
  // left and repeats 0.
  expect(bodies(heard)).toEqual([2, 1, 0, 0]);
});

test('messages are sorted newest first without duplicates; a chat message after a task is delayed', () => {
  const { messages } = me();
  const message = (index: number, msg = '') => ({ index, msg }) as never;
  messages.updateMessage('sys', 6, 9, [message(6), message(5, 'first')]);
  // Index 5 is already held, so its text stays `first`; only index 4 is added.
  messages.updateMessage('sys', 6, 9, [message(5, 'again'), message(4)]);
  // Index 1 isn't in the channel and is passed over without an error.
  messages.updateMessageRewardState('sys', [5, 1]);
  expect(messages.messageData.sys!.list).toEqual([
    { index: 6, msg: '' },
    { index: 5, msg: 'first', state: 1 },
    { index: 4, msg: '' },
  ]);

  const heard = recordNotifications('PUSH_MESSAGE_COME');
  // Two chat messages are sent at once to show that each keeps its own timer. The gift isn't
  // delayed, so it is the one heard immediately.
  for (const type of ['home_task_chat', 'home_task_chat', 'gift']) messages.doPushMsg('sys', { type });
  expect(heard.length).toBe(1);
  clock.advance(3400);
  expect(heard.length).toBe(1);
  // The total is now 3600 ms, just past the delay of 3500, while 3400 was just short of it.
  clock.advance(200);
  expect(heard.length).toBe(3);
});

test('naming the dog before it is adopted sends a notification', () => {
  const { pets } = me();
  const dog = {
    petId: '1001',
    petName: '',
    petStatus: PetStatus.NONE,
    petInitStatus: PetInitStatus.SAVE_SEEN,
  };
  const heard = recordNotifications(
    'UPDATE_PET_STATUS',
    'PET_DATA_CHANGE_NOTIFY',
    'PET_AFTER_NAMED',
    'PET_CHANGE_NAME',
  );
  // Without a dog in the data, only the general notification is sent.
  pets.updatePet({});
  pets.updatePet({ 1001: dog as never });
  pets.updatePetName('1001', 'Rex');
  // This changes the stored pet itself, so the next naming counts as a plain rename and
  // `PET_AFTER_NAMED` isn't sent again.
  pets.getPetData()!.petStatus = PetStatus.INHOME;
  pets.updatePetName('1001', 'Max');
  expect([pets.getPetName(), heard]).toEqual([
    'Max',
    [
      ['PET_DATA_CHANGE_NOTIFY'],
      ['UPDATE_PET_STATUS', '1001'],
      ['PET_DATA_CHANGE_NOTIFY'],
      ['PET_AFTER_NAMED', { petId: '1001', name: 'Rex' }],
      ['PET_CHANGE_NAME', '1001'],
      ['PET_CHANGE_NAME', '1001'],
    ],
  ]);
});

test('a clothes update reports the previous task', () => {
  const { petClothes } = me();
  const heard = recordNotifications('UPDATE_PET_CLOTHES_INFO');
  const task = (cur_task_id: number, task_state: number) => ({ cur_task_id, task_state, accept_time: 0 });
  // The first has no predecessor and the second is identical, so both report undefined. The third
  // changes the state and the fourth the id, so each reports the task before it.
  for (const cur_task_info of [task(1, 1), task(1, 1), task(1, 2), task(2, 1)]) {
    petClothes.updatePetClothesInfo({ cur_task_info });
  }
  expect(bodies(heard)).toEqual([undefined, undefined, task(1, 1), task(1, 2)]);
});
