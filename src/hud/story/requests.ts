import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { NoArgs } from '#net/Requests';

declare module '#net/Requests' {
  interface Requests {
    'view/disable_novice_plot': { args: NoArgs; reply: NoArgs };
  }
}

/** Reports that the opening story has been seen, so that later logins leave it out. */
export function sendDisableNovicePlotView(): void {
  GameMessageMgr.ask('view/disable_novice_plot', {}, undefined, { ...quietly, needReSend: true });
}
