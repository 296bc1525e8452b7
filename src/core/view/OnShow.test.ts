import { expect, it } from 'vitest';
import { OnShow } from './OnShow';

it('lets only answers about what is on show draw', () => {
  const page = {
    name: '',
    player: new OnShow<string>(),
    /** Turns to a player and gives the way in which the answer will come. */
    ask(id: string): (name: string) => void {
      this.player.turnTo(id);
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
  page.player.turnTo('1');
  forAnn('Ann');
  expect(page.name).toBe('Ann');
});
