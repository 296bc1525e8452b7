/*
 * Plays the bakery from the tap on the board to the finished donut, and checks the server's rules
 * and the judging of drawings on their own. `enter` starts a game, walks into the bakery and
 * returns its two pages; tests that need no bakery start a game directly. Each test that needs a
 * game puts its own in the shared `game`, and moves its time on with `advance`, `until` and
 * `skip`. Many checks compare what the client shows with `game.player`, the state on the server's
 * side.
 */
import { afterEach, expect, test } from 'vitest';
import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Button, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { MainControlView } from '#hud/widgets';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { shown } from '#testing/entryOn';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { MessageBoxUI } from '#ui/message/MessageBoxUI';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { DonutCollectionView } from './DonutCollectionView';
import { DonutRewardView } from './DonutRewardView';
import type { DonutScene } from './DonutScene';
import { type DonutEntry, donuts } from './donuts';
import { costOf, MAX_NUMBERS, roundness } from './rules';
import { drawRing } from './testing';

/**
 * The 18 kinds of the collection are numbered from 30001 to 30018.
 */
const [STRAWBERRY, MATCHA, HONEY, GALAXY] = [30001, 30002, 30011, 30017];
/**
 * Two donuts in all but none today, so the next one is charged at the first price.
 */
const made = { day: 0, today: 0, total: 2, unpicked: [] };

let game: TestGame;
// Views left on the stage could otherwise be found by the next test.
afterEach(() => stage.destroyChildren());

const sceneType = () => getRunningScene()?.sceneType;

/** Enters the bakery by the button beside the board. */
async function enter(state: Partial<PlayerState> = {}, board: 'classic' | 'levels' = 'classic') {
  // `state` is spread last, so a test can override the defaults. 35 inspiration pays for two
  // donuts, at 10 and 20, and leaves 5, too little for the third at 30.
  game = await testGame({ star: 60, inspiration: 35, ...state }, { board });
  game.advance(1500);
  const bar = getRunningScene()!.views.find((view) => view instanceof MainControlView)!;
  tap(bar.btnMakingDonut);
  game.until(() => sceneType() === SceneEnum.DONUT_SCENE);
  const scene = getRunningScene() as DonutScene;
  // The scene sets this page after the making page, so both exist once it does.
  game.until(() => scene.donutDrawing !== null);
  game.advance(1000);
  return { making: scene.donutMaking!, drawing: scene.donutDrawing! };
}

// Runs on both boards, because the back button has to lead to a different scene on each.
test.each(['classic', 'levels'] as const)('a drawn donut joins the collection (%s board)', async (board) => {
  const { making, drawing } = await enter({}, board);
  expect([making.labelInspiration.text, making.labelSchedule.text]).toEqual(['35/10', '0/18']);
  tap(making.btnMake);
  game.advance(500);
  // This tap finds an empty sheet, and two more follow the ring without a pause. The totals below
  // show that just one donut was made and paid for.
  tap(drawing.btnDoMake);
  drawRing(drawing, 200);
  tap(drawing.btnDoMake);
  tap(drawing.btnDoMake);
  game.until(() => drawing.boxResult.visible);
  game.advance(1500);
  // Which kind comes out is left to chance, so it is found in the bag by its range of numbers.
  const [type] = Object.keys(game.player.bag).filter((item) => Number(item) > 30000 && Number(item) < 31000);
  // 35 less the first price of 10 leaves 25, and the second donut of the day costs 20.
  expect({
    inspiration: game.player.inspiration,
    today: game.player.donuts.today,
    owned: donuts().getDonutInBag(),
    isNew: drawing.boxNew.visible,
    canMakeAnother: drawing.boxMake.visible,
    cost: drawing.labelNum.text,
  }).toEqual({
    inspiration: 25,
    today: 1,
    owned: [{ type: Number(type), amount: 1 }],
    isNew: true,
    canMakeAnother: false,
    cost: '25/20',
  });
  tap(drawing.btnCollection);
  game.advance(1000);
  const collection = findView(DonutCollectionView)!;
  const place = collection.listMyDonut.array.findIndex(
    (donut) => (donut as DonutEntry).type === Number(type),
  );
  // `expect.anything()` rejects null and undefined, so the donut needs a cell in the list, not
  // just an entry in its array.
  expect([collection.labelSchedule.text, collection.listMyDonut.getCell(place)]).toEqual([
    '1/18',
    expect.anything(),
  ]);
  tap(findView(DonutCollectionView)!.btnClose);
  game.advance(1000);
  tap(drawing.btnBack);
  game.advance(1000);
  expect([making.labelHave.text, game.player.star]).toEqual(['1', PlayerProxy.getCurPlayerProxy().bag.star]);
  // On the next day the price falls from 20 back to 10, while the 25 inspiration stays.
  game.skip(DAY);
  game.until(() => making.labelInspiration.text === '25/10');
  tap(making.back);
  game.until(() => sceneType() === (board === 'classic' ? SceneEnum.GAME_SCENE : SceneEnum.NEW_CROWN_SCENE));
});

