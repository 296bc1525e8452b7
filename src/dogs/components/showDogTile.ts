import type { Image, Label, Node } from '#engine';
import { Wardrobe } from '../clothes/Wardrobe';
import { getPetLevelEvaluateCoefConf } from '../levels/levels';
import { gradeRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';
import { setImage, showGrade, traitImage, traitName } from './parts';

type TileDog = Pick<PetBreedInfo, 'type' | 'evaluate' | 'tag' | 'char' | 'level' | 'rank' | 'clothes_id'>;

/** Fills a `dogTile`. */
export function showDogTile(tile: Node, dog: TileDog): void {
  const { type, evaluate, tag, char, level = 0, rank = -1, clothes_id } = dog;
  const part = (name: string) => tile.getChildByName<Image>(name)!;
  const trait = char.find((one) => String(one.type) === String(tag)) ?? char[0];
  setImage(part('bg'), `commonDog/frame_lv${evaluate}.png`);
  setImage(part('Puppy01'), Wardrobe.getInstance().getPetHeadIcon(type, false, clothes_id));
  if (trait) setImage(part('imgTezhi'), traitImage(trait, 'Label'));
  tile.getChildByName<Label>('labTezhi')!.text = traitName(tag);
  showGrade(part('imgLv'), evaluate);

  const [levelBadge, rankBadge] = [part('frameDengji'), part('boxRanking')];
  levelBadge.visible = level > 0;
  if (level > 0) setImage(levelBadge, getPetLevelEvaluateCoefConf(evaluate)?.cLevelFrame);
  levelBadge.getChildByName<Label>('labDengji')!.text = `Lv.${level}`;
  rankBadge.visible = rank >= 0;
  if (rank < 0) return;
  setImage(rankBadge, gradeRow(evaluate)?.cRankSrc);
  Object.assign(rankBadge.getChildByName('labRanking')!, {
    text: rank + 1,
    color: gradeRow(evaluate)?.cRankColor,
  });
}
