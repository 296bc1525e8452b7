/*
 * Joins the opening events into one feature: the starting state, the catch-up, the ends of days
 * and weeks, the badges, the shop's sellers and the request handlers. The rules themselves live in
 * the neighbouring modules, and the code here decides when they run and in which order. An
 * opening_day of 0 means that the events haven't begun for a player, and the catch-up, the gate
 * and the main query all depend on it. Claims for funds and for the crown pass arrive through one
 * request and part ways in claim.
 */
import { FUNDS } from '#activity/opening/rules';
import type { PassKey, TrackKey } from '#activity/opening/wire';
import { ACTIVITY_CLOSED } from '#config/TextId';
import { RedPointType as Badge } from '#hud/badges/enums';
import { GuideTaskStatus } from '#hud/guide/enums';
import { listOf, text, whole } from '#server/check';
import { canTrain } from '#server/dogs/levels/index';
import type { Actor, Feature } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { LADDER } from '#server/gates/ladder';
import { isStepDone } from '#server/hud/guides/steps';
import { claimStep } from '#server/player/rewardTrack';
import { Refused, textReason, wrongFormat } from '#server/refusals';
import type { Session } from '#server/Session';
import { dayOf } from '#server/time/days';
import {
  competitionData,
  hasPrizes,
  isWorthContest,
  payPrizes,
  payWaitingDog,
  settleCompetitions,
} from './competitions';
import { startOwnDays } from './days';
import { fundRecord, fundRecords, fundSellers, fundTrack, hasReadyStep, updateRecords } from './funds';
import {
  claimPassStep,
  hasReadyPassStep,
  isOwed,
  newPass,
  passData,
  passSeller,
  payOwed,
  startPassRound,
} from './pass';
import { buyGift, offerSuperShop, promotionData, superShopData, superShopSeller } from './shops';

/** The step of the tutorial that leads to the events, and the last one about breeding, which goes first. */
const [GUIDE, BREEDING_GUIDE] = [10049, 10024];

/**
 * Compares whole days, so something seen at 23:59 is new again a minute later.
 */
const isNewToday = ({ server }: Actor, seen: number): boolean => dayOf(seen) < dayOf(server.time.now());
const isPass = (key: TrackKey): key is PassKey => key === 'crown_battle_free' || key === 'crown_battle_cash';

