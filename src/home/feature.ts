import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import { entries } from '#scene/entries';
import type { Feature } from '#scene/Feature';
import type { SceneSwitchInfo } from '#scene/SceneCommand';
import type { BaseUIView } from '#scene/view/BaseUIView';
import { HomeCommand } from './building/HomeCommand';
import { reportProgress } from './building/reportProgress';
import { HomeControlView } from './controlBar/HomeControlView';
import { doTaskEntry, invitationEntry, mansionTaskEntry, visitEntry } from './controlBar/homeEntries';
import { homeData } from './data/homeData';
import { HomeDiaryCommand } from './diary/HomeDiaryCommand';
import { homeScenePrecheck } from './entryChecks/homeChecks';
import { ownChecks } from './entryChecks/ownChecks';
import { registerFurnishing } from './furnishingHooks';
import { GrowthDiaryCommand } from './growthDiary/GrowthDiaryCommand';
import { homeParts } from './homeParts';
import { HousePagesCommand } from './houses/HousePagesCommand';
import { MansionCommand } from './mansion/MansionCommand';
import { homePetsFeature } from './pets/feature';
import { HomePhotoCommand } from './photos/HomePhotoCommand';
import { HomeScene } from './scene/HomeScene';
import { FurnitureScoreCommand } from './score/FurnitureScoreCommand';
import { HomeVisitorView } from './visitor/HomeVisitorView';

export const homeFeature: Feature = {
  commands: [
    HomeDiaryCommand,
    HomeCommand,
    MansionCommand,
    HousePagesCommand,
    FurnitureScoreCommand,
    ...homePetsFeature.commands,
    GrowthDiaryCommand,
    HomePhotoCommand,
  ],
  scenes: { [SceneEnum.HOME_SCENE]: HomeScene },

  checks: { home: ownChecks },

  registerHooks() {
    stage.on('SCENE_LEFT', homeFeature, forgetHome);
    stage.on('SCENE_ENTERED', homeFeature, reportProgress);
    homeParts.controlBar = () => started(new HomeControlView());
    homeParts.visitorPage = (ownerId) => started(new HomeVisitorView(ownerId));
    homeParts.runEntryChecks = homeScenePrecheck;
    homePetsFeature.registerHooks();
    entries.dotask = doTaskEntry;
    entries.visit = visitEntry;
    entries.mansion_invitation = invitationEntry;
    entries.mansion_task = mansionTaskEntry;
    registerFurnishing();
  },
};

/** The data of a home is loaded just before its scene is entered, and lasts until another kind of scene follows. */
function forgetHome({ to }: SceneSwitchInfo): void {
  if (to !== SceneEnum.HOME_SCENE) homeData().reset();
}

function started(page: BaseUIView): BaseUIView {
  page.init();
  return page;
}
