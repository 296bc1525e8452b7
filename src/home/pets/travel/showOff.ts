import { saveCapture } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { logShare } from '#platform/share/logShare';
import type { ShareMessage } from '#platform/share/share';

/** Shares the whole postcard on the channels that take a capture, and the message's own image on the others. */
export function showOff(message: ShareMessage, capture: () => string | null): void {
  const share = (image: string | null) => sdkPlatform()?.share({ ...message, imagePath: image ?? message.imagePath });
  if (cur_sdk() === SDK_TYPE.SDK_WXIN) {
    saveCapture(capture(), share);
    logShare('PetSystemView', 'pet_photo', { component: 'pet return showoff' });
  } else share(cur_sdk() === SDK_TYPE.SDK_FACEBOOK ? capture() : null);
}
