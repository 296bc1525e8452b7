/*
 * Plays a board at random to see whether turns survive bad conditions. startGame creates a game
 * whose server sometimes fails a request, and playTurn then drives it frame by frame until the
 * server's counters show that a turn is done. Between frames it may press the board, answer boxes,
 * close pop-ups or run a disruption such as hiding the app. All waiting is done on the engine's
 * clock, so the timeout measures game time, not the time the test takes.
 */
import { FateLinkInviteView } from '#activity/fateLink/FateLinkInviteView';
import { FateLinkTaskView } from '#activity/fateLink/FateLinkTaskView';
import { RetRewardRecommendView } from '#activity/returning/RetRewardRecommendView';
import { ReturnRewardGiftView } from '#activity/returning/ReturnRewardGiftView';
import type { CrownGameScene } from '#board/crown/CrownGameScene';
import { tapAnyEventButton } from '#board/events/testing';
import type { NCMainInfoMediator } from '#board/newCrown/hud/NCMainInfoMediator';
import { getRunningBoard } from '#board/testing';
import { GameUIStatus } from '#board/turn/enums';
import { GoldTournamentSettlementView } from '#compete/goldTournament/GoldTournamentSettlementView';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { clock, type Node } from '#engine';
import { NoStrengthView } from '#hud/strength/NoStrengthView';
import { PopFlashSaleView } from '#market/offers/PopFlashSaleView';
import { WeekPopView } from '#market/weekCard/WeekPopView';
import { getMediator } from '#scene/VexaMediator';
import { findView } from '#scene/view/openView';
import type { DealtBox } from '#server/board/rotary/deal';
import type { BoardChoice } from '#server/configuration/Tables';
import type { Fault } from '#server/faults';
import { GroupShareRewardView } from '#share/groupRedBag/GroupShareRewardView';
import { type TestGame, testGame } from '#testing/testGame';
import { useSeed } from '#testing/useSeed';
import { pickOne } from '#util/random';
import { SHOP_SHOWN } from './offersSeen';

/** `TURNS=1000 npx vitest run board/endurance` plays for longer. */
export const TURNS = Number(process.env.TURNS ?? 120);
/**
 * The starting strength of a game. A turn is rejected without strength, so a long run needs
 * plenty.
 */
export const STRENGTH = 100_000;
/** A turn that takes longer than this is stuck. */
const TURN_TIMEOUT_MS = 120_000;

/**
 * Only requests with these commands can fail; startGame checks this before it draws the chance.
 */
const FAULTY = ['rotary', 'crown_challenge', 'crown_draw_lottery', 'knife_challenge', 'item', 'social'];
const FAULTS: readonly Fault[] = [
  { kind: 'cutBefore' },
  { kind: 'cutAfter' },
  { kind: 'loseRequest' },
  { kind: 'loseReply' },
  { kind: 'repeatRequest' },
  { kind: 'delayReply', ms: 700 },
  { kind: 'control', ctrl: { type: 'sys', sub_type: 'retry' } },
  { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } },
];

/** Disruptions that can happen between two throws. */
const disruptions: readonly ((game: TestGame) => void)[] = [
  function hide() {
    notify('PLATFORM_ON_HIDE');
    clock.advance(pickOne([50, 3000]));
    notify('PLATFORM_ON_SHOW');
  },
  function lookAfterHome(game) {
    const { HOME_SCENE } = SceneEnum;
    // Must be read before the switch, as the running scene is the home afterwards and the way back
    // would be lost.
    const to = getRunningScene()!.sceneType as SceneEnum.GAME_SCENE;
    notify('INIT_HOME_INFO', { houseUserId: game.userId, isOwnHouse: true });
    game.until(() => getRunningScene()?.sceneType === HOME_SCENE);
    clock.advance(500);
    notify('SWITCH_SCENE', { from: HOME_SCENE, to });
    // The board has to be running again before playTurn goes on.
    game.until(() => getRunningBoard() !== undefined);
  },
  /** The current turn is rejected, and resumes once there is strength again. */
  function spendStrengthElsewhere({ player }) {
    const { strength } = player;
    player.strength = 0;
    clock.advance(3000);
    // Adds instead of assigning, so strength gained in the meantime is kept: 100 set aside and 2
    // gained make 102.
    player.strength += strength;
    notify('USER_STRENGTH_INFO');
  },
];

