import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { allSteps, buildUpTo } from '#server/home/building/buildUpTo';
import { newcomer } from '#server/hud/guides/progress';
import { giveDogs } from '../giveDogs';
import { type GameOptions, prepareGame, type TestGame } from '../testConnection';

const ITEMS = [
  T.COLOR_BONE_SSSS,
  T.WHITE_BONE_SS,
  T.YELLOW_BONE_SSS,
  T.COMMON_PET_TICKET,
  T.PET_CLOTHES_TICKET,
  T.FURNITURE_TICKET,
  T.ACCESSORY_TICKET,
  T.TOY_TICKET,
  T.TRUMPET_ITEM,
];

/** Starts a server with one kind of player. */
export type Account = (options: GameOptions) => Promise<TestGame>;

/** A player who starts with the opening story. */
export const newAccount: Account = (options) => prepareGame(newcomer(), options);

/** A player with every entry open, plenty of everything, dogs, and houses built up to a random step. */
export const richAccount: Account = async (options) => {
  const bag = Object.fromEntries(ITEMS.map((type) => [type, 50]));
  const wealth = { star: 400, coin: 1e9, dogfood_cnt: 1e7, diamond_cnt: 1e5, strength: 500, bag };
  const game = await prepareGame(wealth, options);
  const server = game.server!;
  buildUpTo({ server, player: game.player }, server.random.pick(allSteps(server)));
  giveDogs(
    game,
    ...[3, 4, 5, 7].flatMap((evaluate) => ['1001', '1002'].map((type) => ({ type, evaluate }))),
    { type: '1003' },
  );
  return game;
};
