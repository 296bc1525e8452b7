/*
 * Signs the client in to a small server written here and has it echo a profile edit, which shows
 * that both ends agree on the wire format. The first frame and its reply are plain JSON; later
 * frames are encrypted, and later replies are also compressed.
 */
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { clock } from '#engine';
import { wireCipher } from '#server/testing/WireClient';
import { prepareGame, SERVER_URL } from '#testing/testConnection';
import type { GameSocket } from './GameSocket';

/**
 * Characters outside ASCII make the test fail if the two sides turn the token into bytes
 * differently.
 */
const TOKEN = 'tökén-狗';
const cipher = wireCipher(TOKEN);

const RESPONSES: Record<string, (args: object) => object> = {
  pre_do_auth: () => ({ token: Buffer.from(TOKEN).toString('base64'), compress_method: 'gzip' }),
  do_auth_wx: () => ({ reason: '', user_id: 'rex' }),
  edit_basic_info: (args) => args,
};

/** A server that uses Node's cipher and compressor. The local one shares the client's, so both could be wrong together. */
function independentServer(frames: object[]): GameSocket {
  const socket: GameSocket = {
    onopen: null,
    onclose: null,
    onmessage: null,
    onerror: null,
    close() {},
    send(text) {
      // Read before the frame is added, so it is true for one frame only, the one that asks for
      // the token.
      const isFirst = frames.length === 0;
      const frame = JSON.parse(isFirst ? text : cipher.decrypt(text));
      frames.push(frame);
      const ret_details = RESPONSES[frame.sub_cmd]?.(frame.args) ?? {};
      const json = JSON.stringify({ session_id: frame.session_id, ctrl: '', ret: 0, ret_details });
      const ascii = json.replace(
        /[^ -~]/g,
        (char) => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`,
      );
      const data = isFirst ? json : cipher.encrypt(gzipSync(ascii).toString('base64'));
      clock.once(5, {}, () => socket.onmessage?.({ data } as never));
    },
  };
  // Delayed, because the client can set `onopen` only after it has received the socket.
  clock.once(5, {}, () => socket.onopen?.({} as never));
  return socket;
}

test('the client signs in to an independent server and exchanges a request with it', async () => {
  const game = await prepareGame();
  const { connection } = game;
  const frames: object[] = [];
  connection.openSocket = () => independentServer(frames);
  connection.checkIPAndVersion({ ip: SERVER_URL, version: '1' });
  connection.startConnect();
  game.until(() => connection.authFinished);

  const profile = { name: '小狗 🐶', gender: 1, icon: '' };
  expect(game.ask('user/edit_basic_info', profile)).toEqual(profile);
  // Compares the order of the fields as well as their names.
  expect(Object.keys(frames.at(-1)!).join(' ')).toBe(
    'cmd sub_cmd args session_id session_code user_id ctrl client_ver',
  );
});
