import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_NORMAL, UI_ZORDER_POPUP } from '#core/layers';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { startEntryGuide } from '#dogs/breeding/startEntryGuide';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { AniProxy } from '#res/animation/AniProxy';
import { LogicStack } from '#scene/LogicStack';
import { openView } from '#scene/view/openView';
import { showNext } from '#scene/view/PopUpQueue';
import { OpenServerView } from './OpenServerView';
import { prizesIn, queryOpenServerData } from './requests';
import type { TabKey } from './tabs';
import type { OpenServerData } from './wire';

interface OpenOptions {
  show_tab?: TabKey;
  ended?: () => void;
}

declare module '#core/Notifications' {
  interface Notifications {
    /**
     * Loads the opening events and opens their page. An entry check passes `ended`, which runs once the page has closed, or
     * couldn't open.
     */
    QUERY_OPEN_SERVER_DATA: OpenOptions | undefined;
  }
}

const names = ['QUERY_OPEN_SERVER_DATA', 'QUERY_OPEN_SERVER_GUIDE'] as const;
const GUIDE = 10049;
/** In the yard, the dog shop and the clothes open above the page. */
const YARD_LAYER = UI_ZORDER_NORMAL + 15;

/** Opens the opening events, and leads to them once. */
export class OpenServerCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_open_server_data(options: OpenOptions = {}): void {
    const { ended } = options;
    const scene = getRunningScene();
    const show = (data: OpenServerData) => {
      // It opens by itself, and the player may have opened another page in the meantime.
      if (ended) showNext(() => showPage(data, options), scene);
      else showPage(data, options);
    };
    queryOpenServerData(show, ended);
  }

  /** If the guide starts, the page that it leads to ends the yard's step. */
  _do_query_open_server_guide(): void {
    const onReply = ({ guide }: { guide: 0 | 1 }) => {
      if (guide !== 1 || getRunningScene()?.sceneType !== SceneEnum.PET_BREED_SCENE) return endGuideStep();
      PlayerProxy.getCurPlayerProxy().hasOpenServerGuide = true;
      startEntryGuide(GUIDE, endGuideStep);
    };
    GameMessageMgr.ask('open_server/query_open_server_guide', {}, onReply, { onRefused: endGuideStep });
  }
}

function showPage(data: OpenServerData, { show_tab, ended }: OpenOptions): void {
  const isInYard = getRunningScene()?.sceneType === SceneEnum.PET_BREED_SCENE;
  openView(OpenServerView, {
    layer: isInYard ? YARD_LAYER : UI_ZORDER_POPUP,
    opened: (view) => {
      endGuide();
      notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: false });
      view.cur_tab = show_tab ?? view.cur_tab;
      view.bindData(data);
      if (prizesIn(data).length > 0) AniProxy.playLiHua(view);
    },
    ended: () => {
      notify('UPDATE_VIEW_WHEN_FULLSCREEN_VIEW_SHOW', { visible: true });
      endGuideStep();
      ended?.();
    },
  });
}

function endGuideStep(): void {
  LogicStack.removeStack('PETPREED_SCENE_PRECHECK', 'OPEN_SERVER_GUIDE');
}

/** Whoever has seen the events, from any scene, needs no guide to them. */
function endGuide(): void {
  PlayerProxy.getCurPlayerProxy().hasOpenServerGuide = false;
  GameMessageMgr.ask('open_server/cancel_open_server_guide', {}, undefined, quietly);
}
