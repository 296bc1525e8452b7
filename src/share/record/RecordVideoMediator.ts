import { SHARE_VIDEO, VIDEO_READY } from '#config/TextId';
import { getTextById } from '#config/texts';
import { clock, Handler, type Node, type Touch } from '#engine';
import { sdkPlatform } from '#platform/sdkPlatform';
import { getMediator, VexaMediator } from '#scene/VexaMediator';
import { ShowMsg } from '#ui/message/ShowMsg';
import { placeOnStage } from '../placeOnStage';
import type { RecordVideioView } from './RecordVideioView';

/** The mediators of the bars that have a place for the button. A scene has one of them at most. */
const BARS = ['MainControlMediator', 'PetBreedCenterMediator', 'HomeControlMediator'];

const recorder = () => sdkPlatform()?.screenRecorder;

/** Drives the channel's recorder, and mirrors its state. */
export class RecordVideoMediator extends VexaMediator<RecordVideioView> {
  static override readonly NAME = 'RecordVideoMediator';

  override readonly notifications = {
    START_VEDIO: () => this.view.doRecording(),
    GIVE_UP_VEDIO: () => this.view.doNotRecord(),
    END_VEDIO: () => {
      this.view.doNotRecord();
      offerShare();
    },
  };

  override init(): void {
    // A strict click is never the end of a drag.
    this.view.main.onClick(this, record, { throttle: 200, strict: true });
  }

  /** Takes the place that the scene's bar keeps free, and continues a recording that began in another scene. */
  openView(): void {
    const start = recorder()?.recordTime;
    if (typeof start === 'number') {
      this.view.doRecording((clock.wallTime() - start) / 1000);
      this.view.startLook.finish();
    } else this.view.doNotRecord();
    for (const name of BARS) {
      const place = getMediator<VexaMediator<Node & { RecordVideo?: Node }>>(name)?.view.RecordVideo;
      if (place)
        placeOnStage(this.view.main, place.localToGlobal({ x: place.width / 2, y: -place.height / 2 }));
    }
  }
}

function record(touch: Touch): void {
  touch.stopPropagation();
  recorder()?.tryToRecord();
}

function offerShare(): void {
  const share = Handler.once(null, () => recorder()?.shareVideo());
  ShowMsg(getTextById(VIDEO_READY), [getTextById(SHARE_VIDEO)], share, null, '__msg_box_to_share_record', 1);
}
