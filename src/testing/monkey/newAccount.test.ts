/*
 * Lets the monkey play the account that `newAccount` sets up.
 */
import { newAccount } from './accounts';
import { testMonkey } from './testMonkey';

testMonkey(newAccount);
