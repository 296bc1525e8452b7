/*
 * Checks the content builders on small inputs made up here, without running a whole build. Most
 * tests call a builder directly and compare the text or object that it returns. Faults are
 * gathered through a report callback into a `problems` array, so a test can also check their
 * wording and order. Only the test of the combined small files touches the disk, in a temporary
 * folder of its own.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { unzlibSync } from 'fflate';
import { expect, test } from 'vitest';
import { gamePageAssets, pageAssets } from './pageAssets';
import { pageClasses } from './pageClasses';
import { layoutFiles, type Page } from './pages';
import { addSmallFiles } from './smallFiles';
import { joinTables } from './tables';
import { textIds, textTables } from './texts';
import { manifestFiles } from './versions';

/**
 * Shared by the page tests, which spread it and replace only what they need, so it must not be
 * modified in place. Its folder `src/home` is not one of those that open at the start, so its
 * assets belong to the second script. The label has no `tra` text, which leaves the traditional
 * version to the converter.
 */
const page: Page = {
  path: 'game/home/Sleep',
  file: 'src/home/Sleep.page.ts',
  inline: false,
  bundles: [],
  assets: [],
  layout: {
    type: 'View',
    props: { width: 720 },
    child: [
      { type: 'Label', props: { var: 'title', text: { cn: '关灯 100%', en: 'Lights out' } } },
      { type: 'Box', child: [{ type: 'uibehavior.GuideBox', props: { var: 'guide' } }] },
    ],
    animations: [{ name: 'open', frameRate: 24, nodes: [] }],
  },
};

/** Reads the packed form the way the client does. */
function unpack(text: string): unknown {
  // The order reverses the packing: base64, zlib, percent-encoding, JSON. The `100%` in the title
  // proves that percent signs are escaped, as `decodeURIComponent` throws on a bare one.
  const inflated = Buffer.from(unzlibSync(Buffer.from(text, 'base64'))).toString('latin1');
  return JSON.parse(decodeURIComponent(inflated));
}

test.each([
  ['', '关灯 100%'],
  ['_eng', 'Lights out'],
  ['_tracn', '關燈 100%'],
])('the layout file uiLayout%s holds the pages in its language, packed and plain', (tail, title) => {
  const files = layoutFiles([page]);
  // `toMatchObject` ignores extra properties but compares array lengths, so the empty object
  // stands for the second child, whatever it holds.
  const layouts = { 'game/home/Sleep': { child: [{ props: { text: title } }, {}] } };
  expect(unpack(files[`uiLayout${tail}.txt`]!)).toMatchObject(layouts);
  expect(JSON.parse(files[`uiLayout${tail}.json`]!)).toMatchObject(layouts);
});

// Only the key gets the language suffix; both keys lead to the same published file. `game/b.png`
// gets no second key.
test('packaged files are found under the folder of every language', () => {
  const files = manifestFiles({ 'wxlocal/a.png': 'wxlocal/a1.png', 'game/b.png': 'game/b1.png' });
  expect(JSON.parse(files['version_eng.json']!)).toEqual({
    'wxlocal/a.png': 'wxlocal/a1.png',
    'wxlocal_eng/a.png': 'wxlocal/a1.png',
    'game/b.png': 'game/b1.png',
  });
});

test('small text files of the first scenes are combined into one, keyed by published name', async () => {
  const out = await mkdtemp(join(tmpdir(), 'content-'));
  try {
    await mkdir(`${out}/game`, { recursive: true });
    await writeFile(`${out}/game/common1.atlas`, 'atlas');
    await writeFile(`${out}/game/shop1.atlas`, 'atlas');
    // `login.atlas` is requested but doesn't exist in the folder, and `shop.atlas` exists but
    // isn't requested. Neither may end up in the combined file, and the missing one must not fail
    // the build.
    const first = {
      'game/common.atlas': 'game/common1.atlas',
      'wxlocal/login.atlas': 'wxlocal/login1.atlas',
    };
    const manifest = await addSmallFiles(
      out,
      { ...first, 'game/shop.atlas': 'game/shop1.atlas' },
      Object.keys(first),
    );
    // The combined file is itself published under a versioned name, so it has to be looked up in
    // the manifest.
    const published = await readFile(`${out}/${manifest['game/smallFiles.json']}`, 'utf8');
    expect(JSON.parse(published)).toEqual({ 'game/common1.atlas': 'atlas' });
  } finally {
    // Runs even when an expectation fails, so no temporary folder is left behind.
    await rm(out, { recursive: true });
  }
});