test('new donuts bring strength too, and the whole collection only a few stars', async () => {
  game = await testGame({ star: 60, strength: 0, inspiration: 10_000 });
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const own = (types: number[]) => bag.addProp(types.map((type) => ({ type, amount: 1 })));
  // These requests go straight to the server and not through the drawing page.
  for (let i = 0; i < 50; i++) game.ask('donut/make_donut', { points: [1, 2, 3, 4] });
  // The client's bag gets one of each item that the server's bag holds, so its progress can be
  // compared with the stars that the server added to the first 60.
  own(Object.keys(game.player.bag).map(Number));
  expect(game.player.star).toBe(60 + donuts().progress().stars);
  // At least 2 strength for each of the 50 donuts, from a start at 0.
  expect(game.player.strength).toBeGreaterThanOrEqual(50 * 2);
  // Adds 30001 to 30018, which completes the collection whatever chance has brought before.
  own(Array.from({ length: 18 }, (_, i) => STRAWBERRY + i));
  expect(donuts().progress()).toEqual({ kinds: 18, all: 18, stars: 5 });
});

test('a known donut brings strength, and the next one is drawn at once while there is inspiration', async () => {
  // The player owns every kind, so the result is a known donut whichever is drawn.
  const all = Object.fromEntries(Array.from({ length: 18 }, (_, i) => [30001 + i, 1]));
  const { making, drawing } = await enter({ bag: all, donuts: made, strength: 5 });
  tap(making.btnMake);
  drawRing(drawing, 200);
  tap(drawing.btnDoMake);
  game.until(() => drawing.boxResult.visible);
  game.advance(1500);
  expect([drawing.boxNew.visible, drawing.imgStrength.visible, game.player.strength > 5]).toEqual([
    false,
    true,
    true,
  ]);
  tap(drawing.btnMake);
  game.advance(1500);
  // The first ring must be gone when the sheet comes back, or its points would be judged with the
  // next drawing.
  expect([drawing.boxDraw.visible, drawing.spCanvas._points]).toEqual([true, []]);
  drawRing(drawing, 100);
  tap(drawing.btnDoMake);
  game.until(() => drawing.boxResult.visible);
  game.advance(1500);
  // 35 less 10 and 20 leaves 5 against a price of 30, so the button on the page beneath has turned
  // gray too.
  expect([game.player.donuts.today, drawing.labelNum.text, making.btnMake.gray]).toEqual([2, '5/30', true]);
  tap(drawing.btnMake);
  game.advance(500);
  // Without enough inspiration the tap brings up a message box, whose button leads to the board.
  const hint = getRunningScene()!.views.find((view) => view instanceof MessageBoxUI)!;
  tap(shown(Button, hint).find(({ childName }) => childName === 'btnConfirm')!);
  game.until(() => sceneType() === SceneEnum.GAME_SCENE);
});

test('a refused drawing stays on the sheet, and a lost one is looked for in the bag', async () => {
  const { making, drawing } = await enter();
  tap(making.btnMake);
  drawRing(drawing, 200);
  // Taken away on the server's side alone, so that the refusal comes from there after the client
  // has sent the drawing.
  game.player.inspiration = 0;
  tap(drawing.btnDoMake);
  game.advance(2000);
  // The sheet has to be back at full opacity with its drawing, ready for another try.
  expect([drawing.boxDraw.visible, drawing.spCanvas.visible, drawing.spCanvas.alpha]).toEqual([
    true,
    true,
    1,
  ]);
  game.player.inspiration = 35;
  // The request is carried out, but its answer does not arrive.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'make_donut' ? { kind: 'loseReply' } : undefined);
  tap(drawing.btnDoMake);
  game.advance(40_000);
  game.server!.misbehave = () => undefined;
  game.advance(5000);
  // One donut and 25 inspiration show that the lost answer did not lead to a second payment, and
  // the label shows that the client has found the donut.
  expect([game.player.donuts.today, game.player.inspiration, making.labelHave.text]).toEqual([1, 25, '1']);
});

