import { beforeEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { hear } from '../testing/hear';
import { type TestGame, testGame } from '../testing/testGame';
import { PlayerCommand } from './PlayerCommand';
import { PlayerProxy } from './PlayerProxy';

PlayerCommand.register();

let game: TestGame;
beforeEach(async () => {
  game = await testGame({ name: 'Ann', star: 12, coin: 300, bag: { [T.KEY]: 2 } });
});
const me = () => PlayerProxy.getCurPlayerProxy();

test('a login brings the record, the bag, the pets and the achievements', () => {
  const heard = hear(
    'LOGIN_GET_USER_INFO_RET',
    'UPDATE_BAG_DATA',
    'PET_DATA_CHANGE_NOTIFY',
    'UPDATE_ACHIEVE_DATA',
  );
  notify('FIRST_GET_USER_INFO');
  notify('REQ_GET_BAG');
  notify('REQ_GET_PET');
  notify('REQ_GET_ACHIEVE');
  game.until(() => heard.length === 4);
  const { nickname, star, bag } = me();
  expect({ nickname, star, coin: bag.coin, keys: bag.getItemAmount(T.KEY) }).toEqual({
    ...{ nickname: 'Ann', star: 12, coin: 300, keys: 2 },
  });
});
