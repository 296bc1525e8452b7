/*
 * Shows the greeting button, the waiting time or neither, from the day's greeting count and the
 * time of the last one. `checkShowSignInBtn` decides afresh after a success, a refusal or a change
 * of day, and once more when its own countdown ends. The constructor only binds, so a caller has
 * to run that method for the first state.
 */
import { ConstVal } from '#config/ConstVal';
import { listen } from '#core/listen';
import { Now } from '#core/serverTime';
import { Handler } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import { showTimeBySecond } from '#util/time/durations';
import { greetingsToday, sendReqFamilySignIn } from '../../model/daily';
import type { MainFamilyView } from '../MainFamilyView';

/** The button that greets the family a few times a day, or the time until the next greeting. */
export class Greeting {
  private readonly countdown = new CountdownRenderer();

  /** `changed` runs when the button or the time has appeared or gone. */
  constructor(
    private readonly view: MainFamilyView,
    private readonly changed: () => void,
  ) {
    this.countdown.bindTarget(view.boxHello);
    view.btn_family_sign.onClick(view, () => sendReqFamilySignIn({ hold: view.btn_family_sign }));
    const check = () => this.checkShowSignInBtn();
    listen(view, {
      FAMILY_SIGN_SUCCESS: () => this.showSignSuccess(),
      FAMILY_SIGN_REFUSED: check,
      GLOBAL_EVENT_CROSS_DAY: check,
    });
  }

  checkShowSignInBtn(): void {
    const { btn_family_sign, boxHello } = this.view;
    const { count, last } = greetingsToday();
    // `last` is in milliseconds and the interval in seconds: with 3600, a greeting at 10:00 makes
    // the next one due at 11:00.
    const next = last + ConstVal('FAMILY_SIGNIN_INTERVAL', 3600) * 1000;
    const isDone =
      count >= ConstVal('FAMILY_SIGNIN_USER_MAX_CNT', 3) || ConstVal('FAMILY_SIGN_TRIGGER', 1) === 0;
    boxHello.visible = !isDone && next > Now();
    btn_family_sign.visible = !isDone && !boxHello.visible;
    this.changed();
    // A countdown from an earlier state must stop here, or it would go on writing into a hidden
    // box.
    if (!boxHello.visible) return this.countdown.stop();
    const render = (_: unknown, ms: number) => {
      // Rounds up, so 1500 ms reads as 2 seconds.
      boxHello.getChildByName('rest_time').text = showTimeBySecond(Math.ceil(ms / 1000));
    };
    this.countdown.resetAndStart(
      next,
      render,
      1000,
      Handler.once(this.view, this.checkShowSignInBtn.bind(this)),
    );
  }

  private showSignSuccess(): void {
    this.view.qiandao.play();
    this.checkShowSignInBtn();
  }
}
