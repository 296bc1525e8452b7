/*
 * Plays the family battles from the player's side against a simulated server, from choosing a
 * rival to the letter that pays the reward. Each test starts on a Monday evening with a new game,
 * skips to the phase of the week that it needs, taps through the real pages and then compares what
 * they show with the server's state. Tests steer the server by replacing `misbehave`, by fixing
 * its random numbers or by editing its world directly. The helpers build on one another: a fight
 * is opened from the battle tab, which is opened from the family's page once waiting letters are
 * closed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { ALL_DOGS_BEATEN } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Wardrobe } from '#dogs/clothes/Wardrobe';
import type { Button, Image, Node, RowOf } from '#engine';
import { tap } from '#engine/input/testing';
import { ResManager } from '#res/ResManager';
import { findView } from '#scene/view/openView';
import { neighboursOf } from '#server/neighbours/index';
import { DAY, HOUR, MINUTE } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import type { TestPlayer } from '#testing/TestPlayer';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { FamilyOptionType, FamilyPost } from '../enums';
import { MainFamilyView } from '../main/MainFamilyView';
import { FamilyMgr } from '../model/FamilyMgr';
import { sendReqPlayerFamilyData } from '../model/membership';
import { FamilyDetailView } from './detail/FamilyDetailView';
import { FamilyPetFightView } from './fight/FamilyPetFightView';
import { FightPetBox } from './fight/FightPetBox';
import { canFightContinue, nextAttacker } from './fight/fitness';
import { checkBattle } from './notice/checkBattle';
import { UnionBattleTipsView } from './notice/UnionBattleTipsView';
import { FamilyRankView } from './rank/FamilyRankView';
import { FamilyBattleResultView } from './result/FamilyBattleResultView';
import { lockedFloors, sharePercent } from './rules';
import { FamilyBattleView } from './tab/FamilyBattleView';
import type {
  FamilyPkChooseItem,
  FamilyPkFightPet,
  FamilyPkMemberInfo,
  S2CFamilyPkAttack,
  S2CFamilyPkPreFight,
} from './wire';

type Floor = RowOf<FamilyBattleView['battleMemberList']>;

let game: TestGame;
/** From the test's start, a Monday at 20:00, to Tuesday. */
const TUESDAY = 5 * HOUR;
/**
 * Five days after Monday 20:00 is Saturday 20:00, and 18 more hours make it Sunday 14:00, when the
 * tests expect a peak battle.
 */
const SUNDAY = 5 * DAY + 18 * HOUR;

beforeEach(async () => {
  game = await testGame({ star: 120, coin: 1_000_000 }, { neighbours: true });
  // Six dogs of three kinds: `i % 3` gives the types 1001, 1002 and 1003, twice each.
  giveDogs(game, ...Array.from({ length: 6 }, (_, i) => ({ type: `100${1 + (i % 3)}`, evaluate: 10 })));
  game.ask('family/create_family', {
    name: 'Kennel',
    announcement: '',
    join_condition: { star: 0, filter: 0 },
    contact_statement: '',
  });
  // The family was created by a bare request, so the client's own model has to fetch it before a
  // page can show it.
  sendReqPlayerFamilyData();
  game.advance(1000);
});

function openTab(): FamilyBattleView {
  FamilyMgr.getInstance().openFamilyPanel();
  game.advance(1500);
  const main = findView(MainFamilyView)!;
  // A letter opens on a layer above the page, so it has to go before the tab is tapped.
  closeLetters();
  tap(main.tagBattle);
  game.advance(1500);
  return main.boxBattle.children.find((child) => child instanceof FamilyBattleView)!;
}

/** Closes the letters about earlier battles. */
function closeLetters(): void {
  // Closing a letter claims its reward, and closing the reward page asks for the next letter. Both
  // loops therefore look again after each close, until neither page is left.
  for (let letter = findView(FamilyBattleResultView); letter; letter = findView(FamilyBattleResultView)) {
    letter.closeView();
    game.advance(2000);
    for (let page = findView(CommonGetAwardView); page; page = findView(CommonGetAwardView)) {
      page.closeView();
      game.advance(2000);
    }
  }
}

/** Has letters come when the page that asks for them is already open. */
function delayLetters(): void {
  // Returning undefined lets the other requests through as usual. This replaces whatever
  // `misbehave` was set before.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'battle_result' ? { kind: 'delayReply', ms: 2000 } : undefined;
}

