/*
 * Stages scenes of the hub for the tour. Each stop starts its own game with the same player, so no
 * scene depends on another. All but the ticker open the hub through openHub, and a stop that needs
 * messages from others posts them itself. The waits at the end let panels and lists settle before
 * the scene is left standing.
 */
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { type HomePet, PetInitStatus, PetStatus } from '#player/records/homePet';
import { adultsOf } from '#server/dogs/kennel/dogs';
import { textReason } from '#server/refusals';
import { postSystemMessage } from '#server/social/messages/post';
import { postWorldMessage } from '#server/social/world/channel';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { MsgType, SocialMessageType as Type } from '../model/enums';
import { SocialChatView } from './SocialChatView';

/**
 * The pet is at home because one that is travelling can't be used for emotions.
 */
const pet = (petId: string, petName: string): HomePet => ({
  petId,
  petName,
  petStatus: PetStatus.INHOME,
  petInitStatus: PetInitStatus.ALREADY_GOT,
  posID: '',
  metTime: 1,
  level: 4,
  exp: 0,
});

/**
 * The keys repeat the pets' ids. One name is Latin and one Chinese, to show both scripts.
 */
const pets = () => ({ 1001: pet('1001', 'Mochi'), 2001: pet('2001', '年糕') });
const start = () => tourGame({ star: 60, name: 'Biscuit', title: '71002', bubble: '72003', pets: pets() });

async function openHub(game: TourGame): Promise<SocialChatView> {
  // A tap before the button is visible would not open the hub.
  await game.until(() => controlBar().btn_chat.visible);
  await game.advance(500);
  tap(controlBar().btn_chat);
  const view = await game.opened(SocialChatView);
  // Gives the world chat time to load its history in steps.
  await game.advance(1500);
  return view;
}

export default {
  'social/ticker': async () => {
    const game = await start();
    await game.advance(2500);
  },

  'social/hub/world': async () => {
    const game = await start();
    // A member of a family.
    const msg_meta = { text: 'Woof!' };
    // Sent before the hub opens, so the scene finds it in the history.
    game.as('neighbour60').request('msg/send_world_msg', { msg_type: Type.TEXT, msg_meta });
    const view = await openHub(game);
    // Mixes markup, Chinese, emoji and rare characters in one line, to show how they look side by
    // side.
    view.world_chat_textinput.text = '<b>Hi</b> 大家好 🐶🎉 饕餮, who wants to play?';
    tap(view.world_chat_send_btn);
    await game.advance(2000);
  },

  'social/hub/cards': async () => {
    const game = await start();
    const { server, player } = game.as('neighbour40');
    // Relies on this neighbour owning at least one adult dog.
    const dog = adultsOf(player)[0]!;
    postWorldMessage({ server, player }, { msg_type: Type.PET_BOX_MSG, msg_meta: { pet_info: dog } });
    // The player posts this card and the neighbour the other, so the scene has a message from each
    // side.
    game.ask('msg/send_world_msg', {
      msg_type: Type.SHARE,
      msg_meta: { title: 'My dog is a star!', url: 'game/home_share/00006.jpg' },
    });
    await openHub(game);
  },

  'social/hub/emotions': async () => {
    const game = await start();
    const view = await openHub(game);
    // Scrolls to the top first, so the panel opens over the oldest messages loaded.
    view.world_chat_panel.scrollValue = 0;
    tap(view.btn_biaoqingbao);
    await game.advance(500);
  },

  'social/hub/pets': async () => {
    const game = await start();
    tap((await openHub(game)).btn_pet);
    await game.advance(500);
  },

  'social/hub/chats': async () => {
    const game = await start();
    // A text longer than a row shows, a lone emotion code and a Chinese text, from neighbours 11
    // to 13.
    for (const [i, content] of [
      'Is your corgi free on Sunday? Mine would love a walk',
      '[a001-002]',
      '谢谢你的红包！',
    ].entries())
      game
        .as(`neighbour${i + 11}`)
        .request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.TEXT, content });
    // Opens the options for accepting messages as well, above the list.
    tap((await openHub(game)).btn_bg);
    await game.advance(300);
  },

  'social/hub/following': async () => {
    const game = await start();
    const view = await openHub(game);
    // Passes the id of a text and its value, not a finished sentence. Both notices are posted
    // while the hub is open on another tab.
    postSystemMessage(game.as('neighbour9'), game.player, {
      type: MsgType.share_redpack,
      msg: textReason(62100030, { val0: 500 }),
    });
    postSystemMessage(game.as('neighbour4'), game.player, {
      type: MsgType.damege_sugar,
      msg: textReason(62100033),
    });
    tap(view.btn_following);
    await game.advance(500);
  },
} satisfies TourStops;
