import type { GameServer } from '../GameServer';
import { toSeconds } from '../time/days';

/** What a host's payment needs to know about an order. The stand-in hosts check no signatures. */
export function paymentData(
  channel: unknown,
  sn: string,
  name: string | undefined,
  { time }: GameServer,
): object {
  if (channel === 'baiduminigame') return { etc: { tpOrderId: sn, dealTitle: name, rsaSign: '' } };
  if (channel === 'oppo_miniapp') return { orderNo: sn, etc: String(toSeconds(time.now())), signature: '' };
  return {};
}
