/*
 * Presents a new dog on the award page. `showDog` fills the card from the reward's attributes and
 * the config tables, places the button and caption around it, and hands the timelines to
 * `view.present`. Table lookups tolerate missing rows: texts become empty, and the trait's plate
 * keeps its skin.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { DOG_ARRIVED } from '#config/TextId';
import type { Handler } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { playAniFor6S } from '#res/animation/playAniFor6S';
import { ResManager } from '#res/ResManager';
import type { AwardItem } from './AwardItem';
import { awardPages, type RewardDog } from './awardPages';
import type { CommonGetAwardView } from './CommonGetAwardView';

/** Shows a new dog on its card, under confetti. A caption stands above it. */
export function showDog(view: CommonGetAwardView, reward: AwardItem, done: Handler, desc = ''): void {
  const { boxGet, boxBand, btnShowoff, boxGet01, boxGet02, labDesc } = view;
  // The cast isn't checked, so callers must pass a reward whose `attr` describes a dog.
  fill(view, reward.attr as RewardDog);
  boxGet.visible = true;
  boxBand.visible = false;
  // The button and the caption lie 76 beyond the card's edges, measured from its middle. For a
  // card at 400 with a height of 500 they get 726 and 74.
  btnShowoff.y = boxGet.y + boxGet.height / 2 + 76;
  labDesc.text = desc;
  labDesc.y = boxGet.y - boxGet.height / 2 - 76;
  // The looping timeline starts only when the opening one completes. The listener is set before
  // `present` receives the opening, so the end can't be missed.
  boxGet01.once('complete', view, () => boxGet02.play(0, true));
  view.present({ rewards: [reward], opening: boxGet01, ending: view.closeDog, done });
  AniProxy.playLiHua(view);
}

function fill(view: CommonGetAwardView, dog: RewardDog): void {
  const kind = getGeneralConfig('breed_pet/pet')?.[dog.type];
  const grade = getGeneralConfig('breed_pet/char_evaluate')?.[dog.evaluate];
  view.Puppy01.skin = ResManager.getResDir(kind?.cAdultFullSrc ?? '');
  view.typeLabel.text = GameLanguage.getFormatTextByTextID(DOG_ARRIVED, { val0: kind?.cName ?? '' });
  view.score.skin = ResManager.getResDir(grade?.cLevelSrc ?? '');
  playAniFor6S(view.score, dog.evaluate);
  view.labOdds.text = nameOf(dog.tag);
  // The tag may be a number or a text, so both sides are compared as texts: 3 matches "3".
  const featured = dog.char.find(({ type }) => String(type) === String(dog.tag));
  if (featured) view.imgOdds.skin = plateOf(featured) || view.imgOdds.skin;
  // Removes the facts of a dog shown earlier, which would otherwise stay beneath the new ones.
  view.boxFacts.destroyChildren();
  if (awardPages.dogFacts) view.boxFacts.addChild(new awardPages.dogFacts(dog));
}

function nameOf(trait: string | number): string {
  return getGeneralConfig('breed_pet/pet_char')?.[trait]?.cName ?? '';
}

/** The background image of a trait's name, or empty if the tables define none. */
function plateOf({ type, level }: RewardDog['char'][number]): string {
  const row = getGeneralConfig('breed_pet/char_level')?.[level];
  const kind = getGeneralConfig('breed_pet/pet_char')?.[type]?.iCharDevi;
  // `kind` is compared with `undefined` because 0 is valid: 0, 1 and 2 pick the negative, middle
  // and high plate of the level's row.
  if (!row || kind === undefined) return '';
  return ResManager.getResDir([row.cNegLabelBgSrc, row.cMidLabelBgSrc, row.cHighLabelBgSrc][kind]!);
}
