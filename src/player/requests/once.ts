import type { RequestOptions } from '#net/Request';

/** For what a player uses or earns: whatever the line does, the server carries it out once. */
export const once = (mask: string, priority: number): RequestOptions => ({
  needReSend: true,
  needReConnect: true,
  group: 'priority-only',
  priority,
  mask,
});
