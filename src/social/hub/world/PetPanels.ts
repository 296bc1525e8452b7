/*
 * Runs the two trays of the world tab, from which a player posts a pet emotion or an invitation to
 * pat a pet. Both kinds of choice go through the `send` callback, and a tray closes only when that
 * reports success. At most one tray is open at a time, since opening one first hides both. The
 * owner calls `reset` whenever the tab is entered, which updates the button icons and closes what
 * was left open.
 */
import { NO_PET } from '#config/TextId';
import { tip } from '#config/tip';
import type { Node, Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { type HomePet, PetStatus } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import type { WorldDraft } from '../../model/wire';
import { EmotionPicker } from '../../text/EmotionPicker';
import type { SocialChatView } from '../SocialChatView';
import { petIcon } from './cellBodies';

const socialImage = (name: string) => ResManager.getResDir(`social/${name}.png`);

function ownPets(): HomePet[] {
  const pets = Object.values(PlayerProxy.getCurPlayerProxy().pets.allPetData);
  // Entries can be undefined, and a pet with status NONE doesn't count as owned. The type guard
  // also removes undefined from the result's type.
  return pets.filter((pet): pet is HomePet => pet !== undefined && pet.petStatus > PetStatus.NONE);
}

/** The world tab's two panels: the emotions of the pets that are at home, and the pets to offer for pats. */
export class PetPanels {
  private readonly emotions: EmotionPicker;

  /** `send` returns whether the message went out. */
  constructor(
    private readonly view: SocialChatView,
    send: (draft: WorldDraft) => boolean,
  ) {
    // When sending fails, `hide` is skipped and the tray stays open, so the player can try again.
    const post = (draft: WorldDraft) => send(draft) && this.hide();
    this.emotions = new EmotionPicker(view, (code) => post({ text: code }), {});
    // Registered once, but run for the cells whenever the list gets its pets, so it must set
    // everything that differs between pets.
    view.list_pet.onRender(view, (button, { petId, petName, level }: HomePet) => {
      button.getChildByName('petImg').skin = petIcon(petId);
      button.getChildByName('petName').text = petName;
      // Levels are shown one higher than stored, so a pet at level 0 reads 1. renderPatInvitation
      // does the same, and the two must agree.
      button.getChildByName('loveNum').text = level + 1;
      button.onClick(view, () => post({ pet_id: petId }), { strict: true });
    });
    view.btn_biaoqingbao.onClick(view, () => this.showEmotionBox());
    view.btn_pet.onClick(view, () => this.ShowDautPetBox());
    for (const panel of [view.boxEmotions, view.boxPet])
      panel.getChildByName('click_mask').onClick(view, () => this.hide());
  }

  reset(): void {
    // Read only here, so the icons keep their state until the next reset.
    const { hasPet } = this.emotions;
    this.view.btn_biaoqingbao.skin = socialImage(hasPet ? 'icon_expression' : 'icon_expression01');
    this.view.btn_pet.skin = socialImage(hasPet ? 'icon_expression_2' : 'icon_expression_3');
    this.hide();
  }

  private showEmotionBox(): void {
    // With no emotions to offer, the player gets an explanation and the tray stays as it is.
    if (this.emotions.isEmpty) return this.emotions.explainEmpty('worldChatNoEmotionTip');
    this.emotions.selectTheme(0);
    this.toggle(this.view.boxEmotions, this.view.biaoqing);
  }

  private ShowDautPetBox(): void {
    const pets = ownPets();
    if (pets.length === 0) return tip(NO_PET, 'worldChatNoPetTip');
    // The pets are read anew for each tap, so the tray doesn't show an outdated list.
    this.view.list_pet.array = pets;
    this.toggle(this.view.boxPet, this.view.chongwu);
  }

  private toggle(panel: Node, opening: Timeline): void {
    // Must be read before `hide`, which clears the visibility of both trays. Read afterwards it
    // would be false each time, and a second tap on the button would reopen the tray instead of
    // closing it.
    const wasShown = panel.visible;
    this.hide();
    if (wasShown) return;
    panel.visible = true;
    opening.play();
  }

  private hide(): void {
    this.view.boxEmotions.visible = this.view.boxPet.visible = false;
  }
}
