import type { Node, Touch } from '#engine';
import { FamilyPost } from '../../enums';
import type { FamilyMemberInfo } from '../../wire';
import type { FamilyMembersView } from './FamilyMembersView';
import { postMember } from './questions';

const POSTS = {
  out: FamilyPost.REMOVE,
  leader: FamilyPost.LEADER,
  vice_leader: FamilyPost.VICE_LEADER,
  member: FamilyPost.MEMBER,
} as const;

/** The menu beside a member's row, from which the leader appoints or expels them. A tap elsewhere closes it. */
export class MemberOptions {
  constructor(private readonly view: FamilyMembersView) {
    view.clickArea.on('press', view, () => this.hide());
    view.member_option_box.on('press', view, (touch: Touch) => touch.stopPropagation());
  }

  hide(): void {
    this.view.member_option_box.visible = false;
  }

  /** Opens the menu to the left of a row's button. */
  show(member: FamilyMemberInfo, button: Node): void {
    const { member_option_box: box } = this.view;
    const { x, y } = box.parent!.globalToLocal(button.localToGlobal({ x: 0, y: 0 }));
    const lowest = box.parent!.height - box.height;
    box.pos(x - box.width - 6, Math.min(y - 20, lowest));
    box.visible = true;
    for (const name of Object.keys(POSTS) as (keyof typeof POSTS)[]) {
      const option = box.getChildByName(name);
      option.visible = true;
      option.onClick(this.view, () => postMember(member, POSTS[name], box), { strict: true });
    }
  }
}