/** Taps the first dog on the ground floor. */
function openFight(tab: FamilyBattleView): FamilyPetFightView {
  // The list runs from the top floor down, so its last row is the ground floor.
  const floor = tab.battleMemberList.getCell<Floor>(tab.battleMemberList.array.length - 1)!;
  tap(floor.getChildByName('boxDog').getCell(0)!);
  return game.opened(FamilyPetFightView);
}

/**
 * `boxBlue` holds the player's own dogs, and a card's place here matches the index in
 * `pets.self_pets`. The rival's dogs are in `boxRed`.
 */
const cards = ({ preFightBox }: FamilyPetFightView): FightPetBox[] =>
  preFightBox.getChildByName('boxBlue').children.filter((child) => child instanceof FightPetBox);

/** Makes a second player a member of the family. */
function addBob(post: FamilyPost): TestPlayer {
  const bob = game.as('bob', { star: 60 });
  const { family_id } = game.player;
  bob.player.family_id = family_id;
  const { members } = game.server!.state.world.families[Number(family_id)]!;
  // Bob is written straight into the server's world, without a request to join. His entry copies
  // the first member's, apart from his id and post.
  members.push({ ...members[0]!, user_id: 'bob', post });
  return bob;
}

/**
 * A box counts as shown only if its parent is visible too, since a box can keep its own flag while
 * the part around it is hidden.
 */
const shown = (tab: FamilyBattleView) =>
  (['boxChoosetarget', 'boxGet', 'boxNotget', 'boxPeak', 'doBattleBox'] as const).filter(
    (name) => tab[name].visible && tab[name].parent!.visible,
  );

test('a leader chooses a rival, and the tab follows the battle by itself', () => {
  const tab = openTab();
  expect(shown(tab)).toEqual(['boxChoosetarget']);
  const row = tab.pkList.getCell(1)!;
  // The name is read before the tap, because the list of rivals gives way to `boxGet` once one is
  // chosen.
  const name = (row as Node).getChildByName<Node & { text: string }>('imgName')!.text;
  tap((row as Node).getChildByName('btnChal')!);
  game.advance(1000);
  // The button lies inside a row, and pressing it must not also open the details of that family.
  expect(findView(FamilyDetailView)).toBeNull();
  expect([shown(tab), tab.boxGet.getChildByName('boxTarget').getChildByName('imgName').text]).toEqual([
    ['boxGet'],
    name,
  ]);
  // From Monday 20:00 this passes midnight. The tab isn't touched again, so it has to notice the
  // new phase by itself.
  game.skip(4 * HOUR);
  game.advance(8000);
  expect([shown(tab), tab.mainProgressBox.visible]).toEqual([['doBattleBox'], true]);
});

test('after the fighting, the tab stays as it is until midnight leads to the next battle', () => {
  // Tuesday 01:00 plus 20.5 hours is 21:30, while the fighting still goes on.
  game.skip(TUESDAY + 20.5 * HOUR);
  const tab = openTab();
  let asked = 0;
  // `void` turns the count into undefined, so the server answers normally and the function merely
  // listens.
  game.server!.misbehave = ({ sub_cmd }) => void (sub_cmd === 'pk_status' && asked++);
  const during = (ms: number) => {
    asked = 0;
    game.advance(ms);
    return asked;
  };
  const fighting = during(3 * MINUTE);
  game.skip(0.5 * HOUR);
  game.advance(8000);
  // The array is built from left to right: the boxes are read first, and then three more minutes
  // pass for the count.
  const over = [shown(tab), during(3 * MINUTE)];
  game.skip(2 * HOUR);
  game.advance(8000);
  // During the fighting the status is asked for once a minute, which makes 3. Afterwards nothing
  // is asked until the day changes.
  expect({ fighting, over, next: shown(tab) }).toEqual({
    fighting: 3,
    over: [['doBattleBox'], 0],
    next: ['boxChoosetarget'],
  });
});

