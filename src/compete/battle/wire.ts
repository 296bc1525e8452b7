/** A player as a row or a head box shows them. */
export interface PlayerHead {
  player_id: string;
  name: string;
  /** The avatar's image. */
  icon: string;
  /** The avatar's frame, and the number on it. */
  avatar: string;
  avatar_ext_param: number;
  gender?: number;
  month_card_lv?: number;
}

/** Empty texts and 0 without a family. */
export interface FamilyMark {
  family_id: string;
  family_name: string;
  family_score: number;
}

/** One of the two players of a battle. */
export interface FightPlayer extends PlayerHead, FamilyMark {
  star: number;
}

/** A dog in a battle. Its place in the side's list is its slot. */
export interface Fighter {
  type: string;
  /** At the start of the battle. With 0, the dog is out from the beginning. */
  hp: number;
  max_hp: number;
  /** The type of its label trait. */
  tag: number;
  evaluate: number;
  level: number;
  clothes_id?: number;
}

export interface BattleSide {
  player_id: string;
  /** At most five. */
  fight_list: Fighter[];
}

interface Actor {
  /** Whose dog acts. */
  player_id: string;
  /** Its slot. */
  index: number;
  /** The HP that it loses. */
  delta_hp: number;
}

export interface AttackAction {
  action_type: 'attack';
  attacker: Actor;
  /** A dog of the other side. */
  defender: { index: number; delta_hp: number };
}

export interface LevelUpAction {
  action_type: 'levelUp';
  attacker: Actor;
  ext?: { add_level?: number };
}

export type BattleAction = AttackAction | LevelUpAction | { action_type: 'finish' };

/** A battle as the server decided it. Every replay of it looks the same. */
export interface Battle {
  attack_info: BattleSide;
  defense_info: BattleSide;
  /** Level-ups, then attacks, then one "finish". */
  battle_sequence: BattleAction[];
  winner_player_id: string;
  /** Both sides after the battle; a dog with 0 HP has fallen. */
  after_attack_info: BattleSide;
  after_defense_info: BattleSide;
}
