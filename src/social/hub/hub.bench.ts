import { clock, FRAME_MS, frames } from '#engine';
import { skipRasterising } from '#engine/app/benchStage';
import { postWorldMessage } from '#server/social/world/channel';
import type { Benchmarks } from '#tools/bench/Benchmarks';
import { heap } from '#tools/bench/heap';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { SocialMessageType } from '../model/enums';
import { SocialMgr } from '../SocialMgr';
import { SocialChatView } from './SocialChatView';

/** Three frames make 50 ms, so 20 messages arrive each second. */
const FRAMES_PER_MESSAGE = 3;

/** The hub, open on a world chat whose history is full. */
async function busyHub(): Promise<TourGame> {
  const game = await tourGame({ star: 60 });
  SocialMgr.getInstance().onOpenSocialChatBox();
  await game.opened(SocialChatView);
  frames.rate = 'sleep';
  skipRasterising();
  await flood(game, 10);
  return game;
}

/** Posts 20 different messages a second, and returns the milliseconds of the longest frame. */
async function flood(game: TourGame, seconds: number): Promise<number> {
  const server = game.server!;
  let longest = 0;
  for (let count = 0; count < 20 * seconds; count++) {
    const player = server.state.player(`neighbour${1 + (count % 60)}`)!;
    const msg_meta = { text: `大家好，今天遛狗了吗？ Message ${clock.frame}` };
    postWorldMessage({ server, player }, { msg_type: SocialMessageType.TEXT, msg_meta });
    for (let frame = 0; frame < FRAMES_PER_MESSAGE; frame++) {
      const start = performance.now();
      clock.tick(FRAME_MS);
      longest = Math.max(longest, performance.now() - start);
    }
    // Lets images load.
    if (count % 20 === 0) await game.advance(FRAME_MS);
  }
  return longest;
}

/** The least of several rounds, which leaves out the work of other processes and of the compiler. */
async function leastOf(rounds: number, measure: () => Promise<number>): Promise<number> {
  let least = Number.POSITIVE_INFINITY;
  for (let round = 0; round < rounds; round++) least = Math.min(least, await measure());
  return least;
}

export default {
  'longest frame in a world chat with 20 messages a second': {
    aim: 50,
    unit: 'ms',
    async run() {
      const game = await busyHub();
      return leastOf(5, () => flood(game, 5));
    },
  },

  'heap after 400 more world messages': {
    aim: 40,
    unit: 'kB',
    async run() {
      const game = await busyHub();
      // The server runs in this page too. A snapshot empties its journal.
      const clientHeap = () => {
        game.server!.state.writeSnapshot();
        return heap();
      };
      // Compilation grows the heap for the first few thousand messages.
      return leastOf(25, async () => {
        const before = clientHeap();
        await flood(game, 20);
        return (clientHeap() - before) / 1000;
      });
    },
  },
} satisfies Benchmarks;
