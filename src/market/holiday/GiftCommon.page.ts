/*
 * Lays out the holiday pack's pop-up from the market's shared pieces. `CommonGiftView` fills the
 * nodes by their `var` names and loops `idle`, so a name changed here must change there too.
 */
import { label, popup } from '#ui/kit';
import { centred, itemRow, mainPriceTag, marketAssets, stage, stageMotion, timeLeft } from '../kit';

export const path = 'game/shop/GiftCommon';
export const bundle = 'CommonGift';
export const assets = marketAssets;

/**
 * The stage's moving nodes take ids 10 to 16; `stage` and `stageMotion` need the same start.
 */
const STAGE = 10;

/** A holiday pack. */
export default popup({
  width: 660,
  height: 880,
  title: { var: 'labTitle' },
  child: [
    stage(STAGE, { var: 'boxStage', centerX: 0, top: 6 }, 'game/market/samoyed.png', 'game/market/pack_holiday.png', 'game/market/stage/red.png'),
    label('heading', '', { var: 'text01', ...centred, top: 368, fontSize: 30 }),
    itemRow(128, { var: 'reward_list', left: 0, right: 0, top: 420 }),
    timeLeft({ var: 'boxCountdown', width: 290, centerX: 0, top: 570 }),
    mainPriceTag({ var: 'boxPrice', bottom: 32 }),
  ],
  animations: [stageMotion('idle', STAGE)],
});