/** The events that begin with a player's 42nd star: competitions, shops, funds and the crown pass. */
export const opening: Feature = {
  // Builds new lists and objects on each call, because later code changes them in place and
  // players must not share them.
  newPlayer: () => ({
    opening_day: 0,
    opening_prizes: { pet_breed: [], title_contention: [] },
    funds: {},
    records: { worth: 0 },
    crown_pass: newPass(),
    promotion_gifts: [],
    super_shop: { counter: 0, index: 0, shown_day: 0 },
  }),

  catchUp: (actor) => {
    // The order matters: this may set opening_day, which the next line tests. Past that test the
    // player's own day is at least 1, so startPassRound finds round 1 or later and never round 0.
    startOwnDays(actor);
    if (actor.player.opening_day === 0) return;
    updateRecords(actor);
    startPassRound(actor);
  },

  phaseEnds: {
    // The flag picks the players whose contest is daily or weekly, and settleCompetitions skips
    // the rest. When a day and a week end together, a player is therefore settled by just one of
    // the two calls.
    day: (server, season) => settleCompetitions(server, season, true),
    week: (server, season) => settleCompetitions(server, season, false),
  },

  gates: { open_server: ({ player }) => player.opening_day > 0 },
  sellers: [...fundSellers, passSeller, superShopSeller],

  badges: {
    [Badge.OPEN_SERVER_PET_BREED]: (actor, seen) => isWorthContest(actor) && isNewToday(actor, seen),
    // Opening the page pays the prizes of both competitions.
    [Badge.OPEN_SERVER_TITLE_CONTENTION]: hasPrizes,
    // A purchase id of 0 means that no package has been bought, so buying one puts the badge out.
    [Badge.OPEN_SERVER_SUPER_SHOP]: (actor, seen) =>
      isNewToday(actor, seen) && superShopData(actor).today_purchase_goods_id === 0,
    [Badge.OPEN_SERVER_GROWTH_FUND]: (actor) => hasReadyStep(actor, 'growth_fund'),
    [Badge.OPEN_SERVER_SUPER_GROWTH_FUND]: (actor) => hasReadyStep(actor, 'super_growth_fund'),
    [Badge.OPEN_SERVER_CLOTHES_FUND]: (actor) => hasReadyStep(actor, 'clothes_fund'),
    [Badge.OPEN_SERVER_ARENA_FUND]: (actor) => hasReadyStep(actor, 'arena_fund'),
    // Rewards owed from earlier rounds light the free track's badge, even those that came from the
    // paid track.
    [Badge.OPEN_SERVER_CROWN_BATTLE_FREE]: (actor) =>
      hasReadyPassStep(actor, 'crown_battle_free') || isOwed(actor),
    [Badge.OPEN_SERVER_CROWN_BATTLE_CASH]: (actor) => hasReadyPassStep(actor, 'crown_battle_cash'),
  },

  handlers: {
    'open_server/query_open_server_data': (_, session) => {
      // The calls below need a day of at least 1. With day 0, contestOf would count its daily turn
      // as -1 and find no kind of dog.
      if (session.player.opening_day === 0) throw new Refused(textReason(ACTIVITY_CLOSED));
      return {
        open_server_info: payPrizes(session),
        ...competitionData(session),
        ...fundRecords(session),
        super_shop: superShopData(session),
        fast_promotion: promotionData(session),
        ...passData(session),
        bubble_list: session.player.crown_pass.bubbles,
        can_train: canTrain(session) ? 1 : 0,
        clothes_star: isOpen(session, 'backyard_pet_clothes') ? 0 : LADDER.backyard_pet_clothes,
      };
    },

    'open_server/answer_for_dog': ({ type, is_wanted }, session) => ({
      reward_list: payWaitingDog(session, whole(type), whole(is_wanted, 0, 1) === 1),
    }),

    'open_server/get_reward': ({ type, index }, session) => {
      const steps = listOf(index, (step) => whole(step));
      const reward = steps.flatMap((step) => claim(session, type, step));
      // Claiming the last growth step makes the super fund available, so its record travels with
      // this reply. Before that, fundRecord gives undefined and the field is left out.
      const next = type === 'growth_fund' && fundRecord(session, 'super_growth_fund');
      return { type, index: steps, reward, ...(next && { super_growth_fund: next }) };
    },

    'open_server/buy_fast_promotion_gift': ({ gift_index }, session) => buyGift(session, gift_index),
    'open_server/get_pre_crown_battle_reward': (_, session) => {
      // An empty list is answered with an empty object, without the reward_list field.
      const reward_list = payOwed(session);
      return reward_list.length > 0 ? { reward_list } : {};
    },

    'open_server/query_open_server_guide': (_, session) => {
      // The guide waits for the breeding tutorial, and is offered only while its own step isn't
      // done.
      const isDue = session.player.opening_day > 0 && isStepDone(session, BREEDING_GUIDE);
      return { guide: isDue && !isStepDone(session, GUIDE) ? 1 : 0 };
    },
    'open_server/cancel_open_server_guide': (_, { player }) => {
      player.guide_task[GUIDE] = { status: GuideTaskStatus.FINISH };
      return {};
    },
    'open_server/show_in_crown': (_, session) => ({ show_in_crown: offerSuperShop(session) ? 1 : 0 }),
  },
};

function claim(session: Session, key: TrackKey, step: number) {
  if (isPass(key)) return claimPassStep(session, key, step);
  // The key comes from the client, and Object.hasOwn turns down inherited names such as toString.
  // The purchase has to be checked here, because fundTrack builds a track for an unbought fund
  // too, as if it had no claimed rows.
  if (!Object.hasOwn(FUNDS, text(key)) || session.player.funds[key] === undefined) throw wrongFormat();
  return claimStep(session, fundTrack(session, key), step);
}
