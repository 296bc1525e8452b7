import type { Outcome, TeamAction, UserRecord } from '#activity/party/wire';
import { gameConfig } from '#core/gameConfig';
import { host } from '#engine';
import type { GameServer } from '#server/GameServer';

/** Sends the client's requests to the invitation service to a server in the same process. */
export function useTeamService(server: GameServer): void {
  gameConfig.team_url = '/team';
  const { send } = host;
  host.send = (request, done) => {
    if (!request.url.startsWith('/team/')) return send!(request, done);
    done({ status: 200, data: askTeamService(server, request.url), error: '' });
    return () => {};
  };
}

export function askTeamService(server: GameServer, url: string): string {
  const route = server.routes.get(url.split('?')[0]!)!;
  return server.state.transact(() => JSON.stringify(route('', server, { url } as never, '')));
}

/** Another player who uses the service without a client. Returns a function that sends an action. */
export function friendAt(
  server: GameServer,
  userId: string,
): (action: TeamAction, page_key?: string) => Outcome & Partial<UserRecord> {
  const [session] = server.sessionsOf(userId);
  session!.frame.session_code = `code of ${userId}`;
  const send = (action: TeamAction, args: Record<string, string>) =>
    JSON.parse(askTeamService(server, `/team/${action}?${new URLSearchParams(args)}`));
  const { user_id, weixin_token } = send('login', { user_id: userId, session_code: `code of ${userId}` });
  return (action, page_key = '') => send(action, { user_id, token: weixin_token, page_key });
}
