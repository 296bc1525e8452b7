/*
 * Sends dog commands through their real pages while the test server misbehaves, and compares the
 * server's player with what the client holds. An `Action` describes one command: `open` leads to
 * its page, `send` taps the controls, and `done` derives from the server's state how often it took
 * effect. The shared `game` is set at the start of a test, so these functions can run only after
 * that. A last test covers the query for the list of dogs.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { device, type Node } from '#engine';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import type { PlayerState } from '#server/State';
import type { DogSketch } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { testYard, yardHub } from '#testing/testYard';
import { PetBreedAchieveView } from './achievements/PetBreedAchieveView';
import { DogOfflineView } from './bank/DogOfflineView';
import { PetSuperBreedView } from './breedEvents/super/PetSuperBreedView';
import { PetAdultInfoView } from './cards/adult/PetAdultInfoView';
import { PetBreedInfoView } from './cards/puppy/PetBreedInfoView';
import { PetSellView } from './cards/sale/PetSellView';
import { PetBreedFirstShareView } from './firstShare/PetBreedFirstShareView';
import { PetBreedSkipMateCDView } from './mating/skip/PetBreedSkipMateCDView';
import { PetManager } from './model/PetManager';
import { PetMessageHandler } from './PetMessageHandler';

interface Action {
  command: string;
  dogs?: DogSketch[];
  state?: Partial<PlayerState>;
  /** Opens the page. */
  open?: () => void;
  /** The taps that send the request, starting on that page. */
  send: () => void;
  /** How often the server has carried it out. */
  done: (player: PlayerState) => number;
}

const PAIR = [7, 6].map((evaluate) => ({ type: '1002', evaluate }));

let game: TestGame;

/**
 * The 1.2 seconds of game time let a page opened by the tap appear before the next `findView`
 * looks for it.
 */
function press(node: Node): void {
  tap(node);
  game.advance(1200);
}

const bank = () => findView(DogOfflineView)!;
const openBank = () => press(yardHub().msg);
const openCard = () => notify('SHOW_ADULT_PET_INFO', PetManager.getInstance().getAdults()[0]!);

const ACTIONS: Action[] = [
  {
    command: 'upgrade_pet',
    dogs: [{ type: '1003' }],
    open: () => press(yardHub().puppies.beds[0]!.boxPuppy),
    send: () => press(findView(PetBreedInfoView)!.btnOdds),
    done: ({ dogs }) => dogs[0]!.upgrade_times,
  },
  {
    command: 'sell_pet',
    open: openCard,
    send: () => {
      press(findView(PetAdultInfoView)!.btnSell);
      press(findView(PetSellView)!.btnOk);
    },
    done: ({ dogs }) => 2 - dogs.length,
  },
  {
    command: 'skip_mate_cd',
    open: () => {
      // Sets the same time on the server's dog and on the client's copy, in seconds: `Now()`
      // counts milliseconds, so the dog last mated ten minutes ago.
      game.player.dogs[0]!.last_mate_time =
        PetManager.getInstance().getAdults()[0]!.breedInfo.last_mate_time = Now() / 1000 - 600;
      openCard();
    },
    send: () => {
      press(findView(PetAdultInfoView)!.btnBreed);
      press(findView(PetBreedSkipMateCDView)!.btnOk);
    },
    // Counts in steps of 80 dog food: 920 left of 1000 gives 1, and a second charge would give 2.
    done: ({ dogfood_cnt }) => (1000 - dogfood_cnt) / 80,
  },
  {
    command: 'try_super_breed',
    state: { star: 160 },
    open: () => {
      game.until(() => yardHub().boxSupperBreed.visible);
      press(yardHub().boxSupperBreed);
    },
    send: () => press(findView(PetSuperBreedView)!.returnBtn),
    // The pair is there from the start, so a third dog counts as 1.
    done: ({ dogs }) => dogs.length - 2,
  },
  {
    command: 'bank_level_up',
    open: openBank,
    send: () => press(bank().btnUp),
    done: ({ bank }) => bank.level - 1,
  },
  {
    command: 'buy_bank_time',
    open: openBank,
    send: () => {
      press(bank().btnTopUp);
      press(bank().btnAccept);
    },
    done: ({ bank }) => bank.top_ups.count,
  },
  {
    command: 'get_bank_reward',
    // Opening the bank is part of the sending here, so the second try opens it again.
    send: () => {
      openBank();
      press(bank().btn_1);
    },
    done: ({ dogfood_cnt }) => Number(dogfood_cnt > 1000),
  },
  {
    command: 'get_pet_achieve_reward',
    state: { breed_goals: { counts: { 101: 1 }, claimed: [] } },
    open: () => press(yardHub().boxSundoggroup),
    send: () => press(findView(PetBreedAchieveView)!.btnDo),
    done: ({ breed_goals }) => breed_goals.claimed.length,
  },
  {
    command: 'first_pet_share_option',
    state: { first_share: { stage: 'none', type: '', evaluate: 0 } },
    open: () => {
      sdkPlatform()!.share = () => {};
      device.pc = true;
    },
    send: () => press(findView(PetBreedFirstShareView)!.btnShare),
    done: ({ dogs }) => dogs.length - 2,
  },
];

test.each(ACTIONS)(
  '$command: a refusal is shown and changes nothing; over a bad connection it is carried out once',
  async ({ command, dogs = PAIR, state, open, send, done }) => {
    // `state` is spread last, so an action can replace these defaults.
    game = await testYard(dogs, { dogfood_cnt: 1000, diamond_cnt: 100, ...state });
    open?.();
    game.advance(1200);
    // The first fault meets the first `send`; the other three are left for the second `send` and
    // its resends.
    const faults = (['refuse', 'loseRequest', 'loseReply', 'cutAfter'] as const).map((kind) => ({ kind }));
    game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === command ? faults.shift() : undefined);
    const tips = recordNotifications('SHOW_TIPS');

    send();
    expect([tips[0]?.[1], done(game.player)]).toMatchObject([{ text: 'refused' }, 0]);
    send();
    game.advance(60_000);

    const { bag } = PlayerProxy.getCurPlayerProxy();
    const kennel = PetManager.getInstance().getPetListInProxy();
    const { dogfood_cnt, diamond_cnt, dogs: stored } = game.player;
    // An empty list proves that the command reached the server at least four times, and the 1 that
    // it still took effect only once.
    expect([faults, done(game.player)]).toEqual([[], 1]);
    // The client's balances and number of dogs must match the server's, so a lost or repeated
    // reply may not leave them apart.
    expect([bag.dogFood, bag.diamond_cnt, kennel.length]).toEqual([dogfood_cnt, diamond_cnt, stored.length]);
  },
);

test('the kennel is up to date although the server has refused to tell it once', async () => {
  game = await testYard(PAIR);
  game.server!.misbehave = inTurn({ kind: 'refuse' });
  // Removes a dog on the server alone, so the client can get down to one only through a query that
  // is answered after the refusal.
  game.player.dogs.pop();
  PetMessageHandler.sendReqQueryPetBreedInfo();
  game.advance(3000);
  expect(PetManager.getInstance().getPetListInProxy()).toHaveLength(1);
});
