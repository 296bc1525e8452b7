import { GAME_CONF_TYPE } from '#config/GAME_CONF_TYPE';
import { AppPermissions } from './AppPermissions';
import { AppSDK } from './AppSDK';

/** Shells from this build on show the user agreement before the login. */
const AGREES_FIRST = 1359757;

/** The channel of the Android app. */
export class AppAndroidSDK extends AppSDK {
  private readonly permissions = new AppPermissions(() => this.mBridge);

  override getConfType(): GAME_CONF_TYPE {
    return GAME_CONF_TYPE.SERVER_CONF_NOT_SAVE;
  }

  override delayUserProtocal(): boolean {
    return this.engineBuild < AGREES_FIRST;
  }

  /** Requests the permissions that this store's build needs. */
  checkPermissions(done?: () => void): void {
    this.permissions.check(this.getChannelName(), done);
  }
  onPermissionGranted(permission: string): void {
    this.permissions.answered(permission, 1);
  }
  onPermissionDenied(permission: string): void {
    this.permissions.answered(permission, -1);
  }
}
