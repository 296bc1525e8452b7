/*
 * Installs two commands for one notification and checks which of them handles it.
 */
import { expect, it } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { installFeatures } from './Feature';

it('rejects a second command for a notification unless it is listed as an override', () => {
  const handledBy: string[] = [];
  class First extends FeatureCommand {
    static override readonly commands = ['SCENE_CLEAR'] as const;
    _do_scene_clear(): void {
      handledBy.push(this.constructor.name);
    }
  }
  // Inherits both the binding and the handler, so `constructor.name` tells which one ran.
  class Second extends First {}

  installFeatures([{ commands: [First] }]);
  expect(() => installFeatures([{ commands: [Second] }])).toThrow(
    'SCENE_CLEAR is bound by both First and Second',
  );
  // The rejected install threw before registering `Second`, so `First` still answers alone.
  notify('SCENE_CLEAR');
  installFeatures([{ commands: [Second], overrides: ['SCENE_CLEAR'] }]);
  notify('SCENE_CLEAR');
  expect(handledBy).toEqual(['First', 'Second']);
});
