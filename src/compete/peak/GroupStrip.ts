import { GameLanguage } from '#config/GameLanguage';
import { BRACKET_GROUP } from '#config/TextId';
import type * as ui from '#ui/pages';

const GROUPS = Array.from({ length: 8 }, (_, i) => i + 1);

/** The tabs of the bracket's eight groups, with arrows to the one before and after. */
export class GroupStrip {
  chosen = 1;
  private readonly tabs;

  constructor(
    private readonly box: ui.game.dogBattle.PeakBracketUI['boxGroups'],
    private readonly changed: () => void,
  ) {
    this.tabs = box.getChildByName('list_tab');
    this.tabs.selectable = true;
    this.tabs.onRender(this, (tab, group: number) => {
      tab.label = GameLanguage.getFormatTextByTextID(BRACKET_GROUP, { group_id: group });
      tab.selected = group === this.chosen;
    }).array = GROUPS;
    this.tabs.onSelect(this, (index) => this.select(index + 1));
    box.getChildByName('btnLeft').onClick(this.box, () => this.turn(-1));
    box.getChildByName('btnRight').onClick(this.box, () => this.turn(1));
  }

  /** Shows a group, and scrolls to its tab. */
  choose(group: number): void {
    this.select(group);
    this.tabs.scrollTo(group - 1);
  }

  private select(group: number): void {
    this.chosen = group;
    this.tabs.refresh();
    this.changed();
  }

  /** After the last group comes the first one. */
  private turn(step: number): void {
    this.choose(((this.chosen - 1 + step + GROUPS.length) % GROUPS.length) + 1);
  }
}
