import type { Feature } from '../Feature';
import { type Fault, inTurn } from '../faults';
import { Refused } from '../refusals';

/** Commands of the debug panel; each request must repeat the test login's signature. */
export const debug: Feature = {
  gates: { wizard: true },

  handlers: {
    'qacmd/main': ({ operator, token, sub_cmd, args }, session) => {
      const { testLogin } = session.server.options;
      const allowed = testLogin && operator === token && token === testLogin.signature;
      if (!allowed) throw new Refused('debug commands are not allowed here');
      const command = session.server.debug(sub_cmd);
      if (!command) throw new Refused(`there is no debug command "${sub_cmd}"`);
      // The panel puts the player's id in front of a command's own arguments.
      const [, ...own] = Array.isArray(args) ? args : [];
      return { msg: command(session, ...own) };
    },
  },

  routes: {
    /** The test login, only for a page on this machine. */
    '/debug/login': (_, { options }) => options.testLogin,
  },

  debug: {
    /** Injects a fault into the next request: `fault loseReply`, `fault delayReply 3000`, `fault control sys busy`. */
    fault: ({ server }, kind, ...details) => {
      const [first, second] = details.map(String);
      const fault = { kind, ms: Number(first), ctrl: { type: first, sub_type: second } } as Fault;
      server.misbehave = inTurn(fault);
      return `the next request will fail with ${kind}`;
    },
    maintenance: ({ server }, on) => {
      server.maintenance = on !== false && on !== 'off';
      return server.maintenance ? 'the server is in maintenance' : 'the server is open';
    },
  },
};
