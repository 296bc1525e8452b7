import { DEFEAT, VICTORY } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { Image } from '#engine';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import type { FightPlayer } from '../battle/wire';
import { showFamily } from './showCompetitor';

type ResultPage = Pick<ui.game.dogBattle.RankResultUI, 'boxWin' | 'labTitle' | 'loop'>;

/** Between a family's icon and its name. */
const GAP = 4;

/** The images of `boxWin`, in the order of its children. */
const ART = [
  'scaleGradient/img_*04.png',
  'scaleGradient/img_*02.png',
  'scaleGradient/img_*03.png',
  'dogBattle/img_*01.png',
  'scaleGradient/img_*05.png',
];

/** Shows a victory or a defeat on a page with an `outcome`. */
export function showOutcome({ boxWin, labTitle, loop }: ResultPage, isWon: boolean): void {
  for (const [i, path] of ART.entries()) {
    const art = boxWin.getChildAt<Image>(i)!;
    art.skin = ResManager.getResDir(path.replace('*', isWon ? 'victory' : 'deafeat'));
  }
  labTitle.text = getTextById(isWon ? VICTORY : DEFEAT);
  if (isWon) loop.play(0, true);
}

/** Fills a `fighter`. */
export function showFighter(box: ui.game.dogBattle.RankResultUI['boxMe'], player: FightPlayer): void {
  showHead(box.getChildByName('box_ava'), '', player);
  box.getChildByName('labelName').text = player.name;
  const [icon, family] = [box.getChildByName('unionIcon'), box.getChildByName('star_num')];
  showFamily(icon, family, player);
  icon.x = (box.width - icon.width - GAP - family.width) / 2;
  family.x = icon.x + icon.width + GAP;
}
