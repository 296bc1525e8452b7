import { notify } from '#core/GameFacade';
import { clock, tween } from '#engine';
import type * as ui from '#ui/pages';
import { DamageText } from './DamageText';
import type { Effects } from './Effects';
import { Hp } from './Hp';
import { Motions } from './Motions';
import { TraitPlate } from './TraitPlate';
import type { Fighter } from './wire';

export type DogBox = ui.game.dogBattle.DogFightUI['adultDog01'];
export type Force = 'attacker' | 'defender';

const GRADES = ['D', 'C', 'B', 'A', 'S', 'SS', 'SSS', 'SSSS', 'SSSSS', 'SSSSSS'];
const LEVEL_MS = 1000;
/** An attacking dog leaps this far from home; a defending one lands this far from its target. */
const LEAP = 210;
const DISTANCE = 100;
/** When a leaping dog leaves the ground, and how long it flies over and back. */
const LEAP_DELAY = 200;
const LEAP_MS = 166;
const RETURN_MS = 300;
/** An attacking dog is drawn over all others. */
const [IN_FRONT, IN_LINE] = [1, 0];

/** One dog of a replay, with its bars and its moves. */
export class BattlePetObj {
  readonly hp: Hp;
  private readonly home: { x: number; y: number };
  private readonly moves: Motions;
  private readonly trait: TraitPlate;
  private readonly damage: DamageText;
  private shownLevel = 0;

  constructor(
    readonly force: Force,
    readonly dogBox: DogBox,
    readonly info: Fighter,
    traitPlate: string,
    private readonly effects: Effects,
  ) {
    const { hp, max_hp, type, clothes_id, evaluate, level, tag } = info;
    const [bar, lostBar] = [dogBox.getChildByName('pbMkinG'), dogBox.getChildByName('pbMkinBg')];
    const { x, y } = this.body;
    this.home = { x, y };
    this.hp = new Hp({ bar, lostBar, number: dogBox.getChildByName('labPower') }, hp, max_hp);
    this.moves = new Motions(this.pet, 'boxDog.pet');
    this.trait = new TraitPlate(dogBox, tag, traitPlate);
    this.damage = new DamageText(dogBox);
    this.pet.showDog(type, clothes_id);
    this.pet.gray = hp === 0;
    this.level = level;
    dogBox.getChildByName('labLevel').text = GRADES[evaluate - 1] ?? '';
    dogBox.visible = true;
  }

  get pet() {
    return this.body.getChildByName('pet');
  }

  /** It may count up, but only whole levels are shown. */
  get level(): number {
    return this.shownLevel;
  }
  set level(value: number) {
    this.shownLevel = value;
    this.dogBox.getChildByName('labRank').text = `LV.${Math.floor(value)}`;
  }

  raiseLevel(levels: number): void {
    tween(this as { level: number }, { level: this.level + levels }, LEVEL_MS, undefined, this.dogBox);
  }

  /** Gathers strength. Dogs with the same trait also show that. */
  shine(isSameTrait: boolean, complete?: () => void): void {
    this.moves.play('dog_shing', complete);
    if (isSameTrait) this.trait.flash();
  }

  strikeLightning(target: BattlePetObj): void {
    const name = this.force === 'attacker' ? 'lightning2' : 'lightning';
    this.effects.strike(this.dogBox, target.dogBox, name, target.info.tag === this.info.tag);
  }

  /** Leaps at a dog. `landed` runs at the moment of the blow, `complete` once it is back in its place. */
  attack(target: BattlePetObj, landed: () => void, complete: () => void): void {
    const { body, dogBox, home, moves } = this;
    const place = this.placeBefore(target);
    notify('PLAY_EFFECT', 'game_battle_attack');
    dogBox.zOrder = IN_FRONT;
    moves.play('attack', () => {
      body.pos(place.x, place.y);
      moves.play('attack_2', () => {
        tween(body, home, RETURN_MS, 'quadInOut');
        moves.play('attack_3', () => {
          dogBox.zOrder = IN_LINE;
          complete();
        });
      });
      landed();
    });
    clock.once(LEAP_DELAY, body, () => tween(body, place, LEAP_MS, 'quadIn'));
  }

  /** Loses HP. The dog falls once the number has counted down to 0. */
  loseHp(amount: number): void {
    if (amount === 0) return;
    this.damage.lostHp = amount;
    this.hp.lose(amount, () => this.hp.left <= 0 && this.fall());
  }

  takeHit(isCritical: boolean): void {
    const name = isCritical ? 'crit' : 'hit';
    this.moves.play(name);
    this.damage.play(name);
    this.effects.hit(this.dogBox, this.force, name);
  }

  private get body() {
    return this.dogBox.getChildByName('boxDog');
  }

  /** Where its body stands when it hits a dog, in the coordinates of its own box. */
  private placeBefore({ dogBox, home }: BattlePetObj): { x: number; y: number } {
    const y = dogBox.y - this.dogBox.y + home.y;
    if (this.force === 'attacker') return { x: this.home.x + LEAP, y };
    return { x: dogBox.x - this.dogBox.x + home.x + DISTANCE, y };
  }

  private fall(): void {
    this.pet.gray = true;
    this.moves.play('fall');
    notify('PLAY_EFFECT', 'game_battle_die');
  }
}
