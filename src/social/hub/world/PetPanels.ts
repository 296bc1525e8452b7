import { getGeneralConfig } from '#config/getGeneralConfig';
import { NO_EMOTIONS, NO_PET } from '#config/TextId';
import { tip } from '#config/tip';
import type { Button, Image, Node, Timeline } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { type HomePet, PetStatus } from '#player/records/homePet';
import { ResManager } from '#res/ResManager';
import type { WorldDraft } from '../../model/wire';
import { type Emotion, emotionsOf } from '../../text/emotions';
import type { SocialChatView } from '../SocialChatView';
import { petIcon } from './cellBodies';

const socialImage = (name: string) => ResManager.getResDir(`social/${name}.png`);

function ownPets(): HomePet[] {
  const pets = Object.values(PlayerProxy.getCurPlayerProxy().pets.allPetData);
  return pets.filter((pet): pet is HomePet => pet !== undefined && pet.petStatus > PetStatus.NONE);
}

/** The world tab's two panels: the emotions of the pets that are at home, and the pets to offer for pats. */
export class PetPanels {
  /** `send` returns whether the message went out. */
  constructor(
    private readonly view: SocialChatView,
    send: (draft: WorldDraft) => boolean,
  ) {
    const sendOnTap = (button: Node, draft: WorldDraft) =>
      button.onClick(view, () => send(draft) && this.hide(), { strict: true });
    view.list_emotion.onRender(view, (button, { code, skin }: Emotion) => {
      button.skin = skin;
      sendOnTap(button, { text: code });
    });
    view.list_pet.onRender(view, (button, { petId, petName, level }: HomePet) => {
      button.getChildByName('petImg').skin = petIcon(petId);
      button.getChildByName('petName').text = petName;
      button.getChildByName('loveNum').text = level + 1;
      sendOnTap(button, { pet_id: petId });
    });
    view.btn_biaoqingbao.onClick(view, () => this.showEmotionBox());
    view.btn_pet.onClick(view, () => this.ShowDautPetBox());
    for (const panel of [view.boxEmotions, view.boxPet])
      panel.getChildByName('click_mask').onClick(view, () => this.hide());
  }

  reset(): void {
    const hasPet = ownPets().length > 0;
    this.view.btn_biaoqingbao.skin = socialImage(hasPet ? 'icon_expression' : 'icon_expression01');
    this.view.btn_pet.skin = socialImage(hasPet ? 'icon_expression_2' : 'icon_expression_3');
    this.hide();
  }

  private showEmotionBox(): void {
    const { view } = this;
    if (ownPets().length === 0) return tip(NO_EMOTIONS, 'worldChatNoEmotionTip');
    const { pets } = PlayerProxy.getCurPlayerProxy();
    const themes = Object.keys(getGeneralConfig('chat/emotion') ?? {}).filter(
      (theme) => pets.getPetData(theme)?.petStatus === PetStatus.INHOME,
    );
    for (const [i, button] of view.box_theme.children.entries()) {
      const theme = themes[i];
      button.visible = theme !== undefined;
      if (!theme) continue;
      button.x = 13 + 112 * i;
      button.getChildByName<Image>('icon')!.skin = petIcon(theme);
      button.offAll('click').onClick(view, () => this.selectTheme(theme, i));
    }
    this.selectTheme(themes[0] ?? '', 0);
    this.toggle(view.boxEmotions, view.biaoqing);
  }

  private selectTheme(theme: string, index: number): void {
    for (const [i, button] of (this.view.box_theme.children as Button[]).entries())
      button.skin = socialImage(i === index ? 'icon_selected' : 'icon_selected_2');
    this.view.list_emotion.array = emotionsOf(theme);
  }

  private ShowDautPetBox(): void {
    const pets = ownPets();
    if (pets.length === 0) return tip(NO_PET, 'worldChatNoPetTip');
    this.view.list_pet.array = pets;
    this.toggle(this.view.boxPet, this.view.chongwu);
  }

  private toggle(panel: Node, opening: Timeline): void {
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
