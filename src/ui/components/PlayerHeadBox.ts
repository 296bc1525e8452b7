import { notify } from '#core/GameFacade';
import { Box, clock, Image, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PlayerHeadBox': PlayerHeadBox;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A head is new: it wants its frame and its round shape. */
    register_head: { target: PlayerHeadBox };
    update_head_frame: { target: PlayerHeadBox };
    /** The player has tapped a head. */
    show_basic_info: PlayerHeadBox;
  }
}

/** A player's head with the frame that the player wears; a tap on it opens the player's card. */
export class PlayerHeadBox extends Box {
  /** Whether the picture is cut to a circle, and whether the head gets a frame, with its effects. */
  autoClip = true;
  clipType = 'circle';
  autoHeadFrame = true;
  disableFrameAni = false;
  /** Whose head it is. */
  player_id = '';
  /** Where the head stands, for those who answer the tap. */
  parentView = '';
  /** The frame's number; it shows with the next `frameType`. */
  extParam: number | null = null;
  /** Made when the head is registered. */
  frameBox: Image | null = null;
  /** Nobody else needs to cut it to a circle. */
  readonly clipsItself = true;

  private frame = '';

  constructor() {
    super();
    clock.callLater(this, this.register);
    this.onClick(this, () => notify('show_basic_info', this), { strict: true });
  }

  /** The picture: the child named "head". */
  get realHeadImage(): Image | null {
    const head = this.getChildByName('head');
    return head instanceof Image ? head : null;
  }

  /** The path of the picture. It is not kept on the device: players change theirs. */
  get skin(): string {
    return this.realHeadImage?.skin ?? '';
  }
  set skin(path: string) {
    const head = this.realHeadImage;
    if (!head) return;
    head.loadOptions = { saveMode: 1 };
    head.skin = path;
  }

  /** The item that the player wears as a frame; empty for none. */
  get frameType(): string {
    return this.frame;
  }
  set frameType(value: string) {
    this.frame = value ?? '';
    clock.callLater(this, this.updateFrame);
  }

  private register(): void {
    notify('register_head', { target: this });
  }

  private updateFrame(): void {
    if (this.frameBox) notify('update_head_frame', { target: this });
  }
}

registerKind('uibehavior.PlayerHeadBox', PlayerHeadBox);
