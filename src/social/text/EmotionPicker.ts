import { getGeneralConfig } from '#config/getGeneralConfig';
import { NO_EMOTIONS, PETS_ARE_AWAY } from '#config/TextId';
import { tip } from '#config/tip';
import type { Image, List, Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetStatus } from '#player/records/enums';
import type * as ui from '#ui/pages';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';
import { type Emotion, emotionsOf } from './emotions';

/** The nodes of an `emotionPicker` in a page. */
type PickerPage = Node & Pick<ui.game.Social1UI, 'box_theme' | 'list_emotion'>;

type Themes = Readonly<Record<string, string>>;

/** In private and family chats, the cat unlocks another theme than its own. */
const THEME_OF_PET: Themes = { 2001: '10002' };

/** The emotions of the pets that live in the player's home, one tab per pet. */
export class EmotionPicker {
  /** Whether the player has a pet, at home or away. */
  readonly hasPet: boolean;
  /** Whether no pet is at home. */
  readonly isEmpty: boolean;
  private readonly themes: readonly string[];
  private readonly tabs: TwoWayButton[];
  private readonly list: List<Emotion>;

  constructor(view: PickerPage, pick: (code: string) => void, themeOfPet = THEME_OF_PET) {
    this.themes = availableThemes(themeOfPet);
    this.hasPet = Object.values(homePets()).some((pet) => pet && pet.petStatus > PetStatus.NONE);
    this.isEmpty = this.themes.length === 0;
    this.tabs = [...view.box_theme.children] as TwoWayButton[];
    for (const [i, tab] of this.tabs.entries()) {
      const theme = this.themes[i];
      tab.visible = theme !== undefined;
      tab.getChildByName<Image>('icon')!.skin = (theme && emotionsOf(theme)[0]?.skin) ?? '';
      tab.onClick(view, () => this.selectTheme(i));
    }
    this.list = view.list_emotion.onRender(view, (button, { code, skin }: Emotion) => {
      button.skin = skin;
      button.onClick(view, () => pick(code), { strict: true });
    });
  }

  /** Tells the player why there is nothing to pick. */
  explainEmpty(key: string): void {
    tip(this.hasPet ? PETS_ARE_AWAY : NO_EMOTIONS, key);
  }

  selectTheme(index: number): void {
    for (const [i, tab] of this.tabs.entries()) tab.selected = i === index;
    this.list.array = emotionsOf(this.themes[index]!);
    this.list.scrollTo(0);
  }
}

const homePets = () => PlayerProxy.getCurPlayerProxy().pets.allPetData;

function availableThemes(themeOfPet: Themes): string[] {
  return Object.keys(getGeneralConfig('chat/emotion') ?? {})
    .filter((petId) => homePets()[petId]?.petStatus === PetStatus.INHOME)
    .map((petId) => themeOfPet[petId] ?? petId);
}
