/*
 * Checks duration and date texts, the calendar of SpaceTime and the queue of timed actions.
 * Language, tables and wall time are shared state: a test that depends on them sets them itself,
 * and the wall time is put back after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import * as texts from '#config/time/durationTexts';
import { getTimestampString } from '#config/time/getTimestampString';
import { SpaceTime } from '#config/time/SpaceTime';
import holidays from '#content/tables/global/holiday_list';
import time from '#content/texts/time';
import { gameConfig } from '#core/gameConfig';
import { getFormatDate, getTimeStampDay, getYearMonthDayText } from '#core/time/dates';
import { clock } from '#engine';
import { takeErrors } from '#engine/host/headless.setup';
import { useTables } from '#testing/testTables';
import * as durations from './durations';
import { TimerAction } from './TimerAction';
import { TimerActionManager } from './TimerActionManager';

const { wallTime } = clock;
afterEach(() => {
  clock.wallTime = wallTime;
});

const LONG = 90_061.9; // a day, an hour, a minute and a second

/**
 * The language is set before `init()` and the table's name is read after it, so that the words
 * land in the table of that language.
 */
function speak(language: 'cn' | 'en'): void {
  gameConfig.default_language = language;
  GameLanguage.init();
  const table = Object.fromEntries(Object.entries(time).map(([id, words]) => [id, words[language]]));
  useTables({ [GameLanguage.confName]: table });
}

// Each row has the texts for 0 and for LONG. Hours run past 24, as in 25:01, where no days are
// shown.
test.each([
  [durations.getHourMinuteTimeText, '00:00', '25:01'],
  [durations.getHourMinuteSecondText, '00:00:00', '25:01:01'],
  [durations.showTimeBySecond, '00:00:00', '25:01:01'],
  [durations.showMinuteTimeBySecond, '00:00', '01:01'],
  [texts.getFromTimeTextBySecond, '刚刚', '1天前'],
  [texts.getShortDayHourMinCNBySecond, '0时0分', '1天1时1分'],
  [texts.getShortDayHourMinCNBySecondV2, '0分钟0秒', '1天1小时'],
  [texts.getShortDayHourMinCNBySecondV3, '0小时0分0秒', '1天1小时1分'],
  [texts.getShortDayHourMinCNBySecondV4, '0小时0分0秒', '1天1小时'],
  [texts.getDayHourMinCNBySecond, '0天0小时0分钟', '1天1小时1分钟'],
  [texts.getTimeHourBySecond, '0小时', '25小时'],
])('%o formats zero and a long duration', (format, none, long) => {
  speak('cn');
  expect([format(0), format(LONG)]).toEqual([none, long]);
});

test('durations read as English does', () => {
  speak('en');
  expect([61, 3660, LONG].map(texts.getShortDayHourMinCNBySecondV2)).toEqual(['1m 1s', '1h 1m', '1d 1h']);
  // Runs every export, so a new formatter is covered too. A Chinese word left in an English text
  // fails the pattern.
  expect(
    Object.values(texts)
      .map((format) => format(LONG))
      .join(),
  ).toMatch(/^[\w ,]+$/);
});

test('dates use the time zone of the device', () => {
  // Built from local parts, so the result holds in any time zone; month 2 is March. The first two
  // functions take seconds, the last one milliseconds.
  const at = new Date(2020, 2, 2, 9, 5, 7).getTime();
  expect([getYearMonthDayText(at / 1000), getFormatDate(at / 1000), getTimeStampDay(at)]).toEqual([
    '2020.03.02',
    '2020-03-02 9:5:7',
    2,
  ]);
});

test('elapsed time is shown in minutes, hours or days, exactly up to each boundary', () => {
  speak('cn');
  clock.wallTime = () => 10_000_000_000;
  const ago = (seconds: number) => getTimestampString(10_000_000 - seconds);
  // Units are rounded up: 3600 s are 60 minutes, 3601 s already 2 hours. A time 30 s ahead still
  // reads as one minute ago.
  expect([-30, 59, 3600, 3601, 86_400, 86_401, 604_800, 604_801].map(ago)).toEqual([
    '1分钟前',
    '1分钟前',
    '60分钟前',
    '2小时前',
    '24小时前',
    '2天前',
    '7天前',
    '一周前',
  ]);
  expect(texts.showDayAndHourBySecond(LONG)).toBe('1天1小时');
});

