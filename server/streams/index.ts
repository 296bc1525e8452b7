import type { Feature } from '../Feature';
import { forgetArrivedPushes, sendKeptPushes } from './pushOrKeep';

/** Push streams. A registration gets no reply of its own: later pushes carry its request number. */
export const streams: Feature = {
  newPlayer: () => ({ kept_pushes: [] }),

  joined: sendKeptPushes,

  afterRequest: forgetArrivedPushes,

  handlers: {
    'stream/register_common': (_, session) => {
      session.streams.set('common', session.frame.session_id);
      session.server.joined(session);
      return undefined as never;
    },
    'stream/register_world_channel': (_, { streams, frame }) => {
      streams.set('world', frame.session_id);
      return undefined as never;
    },
  },
};
