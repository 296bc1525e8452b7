declare module '#core/Notifications' {
  interface Notifications {
    FORCE_REFRESH_TASK_LIST: void;
    /** Opens the set box: on the pieces of a set, or without one on the colours of the whole house. */
    SHOW_FURNITURE_SET: { setId?: string; tabAreaId?: number };
    /** Opens the box that shares a finished area or house. */
    SHARE_REFORM_LOGIC: { reformType: ReformType; relatedId: number };
  }
}

export type ReformType = 'area' | 'house' | 'special';
