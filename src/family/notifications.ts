import type { NotificationName } from '#core/Notifications';
import type { FamilyWelfare, RecruitInfo } from './wire';

// What other areas use of families, and what the screens of this one hear from its requests.

declare module '#core/Notifications' {
  interface Notifications {
    /** Opens the player's family. The body names the state of a battle to show at once. */
    SHOW_FAMILY_MAIN_UI: NotificationName | undefined;
    HIDE_FAMILY_MAIN_UI: void;
    /** Opens the families to join. */
    SHOW_FAMILY_JOIN_UI: void;
    HIDE_FAMILY_JOIN_UI: void;
    /** Opens the list of members on the family's page, once that is open. */
    SHOW_MEMEBER_VIEW: void;
    /** The family's chat may show in the social hub, or no longer. */
    SHOW_SOCIAL_UNION_TAB: void;
    HIDE_SOCIAL_UNION_TAB: void;

    /** A leader has changed the settings. */
    CHANGE_FAMILY_INFO_RET: void;
    /** How accepting an applicant went: a `FamilyRet`. */
    PERMIT_APPLICATION_RET: { player_id: string; ret_code: number };
    /** The player has greeted the family, or the server has refused that. */
    FAMILY_SIGN_SUCCESS: void;
    FAMILY_SIGN_REFUSED: void;
    /** The day's welfare rewards, as requested, after a claim, or renewed because a new day has begun. */
    QUERY_FAMILY_PROGRESS_REWARD_RET: FamilyWelfare;
    GET_FAMILY_PROGRESS_REWARD_RET: FamilyWelfare;
    UPDATE_PROGRESS_CROSSDAY: FamilyWelfare;
    /** Whether the player may recruit by one tap, and when again. */
    RECRUIT_INFO_RET: RecruitInfo;
  }
}
