/*
 * Shows the small banner after a beaten dog and the result window after the last one. The view
 * picks showLittle or showBig by whether big_reward_list is empty, and calls hide whenever new
 * line-ups are taken in. The banner goes away by itself when its animation completes, whereas the
 * window stays until the player leaves.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { DOG_BEATEN, DOGS_BEATEN } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { ANI_FRAME_INTERVAL, clock, type Image, tween } from '#engine';
import { ResManager } from '#res/ResManager';
import type { S2CFamilyPkAttack } from '../wire';
import type { FamilyPetFightView } from './FamilyPetFightView';

/**
 * Counting starts two frames after the banner appears, so the full amount stands after fourteen.
 */
const COUNTING = 12 * ANI_FRAME_INTERVAL;

/** Shows what a fight brings: a little for each dog, and more for the last one. */
export class FightRewards {
  private shown = 0;

  constructor(private readonly view: FamilyPetFightView) {
    view.jiesuan.on('complete', view, () => {
      this.little.visible = false;
    });
  }

  /**
   * The view sends in the next rival right after this call, so the banner plays while that dog is
   * on its way.
   */
  showLittle({ reward_list, conquer_pet_num }: S2CFamilyPkAttack): void {
    const { little, view } = this;
    little.visible = true;
    little.getChildByName('conquer_num').text = conquer_pet_num
      ? GameLanguage.getFormatTextByTextID(DOGS_BEATEN, { val0: conquer_pet_num })
      : GameLanguage.getTextById(DOG_BEATEN);
    view.jiesuan.play();
    const [first] = reward_list;
    if (!first) return;
    showPicture(little.getChildByName('imgFood'), first, 'icon_gold03');
    // Goes through the setter, so the banner reads "+0" until the counting begins.
    this.showLittleRewardNum = 0;
    const count = () =>
      tween(this as FightRewards, { showLittleRewardNum: first.amount }, COUNTING, 'linearNone', view);
    clock.once(2 * ANI_FRAME_INTERVAL, view, count);
  }

  /**
   * Unlike showLittle, it writes the amount at once, with no counting.
   */
  showBig({ big_reward_list, contribution, conquer_type_num }: S2CFamilyPkAttack): void {
    const { fightResultBox, jiesuan2 } = this.view;
    fightResultBox.visible = true;
    const box = fightResultBox.getChildByName('boxDetail');
    const [first] = big_reward_list;
    if (first) {
      showPicture(box.getChildByName('imgFood'), first, 'icon_gold01');
      box.getChildByName('ffodnum').text = `X${first.amount}`;
    }
    const mine = box.getChildByName('boxMine');
    mine.getChildByName('gongxiannum').text = contribution;
    mine.getChildByName('shengchang').text = conquer_type_num;
    jiesuan2.play();
    notify('PLAY_EFFECT', 'ui_settlement');
  }

  hide(): void {
    this.little.visible = this.view.fightResultBox.visible = false;
  }

  get showLittleRewardNum(): number {
    return this.shown;
  }
  /**
   * The tween assigns to this property at each step, and that is what redraws the text. Steps can
   * be fractions, hence the rounding: 12.4 on the way to 40 shows as "+12".
   */
  set showLittleRewardNum(value: number) {
    this.shown = value;
    this.little.getChildByName('num').text = `+${Math.round(value)}`;
  }

  private get little() {
    return this.view.preFightBox.getChildByName('boxSuccess');
  }
}

function showPicture(image: Image, { type }: ItemAmount, coins: string): void {
  // Only coins have a picture that depends on the caller. A type outside this table gives
  // undefined, and the image keeps the skin it has.
  const name = { [T.COIN]: coins, [T.DOG_FOOD]: 'icon_gouliang', [T.STRENGTH]: 'icon_boom01' }[type];
  if (name) image.skin = ResManager.getResDir(`union/${name}.png`);
}
