/*
 * Plays through the dog cards the way a player meets them, from the tap or notification that opens
 * one to its effect. Dogs are placed in the server's player, and results are read from the views,
 * from collected notifications and from game.player. The helpers advance the game's time after a
 * tap, so the waits in milliseconds decide how far an animation or a reply has come. Each test
 * starts from a new yard whose one adult, food and coins return in the expected numbers.
 */
import { beforeEach, expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import type { Label, Node } from '#engine';
import { tap, type } from '#engine/input/testing';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { kindBox, testYard, yardHub } from '#testing/testYard';
import { PetManager } from '../model/PetManager';
import { PlayerPetData } from '../model/PlayerPetData';
import { PetAdultInfoView } from './adult/PetAdultInfoView';
import { PetTypeListView } from './kindList/PetTypeListView';
import { PetBreedNameView } from './naming/PetBreedNameView';
import { PetBreedInfoView } from './puppy/PetBreedInfoView';
import { PetSellView } from './sale/PetSellView';
import { traitTiles } from './traitTiles';
import { PetBreedCharInfoView } from './worth/PetBreedCharInfoView';

let game: TestGame;
let tips: ReturnType<typeof intercept>;

beforeEach(async () => {
  // This adult of kind 1003 is the extra dog wherever a test counts the kennel. The 30 dog food
  // leaves 20 after a first raise, which costs 10, and exactly covers a fifth one.
  game = await testYard([{ type: '1003', evaluate: 1 }], { dogfood_cnt: 30, coin: 0 });
  // Assigned anew for each test, so lastTip can't see a tip from an earlier one.
  tips = intercept('SHOW_TIPS');
});

/**
 * Returns the kennel's own copies, after a second in which it learns of the new dogs. The filter
 * goes by kind alone, so earlier dogs of the same kind come back too, and the order is the
 * kennel's.
 */
function own(...sketches: DogSketch[]): PlayerPetData[] {
  giveDogs(game, ...sketches);
  game.advance(1000);
  return PetManager.getInstance()
    .getPetListInProxy()
    .filter((dog) => sketches.some(({ type }) => type === dog.getPetType()));
}

/**
 * Expects the page to be open within half a second. The assertion hides a null, so tests that
 * expect a closed page call findView themselves.
 */
function opened<V extends BaseUIView>(Page: PageClass<V>): V {
  game.advance(500);
  return findView(Page)!;
}

function press(node: Node, wait = 500): void {
  tap(node);
  game.advance(wait);
}

/**
 * The given fields win over the defaults. The first bed holds this puppy because the yard starts
 * without any. A race_ratio of 7550 means 75.5 percent, which the card shows as 75%.
 */
function puppyCard(fields: Partial<DogSketch>): PetBreedInfoView {
  own({ type: '1002', race_ratio: 7550, ...fields });
  tap(yardHub().puppies.beds[0]!.boxPuppy);
  return opened(PetBreedInfoView);
}

function adultCard(dog: PlayerPetData): PetAdultInfoView {
  notify('SHOW_ADULT_PET_INFO', dog);
  return opened(PetAdultInfoView);
}

/** The dog that was given last, as the server has it. */
const newestDog = () => game.player.dogs.at(-1)!;
const lastTip = () => (tips.at(-1)?.[1] as { text: string } | undefined)?.text;

test('a raise spins the wheel to the raised trait, and the button then counts down', () => {
  const card = puppyCard({});
  expect([card.textNum.text, card.boxPb.getChildByName('labPer').text]).toEqual(['30/10', '75%']);
  press(card.btnOdds, 4000);
  const dog = newestDog();
  const raised = dog.char.findIndex(({ level }) => level === 2);
  // The traits lie a quarter turn apart. If the one at index 1 was raised, the wheel must stop at
  // 270 degrees, since 270 + 90 makes a full turn.
  expect((card.wheel.rotation + 90 * raised) % 360).toBe(0);
  expect(traitTiles(card.part2).map((tile) => tile.priceNum)).toEqual(dog.char.map(({ value }) => value));
  expect([card.part3.priceNum, card.textNum.text, card.part5.getChildByName('num').text]).toEqual([
    dog.price,
    '20/15',
    '1/5',
  ]);
  // The seconds stay open, as they depend on how much of the wait has already run off.
  expect(card.btnOdds.label).toMatch(/^07:59/);
});

test('the fifth raise can’t be interrupted, reveals the grade, and then pays for it', () => {
  const card = puppyCard({ upgrade_times: 4 });
  const sent = intercept('COMMON_GET_AWARD', 'Event_PetBreedInfoView_Close');
  // The wait ends while the raise is still playing, so the next two taps fall into it. Neither may
  // close the card or pay again: there is no tip and no notification, and the food goes from 30 to
  // 0 once.
  press(card.btnOdds, 2700);
  tap(card.btnBack);
  press(card.btnOdds, 6000);
  expect(card.score.skin).toBe(`game/dogGrades/grade_${newestDog().evaluate}.png`);
  expect([tips, sent, game.player.dogfood_cnt]).toEqual([[], [], 0]);
  press(card.btnOk, 1000);
  // Neither was sent before the tap on OK, and the award has to come ahead of the closing.
  expect(sent.map(([name]) => name)).toEqual(['COMMON_GET_AWARD', 'Event_PetBreedInfoView_Close']);
  expect(PetManager.getInstance().getAdultDogList()).toEqual({ 1002: [1], 1003: [1] });
});

test('the discounted cost decides whether a raise is sent, and a refusal gives the button back', () => {
  // Too little for the full cost of 30, but just enough with 10 percent off, as 30 × 0.9 = 27.
  game.player.dogfood_cnt = 27;
  notify('REQ_SYNC_BASIC_INFO');
  const card = puppyCard({ upgrade_times: 4 });
  const offered = recordNotifications('BREED_PET_GET_SHARE_DOGFOOD', 'SHOW_UPGRADE_RESULT');
  press(card.btnOdds, 1100);
  expect([card.earnFoodBox.visible, card.normalNum.text]).toEqual([true, '今日已获帮助 0/5']);
  press(card.unlockBtn);
  expect(card.earnFoodBox.visible).toBe(false);

  // Only the client hears of the discount here. The raise is therefore sent, and the server
  // refuses it with a tip; the one recorded offer is still that of the first press.
  notify('UPDATE_BREED_PET_DISCOUNT', { prop_type: 'breed_pet_discount', prop_val: 10 });
  expect([card.textNum.text, card.textNumNew.text]).toEqual(['27/30', '27/27']);
  press(card.btnOdds, 1100);
  expect([tips.length, offered.length]).toEqual([1, 1]);
  // Now the server's player has the discount as well, so the same button must work again and take
  // the remaining 27. The expiry is in seconds, a minute from now.
  game.player.timed_buffs = [{ sub_id: 13010301, expire_date: Now() / 1000 + 60 }];
  press(card.btnOdds);
  expect([offered.at(-1)![0], game.player.dogfood_cnt]).toEqual(['SHOW_UPGRADE_RESULT', 0]);
});

test('a reveal raises every trait to its level; a second one replaces it instead of interleaving', () => {
  const [first, second] = own({ type: '1001', evaluate: 9 }, { type: '1007', evaluate: 1 });
  const sounds = recordNotifications('PLAY_EFFECT');
  notify('SHOW_SHOP_PET', first!);
  // Long enough for the first reveal to be under way when the second one starts.
  game.advance(2400);
  notify('SHOW_BREED_PET', second!);
  const card = opened(PetBreedInfoView);
  game.advance(7000);
  const { char, price } = second!.breedInfo;
  expect(
    traitTiles(card.part2)
      .slice(0, 3)
      .map((tile) => tile.priceNum),
  ).toEqual(char.map(({ value }) => value));
  expect([card.finalWorth.priceNum, card.listOdds.width, card.btnBack.visible]).toEqual([price, 492, false]);
  // The recording began before the first reveal, so a single drumroll and stamp show that the
  // first one's remaining steps never ran.
  expect(sounds.map(([, name]) => name).filter((name) => String(name).startsWith('ui_grade'))).toEqual([
    'ui_grade_drumroll',
    'ui_grade_stamp',
  ]);
  press(card.btnOk, 1000);
  expect(card.destroyed).toBe(true);
});

test('the worth bar hides passed grades, and marks the current and the next one', () => {
  const { part3 } = puppyCard({});
  // A worth of 40,000 lies in grade 4 here: the mark of grade 3 is hidden, 4 is the current one, 5
  // the next, and 6 stays faint.
  part3.setData(40_000, false, 420_000);
  const marks = [3, 4, 5, 6].map(
    (grade) => part3.getChildByName('pricePb').getChildByName(`evaluateBox${grade}`)!,
  );
  // Reduces a mark to one value: hidden, the name of its visible child, or its alpha if neither
  // child shows.
  const look = (mark: Node) =>
    mark.visible
      ? (['now', 'next'].find((name) => mark.getChildByName(name)!.visible) ?? mark.alpha)
      : 'hidden';
  expect([marks.map(look), part3.getChildByName('labValue01').text]).toEqual([
    ['hidden', 'now', 'next', 0.4],
    'a40,000',
  ]);
});

test('an adult’s card says at how many stars accessories and toys open', () => {
  const [dog] = own({ type: '1004', evaluate: 7 });
  const { listAcc } = adultCard(dog!);
  const why = [0, 1].map((i) => (listAcc.getCell(i)!.getChildByName('labProgress') as Label).text);
  // Both cells give the same number, since updateAccList asks for the stars of dog_accessory
  // whatever the kind.
  expect(why).toEqual(['170颗星解锁', '170颗星解锁']);
});

test('an open card catches up with a kennel that was loaded again after a missed reply', () => {
  const reload = () => {
    notify('RESYNC_PLAYER');
    game.advance(500);
  };
  const [dog] = own({ type: '1004', evaluate: 7 });
  const adult = adultCard(dog!);
  // Written straight into the server's record, which tells the client nothing, so the card can
  // learn of it only from the reload.
  newestDog().level = 3;
  reload();
  expect(adult.btnPetLevel.label).toBe('Lv.3');
  press(adult.btnBack, 1000);

  const puppy = puppyCard({ upgrade_times: 3, last_upgrade_time: 0 });
  const raised = () => puppy.part5.getChildByName('num').text;
  newestDog().upgrade_times = 4;
  reload();
  expect([raised(), puppy.isOpen]).toEqual(['4/5', true]);
  // With the fifth raise and a grade the puppy has grown up, so its card closes. The fourth raise
  // just before left it open.
  Object.assign(newestDog(), { upgrade_times: 5, evaluate: 2 });
  reload();
  expect(puppy.isOpen).toBe(false);
});

test('an adult is sold from its kind list, once even if the reply is lost, but never the last one', () => {
  // Two dogs of one kind, so that one may be sold and the other is then the last.
  const dogs = own(
    { type: '1004', evaluate: 4, name: 'Eldest' },
    { type: '1004', evaluate: 7, name: 'Best' },
  );
  tap(kindBox('1004').touch);
  const list = opened(PetTypeListView);
  // Looked up at each call, because the first cell shows another dog after the sale.
  const infoButton = () => list.petList.getCell(0)!.getChildByName('btnInfo')!;
  // The dog of grade 7 comes before that of grade 4, so the first cell is the better dog, which is
  // sold below.
  expect([list.labBest.text, ...list.petList.array]).toEqual(['Eldest', dogs[1], dogs[0], 0, 0, 120, 220]);
  tap(infoButton());
  tap(opened(PetAdultInfoView).btnSell);
  const dialog = opened(PetSellView);
  // The server carries out the sale but its reply is lost. The ten seconds below give the client
  // time to recover, and the coins, which started at 0, show that the dog was paid for once.
  game.server!.misbehave = inTurn({ kind: 'cutAfter' });
  press(dialog.btnOk, 10_000);
  expect([game.player.coin, findView(PetAdultInfoView), list.num.text]).toEqual([
    // A grade A dog.
    9000,
    null,
    '数量 1/4',
  ]);
  // The remaining dog is the last of its kind, so the sell button gives a tip and opens no dialog.
  tap(infoButton());
  press(opened(PetAdultInfoView).btnSell);
  expect([lastTip(), findView(PetSellView)]).toEqual(['每个品种至少要留一只成犬哦', null]);
});

test('a dog that is being sold can’t be taken to mate', () => {
  const sent = intercept('SHOW_PET_MATING_VIEW');
  const card = adultCard(own({ type: '1004', evaluate: 4 }, { type: '1004', evaluate: 5 })[0]!);
  press(card.btnSell);
  // The reply is held for two seconds, so the tap on the mating button falls into a sale under
  // way. Three seconds later the card is gone, and two of the three dogs are left.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 2000 });
  press(opened(PetSellView).btnOk);
  press(card.btnBreed, 3000);
  expect([sent, findView(PetAdultInfoView), game.player.dogs.length]).toEqual([[], null, 2]);
});

test('a resting dog offers to skip its rest; a rested one goes to mate, unless the puppy beds are full', () => {
  const sent = intercept('SHOW_PET_SKIP_MATE_CD_VIEW', 'SHOW_PET_MATING_VIEW');
  // When the card opens, 1.5 seconds have been advanced, which makes 597.5 seconds since mating,
  // and the dog still rests. The four seconds after the tap bring it to 601.5, and it is ready.
  const [dog] = own({ type: '1001', evaluate: 1, last_mate_time: Now() / 1000 - 596 });
  const card = adultCard(dog!);
  expect([card.time.visible, card.btnBreed.label]).toEqual([true, '休息中']);
  press(card.btnBreed, 4000);
  expect([card.time.visible, card.btnBreed.label]).toEqual([false, '配对']);
  press(card.btnBreed);
  expect(sent).toMatchObject([
    ['SHOW_PET_SKIP_MATE_CD_VIEW', { costInfo: { dogfood: 10, gem: 2 } }],
    ['SHOW_PET_MATING_VIEW', dog],
  ]);
  // Four puppies take all the beds. The count of sent notifications then stays at 2, as neither
  // view is asked for.
  own(...Array(4).fill({ type: '1002' }));
  press(adultCard(dog!).btnBreed);
  expect([sent.length, lastTip()]).toEqual([2, '幼犬窝住满啦，先把幼犬养大吧']);
});

test('only the owner gets the controls, and an own dog never refills another player’s card', () => {
  const [dog] = own({ type: '1001', evaluate: 4 });
  const card = adultCard(dog!);
  press(card.btnAccept);
  expect([card.btnAccept.selected, newestDog().accept_mate, card.btnApplication.visible]).toEqual([
    false,
    0,
    false,
  ]);
  // Rex is of the same kind as the own dog and goes into the card that is already open. The update
  // of the own dog that follows must leave him there.
  const [breedInfo] = giveDogs(game.as('bob'), { type: '1001', evaluate: 2, name: 'Rex' });
  notify('SHOW_ADULT_PET_INFO', { ownerId: 'bob', breedInfo: breedInfo! });
  PetManager.getInstance().updatePlayerPetBreedData(dog!.breedInfo);
  expect([card.labName.text, card.btnSell.visible, card.btnApplication.visible]).toEqual([
    'Rex',
    false,
    true,
  ]);
  // As a pair, the body brings its own layer, and the empty ownerId stands for a dog without an
  // owner.
  notify('SHOW_ADULT_PET_INFO', [{ ownerId: '', breedInfo: breedInfo! }, 77]);
  expect([card.btnApplication.visible, card.zOrder]).toEqual([false, 77]);
});

test('the lending switch on an old copy of a dog keeps the kennel’s record, whatever its name looks like', () => {
  const [dog] = own({ type: '1001', evaluate: 4, name: 'null' });
  // The card gets a copy with an outdated name. The switch must change accept_mate in the kennel's
  // record and leave the name there alone, which is the word null as ordinary text.
  const card = adultCard(new PlayerPetData(dog!.ownerId, { ...dog!.breedInfo, name: 'Old' }));
  press(card.btnAccept);
  expect(PetManager.getInstance().getPlayerPetData('1001', 1)!.breedInfo).toMatchObject({
    name: 'null',
    accept_mate: 0,
  });
  expect(card.btnAccept.selected).toBe(false);
});

test('a name has 1 to 14 units, and the card shows it once it is accepted', () => {
  const card = adultCard(own({ type: '1001', evaluate: 4 })[0]!);
  tap(card.btnName);
  const dialog = opened(PetBreedNameView);
  // A Chinese character counts as two units and a Latin letter as one: six characters and abc make
  // 15, which is too long, while ab makes 14 and just fits.
  const results = ['', '一二三四五六abc', '一二三四五六ab'].map((name) => {
    type(dialog.input, name);
    press(dialog.btnOk);
    // A refused name leaves the dialog open for the next try, so its result is the tip. An
    // accepted one closes it, and the card's label is read instead.
    return dialog.destroyed ? card.labName.text : lastTip();
  });
  expect(results).toEqual(['请先输入名字', '名字太长啦', '一二三四五六ab']);
  expect(newestDog().name).toBe('一二三四五六ab');
});

test('a trait and the whole worth are explained', () => {
  const char = [
    { type: '1', level: 2 },
    { type: '9', level: 5 },
  ];
  const card = adultCard(own({ type: '1001', evaluate: 4, char, race_ratio: 10_000 })[0]!);
  const adds = (line: Node) => line.getChildByName<Label>('adds')!.text;
  tap(card.part2.getChildByName('btnOdds01'));
  const trait = opened(PetBreedCharInfoView);
  // The first trait multiplies the base worth: 10,000 × 6 = 60,000.
  expect([trait.labValue01.text, adds(trait.boxLevel), trait.part3.priceNum]).toEqual([
    '基础身价 10,000',
    '6倍',
    60_000,
  ]);
  // Closed first, because the second explanation uses the same page class, by which opened looks
  // it up.
  press(trait.btnOk);
  tap(card.btnPrice);
  const worth = opened(PetBreedCharInfoView);
  expect([adds(worth.boxAtt01), adds(worth.boxAtt02), worth.boxAtt03.visible]).toEqual([
    '58,000',
    '5.00倍',
    false,
  ]);
});
