import type { Image, Label, Node } from '#engine';
import { type CharColor, CharColorRender } from '#ui/CharColorRender';
import { getPetLevelEvaluateCoefConf } from '../levels/levels';
import { gradeRow } from '../model/tables';
import type { PetBreedInfo, Trait } from '../model/wire';
import { setImage, showDogHead, showGrade, traitImage, traitName } from './parts';

/** What a tile shows of a dog. Dogs of a line-up have `hp` and the colours that `CharColorRender` gave them. */
export type TileDog = Pick<PetBreedInfo, 'type' | 'evaluate'> &
  Partial<Pick<PetBreedInfo, 'char' | 'level' | 'rank' | 'clothes_id'>> & {
    tag: Trait['type'];
    /** 0 if it is beaten. */
    hp?: number;
    /** The colour of a trait, and of a kind, that the line-up has several times. */
    color?: CharColor;
    type_color?: CharColor;
  };

/** Fills a `dogTile`; without a dog it is an empty place. */
export function showDogTile(tile: Node, dog?: TileDog | null): void {
  const part = (name: string) => tile.getChildByName<Image>(name)!;
  for (const name of ['Puppy01', 'imgTezhi', 'labTezhi', 'imgLv']) part(name).visible = !!dog;
  tile.gray = dog?.hp === 0;
  setImage(part('bg'), `commonDog/frame_${dog ? `lv${dog.evaluate}` : 'empty'}.png`);
  showTint(part('imgKind'), dog?.type_color);
  showLevel(part('frameDengji'), dog);
  showRank(part('boxRanking'), dog);
  if (!dog) return;
  const { type, evaluate, tag, clothes_id } = dog;
  showDogHead(part('Puppy01'), type, clothes_id);
  showTrait(part('imgTezhi'), dog);
  tile.getChildByName<Label>('labTezhi')!.text = traitName(tag);
  showGrade(part('imgLv'), evaluate);
}

/** The trait's plate has the colour of the trait itself, or in a line-up that of all dogs that share it. */
function showTrait(plate: Image, { tag, char = [], color }: TileDog): void {
  const trait = char.find((one) => String(one.type) === String(tag)) ?? char[0];
  const isTinted = !trait || color !== undefined;
  setImage(plate, isTinted ? 'commonDog/trait/icon_label_tint.png' : traitImage(trait, 'Label'));
  plate.tint = isTinted ? CharColorRender.getInstance().getColorTint(color) : 'white';
}

/** Only a kind that several dogs share has a mark. */
function showTint(mark: Image, color: CharColor = 'gray'): void {
  mark.visible = color !== 'gray';
  mark.tint = CharColorRender.getInstance().getColorTint(color);
}

function showLevel(badge: Image, dog?: TileDog | null): void {
  const { level = 0, evaluate = 0 } = dog ?? {};
  badge.visible = level > 0;
  if (level > 0) setImage(badge, getPetLevelEvaluateCoefConf(evaluate)?.cLevelFrame);
  badge.getChildByName<Label>('labDengji')!.text = `Lv.${level}`;
}

function showRank(badge: Image, dog?: TileDog | null): void {
  const { rank = -1, evaluate = 0 } = dog ?? {};
  badge.visible = rank >= 0;
  if (rank < 0) return;
  setImage(badge, gradeRow(evaluate)?.cRankSrc);
  Object.assign(badge.getChildByName('labRanking')!, {
    text: rank + 1,
    color: gradeRow(evaluate)?.cRankColor,
  });
}
