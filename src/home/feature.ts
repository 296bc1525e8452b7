/*
 * Gathers the features of the home area into one list and supplies the scene, bar entries and
 * entry checks that belong to the home itself. Its hook fills slots on `homeParts`, through which
 * other code can create the control bar, make a visitor page or run the entry checks without
 * importing those modules. The hook also ties the life of the shared home data to scene changes.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import type { SceneSwitchInfo } from '#scene/SceneCommand';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { building } from './building/feature';
import { HomeControlView } from './controlBar/HomeControlView';
import { doTaskEntry, visitEntry } from './controlBar/homeEntries';
import { homeData } from './data/homeData';
import { diary } from './diary/feature';
import { homeScenePrecheck } from './entryChecks/homeChecks';
import { ownChecks } from './entryChecks/ownChecks';
import { events } from './events/feature';
import { growthDiary } from './growthDiary/feature';
import { homeParts } from './homeParts';
import { houses } from './houses/feature';
import { mansion } from './mansion/feature';
import { overlay } from './overlay/feature';
import { pets } from './pets/feature';
import { photos } from './photos/feature';
import { HomeScene } from './scene/HomeScene';
import { score } from './score/feature';
import { HomeVisitorView } from './visitor/HomeVisitorView';

/** The scene itself and its bars. */
const home: Feature = {
  scenes: { [SceneEnum.HOME_SCENE]: HomeScene },
  entries: { dotask: doTaskEntry, visit: visitEntry },
  checks: { home: ownChecks },
  registerHooks() {
    // `homeParts` holds no control bar, visitor page or entry checks from here until this hook has
    // run.
    stage.on('SCENE_LEFT', home, forgetHome);
    homeParts.controlBar = () => started(new HomeControlView());
    homeParts.visitorPage = (ownerId) => started(new HomeVisitorView(ownerId));
    homeParts.runEntryChecks = homeScenePrecheck;
  },
};

export const homeFeatures: readonly Feature[] = [
  home,
  diary,
  building,
  mansion,
  score,
  pets,
  events,
  houses,
  overlay,
  growthDiary,
  photos,
];

/** The data of a home is loaded just before its scene is entered, and lasts until another kind of scene follows. */
function forgetHome({ to }: SceneSwitchInfo): void {
  // Going from one home to another also leaves a scene, but the data for the next home is already
  // in place by then, so a reset without this test would wipe it.
  if (to !== SceneEnum.HOME_SCENE) homeData().reset();
}

/**
 * The factories hand over pages whose `init` has already run, so a caller must not run it again.
 */
function started(page: BaseUIView): BaseUIView {
  page.init();
  return page;
}
