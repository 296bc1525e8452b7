/*
 * Lets the monkey play the account that `richAccount` sets up.
 */
import { richAccount } from './accounts';
import { testMonkey } from './testMonkey';

testMonkey(richAccount);
