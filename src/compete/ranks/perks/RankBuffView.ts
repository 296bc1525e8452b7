/*
 * Fills the perk page in one of two ways. `showChange` compares the old tier with the new one and
 * shows either the gain, from which a button leads to the overview of tiers, or the loss.
 * `openBuffListTips` goes straight to the overview. Tiers count from 0 for the best, and a
 * negative one means no tier. What a tap on the view does depends on the way in: it closes the
 * view or only the overview.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemIcon } from '#config/items';
import { PERKS_LOST, PERKS_REDUCED } from '#config/TextId';
import type { RankPerk } from '#player/buffs/wire';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import type { PlayerHeadBox } from '#ui/components/PlayerHeadBox';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import type { PerkRankType } from '../wire';
import { boardName, frameOf, type Perk, perksOf, tierName, tierPlaces } from './perks';

/**
 * The height of a perk's row, 84, and the list's gap of 2.
 */
const PERK_HEIGHT = 86;

/** What the player's place on a leaderboard is worth: perks gained or lost, or an overview of all tiers. */
export class RankBuffView extends ui.game.main.RankBuffUI {
  private readonly perks = this.listBuff.onRender(this, (row, { icon, desc }: Perk) => {
    row.getChildByName('imgItem').skin = icon;
    row.getChildByName('textMsg').text = desc;
  });
  private readonly tiers = this.listTips.onRender(this, (row, type: PerkRankType, tier) => {
    row.getChildByName('frame').skin = ResManager.getResDir(getItemIcon(frameOf(type, tier)));
    row.getChildByName('title').text = tierName(tier);
    const perks = perksOf(type, tier).map(({ desc }) => `· ${desc}`);
    row.getChildByName('perks').text = perks.join('\n');
  });

  /** Shows how the player's tier has changed. */
  showChange(type: PerkRankType, { oidx, nidx }: RankPerk): void {
    // A smaller index is better, so 0 to 1 and 1 to -1 are losses, while 2 to 1 and -1 to 0 are
    // gains.
    const isLost = oidx >= 0 && (nidx < 0 || oidx < nidx);
    this.boxLoseBuff.visible = isLost;
    this.boxSuccess.visible = !isLost;
    if (isLost) return this.showLoss(type, oidx, nidx);
    this.text02.text = boardName(type);
    this.labNum.text = tierName(nidx);
    this.wear(this.box_head, frameOf(type, nidx));
    const perks = perksOf(type, nidx);
    this.perks.array = perks;
    // Moves the buttons up under a short list: four perks give 520 + 344 + 36 = 900, two give 728.
    this.btnDone.y = this.btnTisp.y = this.listBuff.y + perks.length * PERK_HEIGHT + 36;
    this.success_Loop.play(0, true);
    this.btnDone.onClick(this, this.closeView);
    this.btnTisp.onClick(this, (touch) => {
      // Otherwise the tap would go on to the view, whose handler hides the overview that this one
      // has just opened.
      touch.stopPropagation();
      this.showTips(type);
    });
    this.onClick(this, () => this.hideTips());
  }

  /** Shows only the overview. A tap closes it. */
  openBuffListTips(type: PerkRankType): void {
    this.showTips(type);
    this.onClick(this, this.closeView);
  }

  private showLoss(type: PerkRankType, oidx: number, nidx: number): void {
    this.text03.text = boardName(type);
    this.wear(this.box_head01, frameOf(type, oidx));
    this.wear(this.box_head02, frameOf(type, nidx));
    this.labLost.text =
      nidx < 0
        ? GameLanguage.getTextById(PERKS_LOST)
        : GameLanguage.getFormatTextByTextID(PERKS_REDUCED, { tier: tierName(nidx) });
    this.onClick(this, this.closeView);
  }

  private wear(head: PlayerHeadBox, avatar: string): void {
    showHead(head, '', { icon: PlayerProxy.getCurPlayerProxy().userIcon, avatar });
  }

  private showTips(type: PerkRankType): void {
    this.tipsBox.visible = true;
    // `visible` stays as `showChange` has left it, so `hideTips` can bring the box back by
    // restoring the alpha alone.
    this.boxSuccess.alpha = 0;
    this.tipsTitle.text = boardName(type);
    // Only the number of places matters here: a row gets its tier from its index and needs just
    // the leaderboard as data.
    this.tiers.array = tierPlaces(type).map(() => type);
  }

  private hideTips(): void {
    this.tipsBox.visible = false;
    this.boxSuccess.alpha = 1;
  }
}
