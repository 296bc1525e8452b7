/*
 * Shows what a ranked team is worth and where its bonuses come from. A page creates one
 * `TeamDetailsRender` and calls `show` after each change with the team from `rankTeam`; that fills
 * the places, the totals and the text of the rules. The page draws the places itself and calls
 * `showBonuses` for each of them. Whether the rules are open is kept in `boxTips.visible` alone.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ABOUT_BONUSES, VIEW_DOGS } from '#config/TextId';
import { gradeRow } from '#dogs/model/tables';
import type { PartOf, RowOf } from '#engine';
import { type CharColor, CharColorRender } from '#ui/CharColorRender';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { bonusTables, type RankedDog, teamTotals } from './rankTeam';
import { TEAM_SIZE } from './wire';

type DogTeam = ui.game.dogBattle.DogTeamUI;
/** A page with a team and its strength. */
type TeamPage = Pick<
  DogTeam,
  'labValue' | 'labAdd' | 'btnCheck' | 'boxTips' | 'labKinds' | 'labTraits' | 'labGrades'
> & { list: { array: readonly unknown[] } };

/** The edited team's dogs with their bonuses, its strength, and the rules for the bonuses. */
export class TeamDetailsRender {
  constructor(private readonly view: TeamPage) {
    view.btnCheck.onClick(view, () => this.showRules(!view.boxTips.visible));
    this.showRules(false);
  }

  /**
   * `version` picks the bonus tables for the rules; the bonuses of the dogs were already worked
   * out with the team.
   */
  show(team: readonly RankedDog[], version: number): void {
    const { view } = this;
    const { value, ratio } = teamTotals(team);
    // Padded with `undefined` up to `TEAM_SIZE`, so that places without a dog are drawn as well.
    view.list.array = Array.from({ length: TEAM_SIZE }, (_, i) => team[i]);
    view.labValue.text = makeSplitNumberText(value);
    view.labAdd.text = ratio;
    this.fillRules(version);
  }

  private showRules(shown: boolean): void {
    this.view.boxTips.visible = shown;
    // The label names what the next tap brings: the dogs while the rules are open, the rules
    // otherwise.
    this.view.btnCheck.label = GameLanguage.getTextById(shown ? VIEW_DOGS : ABOUT_BONUSES);
  }

  private fillRules(version: number): void {
    const { kinds, traits, grades } = bonusTables();
    // A row with the key 2 and an `iBuffRatio` of 10 becomes "x2 +10%". A version without rows
    // gives an empty text.
    const listed = (rows: typeof kinds, caption: (key: string) => string) =>
      Object.entries(rows?.[version] ?? {})
        .map(([key, row]) => `${caption(key)} +${row!.iBuffRatio}%`)
        .join('      ');
    this.view.labKinds.text = listed(kinds, (count) => `x${count}`);
    this.view.labTraits.text = listed(traits, (count) => `x${count}`);
    this.view.labGrades.text = listed(grades, (grade) => gradeRow(Number(grade))?.cLevel ?? '');
  }
}

/** Shows what a dog gains by its kind and its label trait, in the colours of those that the team shares. */
export function showBonuses(
  box: PartOf<RowOf<DogTeam['list']>, 'boxBuff'>,
  dog: RankedDog | undefined,
  kindColour = (colour: CharColor) => colour,
): void {
  const colours = CharColorRender.getInstance();
  const [kind, trait] = [box.getChildByName('labPinzhong'), box.getChildByName('labTezhi')];
  // An empty place is drawn at half opacity, with 0% twice and no colour.
  box.alpha = dog ? 1 : 0.5;
  // `kindColour` changes the colour of the kind but not that of the trait below.
  kind.getChildByName('bg').tint = colours.getColorTint(dog && kindColour(dog.type_color));
  kind.getChildByName('labAdd').text = `${dog?.kind_buff ?? 0}%`;
  trait.getChildByName('bg').tint = colours.getColorTint(dog?.color);
  trait.getChildByName('labAdd').text = `${dog?.char_buff ?? 0}%`;
}
