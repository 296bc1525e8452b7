/*
 * Both checks give `end` to a reward request when the launch qualifies, and otherwise call it
 * themselves.
 */
import { sdkPlatform } from '#platform/sdkPlatform';
import { sendReqDesktopGuideReward, sendReqGetAddAppReward } from '#player/requests/claims';

/** The hosts' codes for where the game was launched from. */
const FROM_MY_APPS = [1103, 1104];

export function checkAddApp(end: () => void): void {
  // Without a platform SDK the scene falls back to 0, which isn't listed above.
  const { scene = 0 } = sdkPlatform()?.getLaunchOptionsSync() ?? {};
  if (FROM_MY_APPS.includes(scene)) sendReqGetAddAppReward(end);
  else end();
}

export function checkDesktopIcon(end: () => void): void {
  if (sdkPlatform()?.isEnterFromDesktopIcon()) sendReqDesktopGuideReward(end);
  else end();
}
