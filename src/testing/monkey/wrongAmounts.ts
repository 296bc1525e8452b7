import { ITEM_CATEGORY } from '#config/ITEM_KIND';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemConfig } from '#config/items';
import { playerId } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { PetManager } from '#dogs/model/PetManager';
import { UserInfoViewMediator } from '#hud/currency/UserInfoViewMediator';
import { PlayerProxy } from '#player/PlayerProxy';
import { board } from '#scene/sceneClasses';
import { getMediator } from '#scene/VexaMediator';
import type { TestGame } from '../testConnection';

/** Describes each amount on the currency bar, in the bag or in the kennel that differs from the server's. */
export function wrongAmounts({ server }: TestGame): string[] {
  // The monkey may have chosen another game server, where the player has another record.
  const player = server!.state.player(playerId());
  const bar = getMediator<UserInfoViewMediator>(UserInfoViewMediator.NAME)?.view;
  if (!bar || !player) return [];
  const { bag } = PlayerProxy.getCurPlayerProxy();
  const items = Object.entries(player.bag)
    .filter(([type]) => !isFrame(Number(type)))
    .map(([type, amount]) => ({
      name: `item ${T[Number(type)] ?? type}`,
      shown: bag.getItemAmount(Number(type)),
      amount,
    }));
  const kennel = PetManager.getInstance();
  const dogs = { name: 'dogs', shown: kennel.getPetListInProxy().length, amount: player.dogs.length };
  // The board shows the coins of an unfinished turn before the server has granted them.
  const isOnBoard = getRunningScene()?.sceneType === board.kind();
  const unconfirmed = isOnBoard ? bag.virtualCoins : 0;
  return [
    { name: 'coins', shown: bar.coins.value - unconfirmed, amount: player.coin },
    { name: 'dog food', shown: bar.dogFood.value, amount: player.dogfood_cnt },
    { name: 'diamonds', shown: bar.diamonds.value, amount: player.diamond_cnt },
    { name: 'stars', shown: bar.stars.value, amount: player.star },
    ...(kennel.getOwnerId() === playerId() ? [dogs] : []),
    { name: 'strength', shown: bag.strength, amount: player.strength },
    ...items,
  ]
    .filter(({ shown, amount }) => shown !== amount)
    .map(({ name, shown, amount }) => `${name}: ${shown} shown, ${amount} on the server`);
}

/** The client never counts avatar frames: a page that shows them asks the server which ones there are. */
function isFrame(type: number): boolean {
  return getItemConfig()[type]?.iCategory === ITEM_CATEGORY.CATEGORY_AVATAR;
}
