/** Identifies a request, however often it is sent. */
export interface RequestKey {
  userId: string;
  name: string;
  /** The session id that it was first sent with. */
  id: number;
}

export interface CachedResponse extends RequestKey {
  /** The response's details as JSON, so that later changes to the state can't alter them. */
  json: string;
}

/** A client resends only the latest requests of each command. */
const KEPT_PER_COMMAND = 10;

/** The responses to requests that had an effect. A resent request gets its response again instead of running twice. */
export class ResponseCache {
  private readonly byCommand = new Map<string, CachedResponse[]>();

  find(request: RequestKey): string | undefined {
    return this.byCommand.get(commandOf(request))?.findLast(({ id }) => id === request.id)?.json;
  }

  add(response: CachedResponse): void {
    const command = commandOf(response);
    this.byCommand.set(command, [...(this.byCommand.get(command) ?? []), response].slice(-KEPT_PER_COMMAND));
  }

  all(): CachedResponse[] {
    return [...this.byCommand.values()].flat();
  }
}

const commandOf = ({ userId, name }: RequestKey): string => `${userId} ${name}`;
