/*
 * Sets up the family pages as stops of a tour, each under its own path. A stop starts a fresh
 * game, gets the player into a family through `join` or `lead` or by founding one itself, goes to
 * the page it is named after and ends there, with that page left open. Nothing is checked or
 * returned. Changes made directly on the server have to reach the client before the stop ends, by
 * a notice or a new request.
 */
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PetInitStatus, PetStatus } from '#player/records/homePet';
import { familiesOf, familyOf } from '#server/family/families';
import { postToFamily } from '#server/family/messages';
import { neighboursOf } from '#server/neighbours/index';
import { SocialMessageType } from '#social/model/enums';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { FamilyPost } from '../enums';
import { sendReqJoinFamily, sendReqPlayerFamilyData } from '../model/membership';
import { MainFamilyView } from './MainFamilyView';
import { FamilyApplicationsView } from './members/FamilyApplicationsView';
import { FamilyMembersView } from './members/FamilyMembersView';
import { FamilyNoteView } from './notes/FamilyNoteView';
import { FamilySettingsView } from './settings/FamilySettingsView';

const pet = {
  petId: '1001',
  petName: 'Mochi',
  petStatus: PetStatus.INHOME,
  petInitStatus: PetInitStatus.ALREADY_GOT,
};
/**
 * The key has to match `petId` above, so change the two together.
 */
const pets = { 1001: { ...pet, posID: '', metTime: 1, level: 4, exp: 0 } };

/** Joins the neighbours' family of this name, and opens its page. */
async function join(game: TourGame, name: string): Promise<MainFamilyView> {
  // The name must be exactly that of a family among the neighbours; otherwise `find` gives
  // undefined and the next line throws.
  const family = familiesOf(game.server!).find((one) => one.name === name)!;
  // Sent as the client itself would send it, and the page is then awaited without a notice to open
  // it. `lead` works through the server instead and has to call for the page.
  sendReqJoinFamily(family.id);
  const view = await game.opened(MainFamilyView);
  await game.advance(1500);
  return view;
}

/** Founds a family with two neighbours, to which two more apply, and opens its hall. */
async function lead(game: TourGame): Promise<MainFamilyView> {
  const join_condition = { star: 0, filter: 0 };
  // Only neighbours without a family can be used, and four are needed for the full picture: two
  // members and two applicants.
  const free = neighboursOf(game.server!).filter(({ star, family_id }) => star >= 42 && !family_id);
  game.ask('family/create_family', {
    name: '饼干之家',
    announcement: 'Bring your dogs, bring your friends!',
    join_condition,
    contact_statement: '',
  });
  const { family_id } = game.player;
  for (const [i, { user_id }] of free.slice(0, 4).entries()) {
    // The first two join while the family is open to all. Switching the filter before the third
    // turns the requests of the third and fourth into applications that wait for the leader.
    if (i === 2) game.ask('family/change_family', { join_condition: { star: 0, filter: 1 } });
    game.as(user_id).request('family/join_family', { family_id });
  }
  // Must follow the loop, since free[0] has to be a member before they can be given a post.
  game.ask('family/post_member', { player_id: free[0]!.user_id, post: FamilyPost.VICE_LEADER });
  notify('SHOW_FAMILY_MAIN_UI');
  const view = await game.opened(MainFamilyView);
  tap(view.tagHall);
  await game.advance(800);
  return view;
}

const start = () => tourGame({ star: 120, coin: 300_000, name: 'Biscuit', bubble: '72003', pets });

export default {
  'family/main/chat': async () => {
    const game = await start();
    const view = await join(game, 'Harbour');
    view.family_textinput.text = 'Hi everyone! 大家好！';
    tap(view.btn_family_chat);
    await game.advance(8000);
  },

  'family/main/hall': async () => {
    const game = await start();
    const view = await join(game, 'Harbour');
    tap(view.tagHall);
    await game.advance(800);
  },

  /** A family of the last level. */
  'family/main/hall/castle': async () => {
    const game = await start();
    const view = await join(game, 'Harbour');
    const server = game.server!;
    server.state.transact(() => {
      for (const { user_id } of familyOf({ server, player: game.player })!.members)
        server.state.player(user_id)!.star = 480;
    });
    // The stars were written straight into the server's state, so the client asks for the family
    // again before the hall is shown; what it holds dates from joining.
    sendReqPlayerFamilyData();
    tap(view.tagHall);
    await game.advance(800);
  },

  /** The longest announcement and contact line. */
  'family/main/board': async (language) => {
    const game = await start();
    const line =
      language === 'en' ? 'Look for me in the dog lovers group. ' : '想找我聊天就来汪汪爱好者群吧，';
    // The English line has 37 characters, so four make 148 and the cut at 120 falls after 'Look
    // for '. The Chinese line has 15, and four of them fill the 60 exactly.
    const text = line.repeat(4).slice(0, language === 'en' ? 120 : 60);
    game.ask('family/create_family', {
      name: '饼干之家',
      announcement: text,
      join_condition: { star: 0, filter: 0 },
      contact_statement: text,
    });
    notify('SHOW_FAMILY_MAIN_UI');
    await game.opened(MainFamilyView);
    await game.advance(800);
  },

  /** The player leads a family with new applicants. */
  'family/members': async () => {
    const game = await start();
    const view = await lead(game);
    tap(view.hall!.boxMsg.getChildByName('btnMember'));
    const members = await game.opened(FamilyMembersView);
    await game.advance(600);
    // Ends with the option box of the second row open, as the leader stands in the first.
    tap(members.family_member_list.getCell(1)!.getChildByName('btnFire')!);
  },

  'family/applicants': async () => {
    const game = await start();
    await lead(game);
    notify('SHOW_FAMILY_APPLICANTS');
    const page = await game.opened(FamilyApplicationsView);
    await game.advance(600);
    // Accepts the first of the two applicants, so that the page shows a settled row next to one
    // that still waits.
    tap(page.family_application_list.getCell(0)!.getChildByName('btnFire')!);
    await game.advance(600);
  },

  /** A leader after greeting the family, with a member’s find in a gift. */
  'family/main/leader': async () => {
    const game = await start();
    const view = await lead(game);
    const family = familiesOf(game.server!).find(({ id }) => id === game.player.family_id)!;
    const reward_item = { type: ITEM_PROP_TYPE.DOG_FOOD, amount: 10 };
    // Writes the message on the server in the name of another member, inside one transaction, as
    // the player can't post for someone else through the page.
    game.server!.state.transact(() => {
      const member = game.server!.state.player(family.members[1]!.user_id)!;
      const body = {
        msg_type: SocialMessageType.FAMILY_LIVENESS_REWARD_SHOWOFF,
        msg_meta: { reward_item },
      } as const;
      postToFamily(game.server!, family, member, body);
    });
    // `lead` leaves the hall in front, so the chat has to be brought back before the greeting is
    // tapped.
    tap(view.tagChat);
    tap(view.btn_family_sign);
    await game.advance(2500);
  },

  'family/settings': async () => {
    const game = await start();
    tap((await lead(game)).hall!.boxMsg.getChildByName('btnSetting'));
    await game.opened(FamilySettingsView);
    await game.advance(500);
  },

  'family/note': async () => {
    const game = await start();
    const view = await lead(game);
    tap(view.tagChat);
    tap(view.btnEdit02);
    const page = await game.opened(FamilyNoteView);
    page.note_input.text = 'QQ 群 123456';
    await game.advance(500);
  },

  'family/main/emotions': async () => {
    const game = await start();
    const view = await join(game, '星星湾');
    tap(view.btn_biaoqingbao);
    await game.advance(500);
  },
} satisfies TourStops;
