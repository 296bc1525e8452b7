import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { PetBreedCenterView } from '#dogs/breeding/hub/PetBreedCenterView';
import { clock, type Node } from '#engine';
import { HomeControlView } from '#home/controlBar/HomeControlView';
import { HomeUserBtnUIView } from '#home/overlay/HomeUserBtnUIView';
import { MainControlView } from '#hud/control/MainControlView';
import { AtHome } from './AtHome';
import { playBoard } from './board';
import { Curiosity } from './Curiosity';
import { Hands } from './Hands';
import { Plan, YARD_ERRANDS } from './Plan';
import { usePage } from './pages/usePage';
import { describeScreen, held, sceneView, topPage } from './screen';
import { followGuide, readDialogue } from './tutorial';
import { tendYard } from './yard';

/** Without a wheel, a star or a change of dog food for this long, the player is stuck. */
const STUCK_MS = 5 * 60_000;

/** An ordinary player who follows the guides, throws, builds and keeps dogs, and decides by what the screen shows. */
export class NewPlayer {
  readonly plan = new Plan();
  readonly curiosity: Curiosity;
  readonly hands: Hands;
  private readonly home: AtHome;
  private page: Node | undefined;

  /** `note` receives a line for each action. */
  constructor(note: (action: string) => void) {
    this.hands = new Hands(note);
    this.home = new AtHome(this.hands, this.plan);
    this.curiosity = new Curiosity(this.hands);
  }

  /** Plays until that many wheels are thrown and nothing is left to do at home, or until `isOver`. Throws if stuck. */
  play(wheels: number, isOver: () => boolean): void {
    const { plan } = this;
    plan.startVisit(wheels);
    let [progress, since] = ['', clock.now];
    while (!isOver() && !plan.isDone) {
      if (!this.act()) this.hands.wait();
      const now = [plan.wheelsThrown, held(T.STAR), held(T.DOG_FOOD)].join();
      if (now !== progress) [progress, since] = [now, clock.now];
      else if (clock.now - since > STUCK_MS) throw new Error(`The player is stuck at ${describeScreen()}`);
    }
  }

  /** Does one thing, starting from the top of the screen. Returns false if there is nothing to do but wait. */
  private act(): boolean {
    const { hands, plan } = this;
    if (readDialogue(hands) || followGuide(hands)) return true;
    const seen = this.page;
    this.page = topPage();
    if (this.page) return this.page === seen ? usePage(this.page, hands, plan) : hands.wait(hands.pace.look);
    if (sceneView(HomeUserBtnUIView) && this.home.useOverlay()) return true;
    hands.forget();
    plan.renewErrands();
    return this.useScene();
  }

  private useScene(): boolean {
    const { hands, plan, curiosity } = this;
    const [home, yard, board] = [
      sceneView(HomeControlView),
      sceneView(PetBreedCenterView),
      sceneView(MainControlView),
    ];
    if (board) return playBoard(board, hands, plan, curiosity);
    if (yard && hands.reaches(yard.btnBack))
      return tendYard(yard, hands, plan) || curiosity.tryEntry(yard) || hands.tap(yard.btnBack);
    if (!home || !hands.reaches(home.btnDoTask)) return false;
    if (curiosity.tryEntry(home) || this.home.act(home)) return true;
    if (hands.tap(plan.isDue(...YARD_ERRANDS) && home.btnBreed)) return true;
    plan.isDone = plan.wheelsLeft <= 0;
    return plan.isDone || hands.tap(home.btnFeidao);
  }
}
