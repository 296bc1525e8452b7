import type { TDIDStatus } from '#platform/native/AppIOSSDK';
import { VexaMediator } from '#scene/VexaMediator';
import type { UserCenterView } from './UserCenterView';

declare module '#core/Notifications' {
  interface Notifications {
    /** A page that covered the account centre has closed, so the host's contact button is shown again. */
    SHOW_KEFU: void;
    /** A page is about to cover the account centre, and the host's contact button would stay above it. */
    HIDE_KEFU: void;
  }
}

export class UserCenterMediator extends VexaMediator<UserCenterView> {
  static override readonly NAME = 'UserCenterMediator';

  override readonly notifications = {
    UPDATE_NICKNAME: () => this.view.showPlayer(),
    SHOW_KEFU: () => this.view.showKefuBtn(),
    HIDE_KEFU: () => this.view.hideKefuBtn(),
    GET_TDID_STATUS_RET: ({ status }: TDIDStatus) => this.view.getTDIDStatusRet(status === 0),
  };
}
