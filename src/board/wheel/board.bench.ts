import {
  clock,
  FRAME_MS,
  formatUrl,
  getTexture,
  type Layout,
  loadAll,
  stage,
  urls,
  useLayouts,
} from '#engine';
import { startBench } from '#engine/app/benchStage';
import { getRes, keep } from '#engine/load/resources';
import { dealTurns } from '#testing/dealTurns';
import { useTables } from '#testing/testTables';
import type { Benchmarks, Figure } from '#tools/bench/Benchmarks';
import { type BareBoard, bareBoard } from '#tools/bench/bareBoard';
import { medianOf } from '#tools/bench/compare';
import { ncrownLevelInfo } from '../newCrown/levelInfo';
import { WANFA } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { GameUIView } from './GameUIView';

/** How many turns make one sample, and how many samples are taken. */
const TURNS = 12;
const ROUNDS = 31;
const KNIVES = 8;
const CROWNS = [0, 72, 144, 216, 288];
/** Degrees by which the wheel turns in a frame. */
const TURN = 1.5;
/** Frames from a new wheel to the first throw, and from one throw to the next. */
const FIRST = 26;
const PAUSE = 14;

const WHEEL = 'donut/strawberry.png';
const FILES = ['uiLayout.json', 'game/board.atlas', 'game/effect.atlas', 'game/main.atlas', `game/${WHEEL}`];

async function openBoard(mode: WANFA): Promise<GameUIView> {
  await startBench();
  urls.basePath = '/';
  await new Promise((done) => loadAll(FILES, stage, done));
  const { 'game/main/Game': layout } = getRes('uiLayout.json') as Record<string, Layout>;
  useLayouts({ 'game/main/Game': layout! });
  const rotation = [0, 360].map((value) => ({ index: value / TURN, value }));
  keep(formatUrl('game/ani/donutRotateRule.ani'), {
    child: [{ type: 'Box', compId: 1, props: { name: 'ghostTurntable' } }],
    animations: [{ name: 'even', frameRate: 60, nodes: [{ target: 1, keyframes: { rotation } }] }],
  });
  const donut = { cRes: WHEEL, cKnifes: '', cRotateType: 'even', cScale: '100:100', cScheme1: [1, CROWNS] };
  useTables({ 'donut/info': { 1: donut } });
  // A real server never responds within the same frame.
  dealTurns(() => clock.frameOnce(2, stage, () => turntableData().setTurntableData(1, KNIVES, [], 1)));
  ncrownLevelInfo().rule = 'even';
  return stage.addChild(new GameUIView(mode));
}

function openBare(): BareBoard {
  const of = (path: string) => getTexture(`game/${path}.png`)!;
  const textures = {
    wheel: getTexture(`game/${WHEEL}`)!,
    light: of('board/donut_light'),
    hub: of('board/hub'),
    crown: of('main/icon_king'),
    knife: of('main/icon_kinfe1'),
    impact: of('board/impact'),
    crumb: of('board/crumb_strawberry_2'),
    star: of('effect/star'),
    ring: of('effect/ring'),
  };
  return bareBoard({ textures, crowns: CROWNS, turn: TURN, knives: KNIVES });
}

function time(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/** Plays the same turns on both boards, frame by frame. */
class Match {
  private frame = 0;
  private turn = -1;
  private taken = 0;

  constructor(
    private readonly board: GameUIView,
    private readonly bare: BareBoard,
  ) {
    board.on('EVENT_SHOOT_KNIFE_HIT_TURNTABLE_AWARD', this, () => this.taken++);
    board.on('EVENT_TURNTABLE_APPEAR', this, () => {
      this.turn++;
      this.frame = 0;
    });
  }

  /** Measures each frame's duration over `turns` turns. */
  async play(turns: number): Promise<[ours: number[], theirs: number[]]> {
    const ours: number[] = [];
    const theirs: number[] = [];
    for (const last = this.turn + turns; this.turn < last; this.frame++) {
      const [our, their] = this.playFrame();
      ours.push(our);
      theirs.push(their);
    }
    // Yield only between turns: the first frame after a pause is slow.
    await new Promise((resolve) => setTimeout(resolve));
    const { taken, bare } = this;
    if (taken !== bare.taken) throw new Error(`Knives take ${taken} crowns here and ${bare.taken} there.`);
    return [ours, theirs];
  }

  private playFrame(): [our: number, their: number] {
    const { board, bare, frame, turn } = this;
    const isThrow = turn >= 0 && frame >= FIRST && (frame - FIRST) % PAUSE === 0;
    if (isThrow) for (const event of ['press', 'pressEnd'] as const) board.event(event, null as never);
    const our = time(() => clock.tick(FRAME_MS));
    const their = time(() => {
      if (this.turn > turn) bare.start();
      if (isThrow) bare.throwKnife();
      bare.frame();
    });
    return [our, their];
  }
}

/**
 * The frame time that this fraction of frames exceeds, averaged over its neighbours because the browser's timer is
 * coarse.
 */
function exceededBy(part: number, frames: number[]): number {
  const rank = frames.length * part;
  const near = frames.sort((a, b) => b - a).slice(Math.floor(rank * 0.8), Math.ceil(rank * 1.2));
  return near.reduce((sum, ms) => sum + ms, 0) / near.length;
}

/** The ratio between the two boards of the frame time that this fraction of frames exceeds. */
async function compareFrames(mode: WANFA, part: number): Promise<Figure> {
  const match = new Match(await openBoard(mode), openBare());
  await match.play(TURNS);
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const [ours, theirs] = await match.play(TURNS);
    ratios.push(exceededBy(part, ours) / exceededBy(part, theirs));
  }
  return medianOf(ratios);
}

export default {
  'knife board, usual frame': { aim: 1.15, run: () => compareFrames(WANFA.MAINGAME, 0.5) },
  'knife board, slowest hundredth': { aim: 1.15, run: () => compareFrames(WANFA.MAINGAME, 0.01) },
  'level board, usual frame': { aim: 1.15, run: () => compareFrames(WANFA.NEW_CROWN, 0.5) },
  'level board, slowest hundredth': { aim: 1.15, run: () => compareFrames(WANFA.NEW_CROWN, 0.01) },
} satisfies Benchmarks;
