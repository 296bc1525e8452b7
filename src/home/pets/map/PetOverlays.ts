import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { Image, type Node, tween } from '#engine';
import { PointingHand } from '#hud/guide/PointingHand';
import * as ui from '#ui/pages';
import { pickOne } from '#util/random';
import { getPetChatConfig } from '../tables';

const NAME_COLORS = { mine: '#ffd851', other: '#fdfbf7' };
const CHAT_PADDING = 44;
const BUBBLE = { x: 160, y: 70, scale: 0.8 };

/** What is drawn around a pet: its name, what it says, its status bubble and the guide's hand. Each is built on first use. */
export class PetOverlays {
  private petNameBox?: ui.game.home.PetPlateUI;
  private petChatBox?: ui.game.home.PetChatUI;
  private petInitImage?: Image;
  private petRedbagSkinBg?: Image;
  private petHandImage?: PointingHand;

  constructor(private readonly pet: Node) {}

  /** The status bubble, whose taps count as taps on the pet unless they are stopped. */
  get bubble(): Image {
    this.petInitImage ??= this.addBubble(2);
    return this.petInitImage;
  }

  /** A stored name may be a text id. `mine` is true in the player's own home. */
  updatePetNameBox(name: string, mine = true): void {
    this.petNameBox ??= this.pet.addChild(new ui.game.home.PetPlateUI()).pos(80, 34);
    const { nameText } = this.petNameBox;
    nameText.text = MessageTextTransUitl.checkString(name);
    nameText.color = mine ? NAME_COLORS.mine : NAME_COLORS.other;
  }

  showChatBox(text: string): void {
    this.petChatBox ??= this.pet.addChild(new ui.game.home.PetChatUI()).pos(80, 18);
    const { chatText, chatBg, say } = this.petChatBox;
    this.petChatBox.zOrder = 3;
    chatText.text = text;
    chatBg.width = chatText.width + CHAT_PADDING;
    say.play();
  }

  randomShowChatBox(): void {
    const line = pickOne(Object.values(getPetChatConfig()));
    if (line) this.showChatBox(line.cDesc);
  }

  /** An empty path hides the bubble. `show_skin` adds the ornament of a rank reward's red bag. */
  updateInitImage(path = '', show_skin = false): void {
    const { bubble } = this;
    if (path && !(bubble.visible && bubble.skin === path))
      tween(bubble.scale(0), { scaleX: BUBBLE.scale, scaleY: BUBBLE.scale }, 350, 'backOut');
    bubble.visible = path !== '';
    bubble.skin = path;
    if (show_skin) this.petRedbagSkinBg ??= this.addBubble(1).scale(1.5);
    if (this.petRedbagSkinBg)
      this.petRedbagSkinBg.skin = path && show_skin ? 'game/home/icon_rankbuff_gift02.png' : '';
  }

  petShowHand(): void {
    if (this.petHandImage) return;
    this.petHandImage = this.pet.addChild(new PointingHand()).pos(90, 140);
    this.petHandImage.zOrder = 4;
  }

  hideHand(): void {
    this.petHandImage?.destroy();
    this.petHandImage = undefined;
  }

  private addBubble(zOrder: number): Image {
    const image = this.pet.addChild(new Image()).pos(BUBBLE.x, BUBBLE.y);
    image.anchorX = image.anchorY = 0.5;
    image.zOrder = zOrder;
    image.mouseEnabled = true;
    return image;
  }
}
