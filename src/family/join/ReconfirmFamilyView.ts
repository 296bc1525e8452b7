import { GameLanguage } from '#config/GameLanguage';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import {
  APPLY_FROM_CHAT,
  CONFIRM_APPLY,
  CONFIRM_JOIN,
  JOIN_FROM_CHAT,
  MEMBERS_ARE,
  MEMBERS_FROM_YOUR_CITY,
  MEMBERS_YOU_FOLLOW,
  NEIGHBOURS_FROM_YOUR_CITY,
  NEIGHBOURS_YOU_FOLLOW,
} from '#config/TextId';
import { UI_ZORDER_POPUP } from '#core/layers';
import { listen } from '#core/listen';
import { openView } from '#scene/view/openView';
import { SocialMgr } from '#social/SocialMgr';
import { drawFamilyLevel } from '#ui/components/drawFamilyLevel';
import * as ui from '#ui/pages';
import { getRandomInt } from '#util/random';
import { FamilyProxy } from '../model/FamilyProxy';
import { sendReqJoinFamily } from '../model/membership';
import type { FamilyBriefInfo } from '../wire';
import { mostMembers } from './familyRows';

/** The texts by where the player has found the family. */
const TEXTS = {
  list: {
    followed: MEMBERS_YOU_FOLLOW,
    sameCity: MEMBERS_FROM_YOUR_CITY,
    join: CONFIRM_JOIN,
    apply: CONFIRM_APPLY,
  },
  chat: {
    followed: NEIGHBOURS_YOU_FOLLOW,
    sameCity: NEIGHBOURS_FROM_YOUR_CITY,
    join: JOIN_FROM_CHAT,
    apply: APPLY_FROM_CHAT,
  },
} as const;
type Origin = keyof typeof TEXTS;

/** Above the list of families. */
const CONFIRM_LAYER = UI_ZORDER_POPUP + 201;

/** Shows a family and asks whether the player wants to join it. While one is shown, others are ignored. */
export function confirmFamily(family: FamilyBriefInfo, from: Origin): void {
  openView(ReconfirmFamilyView, {
    layer: CONFIRM_LAYER,
    opened: (view) => {
      if (!view.labName.text) view.showInfo(family, from);
    },
  });
}

/** The card of a family that the player is about to join. */
export class ReconfirmFamilyView extends ui.game.union.UnionReconfirmUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    listen(this, { UPDATE_FAMILY_WANTED: () => this.closeView() });
  }

  showInfo(family: FamilyBriefInfo, from: Origin): void {
    const { id, name, score, announcement, member_list_brief, join_condition } = family;
    const texts = TEXTS[from];
    const text = GameLanguage.getTextById;
    this.labName.text = name;
    this.labLevel.text = drawFamilyLevel(this.boxLevel, score);
    this.body.text = `${text(MEMBERS_ARE)}${member_list_brief.length}/${mostMembers()}`;
    this.msg.text = [
      [followedIn(family), text(texts.followed)] as const,
      [sameCityIn(family), text(texts.sameCity)] as const,
    ]
      .flatMap(([count, what]) => (count > 0 ? count + what : []))
      .join(', ');
    this.announcement.text = announcement;
    this.num.text = join_condition.star;
    this.boxStars.visible = join_condition.star > 0;
    this.reconfirmBtn.label = text(join_condition.filter > 0 ? texts.apply : texts.join);
    this.reconfirmBtn.onClick(this, () => {
      sendReqJoinFamily(id, { hold: this.reconfirmBtn });
      // In the list, the card stays until the request has succeeded.
      if (from === 'chat') this.closeView();
    });
  }
}

function followedIn({ member_list_brief }: FamilyBriefInfo): number {
  const { concerns } = FamilyProxy.getInstance();
  const { follows } = SocialMgr.getInstance();
  return member_list_brief.filter(({ player_id }) => concerns.includes(player_id) || follows.has(player_id))
    .length;
}

/** Nobody compares cities: the number is made up. So it only shows where an operator has switched it on. */
function sameCityIn({ member_list_brief }: FamilyBriefInfo): number {
  return getModuleSwitch('FAMILY_SAME_CITY_OPEN') ? getRandomInt(1, member_list_brief.length) : 0;
}
