/*
 * Checks that a wrapped callback draws only while the key it was created under is the current one.
 */
import { expect, it } from 'vitest';
import { CurrentSubject } from './CurrentSubject';

it('ignores responses about a subject that is no longer shown', () => {
  const page = {
    name: '',
    player: new CurrentSubject<string>(),
    /** Switches to a player and returns the response callback. */
    ask(id: string): (name: string) => void {
      this.player.set(id);
      return this.player.only(this.draw).bind(this);
    },
    draw(name: string): void {
      this.name = name;
    },
  };
  const [forAnn, forBob] = [page.ask('1'), page.ask('2')];
  forBob('Bob');
  forAnn('Ann');
  expect([page.name, page.player.is('2')]).toEqual(['Bob', true]);
  // Keys are compared, not calls: returning to '1' makes the earlier callback valid again.
  page.player.set('1');
  forAnn('Ann');
  expect(page.name).toBe('Ann');
});
