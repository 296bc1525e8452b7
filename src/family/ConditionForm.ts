import { GameLanguage } from '#config/GameLanguage';
import { ANYONE_MAY_JOIN, LEADERS_APPROVE } from '#config/TextId';
import type * as ui from '#ui/pages';
import { Stepper } from './Stepper';
import type { FamilyJoinCondition } from './wire';

const STARS = [0, 100, 200, 300, 400, 500];

/** The part of a form that says who may join a family. */
export class ConditionForm {
  private readonly star: Stepper<number>;
  private readonly filter: Stepper<string>;

  constructor({ boxStar, boxFilter }: Pick<ui.game.union.JoinUI, 'boxStar' | 'boxFilter'>) {
    const filters = [ANYONE_MAY_JOIN, LEADERS_APPROVE].map((text) => GameLanguage.getTextById(text));
    this.star = new Stepper(boxStar, STARS);
    this.filter = new Stepper(boxFilter, filters);
  }

  get value(): FamilyJoinCondition {
    return { star: this.star.value, filter: this.filter.selected };
  }

  /** Any other number of stars than those on offer shows as none. */
  show({ star, filter }: FamilyJoinCondition): void {
    this.star.select(STARS.indexOf(star));
    this.filter.select(filter);
  }
}
