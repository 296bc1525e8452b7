import { notify } from '#core/GameFacade';
import { Box, clock, Image, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.PlayerHeadBox': PlayerHeadBox;
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** A new avatar needs its frame and circular clip. */
    register_head: { target: PlayerHeadBox };
    update_head_frame: { target: PlayerHeadBox };
    /** The player tapped an avatar. */
    show_basic_info: PlayerHeadBox;
  }
}

/** Shown for players without an avatar, or with one that fails to load. */
export const NO_AVATAR = 'game/common/head_empty.png';

/** A player's avatar with their frame. Tapping it opens the player's card. */
export class PlayerHeadBox extends Box {
  /** Whether the avatar is clipped to a circle, and whether it gets a frame and the frame's effects. */
  autoClip = true;
  clipType = 'circle';
  autoHeadFrame = true;
  disableFrameAni = false;
  /** The player that the avatar belongs to. */
  player_id = '';
  /** The view that contains the avatar, for tap handlers. */
  parentView = '';
  /** The number shown on the frame. Applied the next time `frameType` is set. */
  extParam: number | null = null;
  /** Created when the avatar is registered. */
  frameBox: Image | null = null;
  /** The box applies its own circular clip. */
  readonly clipsItself = true;

  private frame = '';

  constructor() {
    super();
    clock.callLater(this, this.register);
    this.onClick(this, () => notify('show_basic_info', this), { strict: true });
  }

  /** The avatar image: the child named "head". */
  get realHeadImage(): Image | null {
    const head = this.getChildByName('head');
    return head instanceof Image ? head : null;
  }

  /** The avatar's path, or empty for none. It isn't cached on the device, because players change their avatars. */
  get skin(): string {
    return this.realHeadImage?.skin ?? '';
  }
  set skin(path: string) {
    const head = this.realHeadImage;
    if (!head) return;
    head.loadOptions = { saveMode: 1 };
    head.defaultSkin = NO_AVATAR;
    head.skin = path || NO_AVATAR;
  }

  /** The item type of the player's frame, or empty for none. */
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