test('a choice that another leader has forestalled shows theirs, and one press at a time counts', () => {
  const tab = openTab();
  const [first, second, third] = (tab.pkList.array as FamilyPkChooseItem[]).map(
    ({ family_data }) => family_data,
  );
  const sent: string[] = [];
  game.server!.misbehave = ({ sub_cmd }) => void (sub_cmd === 'choose_family' && sent.push(sub_cmd));
  // Stands in for the other leader: the choice reaches the server without the tab knowing, so the
  // list still offers all three rivals.
  game.ask('family_pk/choose_family', { family_id: third!.family_id });
  for (const i of [0, 1]) tap((tab.pkList.getCell(i) as Node).getChildByName('btnChal')!);
  game.advance(1500);
  // Two requests are counted, the one above and the first tap's. The second tap comes while the
  // first is unanswered and sends nothing. The tab ends up with the third family, although the
  // first was tapped.
  expect({
    rivals: new Set([first, second, third]).size,
    sent: sent.length,
    shown: shown(tab),
    name: tab.boxGet.getChildByName('boxTarget').getChildByName('imgName').text,
  }).toEqual({ rivals: 3, sent: 2, shown: ['boxGet'], name: third!.name });
});

test('the rival that another leader chooses shows at once', () => {
  const tab = openTab();
  const [rival] = tab.pkList.array as FamilyPkChooseItem[];
  // Bob's choice goes through his own connection. The player's tab is neither tapped nor reopened
  // before the check.
  addBob(FamilyPost.VICE_LEADER).request('family_pk/choose_family', rival!.family_data);
  game.advance(1000);
  expect(shown(tab)).toEqual(['boxGet']);
});

test('only leaders can choose, and others see it before they try', () => {
  const bob = addBob(FamilyPost.LEADER);
  const { userId: player_id } = game;
  const { members } = game.server!.state.world.families[Number(game.player.family_id)]!;
  // The player founded the family and is its first entry. The post is lowered before the tab
  // opens, so the button is gray from the start.
  members[0]!.post = FamilyPost.MEMBER;
  const tab = openTab();
  const isGray = () => (tab.pkList.getCell(0) as Node).getChildByName<Button>('btnChal')!.gray;
  expect(isGray()).toBe(true);
  // Unlike the edit above, this is a real request, and the open tab has to react to it.
  bob.request('family/post_member', { player_id, post: FamilyPost.VICE_LEADER });
  game.advance(1000);
  expect(isGray()).toBe(false);
});

test('a battle that ends during a fight ends it with the next blow, and its letter comes afterwards', () => {
  game.skip(TUESDAY);
  const fight = openFight(openTab());
  game.skip(21.5 * HOUR);
  game.advance(8000);
  // It is past 22:30 and the battle is over, but `askForResult` shows no letter while a fight is
  // open. The fight itself stays until the next blow.
  expect([findView(FamilyBattleResultView), fight.destroyed]).toEqual([null, false]);
  tap(fight.btnAttack);
  // Closing the fight asks for the letter again, and this time nothing holds it back.
  game.until(() => findView(FamilyBattleResultView) !== null);
  expect(fight.destroyed).toBe(true);
});

test('the letter also comes while another tab of the family is shown', () => {
  game.skip(TUESDAY);
  // The tab's parent is `boxBattle`, and the parent of that is the family's page.
  tap((openTab().parent!.parent as MainFamilyView).tagChat);
  game.skip(21.5 * HOUR);
  game.until(() => findView(FamilyBattleResultView) !== null);
  expect(findView(MainFamilyView)!.cur_box).toBe('boxChat');
});

test('a dog is stormed by tapping: each duel is shown, a beaten kind pays, and its floor changes', () => {
  game.skip(TUESDAY);
  const tab = openTab();
  const coins = game.player.coin;
  const fight = openFight(tab);
  // The number of duels depends on chance, so the loop goes on until the result shows. The limit
  // of 12 keeps a fight that never ends from hanging the test.
  for (let duels = 0; duels < 12 && !fight.fightResultBox.visible; duels++) {
    tap(fight.btnAttack);
    game.advance(2500);
  }
  expect({ won: fight.fightResultBox.visible, richer: game.player.coin > coins }).toEqual({
    won: true,
    richer: true,
  });
  // A missing animation would only be logged.
  const log = vi.spyOn(console, 'error');
  tap(fight.sureResultBtn);
  game.advance(3000);
  expect(log).not.toHaveBeenCalled();
  expect([findView(FamilyPetFightView), tab.fightResultBox.visible]).toEqual([null, true]);
  // The dog that was tapped belongs to the ground floor's first kind, so that entry must now name
  // the player as the one who beat it.
  const [first] = Object.values((tab.battleMemberList.array as FamilyPkMemberInfo[]).at(-1)!.pet_list);
  expect(first).toMatchObject({ is_died: 1, killer: { player_id: game.userId } });
});

