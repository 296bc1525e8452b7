/** A request without arguments. */
export type NoArgs = Record<string, never>;

/**
 * Every request of the client: `main/sub` as on the wire, its arguments, and what a successful reply carries.
 * The local server's handlers have the same types. A feature adds its own from its folder:
 *
 *     declare module '#net/Requests' {
 *       interface Requests {
 *         'pet/change_pet_name': { args: { pet_id: number; name: string }; reply: { name: string } };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Requests {}

/** Every command that the server pushes, and its details; extended like `Requests`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Pushes {}

export type RequestName = keyof Requests & string;
export type PushName = keyof Pushes & string;

export type MainOf<N extends string> = N extends `${infer M}/${string}` ? M : never;
export type SubOf<N extends string, M extends string> = N extends `${M}/${infer S}` ? S : never;

type Entry<N> = N extends keyof Requests ? Requests[N] : never;
export type ArgsOf<N> = Entry<N> extends { args: infer A } ? A : never;
export type ReplyOf<N> = Entry<N> extends { reply: infer R } ? R : never;

/** The details of a failed request: the server rejected it, or no response arrived. */
export interface Refusal {
  /** A text, or a text id with values, to show to the player; empty if there is none. */
  reason: string;
  /**
   * Why no result arrived: a timeout, a disconnect, replacement by a newer request or another player, or a control
   * packet. The server may still have executed the request.
   */
  lost?: 'timeout' | 'offline' | 'replaced' | 'control';
}

/** A control block: an instruction that the server sends instead of a result. */
export interface Ctrl {
  type: string;
  sub_type: string;
}

/** The control field on the wire; empty or absent in an ordinary reply. */
export type CtrlField = Ctrl | '' | null | undefined;

export function isControl(ctrl: CtrlField): ctrl is Ctrl {
  return typeof ctrl === 'object' && Boolean(ctrl?.type && ctrl.sub_type);
}

/** What a reply handler gets after its bound arguments. */
export type ReplyArgs<N> =
  [ok: true, details: ReplyOf<N>, ctrl: CtrlField] | [ok: false, details: Refusal, ctrl: CtrlField];
