import { ConstVal } from '#config/ConstVal';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { FamilyPost } from '../enums';
import type { FamilyGift } from '../gifts/wire';
import type {
  FamilyApplicantInfo,
  FamilyInfo,
  FamilyMemberInfo,
  FamilyMessage,
  FamilyMessageData,
  PlayerFamilyData,
} from '../wire';

declare module '#core/Notifications' {
  interface Notifications {
    UPDATE_FAMILY_NAME: string;
    UPDATE_FAMILY_DATA: void;
    UPDATE_FAMILY_APPLICANTS: void;
    /** The family's messages have changed. `toButtom` scrolls to the newest. */
    UPDATE_FAMILY_MSGS: { toButtom?: boolean };
    /** The player has applied to this family, or joined it. */
    UPDATE_FAMILY_WANTED: string;
    /** The number of unread messages has changed. */
    UPDATE_FAMILY_UNREAD: void;
  }
}

const MOST_MESSAGES = 50;
const MOST_APPLICANTS = 100;

/** The player's family as last received, with its chat and the applications to it. */
export class FamilyProxy {
  static readonly getInstance = perPlayer(() => new FamilyProxy());

  /** The player's family. */
  family: FamilyInfo | null = null;
  /** The player's own entry in it. */
  playerMemberData: FamilyMemberInfo | null = null;
  /** The families that the player has applied to. */
  familyWanted: string[] = [];
  /** The players whom the player follows, as of the last list of families. */
  concerns: readonly string[] = [];
  familyMessages: FamilyMessageData | null = null;
  /** When all messages were last loaded, by the device's clock. */
  last_get_data_time = 0;
  unreadMessageCnt = 0;
  /** Up to which message the client has reported that the player has read them. */
  reported_index = 0;
  /** Set from founding a family until its chat has been shown once. */
  creater_first_goto_union = false;
  /** Set when an application comes that the player hasn't seen, until they open the list. */
  candidatesChanged = false;
  livenessGiftData: { my_record: readonly FamilyGift[] } = { my_record: [] };
  private applications: FamilyApplicantInfo[] = [];

  setFamilyData({ curfamily }: PlayerFamilyData): void {
    if (!curfamily) return notify('HIDE_FAMILY_MAIN_UI');
    const player = PlayerProxy.getCurPlayerProxy();
    // The messages of another family must not stay under this one.
    if (this.family && this.family.id !== curfamily.id) this.forgetMessages();
    player.family_id = curfamily.id;
    this.family = curfamily;
    this.playerMemberData =
      curfamily.member_list.find(({ player_id }) => player_id === player.userId) ?? this.playerMemberData;
    notify('UPDATE_FAMILY_NAME', curfamily.name);
    notify('UPDATE_FAMILY_DATA');
  }

  clearFamilyData(): void {
    PlayerProxy.getCurPlayerProxy().family_id = '';
    this.family = null;
    this.playerMemberData = null;
    this.forgetMessages();
    this.setUnreadMessageCnt(0);
    this.applications = [];
    this.candidatesChanged = false;
  }

  updateFamilyWanted(family_id: string): void {
    if (!this.familyWanted.includes(family_id)) this.familyWanted.push(family_id);
  }

  /** Whether the player leads the family, alone or as a vice leader. */
  isLeader(): boolean {
    return !!this.playerMemberData && this.playerMemberData.post < FamilyPost.MEMBER;
  }

  /** The id of the family's group chat on the host. */
  getGroup(): string {
    return this.family?.chat_key ?? '';
  }

  // Messages

  /** Replaces all messages. */
  setFamilyMsgs(data: FamilyMessageData): void {
    data.msg_list.forEach(renderText);
    this.familyMessages = data;
  }

  private forgetMessages(): void {
    this.familyMessages = null;
    this.last_get_data_time = 0;
    this.reported_index = 0;
  }

  /** Adds new messages and replaces known ones. */
  updateFamilyMsgs(messages: readonly FamilyMessage[]): void {
    if (!PlayerProxy.getCurPlayerProxy().family_id) return;
    messages.forEach(renderText);
    const byIndex = new Map(
      [...(this.familyMessages?.msg_list ?? []), ...messages].map((message) => [message.msg_index, message]),
    );
    const msg_list = [...byIndex.values()].sort((a, b) => a.msg_index - b.msg_index).slice(-MOST_MESSAGES);
    this.familyMessages = {
      min_index: msg_list[0]?.msg_index ?? 0,
      max_index: msg_list.at(-1)?.msg_index ?? 0,
      msg_list,
    };
  }

  setUnreadMessageCnt(count: number): void {
    this.unreadMessageCnt = count;
    notify('UPDATE_FAMILY_UNREAD');
  }

  // Applications

  setApplicants(applicants: readonly FamilyApplicantInfo[]): void {
    this.applications = [...applicants].sort((a, b) => b.timestamp - a.timestamp);
    const { userId } = PlayerProxy.getCurPlayerProxy();
    if (applicants.some(({ viewed_list = [] }) => !viewed_list.includes(userId)))
      this.candidatesChanged = true;
    notify('UPDATE_FAMILY_APPLICANTS');
  }

  changeApplicants(applicants: readonly FamilyApplicantInfo[]): void {
    for (const applicant of applicants) {
      if (!this.applications.some(({ player_id }) => player_id === applicant.player_id))
        this.applications.unshift(applicant);
    }
    this.candidatesChanged = true;
    notify('UPDATE_FAMILY_APPLICANTS');
  }

  /** Whether the player is to look at applications that they haven't seen. */
  get hasNewApplicants(): boolean {
    return this.isLeader() && this.candidatesChanged && this.applications.length > 0;
  }

  /** The newest applications. */
  getCandidates(): readonly FamilyApplicantInfo[] {
    return this.applications.slice(0, ConstVal('FAMILY_APPLY_LIST_LEN', MOST_APPLICANTS));
  }
}

/** Puts a message of the server into the player's language. */
function renderText({ msg_meta }: FamilyMessage): void {
  if ('text' in msg_meta && msg_meta.text) msg_meta.text = MessageTextTransUitl.checkString(msg_meta.text);
}
