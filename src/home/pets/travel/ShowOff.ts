import { captureStage, captureToFile, type Node, stage } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { logShare } from '#platform/share/logShare';
import type { ShareMessage } from '#platform/share/share';

type Captured = (image: string | null) => void;

/** Shares the whole postcard on the channels that take a capture, and the message's own image on the others. */
export class ShowOff {
  /** The last capture, and the key of the photo that it shows. */
  private last?: { key: string; image: string | null };

  constructor(private readonly postcard: Node) {}

  share(message: ShareMessage, key: string): void {
    const send: Captured = (image) => {
      this.last = { key, image };
      sdkPlatform()?.share({ ...message, imagePath: image ?? message.imagePath });
      logShare('PetSystemView', 'pet_photo', { component: 'pet return showoff' });
    };
    if (this.last?.key === key) send(this.last.image);
    else this.renewPhotoCanvas(send);
  }

  private renewPhotoCanvas(done: Captured): void {
    const node = this.postcard;
    const area = { node, x: 0, y: 0, width: node.width, height: node.height };
    const toWidth = stage.width / 2;
    if (cur_sdk() === SDK_TYPE.SDK_WXIN)
      captureToFile({ ...area, toWidth, toHeight: (toWidth * 4) / 5 }, done);
    else done(cur_sdk() === SDK_TYPE.SDK_FACEBOOK ? captureStage(area) : null);
  }
}
