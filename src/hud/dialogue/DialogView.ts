/*
 * Draws one step of a conversation and leaves the course of it to the mediator. showStep picks one
 * of three boxes by the number of answers, fills in speaker, bust and answers, and returns the
 * text label, still to be filled, for the mediator to type into. Everything it draws comes from
 * the Conversation it is given, so a step can be drawn without knowledge of the previous one.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { ALSO_CHOSEN_BY } from '#config/TextId';
import { type Image, type Label, loadAll, type Node } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { getChildEx } from '#scene/lookup';
import * as ui from '#ui/pages';
import { getRandomInt } from '#util/random';
import { renderText } from '#util/text/renderText';
import type { Conversation } from './Conversation';
import type { DialoguePage } from './DialogueMediator';
import { DialogViewMediator } from './DialogViewMediator';
import { type DialogRow, getBustInfo } from './tables';

const bustOf = ({ iBustId }: DialogRow): string => {
  const path = getBustInfo(iBustId)?.cRes;
  return path ? ResManager.getResDir(path) : '';
};

/**
 * A pet's own name wins over the table's cName if it has one. A speaker without a row gets '',
 * which hides the name plate in showStep.
 */
function nameOf({ iBustId }: DialogRow): string {
  const { cName = '', cPetId } = getBustInfo(iBustId) ?? {};
  return (cPetId && PlayerProxy.getCurPlayerProxy().pets.getPetName(cPetId)) || cName;
}

/** A speaker above a speech bubble, with up to three answers. */
export class DialogView extends ui.game.DialogUI implements DialoguePage {
  static readonly NAME = 'DialogView';
  static readonly mediator = DialogViewMediator;

  showStep(conversation: Conversation) {
    const { row, options, isFirstStep } = conversation;
    const box = this.getBox(options.length);
    const part = <T extends Node = Label>(name: string) => getChildEx<T>(box, name)!;
    // Other code finds the current box by its visibility, so exactly one may be visible.
    for (const other of this.boxMain.children) other.visible = other === box;
    box.y = -(row.iLift ?? 0);

    const name = nameOf(row);
    part<Image>('imgBust').skin = bustOf(row);
    part('labelName').text = name;
    part('imgName').visible = name !== '';
    // Stops at the first index for which the box has no button. Surplus buttons are hidden: with
    // one answer in boxOption2, btnSure0 shows and btnSure1 doesn't.
    for (let index = 0; part(`btnSure${index}`); index++) {
      const button = part(`btnSure${index}`);
      button.visible = index < options.length;
      button.getChildByName<Label>('labelOption')!.text = options[index] ?? '';
    }
    if (box === this.boxText) {
      this.renderPercent(part('boxPercent'), part('labelClick'), conversation.chosenOption);
    }
    if (isFirstStep) this.begin(conversation, box);
    else this.nod.play();
    return { labelContent: part('labelContent'), hasOptions: options.length > 0 };
  }

  getBox(optionCount: number): Node {
    if (optionCount === 0) return this.boxText;
    return optionCount > 2 ? this.boxOption3 : this.boxOption2;
  }

  private begin({ rows }: Conversation, box: Node): void {
    // Requests the busts of the whole conversation up front, each path once and without the empty
    // ones. Drawing doesn't wait for them.
    loadAll([...new Set(Object.values(rows).map(bustOf))].filter(Boolean), this, () => {});
    if (box === this.boxText) this.boxtext.play();
    else if (box === this.boxOption2) this.boxoption2.play();
    else this.boxoption3.play();
    this.hint.play(0, true);
  }

  private renderPercent(boxPercent: Node, labelClick: Node, chosen?: string): void {
    // The percentage takes the place of the tap label, so one of the two is always visible.
    // Without a chosen answer it is the label.
    boxPercent.visible = Boolean(chosen) && ModuleSwitchMgr.isModuleOpen('DIALOGUE_CHOICE_SHOW_OPEN');
    labelClick.visible = !boxPercent.visible;
    if (!boxPercent.visible) return;
    const values = { val0: getRandomInt(36, 63), val1: chosen };
    boxPercent.getChildByName<Label>('labelOption')!.text = renderText(
      GameLanguage.getTextById(ALSO_CHOSEN_BY),
      values,
    );
  }
}
