import { showDogTile, type TileDog } from '#dogs/widgets';
import type { Image, Node } from '#engine';
import { ResManager } from '#res/ResManager';

/** The marks of the grades that have a bonus of their own. */
const BOOSTS: { readonly [grade: number]: string } = {
  9: 'dogBattle/img_up.png',
  10: 'dogBattle/img_40%up.png',
};

/** Fills a `teamTile`; without a dog it is an empty place. */
export function showTeamTile(tile: Node, dog: TileDog | undefined): void {
  showDogTile(tile, dog);
  const [mark, boost] = [tile.getChildByName<Image>('imgUp')!, BOOSTS[dog?.evaluate ?? 0]];
  mark.visible = boost !== undefined;
  if (boost) mark.skin = ResManager.getResDir(boost);
}