/**
 * Math.random() stays below 1, so a share of 1 is always true and a share of 0 never is.
 */
export function chance(share: number): boolean {
  return Math.random() < share;
}

function tap(): void {
  // Without a running board the press is simply dropped.
  getRunningBoard()?.event('press', null as never);
  getRunningBoard()?.event('pressEnd', null as never);
}

/** Presses the buttons that the boxes between two turns wait for. */
function answerBoxes(): void {
  // The mediator is missing on boards without this HUD, and the optional chains then skip its
  // boxes.
  const hud = getMediator<NCMainInfoMediator>('NCMainInfoMediator')?.view;
  const result = (getRunningScene() as CrownGameScene).challengeView?.box_settlement;
  if (result?.visible) press(result, 'next');
  if (hud?.boxSuccess.visible) press(hud.boxSuccess, 'btnDone');
  // The rest concerns boxSuccess01 alone.
  if (!hud?.boxSuccess01.visible) return;
  if (hud.boxAwardMine.visible) press(hud.boxAwardMine, 'btnDone');
  press(hud.boxSuccess01.getChildByName(pickOne(['box1', 'box4'] as const)), 'btnBuy');
}

/** Closes the pop-ups that cover an event's buttons. */
function closeOffers(): void {
  // findView may find nothing for a page, so the check below covers both absent and hidden ones.
  for (const page of [
    findView(GroupShareRewardView),
    findView(PopFlashSaleView),
    findView(WeekPopView),
    findView(FateLinkTaskView),
    findView(FateLinkInviteView),
    findView(ReturnRewardGiftView),
    findView(RetRewardRecommendView),
    findView(GoldTournamentSettlementView),
  ])
    if (page?.visible) page.closeView();
}

/**
 * Clicks a named child of the box, which must exist; a hidden button is left alone. The event is a
 * stub with just stopPropagation, so a handler that reads anything else from it would get
 * undefined.
 */
function press(box: Node, name: string): void {
  const button = box.getChildByName(name)!;
  if (button.visible) button.event('click', { stopPropagation() {} } as never);
}

/** Throws at random, at a varying frame rate, until the server has committed the turn and dealt the next wheel. */
export function playTurn(game: TestGame): DealtBox {
  let box = game.player.box!;
  // The sum covers both kinds of turn, so a challenge turn ends the loop as well as a thrown
  // wheel.
  const dealt = () => game.player.wheels + game.player.challenge_turns;
  const before = dealt();
  const end = clock.now + TURN_TIMEOUT_MS;
  while (dealt() === before) {
    // A refused request replaces the object.
    box = game.player.box!;
    // The frames below average 50 ms, so a turn gets roughly 2400 of them before it counts as
    // stuck. Without a board the index is -1 and the status reads undefined.
    if (clock.now > end)
      throw new Error(`the turn is stuck in ${GameUIStatus[getRunningBoard()?.status ?? -1]}`);
    if (chance(0.3)) tap();
    if (chance(0.1)) answerBoxes();
    // The script's throws pass through this page, but its taps on an event don't.
    findView(NoStrengthView)?.destroy();
    // Has to come before the event buttons are tapped, as these pages would cover them.
    closeOffers();
    if (clock.frame % 5 === 0) tapAnyEventButton();
    // Comes to about one disruption in 333 passes, so many turns see none.
    if (chance(0.003)) pickOne(disruptions)(game);
    clock.tick(pickOne([17, 33, 50, 100]));
  }
  // This is the box read at the start of the last pass, before the change in the counters was
  // noticed, so it belongs to the turn just played. playEveryEvent reads the event type from its
  // reward.
  return box;
}

/** Starts a game whose board requests fail now and then. */
export async function startGame(choice: BoardChoice, neighbours = false): Promise<TestGame> {
  useSeed(7);
  // Zero coins at the start mean that what the player holds later was gained in play.
  const state = { star: 200, coin: 0, strength: STRENGTH, super_shop: SHOP_SHOWN };
  const game = await testGame(state, { board: choice, neighbours });
  // About one in twenty of the listed requests gets a random fault; undefined lets a request
  // through. A caller can replace this function to end the faults, as playEveryEvent does before
  // its final check.
  game.server!.misbehave = ({ cmd }) => (FAULTY.includes(cmd) && chance(0.05) ? pickOne(FAULTS) : undefined);
  return game;
}
