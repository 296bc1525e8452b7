import { notify } from '#core/GameFacade';
import { UI_ZORDER_TIPS } from '#core/layers';
import { stage } from '#engine';
import { debugMode } from '#log/debugMode';
import { getMediator } from '#scene/VexaMediator';
import { LogPanel } from './LogPanel';

/** Opens the log panel in debug mode and adds a line to it; an empty one only opens it. */
export function ShowDebugPanel(text = ''): void {
  if (!debugMode.IS_DEBUG) return;
  if (!getMediator(LogPanel.mediator.NAME)) {
    const panel = stage.addChild(new LogPanel());
    panel.zOrder = UI_ZORDER_TIPS;
    panel.init();
  }
  if (text) notify('EVENT_ADD_DEBUG_LOG', text);
}
