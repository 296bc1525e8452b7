/*
 * Plays small made-up conversations through the real page, with the game clock moved by hand.
 * start installs the tables, triggers a conversation and waits for its page; part and typedText
 * then read whatever box is visible. The cases cover typing, answers, automatic steps, queueing,
 * cancelled guides, line breaks and pet names.
 */
import { expect, it } from 'vitest';
import { ConfProxy } from '#config/ConfProxy';
import { bustId } from '#content/cast';
import { notify } from '#core/GameFacade';
import { clock, Label } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import type { HomePet } from '#player/records/homePet';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import type { DialogTrigger } from '#scene/view/ViewCommand';
import { recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { DialogView } from './DialogView';
import { Typewriter } from './Typewriter';
import type { DialogRow } from './tables';
import { skipDialogue } from './testing';

/**
 * By default a step waits for the player, without dimming or music.
 */
const row = (cContent: string, more?: Partial<DialogRow>): DialogRow => ({
  cContent,
  iPlayType: 1,
  iBgMask: 0,
  cMusic: '',
  iBustId: 100,
  ...more,
});

const PUPPY = { iBustId: bustId('puppy_happy') };
/**
 * Step 2 of the first conversation leaves out option B. The answers close up, so 'No' is on the
 * second button and leads to '2-B', after which the conversation goes on at 10.
 */
const dialogues = {
  1: {
    1: row('Hello there, {data.name}, and welcome to town'),
    2: row('Well?', { iOptionA: 'Yes', iOptionC: 'No, {data.name}' }),
    '2-B': row('Oh'),
    10: row('Bye'),
  },
  2: { 1: row('Two') },
  3: { 1: row('Hi', { iPlayType: 0 }), 2: row('ANIMATION:missing'), 3: row('ANIMATION:tap'), 4: row('Done') },
  4: { 1: row('Sniff', PUPPY), 2: row('Woof', PUPPY) },
};

async function start(trigger: DialogTrigger, star = 5) {
  const game = await testGame({ star });
  ConfProxy.getCurConfProxy()!.setGeneralConfig('dialog/dialog_cn', dialogues, false);
  ConfProxy.getCurConfProxy()!.setGeneralConfig(
    'dialog/ani',
    { tap: { cAniPath: 'ani/Finger.ani', cAniResPath: 'ani.atlas' } },
    false,
  );
  notify('TRIGGER_DIALOG', trigger);
  game.until(() => findView(DialogView) !== null);
  clock.advance(400);
  return findView(DialogView)!;
}

function part(name: string): Label {
  const box = findView(DialogView)!.boxMain.children.find(({ visible }) => visible)!;
  return getChildEx<Label>(box, name)!;
}

/**
 * 700 ms is enough for the longest line here: 37 Latin characters at 50 / 3 ms each take about
 * 617.
 */
function typedText(): string {
  clock.advance(700);
  return part('labelContent').text;
}

it('types each line, follows the chosen answer, and then continues the feature', async () => {
  const chosen: string[] = [];
  const bindChoice = { 2: [() => chosen.push('yes'), () => chosen.push('no')] };
  const view = await start(
    { mainId: '1', meta: { name: 'Rex' }, bindChoice, endNotification: 'END_GUIDE', args: 7 },
    0,
  );
  const ends = recordNotifications('END_DIALOG', 'END_GUIDE');
  const tracked = recordNotifications('SEND_EVENT_TRACKING');

  // Comes while the line is still being typed, so it neither advances nor is tracked.
  tap(view);
  expect(typedText()).toBe('Hello there, Rex, and welcome to town');
  tap(view);
  expect(typedText()).toBe('Well?');
  // A tap beside the answers leaves the choice open, but adds the second '2' to the tracked steps.
  tap(view);
  expect(getChildEx<Label>(part('btnSure1'), 'labelOption')!.text).toBe('No, Rex');
  tap(part('btnSure1'));
  expect([chosen, typedText(), part('boxPercent').visible]).toEqual([['no'], 'Oh', false]);
  tap(part('labelClick'));
  // 'Bye' has only just begun to type; the tap label works regardless and ends the conversation.
  tap(part('labelClick'));

  expect([view.visible, ends]).toEqual([
    false,
    [
      ['END_DIALOG', '1'],
      ['END_GUIDE', 7],
    ],
  ]);
  // One entry per accepted tap, with the step it led to. The last tap ends the conversation, so
  // '10' appears twice.
  expect(tracked.map(([, body]) => (body as { detail: { subId: string } }).detail.subId)).toEqual([
    '2',
    '2',
    '2-B',
    '10',
    '10',
  ]);
});

it('continues by itself after an automatic line and after an animation', async () => {
  const view = await start({ mainId: '3' });
  expect(typedText()).toBe('Hi');
  // Together with the time already passed this exceeds the 1500 ms minimum for 'Hi'. The missing
  // animation is then skipped at once, and the bubble is hidden for the one that exists.
  clock.advance(700);
  expect(view.boxMain.visible).toBe(false);
  clock.advance(1000);
  expect(typedText()).toBe('Done');
});

it.each([false, true])(
  'ends every conversation once, even a queued or missing one (low-end device: %s)',
  async (isLowEnd) => {
    await start({ mainId: '2', endNotification: 'TRIGGER_DIALOG', args: { mainId: '1' } });
    const ends = recordNotifications('END_DIALOG');
    // The running '2' has an end notification, so the first plain '2' counts as different and
    // waits. The second plain one repeats it and is dropped, which leaves two ends for '2'. The
    // end of the running one triggers '1'.
    for (const mainId of ['404', '2', '2']) notify('TRIGGER_DIALOG', { mainId });
    ConfProxy.PerformanceLevelLow = isLowEnd;
    skipDialogue();
    // Reset, so that the setting doesn't carry over into other tests.
    ConfProxy.PerformanceLevelLow = false;
    expect(ends.map(([, mainId]) => mainId).sort()).toEqual(['1', '2', '2', '404']);
    expect(findView(DialogView) === null).toBe(isLowEnd);
  },
);

it("a cancelled guide drops its own conversation silently, but not the story's", async () => {
  await start({ mainId: '1', isGuide: true });
  const ends = recordNotifications('END_DIALOG');
  notify('TRIGGER_DIALOG', { mainId: '2' });
  notify('CANCEL_GUIDE');
  // The first cancel ends the guide's conversation and starts the waiting '2'. The second finds a
  // story conversation running and must leave it alone.
  notify('CANCEL_GUIDE');
  expect(typedText()).toBe('Two');
  skipDialogue();
  expect(ends).toEqual([['END_DIALOG', '2']]);
});

it('types each word on the line where it stays', () => {
  const label = Object.assign(new Label(), { width: 300, wrap: true });
  const lines = () => label.block.lines.map(({ pieces }) => pieces.map(({ text }) => text).join(''));
  new Typewriter().setContent(label, 'There is plenty of it under the dust. Have a look!');
  const typed: string[] = [];
  // 70 ticks of 16 ms make 1120 ms, more than the roughly 833 that the 50 characters need.
  for (let i = 0; i < 70; i++) {
    clock.tick(16);
    typed.push(lines().join('/'));
  }
  const end = typed.at(-1)!;
  expect(end).toContain('/');
  // Each intermediate state has to be a beginning of the final one, line breaks included. A line
  // break typed last leaves an empty line, hence the slash that is cut off.
  expect(typed.filter((text) => !end.startsWith(text.replace(/\/$/, '')))).toEqual([]);
});

it('calls the home’s dog by its own name once it has one', async () => {
  await start({ mainId: '4' });
  const before = part('labelName').text;
  // The name is read when a step is drawn, so the new one appears from the next step on.
  PlayerProxy.getCurPlayerProxy().pets.updatePet({ '1001': { petName: 'Rex' } as HomePet });
  clock.advance(700);
  tap(part('labelClick'));
  expect([before, typedText(), part('labelName').text]).toEqual(['小柴犬', 'Woof', 'Rex']);
});
