import type { Feature } from '#scene/Feature';
import { OrderCommand, orderEntry } from './OrderCommand';

export const orders: Feature = {
  commands: [OrderCommand],
  entries: { order: orderEntry },
};
