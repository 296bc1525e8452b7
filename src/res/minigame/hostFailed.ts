import { stage } from '#engine';

declare module '#engine/kernel/Events' {
  interface Events {
    /** A file operation of the host has failed: a record as JSON, with `errCode`. */
    wxerror: [details: string];
  }
}

/** Reports a failed file operation. The game continues regardless. */
export function hostFailed(errCode: number, details: object): void {
  stage.event('wxerror', JSON.stringify({ errCode, ...details }));
}
