import type { Feature } from '#scene/Feature';
import { familyInHub } from '#social/hub/familyInHub';
import { FamilyProxy } from '../model/FamilyProxy';
import { HubFamilyView } from './HubFamilyView';

/** The family's chat in the social hub, and its unread messages on the hub's entry. */
export const familyHub: Feature = {
  registerHooks() {
    familyInHub.unread = () => FamilyProxy.getInstance().unreadMessageCnt;
    familyInHub.createTab = (box, leave) => {
      const view = box.addChild(new HubFamilyView());
      view.start(leave);
      return view;
    };
  },
};
