/*
 * Holds the summon page together: one row of tabs decides whether the bowl or the evolution circle
 * is shown, and for which bones or grade. The mediator supplies the tabs through
 * `updateTabBtnList`, and both clicks and arrows end in `selectTab`, which does the switching. It
 * refuses while `isBusy`, so an animation must clear its flag before a change of tab can work.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ADVANCE_TAB_SSSS, ADVANCE_TAB_SSSSS, ADVANCE_TAB_SSSSSS, SUMMON_TAB } from '#config/TextId';
import { getTextById } from '#config/texts';
import { setImage } from '#dogs/components/parts';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import { GRADE_LIGHTS } from '#dogs/model/gradeLights';
import { gradeRow } from '#dogs/model/tables';
import type { List } from '#engine';
import { colors } from '#ui/kit/colors';
import * as ui from '#ui/pages';
import { Bowl } from './Bowl';
import { Evolution } from './Evolution';
import { isSameTab, type Tab } from './offers';
import { SUMMONED_GRADES } from './rules';
import { SummonDogMediator } from './SummonDogMediator';
import { summonDogMgr } from './SummonDogMgr';

const ADVANCE_TABS = {
  [Grade.SSSSSS]: ADVANCE_TAB_SSSSSS,
  [Grade.SSSSS]: ADVANCE_TAB_SSSSS,
  [Grade.SSSS]: ADVANCE_TAB_SSSS,
} as const;

/** The gate: on each tab, a bowl that summons dogs with one kind of bones, or the circle in which a dog evolves. */
export class SummonDogView extends ui.game.main.goldChallengeVirovuUI {
  static readonly mediator = SummonDogMediator;

  /**
   * Created right after the base constructor, and Bowl looks up its parts at once, so the layout's
   * children must exist by then.
   */
  readonly bowl = new Bowl(this);
  readonly evolution = new Evolution(this);
  private readonly tabs: List<Tab> = this.list_tab.onRender(this, (cell, tab: Tab) => {
    const isCurrent = isSameTab(tab, this.current);
    const title = cell.getChildByName('labTab');
    setImage(cell.getChildByName('btnTab'), `common/btn_tab_middle_${isCurrent ? 1 : 0}.png`);
    title.text = titleOf(tab);
    title.color = isCurrent ? colors.white : '#8f4a22';
    cell.getChildByName('imgRed').visible =
      tab.boneType !== undefined && summonDogMgr().hasRedPoint(tab.boneType);
  });
  private current?: Tab;

  override init(): void {
    super.init();
    this.turning.play(0, true);
  }

  /** While bones fly or a dog comes or evolves, the tab stays. */
  get isBusy(): boolean {
    return this.bowl.isBusy || this.evolution.isBusy;
  }

  /** Lists what is offered. The current tab stays, if it still is. */
  updateTabBtnList(tabs: readonly Tab[]): void {
    this.tabs.array = tabs;
    // Selecting again would drop the dog chosen for evolution, so it happens only when the current
    // tab is gone.
    if (!tabs.some((tab) => isSameTab(tab, this.current))) this.selectTab(0);
  }

  updateAllRedpoint(): void {
    // Assigning the same array makes the list render its cells again, which reads the badges and
    // the current tab afresh.
    this.tabs.array = this.tabs.array;
  }

  /** The player's bones have changed. */
  updateBones(): void {
    // Drawing now would put flying bones back in their places. `finish` draws once the throw or
    // summon is over.
    if (!this.bowl.isBusy) this.bowl.draw();
    this.evolution.showBones();
  }

  selectTab(index: number): void {
    const tab = this.tabs.array[index];
    // Also covers an empty list, where no index has a tab.
    if (!tab || this.isBusy) return;
    this.current = tab;
    this.boxChallenge.visible = tab.boneType !== undefined;
    this.dogEvolution.visible = tab.summonType !== undefined;
    if (tab.boneType) this.bowl.switchTo(tab.boneType);
    else this.evolution.switchTo(tab.summonType!);
    const light = GRADE_LIGHTS[tab.boneType ? SUMMONED_GRADES[tab.boneType] : tab.summonType!];
    for (const node of [this.gateSwirl, this.gateRunes, this.circle, this.pillar]) node.tint = light;
    this.updateAllRedpoint();
    // Keeps the tab before the selected one in view: tab 3 scrolls to 2, and tab 0 stays at 0.
    this.tabs.scrollTo(Math.max(0, index - 1), 200);
  }

  /** Selects the tab `step` places further, around the ends. */
  turnTab(step: number): void {
    const { array } = this.tabs;
    const index = array.findIndex((tab) => isSameTab(tab, this.current));
    // Adding the length keeps the remainder from going negative: with four tabs, -1 from tab 0
    // gives 3 % 4 = 3, and +1 from tab 3 gives 8 % 4 = 0.
    this.selectTab((index + step + array.length) % array.length);
  }
}

function titleOf({ boneType, summonType }: Tab): string {
  if (summonType) return getTextById(ADVANCE_TABS[summonType]);
  return GameLanguage.getFormatTextByTextID(SUMMON_TAB, {
    grade: gradeRow(SUMMONED_GRADES[boneType!])?.cLevel ?? '',
  });
}
