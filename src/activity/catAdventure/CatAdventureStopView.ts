/*
 * Shows why a flight has stopped and offers the ways on. From the flight it is given, show picks
 * one of two faces: the eagle's with its ways to revive, or the top's without them. The free
 * button, a watched ad and a dart all end in revive, whose reply goes out as
 * UPDATE_CAT_ADVENTURE_VIEW, and closing the window is then left to the receiver of that update.
 * Flying home goes through sendReqRunAway, with a callback that closes the window.
 */
import { GameLanguage } from '#config/GameLanguage';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type ItemAmount, mergeItems } from '#config/items';
import {
  CAT_AT_THE_TOP,
  CAT_AT_THE_TOP_TEXT,
  CAT_EAGLE,
  CAT_EAGLE_TEXT,
  DART_NEEDED,
  FLY_HOME_HALF,
  REVIVES_LEFT,
  REVIVES_PER_FLIGHT,
  TAKE_ALL,
  type TextId,
} from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { sendActionStatistic } from '#net/serviceRequests';
import { AD_POS } from '#platform/AD_POS';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { WatchADType } from '#platform/share/watchAdLog';
import { syncItems } from '#player/bag/syncItems';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import { closeView } from '#scene/view/openView';
import { applyAdIconSwitch } from '#ui/adIcon';
import * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import { watchAd } from '#ui/watchAd';
import { Little_Activity_Id } from '../framework/wire';
import { args } from './catAdventure';
import { AdventureState, SkipType } from './enums';
import { reloadFlight, sendFlight, sendReqRunAway } from './requests';
import { amountIn } from './rules';
import type { CatAdventureData } from './wire';

const THROTTLE = 500;
/** The window's height with one way to drive the eagle away, and without any. */
const [EAGLE_HEIGHT, TOP_HEIGHT] = [900, 740];
/** Where the first way is in its box, and how far below it a second one is. */
const [FIRST_WAY, WAYS_APART] = [74, 94];
const CAT_SCALE = 0.74;
const AD_LOG = { page: 'catAdventureView', control: 'revive btn', type: WatchADType.CAT_ADVENTURE_AD };

/** Where a flight stops: the eagle can be driven away, or the rewards are taken home. */
export class CatAdventureStopView extends ui.game.operatingActivities.CatAdventure.CatAdventureStopUI {
  /**
   * Set by show, which has to run before a button is tapped: throwDart, watchAd and revive read it
   * without a check.
   */
  private flight?: CatAdventureData;
  /** Whether the player hasn't seen the ad to its end, or none was available. Then a dart does as well. */
  private adFailed = false;
  private readonly rewards = this.BiglistGoods.onRender(this, (cell, item: ItemAmount) => {
    showRewardItem(cell, item);
  });

  override init(): void {
    super.init();
    this.loop.play(0, true);
    applyAdIconSwitch(this.btnReviveAd.getChildByName('iconWatch')!);
    this.btnReviveFree.onClick(this, () => this.revive(SkipType.FREE), { throttle: THROTTLE });
    this.btnReviveAd.onClick(this, this.watchAd, { throttle: THROTTLE });
    this.btnReviveItem.onClick(this, this.throwDart, { throttle: THROTTLE });
    const close = () => closeView(CatAdventureStopView);
    const goHome = () => sendReqRunAway(this.ways, close);
    this.btnHome.onClick(this, goHome, { throttle: THROTTLE });
  }

  /** Whatever ends the stop. */
  private get ways(): Node[] {
    return [this.boxRevive, this.btnHome];
  }

  show(flight: CatAdventureData): void {
    // The first call has no earlier flight, so it counts as new. A repeat in the same state, such
    // as after a reload or a failed ad, redraws the window without sending the page view or
    // playing the effects again.
    const isNew = this.flight?.adventure_state !== flight.adventure_state;
    this.flight = flight;
    if (flight.adventure_state === AdventureState.FAIL) this.showEagle(flight, isNew);
    else this.showTop(flight, isNew);
  }

