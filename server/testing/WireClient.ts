import { createCipheriv, createDecipheriv, createHash } from 'node:crypto';
import { once } from 'node:events';
import { gunzipSync } from 'node:zlib';
import { WebSocket } from 'ws';
import type { ChosenRole } from '#net/requests/connection';
import type { LocalLogin } from '../localLogin';

export interface WireReply {
  ctrl: unknown;
  ret: number;
  ret_details: Record<string, unknown>;
}

/** The session cipher, written with Node's own crypto so that it shares no code with the game's. */
export function wireCipher(token: string) {
  const key = createHash('md5').update(token).digest();
  const iv = createHash('md5')
    .update(`${token}${key.toString('hex')}`)
    .digest();
  return {
    encrypt(text: string): string {
      const cipher = createCipheriv('aes-128-cbc', key, iv);
      return Buffer.concat([cipher.update(text), cipher.final()]).toString('base64');
    },
    decrypt(data: string): string {
      const cipher = createDecipheriv('aes-128-cbc', key, iv);
      return Buffer.concat([cipher.update(data, 'base64'), cipher.final()]).toString();
    },
  };
}

/** A client for tests that speaks the wire protocol over a real socket, without any of the game's code. */
export class WireClient {
  private cipher?: ReturnType<typeof wireCipher>;
  /** The id of the last request. Every new client starts at the same one. */
  sessionId = 0;

  private constructor(readonly socket: WebSocket) {}

  /** Connects, and turns on encryption and compression. */
  static async open(url: string): Promise<WireClient> {
    const client = new WireClient(new WebSocket(url));
    await once(client.socket, 'open');
    const { ret_details } = await client.request('auth/pre_do_auth', { accept_compress: ['gzip'] });
    client.cipher = wireCipher(Buffer.from(String(ret_details.token), 'base64').toString());
    return client;
  }

  signIn(
    { sessionCode, signature }: LocalLogin,
    user_id = 'rex',
    chosen: ChosenRole = {},
  ): Promise<WireReply> {
    const args = { session_code: sessionCode, signature, ...chosen };
    return this.request('auth/do_auth_wx', args, { user_id });
  }

  async request(name: string, args: object = {}, envelope: object = {}): Promise<WireReply> {
    const [cmd, sub_cmd] = name.split('/');
    this.send(JSON.stringify({ cmd, sub_cmd, args, session_id: ++this.sessionId, ctrl: '', ...envelope }));
    const data = String(await once(this.socket, 'message').then(([message]) => message));
    if (!this.cipher) return JSON.parse(data);
    return JSON.parse(gunzipSync(Buffer.from(this.cipher.decrypt(data), 'base64')).toString('latin1'));
  }

  send(text: string): void {
    this.socket.send(this.cipher?.encrypt(text) ?? text);
  }
}
