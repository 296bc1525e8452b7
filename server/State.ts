import type { Storage } from './storage';

/**
 * What the server knows of one player. A feature adds its own from its folder:
 * `declare module '#server/State' { interface PlayerState { bag: Record<number, number> } }`
 */
export interface PlayerState {
  user_id: string;
  account: string;
  /** The number of the game server that the role lives on, from 0. */
  lsid: number;
  /** Seconds. */
  init_time: number;
}

/** What all players share. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface WorldState {}

/** An answer that is kept in case its request comes again. */
export interface Answer {
  id: number;
  reply: object;
}

interface Saved {
  world: WorldState;
  players: Record<string, PlayerState>;
  /** By player and command. */
  replies: Record<string, Answer[]>;
}

/** Of each command; a client sends only its newest requests again. */
const ANSWERS_KEPT = 5;
/** A longer reply is a list of something; asking for it twice does no harm. */
const LONGEST_ANSWER_KEPT = 8000;

/** Everything that the server remembers, kept in its storage. */
export class State {
  readonly world: WorldState;
  private readonly players: Map<string, PlayerState>;
  private readonly replies: Map<string, Answer[]>;

  constructor(
    private readonly storage: Storage,
    newWorld: Partial<WorldState>,
    private readonly newPlayer: () => Partial<PlayerState>,
  ) {
    const saved = (storage.load() ?? {}) as Partial<Saved>;
    this.world = { ...newWorld, ...saved.world } as WorldState;
    this.players = new Map(Object.entries(saved.players ?? {}));
    this.replies = new Map(Object.entries(saved.replies ?? {}));
    // A player from before a feature was there gets what new players start with.
    for (const player of this.players.values()) Object.assign(player, { ...newPlayer(), ...player });
  }

  player(userId: string): PlayerState | undefined {
    return this.players.get(userId);
  }

  allPlayers(): IterableIterator<PlayerState> {
    return this.players.values();
  }

  addPlayer(given: Partial<PlayerState> & Pick<PlayerState, 'user_id'>): PlayerState {
    const player = { account: given.user_id, lsid: 0, ...this.newPlayer(), ...given } as PlayerState;
    this.players.set(player.user_id, player);
    this.changed();
    return player;
  }

  /** The answer that a player's request got before, if this is the same one again. */
  answer(userId: string, id: number, name: string): object | undefined {
    return this.replies.get(`${userId} ${name}`)?.find((one) => one.id === id)?.reply;
  }

  keepAnswer(userId: string, name: string, answer: Answer): void {
    if (JSON.stringify(answer.reply).length > LONGEST_ANSWER_KEPT) return;
    const key = `${userId} ${name}`;
    this.replies.set(key, [...(this.replies.get(key) ?? []), answer].slice(-ANSWERS_KEPT));
  }

  /** Has the storage take the state soon. */
  changed(): void {
    this.storage.save(() => this.saved());
  }

  private saved(): Saved {
    return {
      world: this.world,
      players: Object.fromEntries(this.players),
      replies: Object.fromEntries(this.replies),
    };
  }
}