  private showEagle(
    { reward_list, revive_cnt, skip_type, activity_items }: CatAdventureData,
    isNew: boolean,
  ) {
    const { FREE_MAX_CNT = 0, PAY_MAX_CNT = 0 } = args() ?? {};
    this.setFace('eagle', CAT_EAGLE, CAT_EAGLE_TEXT, FLY_HOME_HALF);
    this.rewards.array = reward_list;
    this.reviveText.text = GameLanguage.getFormatTextByTextID(REVIVES_LEFT, { revive_cnt });
    // The limit shown is the sum of both kinds: a FREE_MAX_CNT of 1 and a PAY_MAX_CNT of 2 would
    // give 3.
    this.text04.text = GameLanguage.getFormatTextByTextID(REVIVES_PER_FLIGHT, {
      time: FREE_MAX_CNT + PAY_MAX_CNT,
    });
    this.itemNun.text = amountIn(activity_items, T.DART);
    this.btnReviveFree.visible = skip_type === SkipType.FREE;
    this.btnReviveAd.visible = skip_type === SkipType.AD;
    // The dart joins the ad only after an ad that failed. Its button then moves from 74 to 74 + 94
    // = 168, below the ad's, and the window grows from 900 to 994.
    const hasBoth = skip_type === SkipType.AD && this.adFailed;
    this.btnReviveItem.visible = hasBoth || skip_type === SkipType.PAY || skip_type === SkipType.NONE;
    // With no way left the dart button still shows, but grey, and throwDart ignores its tap.
    this.btnReviveItem.gray = skip_type === SkipType.NONE;
    this.btnReviveItem.top = FIRST_WAY + (hasBoth ? WAYS_APART : 0);
    this.clickArea.height = EAGLE_HEIGHT + (hasBoth ? WAYS_APART : 0);
    if (!isNew) return;
    sendActionStatistic('PageView', 'eagle_occur');
    const telvo = TelvoMgr.getInstance();
    if (skip_type === SkipType.AD) telvo.postIOSAdToTelvo(AD_POS.CAT_ADVENTURE_AD, Telvotype.OnAdUIShow);
    if (skip_type === SkipType.NONE) telvo.postIOSAdToTelvo(AD_POS.CAT_ADVENTURE_AD, Telvotype.OnAdUIUnable);
  }

  private showTop({ reward_list, max_level_reward_list = [] }: CatAdventureData, isNew: boolean): void {
    this.setFace('fly', CAT_AT_THE_TOP, CAT_AT_THE_TOP_TEXT, TAKE_ALL);
    // The top's own rewards may be absent from the data, hence the empty default. Both lists are
    // shown as one because the button home takes everything.
    this.rewards.array = mergeItems([...max_level_reward_list, ...reward_list]);
    this.boxRevive.visible = false;
    this.imgHero.scale(CAT_SCALE);
    this.clickArea.height = TOP_HEIGHT;
    if (!isNew) return;
    notify('PLAY_EFFECT', 'ui_settlement');
    AniProxy.playLiHua(this);
  }

  private setFace(hero: string, title: TextId, text: TextId, home: TextId): void {
    this.imgHero.skin = ResManager.getResDir(`catAdventure/${hero}.png`);
    this.labTitle.text = getTextById(title);
    this.labText.text = getTextById(text);
    this.btnHome.label = getTextById(home);
  }

  private throwDart(): void {
    const { skip_type, activity_items } = this.flight!;
    if (skip_type === SkipType.NONE) return;
    // PAY is sent even when the flight offers an ad. This is how a dart takes the place of an ad
    // that failed.
    if (amountIn(activity_items, T.DART) > 0) return this.revive(SkipType.PAY);
    tip(DART_NEEDED, 'not enough darts');
    notify('SHOW_LITTLE_ACTIVITY_SHOP', Little_Activity_Id.cat_adventure);
  }

  private watchAd(): void {
    const skipped = () => {
      // The window may have gone by the time the ad reports back. If it is still there, showing
      // the same flight again brings up the dart button, since showEagle reads adFailed.
      if (this.destroyed) return;
      this.adFailed = true;
      this.show(this.flight!);
    };
    watchAd({ pos: AD_POS.CAT_ADVENTURE_AD, hold: this.ways, log: AD_LOG, skipped }, () =>
      this.revive(SkipType.AD),
    );
  }

  private revive(skip_type: SkipType): void {
    const { level } = this.flight!;
    const flyOn = (data: CatAdventureData) => {
      notify('PLAY_EFFECT', 'ui_dog_walkdone');
      syncItems(data.activity_items);
      // The mediator's show closes this window once the state is no longer FAIL and the level is
      // below the top. A revive that reaches the top keeps it open and changes its face instead.
      notify('UPDATE_CAT_ADVENTURE_VIEW', data);
    };
    sendFlight('cat_adventure/skip_level', { skip_type, level }, flyOn, {
      hold: this.ways,
      onRefused: reloadFlight,
    });
  }
}
