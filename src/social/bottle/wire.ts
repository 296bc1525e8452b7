export interface Bottle {
  /** Empty for whoever finds it. */
  playerId: string;
  msg: string;
}

declare module '#net/Requests' {
  interface Requests {
    'msg/send_bottle_msg': { args: Bottle; reply: object };
  }
}
