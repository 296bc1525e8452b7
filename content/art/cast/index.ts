/*
 * Turns the list of busts into portraits of 400 by 440. Each bust names a speaker and a mood; the
 * speaker's entry in the table draws it, either as a person or as a seated pet.
 */
import { busts, type Speaker } from '../../cast';
import { cats } from '../cats/looks';
import { figure } from '../dogs/figure';
import type { Age, Look, Mood } from '../dogs/look';
import { looks } from '../dogs/looks';
import { seat, sit } from '../dogs/sit';
import { artSet, picture, put } from '../kit';
import type { Expression } from './face';
import { bao, granny, mia } from './people';

/**
 * The torso reaches 300 below the origin, so it ends near y 478, past the picture's bottom edge at
 * 440.
 */
const person = (draw: (mood: Expression) => string) => (mood: string) =>
  put(196, 184, draw(mood as Expression), { scale: 0.98 });

const pet =
  (look: Look, age: Age, scale = 1.16) =>
  (mood: string) => {
    const dog = figure(look, { age, mood: mood as Mood, line: 6.5 });
    // Subtracting the scaled headY puts any pet's head at y 222: a headY of -100 at scale 1.16
    // gives 338, and 338 - 116 is 222.
    return put(196, 222 - seat(dog).headY * scale, sit(dog), { scale });
  };

const speakers: Record<Speaker, (mood: string) => string> = {
  mia: person(mia),
  bao: person(bao),
  granny: person(granny),
  puppy: pet(looks.shiba, 'puppy'),
  husky: pet(looks.husky, 'adult'),
  poodle: pet(looks.poodle, 'adult', 1.04),
  cat: pet(cats.ginger, 'adult'),
  greyCat: pet(cats.smoky, 'adult'),
};

/** The dialogues' portraits. Each is a file of its own, since a conversation needs only a few. */
export default artSet({
  files: 'png',
  pictures: Object.fromEntries(
    busts.map(({ bust, speaker, mood }) => [bust, () => picture(400, 440, speakers[speaker](mood))]),
  ),
});
