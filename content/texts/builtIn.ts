/*
 * Turns the configured built-in texts into table entries by joining each one with its name through
 * the shared id.
 */
import { builtInTexts } from '#config/builtInTexts';
import type { Texts } from '../Words';

/**
 * Ids are matched as strings. A built-in text without a line here gets an undefined name, and a
 * line without a built-in text adds nothing.
 */
const names: Record<string, string> = {
  100001: 'REPORT_CRASH',
  100002: 'CRASHED',
  100009: 'CONFIRM',
  100010: 'MAINTENANCE',
  100011: 'SIGNED_IN_ELSEWHERE',
  100402: 'RESOURCES_MISSING',
  100403: 'CONNECT_FAILED',
  100405: 'RETRY',
  101178: 'LOGIN_FAILED',
  300127: 'TIPS',
  60200200: 'SETTINGS_MISSING',
  60200201: 'OK_TO_RETRY',
  60600200: 'RECONNECTING',
  60600201: 'DOWNLOAD_RETRY',
};

/** The built-in texts, which later runs read from the table. */
export default Object.fromEntries(
  Object.entries(builtInTexts).map(([id, [cn, en, tra]]) => [id, { name: names[id], cn, en, tra }]),
) satisfies Texts;
