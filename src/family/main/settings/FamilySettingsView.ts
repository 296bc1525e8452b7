/*
 * Lets the leader edit the family's name, announcement and join condition in one form. The init
 * method fills it from FamilyProxy, and later family data doesn't overwrite what is being typed.
 * Saving checks the texts, sends all three values together, and leaves closing to
 * CHANGE_FAMILY_INFO_RET.
 */
import { ConstVal } from '#config/ConstVal';
import { ANNOUNCEMENT_TOO_LONG, NAME_IS_EMPTY, NEW_NAME_TOO_LONG } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import * as ui from '#ui/pages';
import { ConditionForm } from '../../ConditionForm';
import { fits } from '../../fits';
import { FamilyProxy } from '../../model/FamilyProxy';
import { sendReqChangeFamily } from '../../model/membership';

/** What the leader decides about the family. */
export class FamilySettingsView extends ui.game.union.SettingsUI {
  private readonly condition: ConditionForm = new ConditionForm(this);

  override init(): void {
    super.init();
    const { name = '', announcement = '', join_condition } = FamilyProxy.getInstance().family ?? {};
    this.name_input.text = name;
    this.annouce_input.text = announcement;
    this.condition.show(join_condition ?? { star: 0, filter: 0 });
    this.btnClose.onClick(this, this.closeView);
    // Tells the player about a bad name or announcement as soon as they leave the name field. The
    // result is ignored here, as saving checks again.
    this.name_input.on('blur', this, () => this.checkChangeSettingCondition());
    this.btnNext.onClick(this, () => this.commitFamilySettting());
    listen(this, { CHANGE_FAMILY_INFO_RET: () => this.closeView() });
  }

  private commitFamilySettting(): void {
    if (!this.checkChangeSettingCondition()) return;
    const { name_input, annouce_input, condition, btnNext } = this;
    // The texts are trimmed just as in the check, so what is sent is what was measured.
    const changes = {
      name: name_input.text.trim(),
      announcement: annouce_input.text.trim(),
      join_condition: condition.value,
    };
    sendReqChangeFamily(changes, { hold: btnNext });
  }

  /** Whether name and announcement can be saved. If not, a tip says why. */
  private checkChangeSettingCondition(): boolean {
    const { name_input, annouce_input } = this;
    // A name of spaces alone counts as empty.
    if (!name_input.text.trim()) {
      tip(NAME_IS_EMPTY, 'family name cannot be empty');
      return false;
    }
    // The announcement is looked at only if the name fits, so one check gives one reason at a
    // time.
    return (
      fits(name_input.text.trim(), ConstVal('FAMILY_NAME_MAX_LEN', 8), NEW_NAME_TOO_LONG) &&
      fits(annouce_input.text.trim(), ConstVal('FAMILY_ANNOUNCE_MAX_LEN', 60), ANNOUNCEMENT_TOO_LONG)
    );
  }
}
