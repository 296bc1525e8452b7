import { CLAIM_STATE } from '#config/CLAIM_STATE';
import type { TextId } from '#config/TextId';
import { tip } from '#config/tip';
import type { Button, Label, Node, ProgressBar } from '#engine';
import { toBigNumberString } from '#util/text/numberTexts';
import type { AwardItem } from './reward/AwardItem';
import { showGoods } from './reward/showItems';

export interface TrackReward {
  title: string;
  rewards: readonly AwardItem[];
  state: CLAIM_STATE;
}

/**
 * Fills a `trackRow` and returns its claim button, which is disabled until the requirement is met. The page adds the
 * click handler.
 */
export function showTrackRow(
  row: Node,
  { title, rewards, state }: TrackReward,
  progress?: { count: number; needed: number },
): Button {
  const isClaimed = state === CLAIM_STATE.CLAIMED;
  const button = row.getChildByName<Button>('btnClaim')!;
  row.getChildByName<Label>('labTitle')!.text = title;
  button.visible = !isClaimed;
  button.gray = button.disabled = state !== CLAIM_STATE.READY;
  showRewards(row, rewards, isClaimed);

  const box = row.getChildByName('boxProgress')!;
  box.visible = progress !== undefined;
  if (!progress) return button;
  const { count, needed } = progress;
  box.getChildByName<ProgressBar>('bar')!.value = Math.min(1, count / needed);
  box.getChildByName<Label>('text')!.text = `${toBigNumberString(count)}/${toBigNumberString(needed)}`;
  return button;
}

const THROTTLE = 500;

/** Lets a track row's button claim, or say with the tip `early` that the requirement isn't met yet. */
export function onClaim(button: Button, claim: () => void, early: TextId, key: string): void {
  button.disabled = false;
  button.onClick(button.parent!, () => (button.gray ? tip(early, key) : claim()), { throttle: THROTTLE });
}

/** Fills a `trackStep`, which glows when its reward can be claimed. */
export function showTrackStep(step: Node, { title, rewards, state }: TrackReward): void {
  step.getChildByName<Label>('plate')!.getChildByName<Label>('labTitle')!.text = title;
  for (const name of ['imgReady', 'imgDot']) step.getChildByName(name)!.visible = state === CLAIM_STATE.READY;
  showRewards(step, rewards, state === CLAIM_STATE.CLAIMED);
}

function showRewards(node: Node, rewards: readonly AwardItem[], isClaimed: boolean): void {
  const slots = ['boxItem1', 'boxItem2', 'boxItem3'].flatMap((name) => node.getChildByName(name) ?? []);
  showGoods(slots, rewards);
  node.getChildByName('imgClaimed')!.visible = isClaimed;
}
