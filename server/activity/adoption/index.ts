/*
 * Runs a draw wheel that is paid for with tickets. A draw counts against its limit, costs tickets,
 * brings points, and ends either in `adopt`, which grants the dog and may raise the level, or in
 * `drawPrize`, which gives a weighted prize. The player's level picks the table row with the cost,
 * odds and guarantee, so the progress in `player.adoption` steers the next draw. Tasks that bring
 * tickets are kept in `./tasks`, and `startTasks` must have run on catch-up before the handlers
 * read them.
 */
import type { AdoptLevel } from '#activity/adoption/tables';
import { type AdoptDraw, CHAMPION_KIND, TICKETS_SHORT } from '#activity/adoption/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { ADOPTION, ADOPTION_TICKETS_SHORT } from '#config/TextId';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import { whole } from '#server/check';
import { countDraws } from '#server/dogs/drawLimits';
import { grantDog } from '#server/dogs/kennel/dogs';
import type { Actor, Feature } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { amountOf, give, pay, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import { claimTask, hasReadyTask, payOwed, startTasks, taskPeriod } from './tasks';

declare module '#server/State' {
  interface PlayerState {
    adoption: {
      /**
       * The key of a row in `king_dog_adopt_info`, from 1. It rises only if the next row exists,
       * which is why `levelOf` can count on finding one.
       */
      level: number;
      /** The draws since the last adoption. */
      draws: number;
      /** The adoptions at this level. */
      successes: number;
      /** The day on which the gift was last offered. */
      gift_day: number;
    };
  }
}

const POINTS_PER_TICKET = 10;
/** An ordinary player draws three times a day. */
const PAR = 210;

/** A wheel whose first prize is a champion, of a higher grade at each level. */
export const adoption: Feature = {
  // Day 0 marks tasks that have never been started. `startTasks` replaces that whole record at the
  // first catch-up.
  newPlayer: () => ({
    adoption: { level: 1, draws: 0, successes: 0, gift_day: 0 },
    adoption_tasks: { day: 0, from: { wheels: 0, dogs: 0 }, claimed: [], owed: 0 },
  }),

  catchUp: startTasks,

  littleActivities: {
    king_dog_adopt: { season: 'adoption', par: PAR, title: ADOPTION, badge: hasReadyTask },
  },

  handlers: {
    'king_dog_adopt/query_adopt_info': (_, session) => {
      const { server, player } = session;
      const { level, draws, successes, gift_day } = player.adoption;
      const today = dayOf(server.time.now());
      return {
        adopt_level: level,
        king_dog_ticket_cnt: amountOf(server, player, T.KING_DOG_TICKET),
        cur_adopt_cnt: draws,
        cur_success_cnt: successes,
        task_red_point: hasReadyTask(session) ? 1 : 0,
        daily_first_charge_fresh_time: toSeconds(startOfDay(today + 1)),
        daily_first_charge_showed: gift_day === today ? 1 : 0,
        task_info: taskPeriod(session),
      };
    },

    'king_dog_adopt/draw_lottery_king_dog': (_, session) => {
      const { server, player } = session;
      const level = levelOf(session);
      // First, so that no player is offered tickets for draws that they don't have.
      countDraws(session, 'GoldenDog');
      const price = { type: T.KING_DOG_TICKET, amount: level.iCostCnt };
      // Checked before paying, so that a shortage is answered with its own `ret_code`.
      if (amountOf(server, player, price.type) < price.amount)
        throw new Refused(textReason(ADOPTION_TICKETS_SHORT), { ret_code: TICKETS_SHORT });
      pay(server, player, [price]);
      addPoints(server, player, 'adoption', price.amount * POINTS_PER_TICKET);
      // Raised before the test, so that this draw counts towards the guarantee: if
      // `iDrawGuaranteeCnt` is 50, the 50th draw since the last adoption wins without a roll. The
      // odds are in ten-thousandths: an `iAdoptOdds` of 250 wins on 0 to 249, or 2.5% of rolls.
      player.adoption.draws++;
      const isAdopted =
        player.adoption.draws >= level.iDrawGuaranteeCnt || server.random.int(0, 9999) < level.iAdoptOdds;
      return isAdopted ? adopt(session, level) : drawPrize(session, level);
    },

    'king_dog_adopt/query_task_info': (_, session) => {
      // The first query after a day with unclaimed tickets pays them. Later ones find nothing owed
      // and leave `reward_list` out of the reply.
      const reward_list = payOwed(session);
      return { task_info: taskPeriod(session), ...(reward_list.length > 0 && { reward_list }) };
    },
    'king_dog_adopt/get_task_reward': ({ task_index }, session) => ({
      reward_list: claimTask(session, whole(task_index)),
    }),

    'king_dog_adopt/show_daily_first_charge': (_, { server, player }) => {
      // Stores the day rather than a flag, so the gift counts as not shown again once the day
      // changes, without a reset.
      player.adoption.gift_day = dayOf(server.time.now());
      return { daily_first_charge_showed: 1 };
    },
  },
};

function levelOf({ server, player }: Actor): AdoptLevel {
  return server.table('king_dog_adopt/king_dog_adopt_info')[player.adoption.level]!;
}

/** Gives the player the level's dog. */
function adopt(actor: Actor, { iEvaluate, iLevelUpCondition }: AdoptLevel): AdoptDraw {
  const { server, player } = actor;
  const { adoption: progress } = player;
  const { dog } = grantDog(actor, String(CHAMPION_KIND), iEvaluate, { isChosen: true });
  progress.draws = 0;
  progress.successes++;
  const hasNext = server.table('king_dog_adopt/king_dog_adopt_info')[progress.level + 1] !== undefined;
  // With an `iLevelUpCondition` of 3, the third adoption at a level moves the player up and starts
  // `successes` again at 0. At the last level there is no next row, so `successes` just keeps
  // growing.
  const isLevelUp = hasNext && progress.successes >= iLevelUpCondition;
  if (isLevelUp) Object.assign(progress, { level: progress.level + 1, successes: 0 });
  return {
    reward_list: [{ type: DOG_ITEM_OFFSET + CHAMPION_KIND, amount: 1, attr: dog }],
    is_draw_success: 1,
    adopt_level_up: isLevelUp ? 1 : 0,
  };
}

function drawPrize({ server, player }: Actor, { iRewardID, arrWeight }: AdoptLevel): AdoptDraw {
  const prizes = rewardItems(server, iRewardID);
  // `arrWeight` runs parallel to the prizes, so a prize's position finds its weight. A prize
  // beyond the end of the weights gets 0.
  const prize = server.random.weighted(prizes, (item) => arrWeight[prizes.indexOf(item)] ?? 0);
  return { reward_list: give(server, player, [prize]), is_draw_success: 0, adopt_level_up: 0 };
}
