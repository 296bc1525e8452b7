/*
 * Draws what the mediator hands it and decides nothing about the goals. `updateView` takes the
 * list and the selected index, redraws the heads, and fills three areas from the selected goal:
 * who brings it, the dog it asks for, and its progress with the rewards and the fitting button.
 * The two bubble animations are separate calls, because a redraw doesn't always come with one.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { BREEDING_GOALS } from '#config/TextId';
import type { List } from '#engine';
import * as ui from '#ui/pages';
import { setImage, showGrade, showGradeFrame, traitName } from '../components/parts';
import { gradeRow, kindRow } from '../model/tables';
import { PetBreedAchieveMediator } from './PetBreedAchieveMediator';
import type { ShownGoal } from './requests';
import { GoalState } from './rules';

/** Shows the goals of a round as the heads of the players who bring them, and one of the goals in full. */
export class PetBreedAchieveView extends ui.game.petBreed.ShareUI {
  static readonly mediator = PetBreedAchieveMediator;

  /**
   * The mediator keeps the selection; this copy is for the head renderer.
   */
  private curSelectedIndex = 0;

  /**
   * Set up as a field, so `list_nature` has to exist once the base constructor is done.
   */
  readonly heads: List<ShownGoal> = this.list_nature.onRender(
    this,
    (cell, { player_info, state }: ShownGoal, index) => {
      const face = cell.getChildByName('face');
      const isSelected = index === this.curSelectedIndex;
      // The selected head has full size, the others shrink to 0.72.
      face.scale(isSelected ? 1 : 0.72);
      if (player_info.icon) face.getChildByName('head').skin = player_info.icon;
      face.getChildByName('imgRed').visible = state === GoalState.CLAIMABLE;
      face.getChildByName('imgYes').visible = state === GoalState.CLAIMED;
      face.getChildByName('imgGreen').visible = face.getChildByName('imgTan').visible = isSelected;
    },
  );

  updateView(goals: readonly ShownGoal[], index: number): void {
    const goal = goals[index]!;
    const round = getGeneralConfig('breed_pet_achieve/round')?.[goals[0]!.round_id];
    // Must come before `heads.array`, as the renderer compares each cell's index with it.
    this.curSelectedIndex = index;
    // The page's content is hidden until there is a goal to draw.
    this.box01.visible = true;
    // Copies the array but not the goals, so a state that the mediator changes in place shows at
    // the next redraw.
    this.heads.array = [...goals];
    this.labTitle.text = round
      ? GameLanguage.getFormatTextByTextID(BREEDING_GOALS, { val0: round.iRoundName })
      : '';
    this.drawPresenter(goal);
    this.drawDog(goal);
    this.drawProgress(goal);
  }

  showChangeTaskAni(): void {
    // Nobody waits for the end of this one, unlike `qipao1`.
    this.qipao3.play();
  }

  showFinishDialogAni(text: string): void {
    this.labTalk.text = text;
    // Its end makes the mediator load the goals again and step forward, so it belongs to a claim
    // and not to a plain change of goal.
    this.qipao1.play();
  }

  /** The page is kept, with its selection. */
  override closeComplete(): void {
    this.visible = false;
  }

  private drawPresenter({
    player_info: { player_id, icon, name, gender, star },
    state,
    row,
  }: ShownGoal): void {
    Object.assign(this.otherHead, { player_id, skin: icon || 'game/common/head_empty.png' });
    this.otherName.text = name;
    this.otherGender.setGender(gender);
    this.otherStar.text = star;
    this.labTalk.text = state === GoalState.CLAIMED ? row.cFinishTalk1 : row.cTalk;
  }

  private drawDog({ row: { iBreedID, iLevelID, iQualityID } }: ShownGoal): void {
    // A grade without a row in the table gets the plain frame.
    if (gradeRow(iLevelID)) showGradeFrame(this.imgFrame, iLevelID);
    else setImage(this.imgFrame, 'petBreed/img_diban_10.png');
    setImage(this.imgDog, kindRow(iBreedID)?.cAdultSrc);
    showGrade(this.imgGrade, iLevelID);
    setImage(this.imgTrait, getGeneralConfig('breed_pet/char_level')?.[2]?.cNegLabelBgSrc);
    this.labTrait.text = traitName(iQualityID);
  }

  private drawProgress({ state, cnt, threshold, row }: ShownGoal): void {
    // Only a running goal shows its count. Later states show the bar full: a threshold of 3 reads
    // 1/3 while running with one dog, and 3/3 once claimable, whatever `cnt` says then.
    const done = state === GoalState.RUNNING ? cnt : threshold;
    this.labTask.text = row.cDesc;
    this.progress.value = done / threshold;
    this.labProgress.text = `${done}/${threshold}`;
    this.labStar.text = row.iStar;
    this.labFood.text = row.iDogFood;
    // The three buttons lie on the same spot, so each state shows its own and hides the other two.
    this.btnRunning.visible = state === GoalState.RUNNING;
    this.btnDo.visible = state === GoalState.CLAIMABLE;
    this.btnClaimed.visible = state === GoalState.CLAIMED;
  }
}
