/*
 * Connects the training page with its notifications and buttons. A click on the level-up button
 * acts on the judgement the view made last: it either sends the upgrade or explains what stands in
 * the way. The answer returns as UPGRADE_PET_LEVEL_RET and starts the effects. Along the way, the
 * page's guide is started and brought to its end.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DOG_AT_TOP_LEVEL, LEVEL_CONDITIONS_UNMET } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { itemShortage } from '#player/bag/rules';
import { VexaMediator } from '#scene/VexaMediator';
import { checkOpenPetLevel, levelGuide, levelTables } from './levels';
import type { PetLevelView } from './PetLevelView';
import { endLevelGuideStep } from './requests';
import { isGatedLevel, MATERIAL_TYPES, upgrade_level_state as State } from './rules';
import type { LevelUpgrade } from './wire';

const BUTTON_GUIDE = 10037;
const CLOSING_DIALOGUE = '40203';
/** The kind of gift that is offered for a shortage. Bones are kind 1. */
const GIFT_KINDS: Record<number, number> = { [T.NormalDogFood]: 2, [T.PreciousDogFood]: 3 };

/** Levels the selected dog up, or explains why it can't be, and leads through the page's guide. */
export class PetLevelMediator extends VexaMediator<PetLevelView> {
  static override readonly NAME = 'PetLevelMediator';

  /**
   * New breed data relists everything with counting figures. A changed amount of a material just
   * needs the selected dog judged again, so each material type gets its own, lighter handler.
   */
  override readonly notifications: NotificationHandlers = {
    UPDATE_PET_BREED_DATA: () => this.view.updateView(true),
    UPGRADE_PET_LEVEL_RET: (upgrade) => this.upgraded(upgrade),
    ...Object.fromEntries(
      MATERIAL_TYPES.map((type) => [
        EVENT_UPDATE_PLAYER_PROP(type),
        () => this.view.updateSelectUpgradePet(),
      ]),
    ),
  };

  override init(): void {
    const { view } = this;
    view.btnClose.onClick(view, view.closeView);
    view.btnUp.onClick(this, this.onBtnUp, { throttle: 200 });
    view.btnAccept.onClick(view, view.hideResultBox, { throttle: 500 });
    view.levelup.on('complete', this, () => view.bubble.show());
    view.starFly.on('complete', this, () => notify('PLAY_EFFECT', 'ui_bluestar_end'));
    // The guide waits for the opening animation to complete, and starts only while its flag is set
    // and levels are open.
    view.open.on('complete', this, () => {
      if (levelGuide().scene_pet_level_guide && checkOpenPetLevel()) notify('TRIGGER_GUIDE', BUTTON_GUIDE);
    });
    notify('REQ_SYNC_PROP', MATERIAL_TYPES);
  }

  private onBtnUp(): void {
    const { judgement, strip, btnUp, list } = this.view;
    // Without a dog there is nothing to level up, so a running guide is ended instead of waiting
    // for an upgrade.
    if (!strip.selected || !judgement) return doEndGuideDialog();
    const { type, index, level = 0 } = strip.selected;
    if (judgement.state === State.can_upgrade)
      return notify('UPGRADE_PET_LEVEL', { type, index, level, hold: [btnUp, list] });
    const key = 'upgrade_tips';
    // A shortage names the missing item; otherwise the tip tells the top level from unmet
    // conditions.
    if (judgement.short) notify('SHOW_TIPS', { text: itemShortage(judgement.short), key });
    else tip(judgement.state === State.max_level ? DOG_AT_TOP_LEVEL : LEVEL_CONDITIONS_UNMET, key);
    // A running guide is closed instead of offering a gift. Outside it, a lack of PreciousDogFood
    // asks for gift kind 3, and a type not listed in GIFT_KINDS for kind 1.
    if (levelGuide().scene_pet_level_guide) doEndGuideDialog();
    else if (judgement.short)
      notify('POP_UPGRADE_GIFT', { type, index, level, poping_type: GIFT_KINDS[judgement.short] ?? 1 });
  }

  private upgraded(upgrade: LevelUpgrade): void {
    this.view.doLevelUpgrade(upgrade);
    // At a gated level the result box opens and the closing dialogue is held back; at other levels
    // the dialogue may start right away.
    if (isGatedLevel(levelTables(), upgrade.pet_info.level ?? 0)) this.view.showResultBox(upgrade);
    else doEndGuideDialog();
  }
}

function doEndGuideDialog(): void {
  if (!levelGuide().scene_pet_level_guide) return;
  // Clearing the flag first makes later calls return early, so the dialogue isn't started twice.
  levelGuide().scene_pet_level_guide = 0;
  notify('TRIGGER_DIALOG', { mainId: CLOSING_DIALOGUE, endNotification: 'REQ_SYNC_BASIC_INFO' });
  endLevelGuideStep();
}
