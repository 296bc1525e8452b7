import { UI_LAYOUT } from '#core/scene/placement';
import { openView } from '#core/view/openView';
import { sceneViews } from '#core/view/ViewCommand';
import { MessageTipsView } from './messageTips/MessageTipsView';

/** Below every page. */
const BANNER_ORDER = 100;

/** Views of the social features that any scene may bring up. */
sceneViews.MSG_TIP_COME = () =>
  openView(MessageTipsView, { layer: BANNER_ORDER, layout: UI_LAYOUT.TOP, modal: false, hidden: true });
