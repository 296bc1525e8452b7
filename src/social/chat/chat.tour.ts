/*
 * Sets up scenes of the chat dialog for a tour of the game. Each stop starts a fresh game, so the
 * stops do not depend on each other's order or leftovers. A stop first creates its messages
 * through server requests, from the partner or the player, and then opens the dialog, taps what
 * should be showing and waits for it to settle.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PetID } from '#player/records/enums';
import { adultsOf } from '#server/dogs/kennel/dogs';
import { adoptPet } from '#server/home/pets/pets';
import { give } from '#server/player/inventory';
import { giveDogs } from '#testing/giveDogs';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { SocialMessageType as Type } from '../model/enums';
import { getPlayerInfo, MODE_CHAT_DIALOG, MODE_SIMPLE } from '../profile';
import { SocialChatDialog } from './SocialChatDialog';

/**
 * Messages and dialog both use this id, so what a stop sends is what the opened conversation
 * shows.
 */
const PARTNER = 'neighbour55';

async function start() {
  // The item 72003 is put in the bag and also set as the player's bubble, so the player's own
  // texts use that decoration.
  const bag = { [T.DOG_CLAW]: 3, [T.PUZZLE_FRAG_1]: 2, [T.PUZZLE_FRAG_1 + 2]: 1, 72003: 1 };
  const game = await tourGame({ star: 60, bag, bubble: '72003' });
  const partner = game.as(PARTNER);
  partner.player.title = '71002';
  // The pets are added on the server side first; the notification afterwards makes the client ask
  // for them.
  for (const petId of Object.values(PetID)) adoptPet(game.player, petId, 'Mochi');
  notify('REQ_GET_PET');
  await game.advance(300);
  const say = (content: string) =>
    partner.request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.TEXT, content });
  return { game, partner, say };
}

/**
 * Waits another half second after the view has opened, so that a stop can tap its controls right
 * away.
 */
async function open(game: TourGame, mode = MODE_CHAT_DIALOG): Promise<SocialChatDialog> {
  getPlayerInfo(PARTNER, true, '', mode);
  const view = await game.opened(SocialChatDialog);
  await game.advance(500);
  return view;
}

export default {
  'chat/card': async () => {
    const { game } = await start();
    tap((await open(game, MODE_SIMPLE)).btn_point);
    await game.advance(300);
  },

  'chat/talk': async () => {
    const { game, say } = await start();
    say('你好呀！周末一起去公园遛狗吗？我家柯基可想你啦');
    // Ten minutes pass between the first message and the answer, so the conversation spans
    // different times.
    game.skip(600_000);
    game.ask('profile/send_chat_msg', {
      player_id: PARTNER,
      msg_type: Type.TEXT,
      content: 'Sure! <b>See you</b> at ten 🐶',
    });
    // An emotion code, drawn without a bubble, and then a single character, which tests the least
    // width of a text.
    say('[a001-002]');
    say('1');
    tap((await open(game)).btn_biaoqingbao);
    await game.advance(400);
  },

  'chat/gifts': async () => {
    const { game, partner } = await start();
    // The partner must own the claw before giving it. With the fragment sent next, the chat shows
    // one gift in each direction.
    give(partner.server, partner.player, [{ type: T.CAT_CLAW, amount: 1 }]);
    partner.request('lucky_bag/give', { player_id: game.userId, item_id: T.CAT_CLAW });
    game.ask('profile/give_msg_item', { player_id: PARTNER, item_type: T.PUZZLE_FRAG_1, on_ios: false });
    const view = await open(game);
    tap(view.btnMore);
    tap(view.puzzleText);
    await game.advance(400);
  },

  'chat/dogs': async () => {
    const { game, partner } = await start();
    // The dog must accept loans, or the partner's request below would be refused.
    const [own] = giveDogs(game, { type: '1003', evaluate: 7, accept_mate: 1 });
    partner.request('breed_pet/req_mate', { player_id: game.userId, ...own! });
    partner.request('breed_pet/showoff_to_player', {
      player_id: game.userId,
      ...adultsOf(partner.player)[0]!,
    });
    tap((await open(game)).btnMore);
    await game.advance(400);
  },

  'chat/share': async () => {
    const { game, partner } = await start();
    const msg_meta = { title: 'My dog is a star!', url: 'game/home_share/00006.jpg' };
    partner.request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.SHARE, msg_meta });
    const view = await open(game);
    tap(view.btnMore);
    tap(view.clawText);
    await game.advance(400);
  },
} satisfies TourStops;
