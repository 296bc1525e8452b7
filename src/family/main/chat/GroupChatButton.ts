import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { bindBadge } from '#hud/badges/bindBadge';
import { RedPointType } from '#hud/badges/enums';
import { sdkPlatform } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';
import { askFamily } from '../../model/askFamily';
import { FamilyProxy } from '../../model/FamilyProxy';
import { sendReqChangeFamily } from '../../model/membership';
import type { MainFamilyView } from '../MainFamilyView';

/** The way to the family's group chat, on hosts that have them. Leaders open it, and then every member can join. */
export class GroupChatButton {
  /** `changed` runs when the button may have appeared or gone. */
  constructor(
    private readonly button: MainFamilyView['btnJoin'],
    private readonly changed: () => void,
  ) {
    listen(button, {
      UPDATE_FAMILY_DATA: () => {
        this.updateGroupButton();
        // A leader may have opened the chat since the badge was last loaded.
        if (button.visible) notify('PULL_RED_POINT_DATA', RedPointType.FAMILY_CHAT);
      },
    });
    button.onClick(button, () => this.onJoinGroup());
    bindBadge(button.getChildByName('red'), RedPointType.FAMILY_CHAT);
    this.updateGroupButton();
  }

  private updateGroupButton(): void {
    const store = FamilyProxy.getInstance();
    const isNew = store.getGroup() === '';
    this.button.visible = sdkPlatform()?.joinGroupChat !== undefined && (!isNew || store.isLeader());
    this.button.skin = ResManager.getResDir(`common/btn_${isNew ? 'blue' : 'green'}_m.png`);
    this.changed();
  }

  private onJoinGroup(): void {
    const store = FamilyProxy.getInstance();
    sdkPlatform()?.joinGroupChat?.(store.family?.id ?? '', store.getGroup(), (chat_key) => {
      if (!store.getGroup()) sendReqChangeFamily({ chat_key });
      else askFamily('family/join_group_chat', {}, undefined, { onRefused: () => {} });
      notify('PULL_RED_POINT_DATA', RedPointType.FAMILY_CHAT);
    });
  }
}
