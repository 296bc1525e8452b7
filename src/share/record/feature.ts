/*
 * Asks for the record button whenever one of the listed scenes is entered. Whether the button
 * really opens is decided in createRecordView, by switch and host.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import { stage } from '#engine';
import type { Feature } from '#scene/Feature';
import { createRecordView } from './RecordVideioView';

const RECORDED_SCENES = [
  SceneEnum.GAME_SCENE,
  SceneEnum.NEW_CROWN_SCENE,
  SceneEnum.PET_BREED_SCENE,
  SceneEnum.HOME_SCENE,
];

export const record: Feature = {
  registerHooks() {
    stage.on(
      'SCENE_ENTERED',
      record,
      ({ sceneType }) => RECORDED_SCENES.includes(sceneType) && createRecordView(),
    );
  },
};
