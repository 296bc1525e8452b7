import { getGeneralConfig } from '#config/getGeneralConfig';
import { notify } from '#core/GameFacade';
import type { Image, List } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { PetStatus } from '#player/records/enums';
import type { TwoWayButton } from '#ui/widgets/TwoWayButton';
import { type Emotion, emotionsOf } from '../text/emotions';
import type { SocialChatDialog } from './SocialChatDialog';

/** In private chats, the cat unlocks another theme than its own. */
const THEME_OF_PET: Readonly<Record<string, string>> = { 2001: '10002' };

/** The emotions of the pets that live in the player's home, one tab per pet. */
export class EmotionPanel {
  private readonly themes = availableThemes();
  private readonly tabs: TwoWayButton[];
  private readonly list: List<Emotion>;

  constructor(private readonly view: SocialChatDialog) {
    this.tabs = [...view.box_theme.children] as TwoWayButton[];
    for (const [i, tab] of this.tabs.entries()) {
      const theme = this.themes[i];
      tab.visible = theme !== undefined;
      tab.getChildByName<Image>('icon')!.skin = (theme && emotionsOf(theme)[0]?.skin) ?? '';
      tab.onClick(view, () => this.selectTheme(i));
    }
    this.list = view.list_emotion.onRender(view, (button, { code, skin }: Emotion) => {
      button.skin = skin;
      button.onClick(view, () => this.onEmotionClick(code), { strict: true });
    });
    view.btn_biaoqingbao.visible = this.themes.length > 0;
    view.btn_biaoqingbao.onClick(view, () => this.clickEmotionPanel());
  }

  private clickEmotionPanel(): void {
    const { drawers, box_emotion } = this.view;
    if (box_emotion.visible) return drawers.close();
    drawers.open(box_emotion);
    this.selectTheme(0);
  }

  private selectTheme(index: number): void {
    for (const [i, tab] of this.tabs.entries()) tab.selected = i === index;
    this.list.array = emotionsOf(this.themes[index]!);
    this.list.scrollTo(0);
  }

  private onEmotionClick(code: string): void {
    this.view.composer.sendEmotion(code);
    this.view.drawers.closeAll();
    notify('PLAY_EFFECT', 'ui_home_page_close');
  }
}

function availableThemes(): string[] {
  const { allPetData } = PlayerProxy.getCurPlayerProxy().pets;
  return Object.keys(getGeneralConfig('chat/emotion') ?? {})
    .filter((petId) => allPetData[petId]?.petStatus === PetStatus.INHOME)
    .map((petId) => THEME_OF_PET[petId] ?? petId);
}