test('an attack that is refused or lost gives the button back with the dogs as they are', () => {
  game.skip(TUESDAY);
  const tab = openTab();
  const fight = openFight(tab);
  const attacks: string[] = [];
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd === 'pk_attack') attacks.push(sub_cmd);
    // Loading the dogs anew is refused as well, so the page has to carry on with those it has.
    return sub_cmd === 'pk_attack' || sub_cmd === 'get_fight_pets' ? { kind: 'refuse' } : undefined;
  };
  for (let i = 0; i < 2; i++) {
    tap(fight.btnAttack);
    game.advance(1000);
  }
  // The second attack can reach the server only if the first refusal has given the button back.
  expect(attacks).toHaveLength(2);
  game.server!.misbehave = () => undefined;
  tap(fight.btnAttack);
  game.advance(2500);
  const { wins, losses } = game.player.family_pk;
  // Exactly one duel is on record: the refused attacks left no trace, and the third tap worked.
  expect(wins + losses).toBe(1);
});

test('a dog that another member beats on its way into the ring falls back into its row', () => {
  const server = game.server!;
  // Each neighbour gets three weak dogs of one kind, so the row is long enough for two to fall
  // with the fight still open.
  for (const player of neighboursOf(server))
    giveDogs({ server, player }, ...Array.from({ length: 3 }, () => ({ type: '1001', evaluate: 3 })));
  const bob = addBob(FamilyPost.MEMBER);
  giveDogs({ server, player: bob.player }, { type: '1001', evaluate: 10 });
  game.skip(TUESDAY);
  const tab = openTab();
  const { player_id } = (tab.battleMemberList.array as FamilyPkMemberInfo[]).at(-1)!.player;
  const fight = openFight(tab);
  const { pets } = fight;
  vi.spyOn(server.random, 'next').mockReturnValue(0);
  const first = pets.attack_pet_index;
  tap(fight.btnAttack);
  // Waits for the index to move, not for a fixed time. At that moment the first rival is beaten
  // and the next is still on its way into the ring.
  game.until(() => pets.attack_pet_index < first);

  // Bob now beats the very dog that is coming in, by requests of his own, while the player's page
  // still takes it for a fit opponent.
  const { type: pet_type, pet_index: player_pet_index } = pets.rivalInPlay!;
  const { self_pets } = bob.request('family_pk/pk_pre_fight', {
    player_id,
    type: pet_type,
  }) as S2CFamilyPkPreFight;
  const args = { user_pet_index: self_pets[0]!.pet_index, player_id, player_pet_index, pet_type };
  expect(bob.request('family_pk/pk_attack', args)).toMatchObject({ success: true });
  tap(fight.btnAttack);
  game.advance(4000);
  const row = fight.preFightBox
    .getChildByName('boxRed')
    .children.filter((card) => card instanceof FightPetBox);
  // The index counts down as rivals fall. If it went from 2 to 0, this would take cards 1 and 2:
  // the one the player beat and the one Bob beat.
  const fallen = row.slice(pets.attack_pet_index + 1, first + 1);
  expect(fallen).toHaveLength(2);
  // The same height as the last card means that a beaten dog is back in the row and not left
  // standing in the ring.
  for (const card of fallen) expect(card).toMatchObject({ visible: true, gray: true, y: row.at(-1)!.y });
});

test('in a peak battle, the last blow leads to the next rival', () => {
  game.skip(SUNDAY);
  game.ask('family_pk/pk_status', {});
  const battle = () => game.server!.state.world.family_battles[Number(game.player.family_id)]!;
  game.server!.state.transact(() => {
    const { floors } = battle();
    const last = floors.at(-1)!.packs[0]!;
    // One dog is left in the whole house: the first of the ground floor's first pack. The others
    // of that pack are removed and the remaining packs get 0 hp, so a single won blow defeats the
    // rival.
    last.dogs.splice(1);
    for (const { packs } of floors)
      for (const pack of packs) if (pack !== last) for (const dog of pack.dogs) dog.hp = 0;
  });
  game.server!.random.chance = () => true;
  const tab = openTab();
  const before = battle().rival;
  const fight = openFight(tab);
  // The change of rival must not bring up a message, so tips are recorded from just before the
  // blow.
  const tips = recordNotifications('SHOW_TIPS');
  tap(fight.btnAttack);
  game.advance(2500);
  tap(fight.sureResultBtn);
  game.advance(4000);
  const success = tab.fightResultBox.getChildByName('success').text;
  expect({ success, tips, isNew: battle().rival !== before }).toEqual({
    success: GameLanguage.getTextById(ALL_DOGS_BEATEN),
    tips: [],
    isNew: true,
  });
  const [floor] = tab.battleMemberList.array as FamilyPkMemberInfo[];
  expect(floor!.player.player_id).toBe(battle().floors[0]!.player_id);
});

