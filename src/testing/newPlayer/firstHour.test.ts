/*
 * Plays a new account from its first minute in one unbroken run, then judges the record that the
 * run leaves behind. Each milestone is a test of the player's state; the playthrough asks for them
 * again and again during play and keeps the first moment at which each holds. Nothing is compared
 * until the run is over.
 */
import { expect, test } from 'vitest';
import { adultsOf } from '#server/dogs/kennel/dogs';
import type { PlayerState } from '#server/State';
import { recordNotifications } from '../notifications';
import { Playthrough } from './Playthrough';

const dog = (player: PlayerState) => player.pets[1001];

/** Each milestone, and the minute at which it is meant to be reached. */
const MILESTONES: [name: string, minute: number, isReached: (player: PlayerState) => boolean][] = [
  ['three steps', 2, ({ home }) => home.steps.length >= 3],
  ['coins from the board', 4, ({ guide_task }) => 10009 in guide_task],
  ['dog in a box', 14, (player) => Boolean(dog(player)?.petInitStatus)],
  ['dog named', 16, (player) => dog(player)?.petName === 'Rex'],
  ['puppy', 18, ({ dogs }) => dogs.length > 0],
  ['puppy raised', 22, (player) => adultsOf(player).length >= 2],
  ['first walk', 22, ({ walking_dog }) => walking_dog.total > 0],
  ['first mating', 26, ({ dogs }) => dogs.some(({ last_mate_time }) => last_mate_time > 0)],
  ['dog bag', 30, ({ dog_shop }) => dog_shop.free_cnt > 0],
  ['bank', 30, ({ guide }) => Boolean(guide.guide_dog_earnings_1)],
  // The first draw from the dog bag may already bring a dog for it.
  ['handbook', 35, ({ handbook }) => Object.keys(handbook).length > 0],
  ['50 stars', 60, ({ star }) => star >= 50],
  ['house 1', 60, ({ home }) => home.steps.length >= 50],
];
/**
 * All of these must have been followed. Further ids may occur between them, and their order is
 * free.
 */
const GUIDES = [
  10001, 10002, 10003, 10006, 10008, 10009, 10016, 10017, 10018, 10020, 10021, 10022, 10023, 10024, 10025,
  10051, 10052,
];

test('a new player follows the story and the guides to the end of the first house', async () => {
  const run = await Playthrough.start(Number(process.env.PLAY_SEED ?? 1), (player) =>
    MILESTONES.flatMap(([name, , isReached]) => (isReached(player) ? name : [])),
  );
  const [followed, dialogues] = [
    recordNotifications('REQ_DO_GUIDE_TASK'),
    recordNotifications('GUIDE_PREDIALOG_FINISH'),
  ];
  // The limit of 120 minutes ends a run in which a milestone never comes.
  run.playUntil(() => run.reached.size === MILESTONES.length || run.now.minute > 120);

  for (const [name, aim] of MILESTONES) {
    // A milestone that was not reached counts as infinitely late, so it fails the upper bound
    // below.
    const minute = run.reached.get(name)?.minute ?? Number.POSITIVE_INFINITY;
    // Both bounds are strict: an aim of 14 allows anything between 7 and 28 minutes. The soft
    // check lets the other milestones be reported too.
    expect.soft(minute, name).toSatisfy((minute: number) => minute > aim / 2 && minute < aim * 2);
  }
  expect(followed.map(([, id]) => id)).toEqual(expect.arrayContaining(GUIDES));
  // A guide that has spoken over another page starts again once that has closed.
  const spoken = dialogues.map(([, body]) => (body as { guideId: number }).guideId);
  // The filter keeps order and repeats, so each of the two must occur exactly once, 10020 first.
  expect(spoken.filter((id) => id === 10020 || id === 10025)).toEqual([10020, 10025]);
  expect([...run.player.curiosity.tried].filter(([, hasOpened]) => !hasOpened)).toEqual([]);
});
