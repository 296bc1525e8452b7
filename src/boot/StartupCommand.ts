import { SimpleCommand } from '@puremvc/puremvc-typescript-multicore-framework';
import { installFeatures } from '#scene/Feature';
import { enterLogin } from './configuration';
import { startFeatures } from './startFeatures';

/** Installs the features that the login needs, and opens the login scene. */
export class StartupCommand extends SimpleCommand {
  override execute(): void {
    installFeatures(startFeatures);
    enterLogin();
  }
}
