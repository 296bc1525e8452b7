import { GameLanguage } from '#config/GameLanguage';
import { RECRUIT_BY_TAP, RECRUIT_LATER } from '#config/TextId';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import type { Button } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { sendReqAutoRecruitInfo, sendReqSendAutoRecruit } from '../../model/daily';
import { FamilyProxy } from '../../model/FamilyProxy';
import type { RecruitInfo } from '../../wire';

/** Posts the family's card to the world chat with one tap. Only its leaders see the button, with the time until the next. */
export class RecruitButton {
  private can_auto_recruit = false;
  private readonly countdown: CountdownRenderer<Button>;

  /** `changed` runs when the button has appeared or gone. */
  constructor(
    private readonly button: Button,
    private readonly changed: () => void,
  ) {
    this.countdown = new CountdownRenderer(button);
    button.visible = false;
    button.onClick(button, () => this.press(), { throttle: 500 });
    listen(button, {
      RECRUIT_INFO_RET: (info) => this.update(info),
      // The player may have been given a post, or lost it.
      UPDATE_FAMILY_DATA: () => FamilyProxy.getInstance().isLeader() !== button.visible && this.load(),
    });
  }

  load(): void {
    sendReqAutoRecruitInfo();
  }

  private press(): void {
    if (this.can_auto_recruit) sendReqSendAutoRecruit({ hold: this.button });
    else tip(RECRUIT_LATER, 'not in time');
  }

  private update({ can_recruit, recruit_cold_time }: RecruitInfo): void {
    const { button, countdown } = this;
    button.visible = can_recruit;
    this.changed();
    if (!can_recruit) return countdown.stop();
    countdown.resetAndStart(recruit_cold_time * 1000, (_, ms) => {
      this.can_auto_recruit = ms <= 0;
      button.label =
        ms > 0 ? showTimeBySecond(Math.ceil(ms / 1000)) : GameLanguage.getTextById(RECRUIT_BY_TAP);
    });
  }
}
