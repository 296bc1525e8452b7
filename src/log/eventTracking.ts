declare module '#core/Notifications' {
  interface Notifications {
    /** Reports a new player's progress, or a friend invitation, to the game server. */
    SEND_EVENT_TRACKING: EventTracking;
  }
}

export const EventTrackingKind = { ZERO_STAR: 'zero_star', INVITE: 'invite' } as const;

export const EventTrackingSubKind = {
  NovicePlotEnd: 'novice_plot_end',
  DialogFinish: 'dialog_finish',
  HandGuideFinish: 'hand_guide_finish',
  LoadingFinish: 'loading_finish',
  InviteBtnClick: 'invite_click',
} as const;

type Nothing = Record<string, never>;

/** The extra fields of each tracked step. */
interface Details {
  novice_plot_end: Nothing;
  dialog_finish: { mainId: string | number; subId: string | number };
  hand_guide_finish: { iGuideId: number };
  loading_finish: Nothing;
  invite_click: { press_time: number; user_id: string; star: number };
}

export type EventTracking = {
  [S in keyof Details]: {
    kind: S extends 'invite_click' ? 'invite' : 'zero_star';
    sub_kind: S;
    detail: Details[S];
  };
}[keyof Details];
