import { BIG_REWARD_TYPE_LIST } from '#board/rewards/eventItems';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { FamilyPost } from '#family/enums';
import { areaOfTask, houseOfTask, taskOfStep } from '#home/data/rules';
import { AD_POS } from '#platform/AD_POS';
import { PetID } from '#player/records/enums';
import { constant } from '#server/constant';
import { appraise } from '#server/dogs/kennel/dogs';
import { familiesOf, isFull, leaderOf, memberOf } from '#server/family/families';
import { addMember } from '#server/family/members';
import { allSteps, buildUpTo } from '#server/home/building/buildUpTo';
import { finishStep } from '#server/home/building/tasks';
import { adoptPet } from '#server/home/pets/pets';
import { newcomer, stepsDoneBefore } from '#server/hud/guides/progress';
import { neighboursOf } from '#server/neighbours/index';
import { regenerate } from '#server/player/strength';
import { DAY, dayOf, HOUR, startOfWeek, weekOf } from '#server/time/days';
import { skipTime } from '#server/time/index';
import { giveDogs } from '../giveDogs';
import { type GameOptions, prepareGame, type TestGame } from '../testConnection';
import { playElsewhere } from './playElsewhere';

const ITEMS = [
  T.COLOR_BONE_SSSS,
  T.WHITE_BONE_SS,
  T.YELLOW_BONE_SSS,
  T.GOLD_BONE_SSSSS,
  T.KING_DOG_TICKET,
  T.COMMON_PET_TICKET,
  T.PET_CLOTHES_TICKET,
  T.FURNITURE_TICKET,
  T.ACCESSORY_TICKET,
  T.TOY_TICKET,
  T.TRUMPET_ITEM,
  T.MANSION_TICKET,
  T.ADV_MANSION_TICKET,
  T.ARENA_PK_TICKET,
  T.DRAGON_FLY,
  T.DART,
  T.CAT_CLAW,
  T.DOG_CLAW,
  T.PIG_CLAW,
];
/** Items that start an event or a choice as soon as the player has them. */
const PENDING_ITEMS = [...BIG_REWARD_TYPE_LIST, T.CHOOSE_PET_TICKET_SS, T.CHOOSE_PET_TICKET_SSSS];
/** The first guide after those of the first steps. */
const LATER_GUIDES = 10013;

/** From the first day of the tests' clock to the days around the New Year. */
const HOLIDAYS_AFTER = 353;

const areaOf = (step: number): number => areaOfTask(taskOfStep(step));
const houseOf = (step: number): number => houseOfTask(taskOfStep(step));

/** Starts a server with one kind of player. */
export type Account = (options: GameOptions) => Promise<TestGame>;

/** A player who starts with the opening story. */
export const newAccount: Account = (options) => prepareGame(newcomer(), options);

/**
 * A player with every entry open, plenty of nearly everything, pets and dogs. The seed decides how far they have come and
 * what they have used up.
 */
export const richAccount: Account = async (options) => {
  const bag = Object.fromEntries(ITEMS.map((type) => [type, 50]));
  const game = await prepareGame(
    { star: 400, coin: 1e9, dogfood_cnt: 1e7, diamond_cnt: 1e5, inspiration: 500, bag },
    options,
  );
  const { player } = game;
  const server = game.server!;
  const { random } = server;
  // In any of the four houses, and often just before the end of an area or of the house.
  const house = random.int(1, 4);
  const steps = allSteps(server).filter((step) => houseOf(step) === house);
  const areaEnds = steps.filter((step, i) => areaOf(step) !== areaOf(steps[i + 1] ?? 0));
  const step = random.pick(random.pick([steps, areaEnds, steps.slice(-1)]));
  buildUpTo({ server, player }, step);
  // Some have closed the area, and can go on to the next one.
  if (areaEnds.includes(step) && random.chance(0.4)) {
    finishStep({ server, player }, step);
    player.home.claimed.push(taskOfStep(step));
  }
  for (const type of random.sample(PENDING_ITEMS, 3)) player.bag[type] = 1;
  for (const type of random.sample(ITEMS, ITEMS.length / 3)) delete player.bag[type];
  // They still have the later guides and the story of the dog before them.
  const isBeginner = random.chance(0.3);
  if (isBeginner) Object.assign(player, { guide: {}, guide_task: stepsDoneBefore(LATER_GUIDES) });
  else adoptPet(player, PetID.DEFAULT_DOG, 'Rex');
  if (random.chance(0.5)) adoptPet(player, PetID.DEFAULT_CAT, 'Tom');
  else player.bag[T.FISH_ITEM] = 9;
  // The weakest dogs lose every match of the peak championship's groups.
  const isWeak = random.chance(0.4);
  const grades = isWeak ? [1, 2] : [3, 4, 5, 7];
  const adults = grades.flatMap((evaluate) => ['1001', '1002'].map((type) => ({ type, evaluate })));
  const trained = [7, 8, 9].map((evaluate) => ({ type: '1003', evaluate, level: 45 }));
  const hasTrained = !isWeak && random.chance(0.8);
  const dogs = giveDogs(game, ...adults, ...(hasTrained ? trained : []), { type: '1003' });
  // Their levels are worth stars.
  for (const dog of dogs) appraise({ server, player }, dog);
  if (random.chance(0.8)) joinFamily(game);
  // On any day of the week and at any hour, sometimes after an absence, and with a holiday near.
  skipTime(server, HOLIDAYS_AFTER * DAY);
  player.seen_day += HOLIDAYS_AFTER;
  skipTime(server, random.int(0, 9 * 24) * HOUR);
  // Those matches can only be watched on the next day, a Tuesday.
  if (isWeak) skipTime(server, startOfWeek(weekOf(server.time.now()) + 1) + DAY - server.time.now());
  regenerate(server, player);
  player.strength = random.pick([0, 500]);
  const adsSeen = random.pick([0, constant(server, 'STRENGTH_AD_CNT', 0)]);
  player.ad_views = { day: dayOf(server.time.now()), counts: { [AD_POS.NO_STRENGTH_AD]: adsSeen } };
  playElsewhere(game);
  if (random.chance(0.3)) {
    const { user_id: sender } = random.pick(neighboursOf(server));
    player.presents = [{ present_id: ++player.last_present_id, sender, sub_type: 'cat' }];
  }
  return game;
};

/** Makes the player a member or the leader of a neighbours' family. */
function joinFamily({ server, player }: TestGame): void {
  const { random } = server!;
  const family = random.pick(familiesOf(server!).filter((one) => !isFull(server!, one)));
  addMember(server!, family, player);
  if (random.chance(0.5)) return;
  leaderOf(family).post = FamilyPost.MEMBER;
  memberOf(family, player)!.post = FamilyPost.LEADER;
}
