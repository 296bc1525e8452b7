import { getGeneralConfig } from '#config/getGeneralConfig';
import type { Image, Label, Timeline } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { playAniFor6S } from '#res/animation/playAniFor6S';
import { checkParentResPath, ImageUrlMapMgr } from '#res/ImageUrlMapMgr';
import { ResManager } from '#res/ResManager';
import { Wardrobe } from '../clothes/Wardrobe';
import { FULL_PURITY } from '../model/rules';
import { gradeRow } from '../model/tables';
import { purityText } from '../model/texts';
import type { Kind, PetBreedInfo, Trait } from '../model/wire';
import type { PetRatioProgress } from './PetRatioProgress';

const FAMILIES = ['Neg', 'Mid', 'High'] as const;

/** Shows an image whose path comes from a table. */
export function setImage(image: Image | null, path = ''): void {
  if (image) image.skin = path && checkParentResPath(ResManager.getResDir(path), image);
}

/** Shows the head of an adult dog in its clothes, if it wears any. */
export function showDogHead(image: Image | null, kind: Kind, clothesId?: number): void {
  setImage(image, Wardrobe.getInstance().getPetHeadIcon(kind, false, clothesId));
}

export function traitName(type: Trait['type']): string {
  return getGeneralConfig('breed_pet/pet_char')?.[type]?.cName ?? '';
}

/** The path of a trait's tile (''), level plate or name plate. */
export function traitImage({ type, level }: Trait, part: '' | 'Level' | 'Label'): string | undefined {
  const family = FAMILIES[getGeneralConfig('breed_pet/pet_char')?.[type]?.iCharDevi ?? 0];
  return getGeneralConfig('breed_pet/char_level')?.[level]?.[`c${family}${part}BgSrc`];
}

/** Shows a grade's emblem, which shines for the highest grade. */
export function showGrade(emblem: Image, grade: number): void {
  setImage(emblem, gradeRow(grade)?.cLevelSrc);
  playAniFor6S(emblem, grade);
}

/** Shows the frame of a grade. A dog without a grade has the lowest. */
export function showGradeFrame(frame: Image | null, grade: number): void {
  if (frame) frame.skin = ImageUrlMapMgr.getDogFrameLvImgUrl(grade || 1);
}

/** Shows the name of a dog's label trait on its plate. */
export function showLabelTrait(plate: Image, name: Label, { tag, char }: PetBreedInfo): void {
  const trait = char.find(({ type }) => String(type) === String(tag));
  name.text = traitName(tag);
  if (trait) setImage(plate, traitImage(trait, 'Label'));
}

/** Fills a `purityRing` and its label. */
export function showPurity(ring: PetRatioProgress, purity: number): void {
  ring.setData(purity / FULL_PURITY);
  ring.getChildByName<Label>('labPer')!.text = purityText(purity);
}

/** Shows a puppy in two images, so that its head can move. */
export function showPuppy({ head, foot }: { head: Image; foot: Image }, kind: Kind): void {
  const number = Number(kind) % 1000;
  setImage(head, `commonDog/img_puppy${number}_head.png`);
  setImage(foot, `commonDog/img_puppy${number}_foot.png`);
}

/** Starts the idle loop of a puppy's head. */
export function nodPuppy(head: Image): Timeline | undefined {
  return AniProxy.getTimeLineFromAni(head, ResManager.getResDir('ani/puppy.ani'), 'ani1', 'box.head')?.play(
    0,
    true,
  );
}
