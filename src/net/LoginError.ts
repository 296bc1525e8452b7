/*
 * Switches from the game scene to the login scene and hands over the reason as scene data;
 * `PushStreams` does this after stopping a connection that another login replaced.
 */
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';

/** Why the player is sent back to the login scene. */
export const LOGIN_ERROR = {
  LOGOUT: 'LOGOUT',
  REPLACE_ACCOUNT: 'REPLACE_ACCOUNT',
  RETRY_TOO_MUCH: 'RETRY_TOO_MUCH',
  CHANNEL_ERROR: 'CHANNEL_ERROR',
  ADDICTION_LIMIT: 'ADDICTION_LIMIT',
} as const;

export type LoginError = (typeof LOGIN_ERROR)[keyof typeof LOGIN_ERROR];

export function backToLogin(error: LoginError): void {
  notify('SWITCH_SCENE', { from: SceneEnum.GAME_SCENE, to: SceneEnum.LOGIN, data: error });
}
