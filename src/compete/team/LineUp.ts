import { isSameDog } from '#dogs/model/rules';
import { TEAM_SIZE, type Team, type TeamDog } from './wire';

/** What a tap on a dog did; a number is the place of the other team that already has the dog. */
export type Toggled = 'added' | 'removed' | 'full' | number;

/** The teams that the player is putting together, one of which is being edited. */
export class LineUp {
  /** The place of the edited team, from 0. */
  cur_team_index = 0;
  /** The best first. */
  readonly dogs: readonly TeamDog[];
  private teams: Team[] = [];

  constructor(dogs: readonly TeamDog[], teams: Team[]) {
    this.dogs = [...dogs].sort((a, b) => b.price - a.price);
    this.team_list = teams;
  }

  get team_list(): Team[] {
    return this.teams;
  }
  /** Leaves out dogs that the player no longer has. */
  set team_list(teams: Team[]) {
    this.teams = teams.map((team) => team.filter((key) => this.dogs.some((dog) => isSameDog(dog, key))));
  }

  /** The dogs of the edited team, in the order in which they were added. */
  get team(): TeamDog[] {
    return this.edited.map((key) => this.dogs.find((dog) => isSameDog(dog, key))!);
  }

  /** The place of the team that has a dog, or -1. */
  teamOf(dog: TeamDog): number {
    return this.teams.findIndex((team) => team.some((key) => isSameDog(dog, key)));
  }

  /** Puts a dog into the edited team, or takes it out. */
  toggle(dog: TeamDog): Toggled {
    const { edited } = this;
    const place = this.teamOf(dog);
    if (place === this.cur_team_index) {
      edited.splice(
        edited.findIndex((key) => isSameDog(dog, key)),
        1,
      );
      return 'removed';
    }
    if (place >= 0) return place;
    if (edited.length >= TEAM_SIZE) return 'full';
    edited.push({ type: dog.type, index: dog.index });
    return 'added';
  }

  private get edited(): Team {
    return this.teams[this.cur_team_index] ?? [];
  }
}
