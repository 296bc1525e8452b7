import type { Feature } from '../Feature';

/** A stream's registration is not answered itself: every push to come answers it. */
export const streams: Feature = {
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
