import { notify } from '#core/GameFacade';
import { FakeCalloutMgr } from './FakeCalloutMgr';
import { RollScreenMgr } from './RollScreenMgr';

declare module '#net/Requests' {
  interface Pushes {
    'msg/roll_screen_msg': { text: string };
  }
}

export function responseRollScreenMsg(ok: boolean, push: { text: string }): void {
  if (ok) notify('TRIGGER_ROLLSCREEN_MSG', { type: 'text', meta: { text: push.text } });
}

/** Starts the banner's feeders that need no server. Runs whenever a scene has been entered. */
export function startFeeders(): void {
  RollScreenMgr.getInstance().restartAutoRollScreenTip();
  FakeCalloutMgr.getInstance();
}
