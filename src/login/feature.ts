/*
 * Joins the login scene, the server choice and the announcements into one read-only list of
 * features.
 */
import { SceneEnum } from '#core/scene/SceneEnum';
import type { Feature } from '#scene/Feature';
import { announcement } from './announcement/feature';
import { LoginScene } from './LoginScene';
import { serverChoice } from './serverChoice/feature';

const login: Feature = { scenes: { [SceneEnum.LOGIN]: LoginScene } };

export const loginFeatures: readonly Feature[] = [login, serverChoice, announcement];
