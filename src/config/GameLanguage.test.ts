/*
 * Exercises the choice of language, the lookup and filling of texts, and the localised names.
 * GameLanguage keeps its state in static fields, so a test first calls speak, which runs init and
 * thereby also replaces the fallback texts of the test before. Texts then come from the tables
 * given to useTables, or else from the fallback, which is built in or read from storage.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { GameFacade } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { useTables } from '#testing/testTables';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { GameLanguage } from './GameLanguage';
import { GameLanguageSupport } from './GameLanguageSupport';
import { storePacked } from './storedTables';
import { externalTextId } from './TextId';
import { getTextById } from './texts';

const { CN, EN, CN_TRA } = GameLanguageSupport;
const channel = new TestChannel();

beforeEach(() => {
  useHost({ storage: memoryStore() });
  setSdkPlatform(channel);
  // Without this, a test that doesn't call useTables could still read the tables of an earlier
  // one.
  GameFacade.getInstance().removeProxy('ConfProxy');
});
afterEach(() => Object.assign(gameConfig, { default_language: 'auto', enable_cdn: false }));

function speak(language: string): void {
  gameConfig.default_language = language;
  GameLanguage.init();
}

test("uses the configured language, or the channel's if the name is unknown", () => {
  channel.locale = CN_TRA;
  // Case doesn't matter, but only names of enum members count: "eng" is a table suffix, and "1"
  // can at most find a member's name, which is a string and not a number.
  const languages = ['en', 'Cn_Tra', 'CN', 'auto', 'eng', '1'].map(GameLanguage.getLanguage);
  expect(languages).toEqual([EN, CN_TRA, CN, CN_TRA, CN_TRA, CN_TRA]);
});

test("looks up the server's text, then the built-in one, then falls back to the id", () => {
  speak('en');
  useTables({
    'text/text_eng': { 100001: 'Tell us', 100405: '', 500001: '500002', 500002: '500003', 500003: 'x' },
  });
  // An empty text counts as missing, so 100405 gives the built-in "Retry". A text that is itself
  // an id is followed once only: 500001 leads to 500002, whose text "500003" is returned as it
  // stands.
  const texts = [100001, 100405, '109999', 500001, 500002].map(externalTextId).map(GameLanguage.getTextById);
  expect(texts).toEqual(['Tell us', 'Retry', '109999', '500003', 'x']);
  expect([getTextById(100001), getTextById(100405), getTextById(externalTextId(500002))]).toEqual([
    'Tell us',
    '',
    'x',
  ]);
});

test.each([
  ['plain', (table: object) => LocalStorageMgr.setJSON('text/text_cn', table)],
  ['packed', (table: object) => storePacked('text/text_cn', table)],
])('uses texts stored %s by an earlier run until the tables are loaded', (_, store) => {
  speak('cn');
  store({ 100001: '告诉我们' });
  // This has an effect only after init. The stored table replaces the built-in one as a whole, so
  // 100002, which it lacks, gives its id.
  GameLanguage.performOnVersionPrepared();
  expect([GameLanguage.getTextById(100001), GameLanguage.getTextById(100002)]).toEqual([
    '告诉我们',
    '100002',
  ]);
});

test('keeps the built-in texts when the stored table is invalid', () => {
  speak('cn');
  // An array is valid JSON but holds no texts by id; if it became the fallback, the lookup below
  // would return "100001".
  LocalStorageMgr.setJSON('text/text_cn', ['x']);
  GameLanguage.performOnVersionPrepared();
  expect(GameLanguage.getTextById(100001)).toBe('上报');
});

// biome-ignore-start lint/suspicious/noTemplateCurlyInString: texts have such placeholders
test('placeholders are filled in reading order or by name, and values are never read as placeholders', () => {
  speak('cn');
  // Both placeholders of text 1 have the same name, yet each takes the next value, because they
  // are renumbered to val0 and val1 before filling.
  useTables({ 'text/text_cn': { 1: '${num}只狗和${num}只猫', 2: '{data.name}：{data.text}' } });
  expect(GameLanguage.getFormatTextByTextID(externalTextId(1), [2, 3])).toBe('2只狗和3只猫');
  expect(GameLanguage.getFormatTextByTextID(externalTextId(1))).toBe('{data.val0}只狗和{data.val1}只猫');
  // The first value looks like a placeholder and the second holds replacement patterns of
  // String.replace; both must come out unchanged.
  const values = { name: '{data.text}', text: "$& $' $1" };
  expect(GameLanguage.getFormatTextByTextID(externalTextId(2), values)).toBe("{data.text}：$& $' $1");
  expect(['textid#1', 'xtextid#1', 'textid#1 '].map(GameLanguage.checkLabelText)).toEqual([
    '${num}只狗和${num}只猫',
    'xtextid#1',
    'textid#1 ',
  ]);
});

// biome-ignore-end lint/suspicious/noTemplateCurlyInString: texts have such placeholders

test('names of tables and files carry the language', () => {
  // With the CDN off, getResPath returns every path as it is.
  gameConfig.enable_cdn = true;
  const names = (language: string) => {
    speak(language);
    return [
      GameLanguage.getConfigName('version', true),
      GameLanguage.getConfigName('text/text'),
      GameLanguage.getResPath('a/b/c'),
    ];
  };
  expect(names('cn')).toEqual(['version', 'text/text_cn', 'a/b/c']);
  // The path first gets a closing slash, then the folder goes before its last segment: a/b/c,
  // a/b/c/, a/b/en/c/. Folders use the enum member's name and tables the tail, hence cn_tra and
  // tracn below.
  expect(names('en')).toEqual(['version_eng', 'text/text_eng', 'a/b/en/c/']);
  expect(names('cn_tra')).toEqual(['version_tracn', 'text/text_tracn', 'a/b/cn_tra/c/']);
  // A language is removed only at the end of a name and only if something precedes it.
  expect(['a_b_cn', 'a_cn_x', '_cn'].map(GameLanguage.getOrignConfigName)).toEqual(['a_b', 'a_cn_x', '_cn']);
});
