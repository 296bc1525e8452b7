import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { SceneEnum } from '#core/scene/SceneEnum';
import { type Button, Handler, type Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { muteConsole } from '#log/muteConsole';
import { MarketMgr } from '#market/MarketMgr';
import { GameMessageMgr } from '#net/GameMessageMgr';
import type { ReplyArgs } from '#net/Requests';
import { sdkPlatform } from '#platform/sdkPlatform';
import { resync } from '#player/Resync';
import { VexaMediator } from '#scene/VexaMediator';
import { ShowMsg } from '#ui/message/ShowMsg';
import { ShowDebugPanel } from './ShowDebugPanel';
import type { WizardView } from './WizardView';
import { getWizardConfig, type WizardRow } from './wizard';

/** Sends debug commands to the server, and runs the client-side ones. */
export class WizardViewMediator extends VexaMediator<WizardView> {
  static override readonly NAME = 'WizardViewMediator';

  /** The buttons with a client-side action, by name. */
  private readonly actions = {
    goLogin: () => notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN }),
    checkPay: () => sdkPlatform()?.testPay(),
    btnShowLog: () => ShowDebugPanel(),
    btnLogSwitch: muteConsole,
    btnGetSaveFileList: listSavedFiles,
    doItemOrderTest: () => this.order(),
    doSendItemTest: () => this.order({ purpose: 'send', player_id: playerId() }),
    doCrashTest: crash,
  };

  override init(): void {
    const { view } = this;
    for (const [name, action] of Object.entries(this.actions)) {
      view[name as keyof typeof this.actions].onClick(this, action);
    }
    view.btnClose.onClick(view, view.closeView);
    view.wizardList.onRender(this, this.renderCommand);
    view.wizardList.array = Object.values(getWizardConfig());
  }

  override onRemove(): void {
    GameLogger.Log('removing wizard view!');
    super.onRemove();
  }

  private renderCommand(cell: Node, row: WizardRow): void {
    const button = cell.getChildAt<Button>(0)!;
    button.label = row.cDesc;
    button.onClick(this, () => this.onBtnClick(row));
  }

  /** The server expects the player id before the command's own arguments. */
  onBtnClick({ cCmd, args }: WizardRow): void {
    const handler = Handler.once(this, this.reponseBtnClick);
    GameMessageMgr.sendWizard(cCmd, handler, args && [playerId(), ...args]);
  }

  private reponseBtnClick(...[ok, details]: ReplyArgs<'qacmd/main'>): void {
    if (!ok) return;
    ShowMsg(details.msg);
    // A command may have changed any amount.
    resync().schedule();
  }

  /** Orders the product named in the input. This is a real purchase on channels that take payments. */
  private order(extra?: object): void {
    MarketMgr.getInstance().createOrder(this.view.JellyTokenInput.text, 1, extra);
  }
}

function listSavedFiles(): void {
  GameLogger.Log('>>>>>>>>>>>>>>>> getSavedFileList');
  try {
    sdkPlatform()?.getSavedFileList();
  } catch {
    GameLogger.Log('try getSaavedFileList failed');
  }
}

/** Throws an uncaught error, to simulate a client bug. */
function crash(): void {
  queueMicrotask(() => {
    throw new Error('crash test');
  });
}
