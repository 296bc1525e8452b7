import type { Tables } from '#config/Tables';

/** Overrides for models whose level would be detected wrongly. */
export default {
  'iPad mini 2': 'low',
  'iPhone 6': 'low',
  'iPhone 6 Plus': 'low',
  'iPhone SE': 'middle',
  'iPhone 13': 'high',
  'iPhone 14': 'high',
  'iPhone 15': 'high',
} satisfies Tables['device/level'];
