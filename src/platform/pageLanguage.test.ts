/*
 * Checks which language the web channel picks for browser tags, and that a stored choice overrides
 * them.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { WxUtils } from './channels/wx/WxUtils';
import { choosePageLanguage } from './pageLanguage';

const { CN, EN, CN_TRA } = GameLanguageSupport;

test("the web page speaks the browser's language until the player chooses another", () => {
  const restart = vi.fn();
  onTestFinished(useHost({ storage: memoryStore(), restart }));
  const languageFor = (tag: string) => {
    useHost({ language: () => tag });
    return new WxUtils().getLocale();
  };
  const tags = ['zh', 'zh-CN', 'zh-Hans-HK', 'zh-TW', 'zh-Hant', 'en-US', 'de'];
  // The script decides before the region: `zh-Hans-HK` stays simplified, while `zh-TW` is
  // traditional. Languages other than Chinese, such as `de`, get English.
  expect(tags.map(languageFor)).toEqual([CN, CN, CN, CN_TRA, CN_TRA, EN, EN]);
  choosePageLanguage(CN);
  expect([languageFor('en-US'), restart.mock.calls.length]).toEqual([CN, 1]);
});
