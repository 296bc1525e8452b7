/*
 * Registers the bakery's scene class under its key in SceneEnum.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { DonutScene } from './DonutScene';

export const donut: Feature = { scenes: { [SceneEnum.DONUT_SCENE]: DonutScene } };
