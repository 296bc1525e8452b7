/*
 * Follows the tutorial's first mating from the choice of a mate to the puppy, with the real
 * commands and a test server. The notifications that would open dialogues and pages are collected,
 * and the tests make the player's choices themselves. The home's entry steps are rebuilt on each
 * visit, to see whether the guide lets the next step run.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { PlayerProxy } from '#player/PlayerProxy';
import { type HomePet, PetStatus } from '#player/records/homePet';
import { LogicStack } from '#scene/LogicStack';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { intercept } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { PetManager } from '../model/PetManager';

test('the player lets in one admirer and picks up its puppy, while the other stays; the entry step always ends', async () => {
  const game = await testGame({ dogfood_cnt: 100, guide: {} });
  const sent = intercept('TRIGGER_DIALOG', 'PET_BREED_TRIGGER_GUIDE_DOG', 'PET_MATING_GUIDE', 'SHOW_TIPS');
  const { pets, guides } = PlayerProxy.getCurPlayerProxy();
  let ended = 0;
  const enterHome = () => {
    LogicStack.clearStack('HOME_SCENE_PRECHECK');
    LogicStack.addStack('HOME_SCENE_PRECHECK', 'GUIDE_BREED_PET', () => notify('PET_BREED_GUIDE_CHECK'));
    // This step comes after the guide's, so `ended` counts how often the guide has let go.
    LogicStack.addStack('HOME_SCENE_PRECHECK', 'AUTO_OPEN_TASKLIST', () => ended++);
    LogicStack.triggerStack('HOME_SCENE_PRECHECK');
    // Just past the 1000 ms that the offer of mates waits.
    game.advance(1100);
  };
  enterHome();
  // Without a home dog there is nothing to offer, and the step ends at once.
  expect([ended, sent]).toEqual([1, []]);

  pets.allPetData = { 1001: { petStatus: PetStatus.INHOME } as HomePet };
  enterHome();
  const dialog = sent[0]![1] as DialogTrigger;
  // The count is still 1: the entry waits for the player's choice.
  expect([ended, dialog.mainId]).toEqual([1, '4001']);
  // The second option of the first choice, which is kind 1004.
  dialog.bindChoice![1]![1]!();
  game.advance(100);
  expect([ended, guides.guideData.guide_breed_pet, sent[1]![1]]).toMatchObject([2, 1, { type: '1004' }]);

  const resumed = intercept('START_TRIGGER_GUIDE');
  notify('PET_BREED_GUIDE_MATE_CLICK');
  game.advance(100);
  // It is too early for a puppy. The refusal gives none, but lets the waiting guides start.
  expect([game.player.dogs, resumed.length]).toEqual([[], 1]);
  game.skip(120_000);
  notify('PET_BREED_GUIDE_MATE_CLICK');
  // The second tap is dropped while the first request is pending, so there is one puppy below.
  notify('PET_BREED_GUIDE_MATE_CLICK');
  game.advance(200);
  const kennel = PetManager.getInstance();
  expect([kennel.getPuppyModelList(), kennel.getAdultDogList()]).toEqual([[['1004', 1]], { 1003: [1] }]);
  for (let i = 0; i < 5; i++) game.ask('breed_pet/upgrade_pet', { type: '1004', index: 1 });
  expect(game.player.dogs[0]!.evaluate).toBeGreaterThan(0);
  // At stage 2 the guide has nothing left to do, so the step ends without a dialogue.
  enterHome();
  expect([ended, guides.guideData.guide_breed_pet]).toEqual([3, 2]);
});

test('the choice of a mate does not follow the player out of the home', async () => {
  const game = await testGame({ guide: {} });
  const dialogues = intercept('TRIGGER_DIALOG');
  PlayerProxy.getCurPlayerProxy().pets.allPetData = { 1001: { petStatus: PetStatus.INHOME } as HomePet };
  notify('PET_BREED_GUIDE_CHECK');
  // The delay belongs to the running scene, so a switch drops it, even to a scene of the same
  // kind.
  notify('SWITCH_SCENE', { from: SceneEnum.NEW_CROWN_SCENE, to: SceneEnum.NEW_CROWN_SCENE });
  game.advance(3000);
  expect(dialogues).toEqual([]);
});