test('an open peak battle goes on to the next rival when neighbours have beaten the last', () => {
  game.skip(SUNDAY);
  const tab = openTab();
  const top = () => (tab.battleMemberList.array as FamilyPkMemberInfo[])[0]!.player.player_id;
  const before = top();
  const dogs = tab.battleMemberList.getCell<Floor>(tab.battleMemberList.array.length - 2)!;
  // The scroll position is a witness: if the regular update built the rows anew, it would fall
  // back to 0.
  dogs.getChildByName('boxDog').scrollTo(2);
  // A little over a minute, so that at least one regular status request falls into it.
  game.advance(62_000);
  expect([top(), dogs.getChildByName('boxDog').scrollValue > 0]).toEqual([before, true]);
  const battle = () => game.server!.state.world.family_battles[Number(game.player.family_id)]!;
  game.server!.state.transact(() => {
    // The inner `dogs` are the server's and hide the list cell of the same name above.
    for (const { packs } of battle().floors) for (const { dogs } of packs) for (const dog of dogs) dog.hp = 0;
  });
  game.advance(62_000);
  expect(top()).not.toBe(before);
  expect(top()).toBe(battle().floors[0]!.player_id);
});

test('a fight stays closed if the player has left the family meanwhile', () => {
  game.skip(TUESDAY);
  const tab = openTab();
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'pk_pre_fight' ? { kind: 'delayReply', ms: 1000 } : undefined;
  const floor = tab.battleMemberList.getCell<Floor>(tab.battleMemberList.array.length - 1)!;
  tap(floor.getChildByName('boxDog').getCell(0)!);
  // The page is left while the reply is still a second away. When it comes, it must not open a
  // fight.
  tap(findView(MainFamilyView)!.btn_back);
  game.advance(3000);
  expect(findView(FamilyPetFightView)).toBeNull();
});

test('a duel shows on the dog that was sent, also if the player chooses another meanwhile', () => {
  game.skip(TUESDAY);
  const fight = openFight(openTab());
  // With each chance denied, the player's dog loses its duel and turns gray, which marks the dog
  // that was really sent.
  game.server!.random.chance = () => false;
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'pk_attack' ? { kind: 'delayReply', ms: 500 } : undefined;
  const { pets } = fight;
  const sent = pets.focus_pet_index;
  const other = pets.self_pets.findIndex((_, i) => i !== sent);
  tap(fight.btnAttack);
  // The reply takes 500 ms, so after 200 ms the attack is still under way when the other dog is
  // tapped.
  game.advance(200);
  tap(cards(fight)[other]!);
  expect(pets.focus_pet_index).toBe(other);
  game.advance(3000);
  // Collects the places of the gray cards. Only the dog that was sent may be among them, although
  // the focus has moved on.
  expect(cards(fight).flatMap((card, i) => (card.gray ? i : []))).toEqual([sent]);
  tap(fight.btnAttack);
  game.advance(3000);
  expect(game.player.family_pk.losses).toBe(2);
});

test('a reward shows even if the player leaves during the blow that has won it', () => {
  game.skip(TUESDAY);
  const fight = openFight(openTab());
  game.server!.random.chance = () => true;
  tap(fight.btnAttack);
  // The server books the win before the page has played the blow, so the player leaves in the
  // middle of the animation.
  game.until(() => game.player.family_pk.wins === 1);
  game.advance(200);
  // Recording starts after the blow was struck, so the one award counted here is given out on
  // leaving.
  const awards = recordNotifications('COMMON_GET_AWARD');
  tap(fight.btnBack);
  expect(awards).toHaveLength(1);
});

