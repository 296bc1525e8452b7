import { ConstVal } from '#config/ConstVal';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { pickOne } from '#util/random';
import { ShootItemType } from '../turn/enums';
import { TurntableManager } from '../turn/TurntableManager';
import { getShootItemResByType, IMPACT } from '../wheel/wheelLook';
import type { HudPage } from './HudPage';
import { createCoinBurst, playHitEffect } from './hitEffects';

/** The HUD's reactions to hits: flashes, flying fruit, the combo and the burst of coins. */
export class HitDisplay {
  constructor(private readonly page: HudPage) {
    const burst = createCoinBurst(page.field);
    let isFailed = false;
    listen(page, {
      EVENT_UPDATE_COMBO: (combo) => this.updateCombo(combo),
      KNIFE_HIT_AWARD_RET: () => this.turntableAwardOpen(),
      HIT_ALL_CROWNS: () => notify('PLAY_SHOOT_ALL'),
      NCROWN_LEVEL_FAILED: () => {
        isFailed = true;
      },
      // The coins of a failed wheel are no reason to celebrate.
      TURNTABLE_GET_REWARD_RET: () => {
        if (!isFailed) burst('ani1');
        isFailed = false;
      },
    });
  }

  private updateCombo(combo: number): void {
    if (!combo) return;
    const { page } = this;
    page.comboLabelBox.visible = true;
    // The font's glyph for the first letter contains the whole word.
    page.comboLabel.text = `lx${combo}`;
    page.combo.play();
    const effect = comboEffect(combo);
    if (effect) playHitEffect(page.field, effect, IMPACT);
  }

  private turntableAwardOpen(): void {
    for (const kind of TurntableManager.getInstance().last_crown_type) {
      if (kind === ShootItemType.CROWN) this.page.daoguangAni.play();
      else {
        this.page.daoguangAni2.play();
        this.showFruitAnim(kind);
      }
    }
  }

  /** Shows a fruit flying off the wheel. Skipped if one is already showing. */
  private showFruitAnim(kind: ShootItemType): void {
    const { fruitImage, fruitget01, fruitget02, fruitget03 } = this.page;
    const flights = [fruitget01, fruitget02, fruitget03];
    if (flights.some(({ isPlaying }) => isPlaying)) return;
    fruitImage.skin = getShootItemResByType(kind);
    pickOne(flights).play();
  }
}

function comboEffect(combo: number): string | undefined {
  if (combo >= ConstVal('GOLD_EFFECT_LEVEL2', 10)) return 'DountHit_02';
  return combo >= ConstVal('GOLD_EFFECT_LEVEL1', 5) ? 'DountHit_01' : undefined;
}
