/*
 * Exports what the shared confetti builder returns for -1.
 */
import { confetti } from './kit/confetti';

export default confetti(-1);
