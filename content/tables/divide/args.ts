/*
 * Holds a single number, checked against its table's type.
 */
import type { Tables } from '#config/Tables';

export default { SEVER_SHOW_ID_PLUS: 100 } satisfies Tables['divide/args'];
