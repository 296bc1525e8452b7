import { getMediator, VexaMediator } from '#scene/VexaMediator';
import type { NovicePlotView } from './NovicePlotView';
import { sendDisableNovicePlotView } from './requests';

/** Starts and ends the opening story. */
export class NovicePlotViewMediator extends VexaMediator<NovicePlotView> {
  static override readonly NAME = 'NovicePlotViewMediator';

  override readonly notifications = {
    START_PLOT: () => this.view.start(),
    SKIP_PLOT: () => this.view.skip(),
  };

  override init(): void {
    this.view.on('plotEnded', this, this.onNovicePlotEnd);
  }

  /** If the game is ready, the last page stays until the scene changes. Otherwise the loading bar shows again. */
  private onNovicePlotEnd(): void {
    const login = getMediator<VexaMediator & { enterGamePrepare: boolean }>('LoginSceneMediator');
    if (login && !login.enterGamePrepare) this.view.visible = false;
    sendDisableNovicePlotView();
  }
}
