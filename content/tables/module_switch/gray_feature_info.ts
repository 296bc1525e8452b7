/*
 * Sets five feature names to 100, checked against the table's row type.
 */
import type { Tables } from '#config/Tables';

export default {
  FEATURE_NOVICE_PLOT: 100,
  FEATURE_BANNER_AD: 100,
  FEATURE_CROWN: 100,
  FEATURE_AUTOSHOOT: 100,
  FEATURE_IOS_AD: 100,
} satisfies Tables['module_switch/gray_feature_info'];
