import { GameMessageMgr, quietly } from '#net/GameMessageMgr';

/** Reports that the opening story has been seen, so that later logins leave it out. */
export function sendDisableNovicePlotView(): void {
  GameMessageMgr.ask('view/disable_novice_plot', {}, undefined, { ...quietly, needReSend: true });
}
