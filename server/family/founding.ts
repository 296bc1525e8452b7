import { FamilyPost } from '#family/enums';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { LADDER } from '#server/gates/ladder';
import { neighboursOf } from '#server/neighbours/index';
import type { PlayerState } from '#server/State';
import { SECOND, WEEK } from '#server/time/days';
import { type Charter, found } from './families';
import { speak } from './life';

/** The families of the neighbours. Like the neighbours, half of them speak Chinese. */
const FAMILIES: readonly { size: number; name: string; announcement: string; star?: number; filter?: 1 }[] = [
  { size: 8, name: '糖果屋', announcement: '每天都要甜甜的，一起冲榜吧！', star: 200 },
  { size: 6, name: 'Meadow', announcement: 'Green grass, happy dogs. Say hello when you join!', star: 100 },
  { size: 5, name: '云朵镇', announcement: '安静养狗，认真比拼。', filter: 1 },
  { size: 5, name: 'Harbour', announcement: 'Every dog finds a home here. Come on in.' },
  { size: 5, name: '星星湾', announcement: '新手老手都欢迎，互相帮忙。' },
  { size: 4, name: 'Orchard', announcement: 'Small, friendly and always up for a battle.' },
  { size: 3, name: '晚风里', announcement: '下班遛狗，晚上聊天。' },
];
/** Every so many neighbours, one stays without a family. */
const FREE_EACH = 6;
const FIRST_MESSAGES = 4;

/** Founds the neighbours' families, also in worlds saved before there were any. */
export const founding: Feature = {
  newWorld: () => ({ families: {}, last_family_id: 1000, family_leavers: [] }),

  neighbours: {
    families: ({ server }) => {
      if (server.state.world.last_family_id === 1000) foundAll(server);
    },
  },

  phaseEnds: {
    week: (server) => {
      const { families, family_chats } = server.state.world;
      server.state.world.family_leavers = [];
      for (const { id, members } of Object.values(families)) {
        if (members.length > 0) continue;
        delete families[Number(id)];
        delete family_chats[Number(id)];
      }
    },
  },
};

function foundAll(server: GameServer): void {
  for (const [i, members] of dealNeighbours(server).entries()) {
    if (members.length === 0) continue;
    const { name, announcement, star = 0, filter = 0 } = FAMILIES[i]!;
    const charter: Charter = { name, announcement, contact_statement: '', join_condition: { star, filter } };
    const family = found(server, charter, members);
    // Older than any running competition, so that whoever joins one on a world's first day can take part.
    family.init_time -= WEEK / SECOND;
    if (members.length >= 5) family.members[1]!.post = FamilyPost.VICE_LEADER;
    for (let count = 0; count < FIRST_MESSAGES; count++) speak(server, family);
  }
}

/** The neighbours whose stars open families are dealt out in turn, the best first, so that each family has a strong leader. */
function dealNeighbours(server: GameServer): PlayerState[][] {
  const able = neighboursOf(server).filter(({ star, family_id }) => star >= LADDER.family && !family_id);
  const sorted = able.sort((a, b) => b.star - a.star).filter((_, i) => (i + 1) % FREE_EACH !== 0);
  const families: PlayerState[][] = FAMILIES.map(() => []);
  while (sorted.length > 0) {
    const open = families.filter((members, i) => members.length < FAMILIES[i]!.size);
    if (open.length === 0) break;
    for (const members of open) members.push(...sorted.splice(0, 1));
  }
  return families;
}