test('what a beaten dog brings stops counting up when the player leaves', () => {
  game.skip(TUESDAY);
  const tab = openTab();
  game.server!.state.transact(() => {
    const { dogs } =
      game.server!.state.world.family_battles[Number(game.player.family_id)]!.floors.at(-1)!.packs[0]!;
    // A second dog keeps the fight open after the first win, so that `boxSuccess` appears between
    // two duels.
    dogs.push({ ...dogs[0]! });
  });
  const fight = openFight(tab);
  game.server!.random.chance = () => true;
  tap(fight.btnAttack);
  game.until(() => fight.preFightBox.getChildByName('boxSuccess').visible);
  game.advance(100);
  fight.destroy();
  // The page was destroyed 100 ms into the count. A counter still running would reach for its
  // destroyed labels during this second.
  game.advance(1000);
  expect(findView(FamilyPetFightView)).toBeNull();
});

test('the letter comes when the family is opened, and pays when it is closed', () => {
  // Wednesday 01:00: the battle of Tuesday is over and its letter is waiting.
  game.skip(DAY + TUESDAY);
  FamilyMgr.getInstance().openFamilyPanel();
  game.until(() => findView(FamilyBattleResultView) !== null);
  const letter = findView(FamilyBattleResultView)!;
  game.advance(800);
  tap(letter.blackBg);
  game.advance(800);
  // Read after the tap on the background, so the gain measured below belongs to the button that
  // closes the letter.
  const coins = game.player.coin;
  tap(letter.btnOk);
  game.until(() => findView(CommonGetAwardView) !== null);
  expect(game.player.coin).toBeGreaterThan(coins);
});

test('the letter also comes to somebody who has left the family after a fight', () => {
  game.skip(TUESDAY);
  const fight = openFight(openTab());
  tap(fight.btnAttack);
  game.advance(2500);
  game.ask('family/leave_family', {});
  sendReqPlayerFamilyData();
  game.advance(3000);
  game.skip(21 * HOUR);
  game.advance(3000);
  // It is past 22:00 and the battle has ended, but without a page of the family nothing has asked
  // for the letter yet.
  expect([findView(MainFamilyView), findView(FamilyBattleResultView)]).toEqual([null, null]);
  delayLetters();
  // Without a family this leads to the page for joining one. The reply comes 2 seconds later, so
  // the letter has to open over a page that is already there.
  FamilyMgr.getInstance().openFamilyPanel();
  game.until(() => findView(FamilyBattleResultView) !== null);
});

test('a letter that comes late waits until the player has left the page that they have gone on to', () => {
  game.skip(DAY + TUESDAY);
  delayLetters();
  FamilyMgr.getInstance().openFamilyPanel();
  game.opened(MainFamilyView).closeView();
  notify('SHOW_FAMILY_RANK');
  const other = game.opened(FamilyRankView);
  // Longer than the delay of 2 seconds: the letter has arrived by now and been put in the queue,
  // because the ranking is open.
  game.advance(3000);
  expect(findView(FamilyBattleResultView)).toBeNull();
  other.closeView();
  // When its turn comes, the queue asks the server again instead of showing the old reply, so the
  // delay applies a second time.
  game.until(() => findView(FamilyBattleResultView) !== null);
});

test('a fight closes when the player is expelled', () => {
  game.skip(TUESDAY);
  openFight(openTab());
  const option_type = FamilyOptionType.REMOVE;
  game.server!.push(game.userId, 'family/sync_family', { option_type, family_data: {} });
  game.advance(1500);
  expect([findView(FamilyPetFightView), findView(MainFamilyView)]).toEqual([null, null]);
});

test('the home announces a battle once a day, and goes on', () => {
  game.skip(TUESDAY);
  const ended: number[] = [];
  // `checkBattle` has to call back both times, or whatever follows it at home would stop. The
  // notice itself appears just the first time.
  for (let i = 0; i < 2; i++) {
    checkBattle(() => ended.push(i));
    game.advance(1500);
  }
  const notice = findView(UnionBattleTipsView)!;
  tap(notice.btnDone);
  game.advance(2500);
  expect([ended, findView(MainFamilyView)?.cur_box, findView(UnionBattleTipsView)]).toEqual([
    [0, 1],
    'boxBattle',
    null,
  ]);
});