test('a page lists the files that hold its images, and belongs to its bundle', () => {
  // These must be real paths from the picture list, since other strings in a layout are ignored.
  // The two in `game/common` share an atlas and count as one file, while `park.jpg` has no atlas
  // and is listed itself.
  const skins = ['game/common/btn_close.png', 'game/common/window.png', 'game/bg/park.jpg'];
  const layout = { type: 'View', child: skins.map((skin) => ({ type: 'Image', props: { skin } })) };
  const problems: string[] = [];
  const report = (problem: string) => problems.push(problem);
  const pages = [{ ...page, layout, bundles: ['Market' as const], assets: ['game/ani/a.ani'] }];
  const written = gamePageAssets(pages);
  expect(written).toContain("[\n  'game/ani/a.ani',\n  'game/bg/park.jpg',\n  'game/common.atlas',\n]");
  // The numbers are places in the sorted file list above. A page's images come first, in sorted
  // order, and its own `assets` last: `park.jpg` is 1, `common.atlas` is 2 and `a.ani` is 0.
  expect(written).toContain("'game/home/Sleep': at(1,2,0),");
  // The bundle list covers all pages, so this one appears although its assets are written to the
  // other file.
  expect(pageAssets(pages, report)).toContain("'Market': ['game/home/Sleep'],");
  pageAssets([{ ...page, bundles: ['Markt' as never] }], report);
  expect(problems).toEqual(['src/home/Sleep.page.ts: there is no bundle Markt']);
});

test('a page class has its path and a typed member for each named node and timeline', () => {
  const problems: string[] = [];
  // The label has only a `name`, so it is typed inside the list's row instead of becoming a member
  // of the class. The image has neither `name` nor `var` and appears nowhere.
  const row = { type: 'Box', child: [{ type: 'Label', props: { name: 'dog' } }, { type: 'Image' }] };
  const beds = { type: 'List', props: { var: 'beds' }, child: [row] };
  const layout = { ...page.layout, child: [...page.layout.child!, beds] };
  const code = pageClasses([{ ...page, layout }], (problem) => problems.push(problem));
  expect(code).toContain('export namespace game.home {\n  export class SleepUI extends BaseUIView {');
  expect(code).toContain("static readonly uiPage: string = 'game/home/Sleep';");
  expect(code).toContain("declare title: Components['Label'];");
  expect(code).toContain("declare guide: Components['uibehavior.GuideBox'];");
  expect(code).toContain("declare beds: ListOf<Named<Components['Box'], { 'dog': Components['Label'] }>>;");
  expect(code).toContain('declare open: Timeline;');
  expect(problems).toEqual([]);
});

// The constant is expected only for the page whose single bundle is `Market`; `HomeBase` alone, or
// two bundles together, must leave it out.
test.each([
  [['Market'], true],
  [['HomeBase'], false],
  [['Market', 'Social'], false],
] as const)('a page of the bundles %j is loaded with its bundle: %s', (bundles, loads) => {
  expect(pageClasses([{ ...page, bundles }], () => {}).includes("BUNDLE_NAME: BundleName = 'Market'")).toBe(
    loads,
  );
});

test('duplicate member names and text ids are reported with their files', () => {
  const problems: string[] = [];
  const report = (problem: string) => problems.push(problem);
  // The same label twice gives two members called `title`.
  const twice = { ...page.layout, child: [page.layout.child![0]!, page.layout.child![0]!] };
  pageClasses([{ ...page, layout: twice }], report);
  const texts = { default: { 7: { cn: '好', en: 'Good' } } };
  textTables(
    [
      { file: 'a.ts', module: texts },
      { file: 'b.ts', module: texts },
    ],
    report,
  );
  // The second source gets the blame, because the first one to use an id keeps it.
  expect(problems).toEqual([
    'src/home/Sleep.page.ts: two members are called title',
    'b.ts: the text id 7 is taken by a.ts',
  ]);
});

test('a named text gets a constant, and a name that is taken is reported', () => {
  // Used for the ids 7 and 9, so the name clashes though the ids don't. Id 9 stays in the type,
  // but the constant keeps the value 7.
  const full = { name: 'FAMILY_FULL', cn: '满员了', en: 'It is full' };
  const problems: string[] = [];
  const code = textIds(
    [
      { file: 'a.ts', module: { default: { 7: full, 8: { cn: '好', en: 'Good' } } } },
      { file: 'b.ts', module: { default: { 9: full } } },
    ],
    (problem) => problems.push(problem),
  );
  expect(code).toContain('export type DefinedTextId = 7 | 8 | 9;');
  expect(code).toContain('/** It is full */\nexport const FAMILY_FULL = 7 as const;');
  expect(problems).toEqual(['b.ts: the text name FAMILY_FULL is taken']);
});

test('features add rows to shared tables, each id once', () => {
  const problems: string[] = [];
  const sources = [
    {
      file: 'content/tables/board.ts',
      module: { default: { 'reward/reward': { 1: 'a' }, 'donut/info': [1] } },
    },
    { file: 'content/tables/reward/reward.ts', module: { default: { 1: 'b', 2: 'c' } } },
  ];
  // Row 1 comes from both sources: the earlier `a` stays, `b` is dropped and reported, and row 2
  // is still added.
  const tables = joinTables(sources, (problem) => problems.push(problem));
  expect(tables).toEqual({ 'reward/reward': { 1: 'a', 2: 'c' }, 'donut/info': [1] });
  expect(problems).toEqual(['content/tables/reward/reward.ts: reward/reward has the row 1 already']);
});
