/*
 * Fills, opens and closes the reward box and the photo view of a pet's page. Opening makes a box
 * visible and then plays its timeline, while closing plays a timeline whose completion hides the
 * box. Visibility goes through setVisible, which keeps the shared dim layer right and tells
 * listeners about the photo view.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardShowById } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { getYearMonthDayText } from '#core/time/dates';
import type { Image, Node, RowOf } from '#engine';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { homePets } from '../../requests';
import type { Travel } from '../../travel/wire';
import type { PetPage } from './PetPage';

declare module '#engine/kernel/Events' {
  interface Events {
    /** The photo view of a pet's page has opened or closed. */
    PHOTO_VIEW_CHANGED: [];
  }
}

const TEXT = { trip: 100185, present: 80000021 } as const;

export interface Postcard {
  icon: string;
  place: string;
  /** Server seconds. */
  time: number;
  message: string;
}

/** The reward box and the photo view, which share one dim layer. */
export class Overlays {
  /** `photoClosed` runs whenever the photo view has closed. */
  constructor(
    private readonly page: PetPage,
    photoClosed: () => void,
  ) {
    page.jiesuanClose.on('complete', page, () => this.setVisible(page.boxReceive, false));
    // The box is hidden before photoClosed runs, so the callback finds the view already closed.
    page.photoClose.on('complete', page, () => {
      this.setVisible(page.boxShow, false);
      photoClosed();
    });
  }

  showRewardView({ pet_id, travel_cnt }: Travel, rewardId: number): void {
    const { page } = this;
    // The first entry alone is shown. If there is none, the box still opens with its title and
    // text.
    const [reward] = getRewardShowById(rewardId) ?? [];
    page.labelReceiveCnt.text = reward ? `+${makeSplitNumberText(reward.amount)}` : '';
    page.imgReceiveGood.skin = reward ? ResManager.getResDir(reward.icon) : '';
    // travel_cnt is one behind the number shown: a count of 4 gives trip 5.
    page.labelAcivityTopText.text = GameLanguage.getFormatTextByTextID(TEXT.trip, [travel_cnt + 1]);
    page.labelAcivityInfo.text = GameLanguage.getFormatTextByTextID(TEXT.present, {
      name: homePets().getPetName(pet_id),
    });
    // A box that is already open just gets the new content, without a second animation or sound.
    // One that is closing goes on below, where the closing is stopped and the box opens again.
    if (page.boxReceive.visible && !page.jiesuanClose.isPlaying) return;
    page.jiesuanClose.stop();
    this.setVisible(page.boxReceive, true);
    page.jiesuanOpen.play();
    notify('PLAY_EFFECT', 'ui_settlement');
  }

  closeReceiveView(): void {
    const { boxReceive, jiesuanClose } = this.page;
    // Without this check a second call would start the closing over, or play it on a hidden box.
    if (boxReceive.visible && !jiesuanClose.isPlaying) jiesuanClose.play();
  }

  showPhoto({ icon, place, time, message }: Postcard): void {
    const { page } = this;
    setPhoto(page.imgPhoto, icon);
    page.labelTime.text = getYearMonthDayText(time);
    page.labelPlace.text = place;
    page.labelMsg.text = message;
    this.setVisible(page.boxShow, true);
    page.photoOpen.play();
    notify('PLAY_EFFECT', 'ui_shutter');
  }

  closePhoto(): void {
    const { photoOpen, photoClose } = this.page;
    // Both timelines drive the scale and opacity of the same box, so the opening must stop before
    // the closing plays.
    photoOpen.stop();
    if (!photoClose.isPlaying) photoClose.play();
  }

  private setVisible(box: Node, isVisible: boolean): void {
    const { black02, boxReceive, boxShow } = this.page;
    box.visible = isVisible;
    // Closing one box must not remove the dim layer from under the other: it stays while either is
    // visible.
    black02.visible = boxReceive.visible || boxShow.visible;
    // Sent after the assignment, because the frame's showSwitch reads boxShow.visible to decide on
    // the arrows.
    if (box === boxShow) this.page.event('PHOTO_VIEW_CHANGED');
  }
}

/** Photos download last, and stay out of the host's file cache. */
function setPhoto(image: Image, icon: string): void {
  // Set before the skin so that the options are in place when the picture is asked for.
  image.loadOptions = { priority: RES_LOAD_PRIORITY.travel_photo, saveMode: 1 };
  image.skin = ResManager.getResDir(icon);
}

export type AlbumCell = RowOf<ui.game.petBreed.NewPetsystemUI['photoList']>;

/**
 * The names must match the children that albumCell gives its row. A cell has no room for the
 * message, so its type leaves that out.
 */
export function renderAlbumCell(cell: AlbumCell, { icon, place, time }: Omit<Postcard, 'message'>): void {
  setPhoto(cell.getChildByName('imgPhoto'), icon);
  cell.getChildByName('labelPlace').text = place;
  cell.getChildByName('labelTime').text = getYearMonthDayText(time);
}