test('a SpaceTime is on the calendar of its own zone', () => {
  // 16:00 UTC on 1 January is midnight on Friday, 2 January, in a zone eight hours ahead.
  const midnight = new SpaceTime(Date.UTC(1970, 0, 1, 16));
  expect([midnight.day, midnight.hour, midnight.weekday]).toEqual([2, 0, 5]);
  const late = midnight.setHour(23).setMinute(59).setSecond(58).setMillisecond(999);
  expect(late.startofDay().epoch).toBe(midnight.epoch);
  expect(late.nextDay().epoch).toBe(midnight.add(1, 'day').epoch);
  // Hour 24 rolls over into the next day. `late` itself stays at 23:59:58 on 2 January, as the
  // next line relies on.
  expect(late.setHour(24).toTimeString()).toBe('1970-1-3 0:59:58');
  expect(late.add(1, 'minite').toTimeString()).toBe('1970-1-3 0:0:58');
  expect(late.add(1, 'minute').epoch).toBe(late.epoch);
  // With 5 the clock is five hours behind UTC.
  expect(new SpaceTime(0, 5).toTimeString()).toBe('1969-12-31 19:0:0');

  const read = SpaceTime.fromTimeString('until 2020-3-2  1:2:3, then no more');
  expect([read?.epoch, read?.toTimeString()]).toEqual([Date.UTC(2020, 2, 1, 17, 2, 3), '2020-3-2 1:2:3']);
  expect(SpaceTime.fromTimeString('2020-3-2')).toBeNull();
});

test('holidays are read from the table', () => {
  useTables({ 'global/holiday_list': holidays });
  const isHoliday = (text: string) => SpaceTime.fromTimeString(text)?.isHoliday();
  // The first two times lie on either side of the midnight at which a holiday starts. They depend
  // on the content's own table, so changing its holidays can change the results.
  const days = ['2026-02-12 23:59:59', '2026-02-13 0:0:0', '2026-02-18 20:0:0', '2030-12-29 20:0:0'];
  expect(days.map(isHoliday)).toEqual([false, true, true, true]);
});

test('timed actions run step by step, one after another, even after one fails', () => {
  const steps: string[] = [];
  const owner = { name: 'bar' };
  const step = (by: { name: string }, values: { to: number } | null, mark: string) => {
    steps.push(`${by.name} ${mark}${values?.to ?? ''}`);
    if (mark === 'fails') throw new Error(mark);
  };
  const queue = new TimerActionManager();
  const endless = new TimerAction(-1, step, owner, false, null, 'loops');
  queue.pushqueue(new TimerAction(2, step, owner, false, { to: 7 }, 'grows '));
  // Without steps it is never pending, so the queue removes it without running it.
  queue.pushqueue(new TimerAction(0, step, owner, false, null, 'never'));
  queue.pushqueue(new TimerAction(2, step, owner, false, null, 'fails'));
  queue.pushqueue(endless);
  queue.update();
  expect(steps).toEqual(['bar grows 7']);
  const tick = () => clock.tick(queue.hitTimerSpeed);
  // Tick 1 runs the second "grows", 2 and 3 remove it and "never", 4 runs "fails", 5 removes it,
  // and 6 and 7 run "loops".
  for (let count = 0; count < 7; count++) tick();
  expect(steps).toEqual(['bar grows 7', 'bar grows 7', 'bar fails', 'bar loops', 'bar loops']);
  expect(takeErrors()).toHaveLength(1);
  endless.stopAction();
  // The first tick removes the stopped action; the second finds the queue empty and schedules
  // nothing more.
  tick();
  tick();
  expect([steps.length, queue.gettop(), clock.has(queue, queue.update)]).toEqual([5, null, false]);
});
