import { ConstVal } from '#config/ConstVal';
import { showDogHead, showGrade, showGradeFrame, traitName } from '#dogs/widgets';
import {
  Box,
  type Image,
  type Label,
  type Node,
  type ProgressBar,
  registerKind,
  type Timeline,
  tween,
} from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { showProgressValueByGrid } from '#ui/showProgressValueByGrid';
import type { FamilyPkFightPet } from '../wire';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.FightPetBox': FightPetBox;
  }
}

/** The least that a bar shows of a dog that still stands. */
const LEAST = 0.1;

/** A dog's card in a fight. It greys when the dog falls, and glows if the dog shares its rival's trait. */
export class FightPetBox extends Box {
  /** The dog, which the fight's page shares. */
  fightData: FamilyPkFightPet | null = null;
  /** Its place in its line-up. */
  position_id = -1;
  isMine = false;
  /** How long the bar takes to fall, in milliseconds. */
  readonly progress_time = 500;

  private conquerAnim: Timeline | null = null;
  private selectAnim: Timeline | null = null;
  private readonly falls: Timeline[] = [];

  renderPet(record: FamilyPkFightPet, position: number): void {
    const before = this.fightData;
    this.fightData = record;
    this.position_id = position;
    const { type, evaluate, clothes_id, tag, hp, lv, fight_point } = record;
    showGradeFrame(this.image('imgBg'), evaluate);
    showDogHead(this.image('imgChai'), type, clothes_id);
    this.write('gaolen', traitName(tag));
    showGrade(this.image('imgRank'), evaluate);
    this.resetHp();
    this.bar.value = this.lost.value = this.shareOf(hp);
    this.write('lv', lv ? `lv.${lv}` : '');
    this.getChildByName('imgZhanli')!.getChildByName<Label>('num')!.text = fight_point;
    const isFit = hp > ConstVal('PK_LOW_HP_RATIO', 0) && !!before && before.hp > 0;
    if (isFit && lv > before.lv) this.showUpgrade();
  }

  /** The player's own bars are green. */
  setProgressSkin(): void {
    if (this.isMine) this.bar.skin = ResManager.getResDir('union/progress_empty_3.png');
  }

  beActive(): void {
    this.gray = false;
  }

  /** The dog can't fight. One that wasn't merely tired has fallen. */
  beDied(): void {
    if (this.fightData && this.fightData.hp > ConstVal('PK_LOW_HP_RATIO', 0)) {
      this.resetHp();
      this.bar.value = this.lost.value = this.fightData.hp = 0;
    }
    this.gray = true;
    this.conquerAnim?.stop();
    this.selectAnim?.stop();
    this.image('imgLight').visible = false;
  }

  enableConquerShow(): void {
    const light = this.image('imgLight');
    light.visible = true;
    this.conquerAnim ??= aniOf(light, 'prefightLight', 'light');
    this.conquerAnim?.play(0, true);
    this.image('imgCharacter').tint = '#ffb13d';
  }

  disableConquerShow(): void {
    this.image('imgLight').visible = false;
    this.conquerAnim?.stop();
    this.image('imgCharacter').tint = 'white';
  }

  enableSelectAnim(): void {
    this.selectAnim ??= aniOf(this.image('imgPick'), 'prefightPick', 'boxMine01.imgPick');
    this.selectAnim?.play(0, true);
  }

  disableSelectAnim(): void {
    this.selectAnim?.stop();
  }

  /** The bar drops to the new value, and what was lost fades after it. */
  changeHp(hp: number): void {
    const value = this.shareOf(hp);
    if (value >= this.bar.value) return;
    this.resetHp();
    this.falls.push(
      tween(this.bar, { value }, this.progress_time / 5, 'linearNone'),
      tween(this.lost, { value }, this.progress_time, 'linearNone'),
    );
  }

  /** Stops the bar's fall, and sets it if a value is given. */
  resetHp(hp?: number): void {
    for (const fall of this.falls.splice(0)) fall.destroy();
    if (hp) this.bar.value = this.shareOf(hp);
    this.lost.value = this.bar.value;
  }

  private shareOf(hp: number): number {
    const value = showProgressValueByGrid(hp / ConstVal('PK_PET_MAX_HP', 100), this.bar);
    return hp > 0 ? Math.max(LEAST, value) : 0;
  }

  private showUpgrade(): void {
    const upgrade = this.getChildByName('upgradeBox')!;
    upgrade.visible = true;
    aniOf(upgrade.getChildByName('LvLight')!, 'upgrade', 'LvLight')?.play();
    aniOf(upgrade.getChildByName('LvUp')!, 'upgrade2', 'LvUp')
      ?.play()
      .once('complete', this, () => {
        upgrade.visible = false;
      });
  }

  private get bar(): ProgressBar {
    return this.getChildByName<ProgressBar>('oppositeProgress')!;
  }
  private get lost(): ProgressBar {
    return this.getChildByName<ProgressBar>('lostProgress')!;
  }
  private image(name: string): Image {
    return this.getChildByName<Image>(name)!;
  }
  private write(name: string, text: string | number): void {
    this.getChildByName<Label>(name)!.text = text;
  }
}

function aniOf(node: Node, file: string, path: string): Timeline | null {
  return AniProxy.getTimeLineFromAni(node, ResManager.getResDir(`ani/${file}.ani`), 'ani1', path);
}

registerKind('uibehavior.FightPetBox', FightPetBox);