test('a family’s badge opens its members with their dogs, in the images that the page has loaded', () => {
  const tab = openTab();
  const wardrobe = Wardrobe.getInstance();
  const head = wardrobe.getPetHeadIcon('1001');
  // From here on the wardrobe names another image than when the tab was opened. The details must
  // still show the one in `head`.
  vi.spyOn(wardrobe, 'getPetHeadIcon').mockReturnValue(head.replace('commonDog', 'petBreed'));
  tap(tab.boxMine.getChildByName('imgLevel'));
  game.advance(1500);
  const detail = findView(FamilyDetailView)!;
  expect(detail.boxTitle.getChildByName('xiaoqu').text).toBe('Kennel');
  const member = detail.memberList.getCell<RowOf<typeof detail.memberList>>(0)!;
  const dog = member.getChildByName('listDog').getCell<Node>(0)!.getChildByName<Image>('imgDog')!;
  expect(dog.skin).toBe(ResManager.getResDir(head));
});

// Floors are listed from the top, so index 6 is the ground floor. In groups of 3 counted from
// below, floors 4 to 6 are open first. Once they are beaten, 1 to 3 open and 0 stays locked. A
// group size of 0 locks nothing.
test.each([
  ['the ground floors stand', [false, false, false, false, false, false, false], 3, [1, 1, 1, 1, 0, 0, 0]],
  ['they are beaten', [false, false, false, false, true, true, true], 3, [1, 0, 0, 0, 0, 0, 0]],
  ['floors have no groups', [false, false], 0, [0, 0]],
])('floors are locked while those below stand: %s', (_, beaten, perGroup, locked) => {
  expect(lockedFloors(beaten, perGroup).map(Number)).toEqual(locked);
});

test('shares are written without rounding errors', () => {
  // In floating point, 0.57 * 100 gives 56.99999999999999, which must not reach the label.
  expect([0.57, 0.1234, 1, 0].map(sharePercent)).toEqual(['57%', '12.34%', '100%', '0%']);
});

test('the next attacker shares the rival’s trait, or is the last that can fight', () => {
  const dog = (hp: number, tag = 1) => ({ hp, tag }) as FamilyPkFightPet;
  const rival = dog(100, 5);
  // The rival's trait is 5. In the first row, dog 1 shares it. In the second none does, and dog 2
  // with 19 hp is too weak, so dog 1 is the last fit one. If none can fight, the answer is 0.
  expect([
    nextAttacker([dog(100), dog(100, 5), dog(100)], rival),
    nextAttacker([dog(100), dog(100), dog(19)], rival),
    nextAttacker([dog(0)], rival),
  ]).toEqual([1, 1, 0]);
  // The limit lies just above 20 hp: a dog with exactly 20 can't go on, one with 21 can.
  expect([canFightContinue([dog(20)], [rival]), canFightContinue([dog(21)], [rival])]).toEqual([false, true]);
});

test('what another member beats shows in the open house, and raises the progress', () => {
  game.skip(TUESDAY);
  const tab = openTab();
  const server = game.server!;
  const bob = addBob(FamilyPost.MEMBER);
  giveDogs(
    { server, player: bob.player },
    ...[1, 2, 3, 4, 5].map((kind) => ({ type: `100${kind}`, evaluate: 10 })),
  );

  const ground = () => (tab.battleMemberList.array as FamilyPkMemberInfo[]).at(-1)!;
  const { player_id } = ground().player;
  const pet_type = Object.keys(ground().pet_list)[0]!;
  const before = tab.boxProgress.targetProgressShowNum;
  vi.spyOn(server.random, 'next').mockReturnValue(0);
  // Each round asks for the fight anew, because the previous blow may have beaten a dog on either
  // side. The big reward comes with the blow that beats the last dog of the kind, which ends the
  // loop.
  for (let isBeaten = false; !isBeaten; ) {
    const fight = bob.request('family_pk/pk_pre_fight', { player_id, type: pet_type }) as S2CFamilyPkPreFight;
    const blow = bob.request('family_pk/pk_attack', {
      user_pet_index: fight.self_pets[0]!.pet_index,
      player_id,
      player_pet_index: fight.other_pets.find(({ hp }) => hp > 0)!.pet_index,
      pet_type,
    }) as S2CFamilyPkAttack;
    isBeaten = blow.big_reward_list.length > 0;
  }
  // Bob's client would send this after a fight. It makes the server tell the other members, and
  // the open tab takes up the change.
  bob.request('family_pk/notify_member_info', { player_id });
  game.advance(2000);
  expect(ground().pet_list[pet_type]).toMatchObject({ is_died: 1, killer: { player_id: 'bob' } });
  expect(tab.boxProgress.targetProgressShowNum).toBeGreaterThan(before);
});
