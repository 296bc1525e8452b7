/*
 * Checks the two ways in which an invitation can be overtaken: by a newer invitation while the
 * letter is on screen, and by the player joining a family while the letter still waits. Both tests
 * send the notification as the game would and move the clock by hand, so each step needs its
 * advance before the result can be read.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { familiesOf } from '#server/family/families';
import { intercept } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { FamilyPost } from '../enums';
import { sendReqJoinFamily } from '../model/membership';
import { FamilyInviteView } from './FamilyInviteView';

const invite = ({ id, name }: { id: string; name: string }) =>
  notify('DYN_FAMILY_INVITE', {
    family_data: { family_id: id, family_name: name, family_score: 0 },
    invite_player: { name: 'Kim', post: FamilyPost.LEADER, icon: '', star: 7 },
  });

test('a letter unfolds on a tap; a newer one takes its place sealed, and its family is the one joined', async () => {
  const game = await testGame({ star: 120 }, { neighbours: true });
  game.advance(2000);
  intercept('SHOW_FAMILY_MAIN_UI');
  const [, meadow, , harbour] = familiesOf(game.server!);
  // Finds the view anew at each call, so it describes the letter that is open at that moment.
  const state = () => {
    const { boxletter, boxResult, familyname } = findView(FamilyInviteView)!;
    return { sealed: boxletter.visible, opened: boxResult.visible, name: familyname.text };
  };
  invite(meadow!);
  game.advance(1000);
  expect(state()).toEqual({ sealed: true, opened: false, name: 'Meadow' });
  const view = findView(FamilyInviteView)!;
  tap(view.blackBg);
  game.advance(500);
  expect(state()).toEqual({ sealed: false, opened: true, name: 'Meadow' });
  invite(harbour!);
  game.advance(1000);
  expect(state()).toEqual({ sealed: true, opened: false, name: 'Harbour' });
  // The newer letter came sealed, so it needs a tap of its own before it is answered.
  tap(view.blackBg);
  game.advance(500);
  tap(view.btnOk);
  game.advance(1000);
  // Harbour's id shows that the button uses the second invitation and not the first, Meadow's.
  expect([findView(FamilyInviteView), game.player.family_id]).toEqual([null, harbour!.id]);
});

test('a letter that waits for its turn never reaches a player who joins a family meanwhile', async () => {
  const game = await testGame({ star: 120 }, { neighbours: true });
  game.advance(2000);
  intercept('SHOW_FAMILY_MAIN_UI');
  const [, meadow, , harbour] = familiesOf(game.server!);
  // The open list of families keeps the pop-up queue busy, so the letter has to wait.
  notify('SHOW_FAMILY_JOIN_UI');
  game.advance(1000);
  invite(meadow!);
  // Joins during the wait, so the check that runs at the letter's turn finds a family and opens
  // nothing.
  sendReqJoinFamily(harbour!.id);
  game.advance(4000);
  expect({ letter: findView(FamilyInviteView), family: game.player.family_id }).toEqual({
    letter: null,
    family: harbour!.id,
  });
});
