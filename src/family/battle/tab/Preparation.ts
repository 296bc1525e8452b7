/*
 * Shows the days without a fight: the player's family, and either the candidates or the rival once
 * it is chosen. The list of candidates and the answer to a choice both end in `showChoice`, which
 * picks the box to show. On a day of choosing the view calls `show` and then `load`. On other
 * quiet days `show` is enough, as the family's data come through `showMine`.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { CHOOSE_A_RIVAL, CHOOSE_WITHIN, externalTextId, RIVAL_REWARD } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import type { Image, List, Node, RowOf } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { FamilyProxy } from '../../model/FamilyProxy';
import type { FamilyPkChoice, FamilyPkChooseItem, FamilyPkFamilyData } from '../wire';
import type { FamilyBattleView } from './FamilyBattleView';
import { rankText, showBadge } from './showFamily';

type Row = RowOf<ui.game.union.BattleUI['pkList']>;

/** The day before a fight, on which the family chooses its rival. */
export class Preparation {
  private readonly list: List<FamilyPkChooseItem>;

  constructor(private readonly view: FamilyBattleView) {
    this.list = view.pkList.onRender(view, (row, item: FamilyPkChooseItem) => this.showCandidate(row, item));
    const ranking = view.boxMine.getChildByName('btnRankDetail');
    ranking.onClick(view, () => notify('SHOW_FAMILY_RANK'), { throttle: 500 });
  }

  /** Shows one of the boxes for days without a fight. */
  show(name: 'boxChoosetarget' | 'boxNotget' | 'boxPeak' | 'boxGet'): void {
    const { view } = this;
    for (const other of ['boxChoosetarget', 'boxNotget', 'boxPeak', 'boxGet'] as const)
      view[other].visible = other === name;
  }

  showMine(family: FamilyPkFamilyData): void {
    const { boxMine } = this.view;
    showBadge(boxMine, family);
    boxMine.getChildByName('imgName').text = family.name;
    boxMine.getChildByName('num').text = family.area;
    boxMine.getChildByName('num2').text = rankText(family);
  }

  load(): void {
    this.loadChoice();
    const { boxChoosetarget } = this.view;
    for (const [name, constant] of [
      ['choose', 'PK_SELECT_TIME_TEXT'],
      ['gongda', 'PL_ATTACK_TIME_TEXT'],
    ] as const) {
      const label = boxChoosetarget.getChildByName(name);
      // These texts name fixed hours, which don't hold abroad. There the labels are hidden, and
      // `showTimeLeft` writes the remaining time into `target`.
      label.visible = !isAbroad();
      label.text = getTextById(externalTextId(ConstVal(constant, 0)));
    }
    // Abroad, this stands only until the countdown calls `showTimeLeft`, which writes to the same
    // label.
    boxChoosetarget.getChildByName('target').text = getTextById(CHOOSE_A_RIVAL);
  }

  /** Writes how long a rival can still be chosen, where the page doesn't name the hours. */
  showTimeLeft(val0: string): void {
    if (!isAbroad()) return;
    const title = this.view.boxChoosetarget.getChildByName('target');
    title.text = GameLanguage.getFormatTextByTextID(CHOOSE_WITHIN, { val0 });
  }

  /**
   * Apart from `load`, so that the view can ask again after a change in the family without
   * rewriting the fixed texts.
   */
  loadChoice(): void {
    const show = (choice: FamilyPkChoice) => this.showChoice(choice);
    GameMessageMgr.ask('family_pk/choose_list', {}, show, { page: this.view });
  }

  private showChoice({ choose_list }: FamilyPkChoice): void {
    // Status 1 marks the chosen rival. Its box replaces the candidates, whose list is then left as
    // it was.
    const chosen = choose_list.find(({ status }) => status === 1);
    this.show(chosen ? 'boxGet' : 'boxChoosetarget');
    if (chosen) this.showChosen(chosen);
    else this.list.array = choose_list;
  }

  private showChosen({ family_data, reward_list }: FamilyPkChooseItem): void {
    const box = this.view.boxGet.getChildByName('boxTarget');
    showBadge(box, family_data);
    box.getChildByName('imgName').text = family_data.name;
    box.getChildByName('num').text = family_data.area;
    // Only the first reward is shown, and 0 if there is none.
    box.getChildByName('golgnum').text = makeSplitNumberText(reward_list[0]?.amount ?? 0);
  }

  private showCandidate(row: Row, { family_data, reward_list, difficulty }: FamilyPkChooseItem): void {
    showBadge(row, family_data);
    row.getChildByName('imgName').text = family_data.name;
    row.getChildByName('num').text = family_data.area;
    row.getChildByName('award').text = GameLanguage.getFormatTextByTextID(RIVAL_REWARD, {
      val0: makeSplitNumberText(reward_list[0]?.amount ?? 0),
    });
    showStars(row, difficulty);
    const button = row.getChildByName('btnChal');
    // Only leaders choose. The server tells the others so.
    button.gray = !FamilyProxy.getInstance().isLeader();
    // Set with each drawing, because the handler must carry the id of the family that the row
    // shows now.
    button.onClick(this.view, () => this.choose(family_data.family_id), { strict: true });
  }

  private choose(family_id: string): void {
    // Unlike `loadChoice`, this request isn't given the view as its page, so its callbacks check
    // for themselves whether the view is still there.
    const show = (choice: FamilyPkChoice) => {
      if (!this.view.destroyed) this.showChoice(choice);
    };
    // Another leader may have chosen first.
    const onRefused = (refusal: Refusal) => {
      // The reason is shown even if the view is gone. The list is loaded again only if it can
      // still be drawn, and then shows what the other leader chose.
      showReason(refusal);
      if (!this.view.destroyed) this.loadChoice();
    };
    GameMessageMgr.ask('family_pk/choose_family', { family_id }, show, { hold: this.view.pkList, onRefused });
  }
}

/** Abroad, the hours are others. */
const isAbroad = (): boolean => sdkPlatform()?.hasSpecialEntry(SPECIAL_ENTRY.GLOBAL_TIME) === true;

/**
 * Difficulty counts in half stars. For 2.5, places 1 and 2 get `icon_star_3`, place 3 is exactly
 * 0.5 above and gets `icon_star_2`, and the last two get `icon_star`. Any other fraction earns no
 * half: 2.3 leaves place 3 with `icon_star`.
 */
function showStars(row: Node, difficulty: number): void {
  for (let place = 1; place <= 5; place++) {
    const name =
      place <= difficulty ? 'icon_star_3' : place - difficulty === 0.5 ? 'icon_star_2' : 'icon_star';
    row.getChildByName<Image>(`imgStar0${place}`)!.skin = ResManager.getResDir(`union/${name}.png`);
  }
}