test('a donut whose baker has gone back to the board is shown there', async () => {
  const { making, drawing } = await enter();
  tap(making.btnMake);
  drawRing(drawing, 200);
  // Held back for 6 seconds. The baker taps back on both pages within the first 2.5, so the answer
  // comes after they have left.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'make_donut' ? { kind: 'delayReply', ms: 6000 } : undefined;
  tap(drawing.btnDoMake);
  game.advance(1500);
  tap(drawing.btnBack);
  game.advance(1000);
  tap(making.back);
  game.until(() => sceneType() === SceneEnum.GAME_SCENE);
  // No award yet: the one awaited next must come from the late answer and not from the change of
  // scene.
  expect(findView(CommonGetAwardView)).toBeNull();
  game.until(() => findView(CommonGetAwardView) !== null);
  expect(PlayerProxy.getCurPlayerProxy().bag.star).toBe(game.player.star);
});

test('a donut that comes late leaves the next drawing alone, and is shown as a reward with what it brings', async () => {
  const { making, drawing } = await enter();
  const awards = recordNotifications('COMMON_GET_AWARD');
  tap(making.btnMake);
  drawRing(drawing, 200);
  // The three waits before the second ring add up to 3 seconds, so the answer at 4 seconds falls
  // into the new drawing.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'make_donut' ? { kind: 'delayReply', ms: 4000 } : undefined;
  tap(drawing.btnDoMake);
  game.advance(1500);
  tap(drawing.btnBack);
  game.advance(1000);
  tap(making.btnMake);
  game.advance(500);
  drawRing(drawing, 100);
  // Noted before the answer comes; a sheet cleared or redrawn by it would show up as another
  // length.
  const { length } = drawing.spCanvas._points;
  game.until(() => findView(CommonGetAwardView) !== null);
  expect([drawing.boxDraw.visible, drawing.boxResult.visible, drawing.spCanvas._points.length]).toEqual([
    true,
    false,
    length,
  ]);
  const [[, award]] = awards as [[string, { data: { type: number }[] }]];
  expect(award.data.map(({ type }) => type)).toContain(T.STRENGTH);
});

test('a round drawing brings the lowest kind far more rarely than a scribble', async () => {
  game = await testGame({ star: 60, inspiration: 1e6 });
  // Sixty points on a circle of radius 200 about (280, 280), as a flat list of x and y. They are
  // rounded because the server refuses fractions.
  const ring = Array.from({ length: 60 }, (_, i) => {
    const angle = (i / 60) * 2 * Math.PI;
    return [280 + 200 * Math.cos(angle), 280 + 200 * Math.sin(angle)].map(Math.round);
  }).flat();
  // Makes 200 donuts from one drawing and returns the share of level `R` among them.
  const lowest = (points: number[]) => {
    const made = Array.from({ length: 200 }, () => game.ask('donut/make_donut', { points }));
    const types = made.map((reply) => (reply as { donut: { type: number } }).donut.type);
    return types.filter((type) => getDonutInfoConfig()[type]!.iLevel === 'R').length / types.length;
  };
  // The bounds are wide, as the kinds are left to chance: fewer than 30 of 200 for the ring, more
  // than 140 for the scribble.
  expect(lowest(ring)).toBeLessThan(0.15);
  expect(lowest([10, 10, 300, 12])).toBeGreaterThan(0.7);
});

test('the player chooses which of their donuts the board spins', async () => {
  const { making } = await enter({ bag: { [STRAWBERRY]: 1, [MATCHA]: 1 }, donuts: made });
  tap(making.tabLeft);
  game.advance(500);
  // The board may spin either of the two, so the test looks up which one it is and takes the other
  // out.
  const inPlay = game.player.box!.type;
  const pick = (donut_type: number, pick: 0 | 1) => game.ask('donut/pick', { donut_type, pick });
  const other = inPlay === STRAWBERRY ? MATCHA : STRAWBERRY;
  // Sent through the client, unlike `pick`, so that both its own view of the choice and the
  // server's list are checked.
  notify('REQ_PICK_DONUT', { donutType: other, pick: 0 });
  game.advance(500);
  expect([donuts().isDonutPick(other), game.player.donuts.unpicked]).toEqual([false, [other]]);
  const last = other === STRAWBERRY ? MATCHA : STRAWBERRY;
  expect(donuts().canDonutUnpick(last)).toBe(false);
  // Two refusals: the last donut still in play cannot be taken out, and one that the player does
  // not own cannot be put in.
  for (const refusal of [pick(last, 0), pick(GALAXY, 1)]) expect(refusal).toHaveProperty('reason');
  pick(other, 1);
  expect(game.player.donuts.unpicked).toEqual([]);
});

