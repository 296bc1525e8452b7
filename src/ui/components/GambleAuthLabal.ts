import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { LEFT_TODAY } from '#config/TextId';
import { Label, registerKind } from '#engine';

declare module '#engine/layout/kinds' {
  interface Components {
    'uibehavior.GambleAuthLabal': GambleAuthLabal;
  }
}

const labels = new Set<GambleAuthLabal>();

/** Shows how many lottery draws the player has left today. */
export class GambleAuthLabal extends Label {
  /** The lottery. */
  gambleKind = '';

  /** Returns a lottery's remaining draws, such as "3/10". Set by the lottery feature. */
  static countOf: (gambleKind: string) => string = () => '0/0';

  /** Rewrites the labels of a lottery whose count has changed. */
  static update(gambleKind: string): void {
    for (const label of labels) if (label.gambleKind === gambleKind) label.doUpdate();
  }

  constructor() {
    super();
    this.on('SET_COMP_VALUE_FINISHED', this, this.start);
  }

  doUpdate(): void {
    this.text = GameLanguage.getFormatTextByTextID(LEFT_TODAY, [GambleAuthLabal.countOf(this.gambleKind)]);
  }

  override destroy(): void {
    labels.delete(this);
    super.destroy();
  }

  private start(): void {
    if (!ModuleSwitchMgr.isModuleOpen('LOTTERY_NUMBER_LIMIT_OPEN')) this.visible = false;
    this.doUpdate();
    labels.add(this);
  }
}

registerKind('uibehavior.GambleAuthLabal', GambleAuthLabal);