test('donuts made by hand appear on the board only for their owner', async () => {
  game = await testGame({ star: 60 }, { board: 'classic' });
  // Collects the kinds dealt in 60 queries, each made from the same reset state. A kind that is
  // allowed is expected to turn up at least once.
  const dealt = () =>
    new Set(
      Array.from({ length: 60 }, () => {
        Object.assign(game.player, { form: 0, wheels: 1 });
        if (game.player.box) game.player.box.reward = [];
        game.ask('rotary/query_box', { user_id: game.userId });
        return game.player.box!.type;
      }),
    );
  expect(dealt().has(HONEY)).toBe(false);
  game.player.bag[HONEY] = 1;
  expect(dealt().has(HONEY)).toBe(true);
  // Still owned, but taken out of play, so it must vanish from the board again.
  game.player.donuts.unpicked = [HONEY];
  expect(dealt().has(HONEY)).toBe(false);
});

test('the server takes only drawings, and each donut of a day costs more', async () => {
  game = await testGame({ star: 60, inspiration: 1000 });
  const make = (points: unknown) => game.ask('donut/make_donut', { points: points as number[] });
  // Refused in turn: nothing, a string, an empty list, two lists of odd length, a number too
  // large, a negative one, a fraction and a number written as a string.
  for (const points of [undefined, 'donut', [], [1], [1, 2, 3], [1, 561], [-1, 2], [1.5, 2], [1, '2']])
    expect(make(points), JSON.stringify(points)).toHaveProperty('reason');
  // One point, that is two numbers, above the limit.
  expect(make(Array.from({ length: MAX_NUMBERS + 2 }, () => 1))).toHaveProperty('reason');
  for (let i = 0; i < 6; i++) make([1, 2, 3, 4]);
  // The six prices add up to 270. The refused drawings before them have cost nothing, or less
  // would be left.
  expect(game.player.inspiration).toBe(1000 - (10 + 20 + 30 + 50 + 80 + 80));
  game.skip(24 * 3600 * 1000);
  make([1, 2]);
  expect(game.player.inspiration).toBe(1000 - 270 - 10);
  // An empty price table makes donuts free, and past the end of a table its last price holds:
  // place 9 of `[5, 6]` costs 6.
  expect([costOf([], 3), costOf([5, 6], 9)]).toEqual([0, 6]);
});

test('a drawing is judged by its outline', () => {
  // Builds a ring of 120 points about (280, 280). Half a turn leaves it open, and a wobble of 50
  // moves a radius of 200 between 150 and 250, three times in a full turn.
  const ring = (radius: number, turns = 1, wobble = 0) =>
    Array.from({ length: 120 }, (_, i) => {
      const angle = (i / 120) * 2 * Math.PI * turns;
      const reach = radius + wobble * Math.sin(angle * 3);
      return [280 + reach * Math.cos(angle), 280 + reach * Math.sin(angle)];
    }).flat();
  const [round, withHole, arc, wobbly, scribble] = [
    ring(200),
    [...ring(200), ...ring(60)],
    ring(200, 0.5),
    ring(200, 1, 50),
    [10, 10, 300, 12],
  ].map(roundness) as [number, number, number, number, number];
  expect(round).toBeGreaterThan(0.95);
  // An inner ring, the donut's hole, must not count against the drawing; `toBeCloseTo` allows a
  // difference below 0.005.
  expect(withHole).toBeCloseTo(round);
  expect([arc, wobbly].every((score) => score < 0.75)).toBe(true);
  expect(scribble).toBeLessThan(0.2);
  // A single point has no outline and scores 0.
  expect(roundness([5, 5])).toBe(0);
});

test('a donut that the player is given is presented once', async () => {
  game = await testGame({ star: 60 });
  const sent = recordNotifications('DONUT_REWARD_VIEW_DESTROYED');
  notify('SHOW_DONUT_REWARD_VIEW', { type: GALAXY, amount: 2 });
  game.until(() => findView(DonutRewardView)?.visible === true);
  game.advance(1500);
  const page = findView(DonutRewardView)!;
  // The donut counts as new although the bag now holds it, because the page looks before it books.
  // An amount of 2 also shows that it was booked once.
  expect([page.boxNew.visible, PlayerProxy.getCurPlayerProxy().bag.getItemAmount(GALAXY)]).toEqual([true, 2]);
  tap(page.btnMake);
  game.advance(1500);
  // Keeping the donut destroys the page and sends the notification a single time.
  expect([page.destroyed, sent.length]).toEqual([true, 1]);
  expect(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.COIN)).toBe(game.player.coin);
});
