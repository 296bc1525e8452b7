/*
 * Turns typed method calls into the component name, method name and argument list that
 * `Shell.updateSplash` sends over the bridge. The view keeps no state and returns nothing, and a
 * call that throws in the bridge is swallowed there, so callers can't tell whether the splash
 * changed.
 */
import type { Shell } from './Shell';

/** Decides which callback the shell sends when the player confirms the message box. */
export type ErrorCode = 'READY_UPDATE_PATCH' | 'UPDATE_FAILED_TOO_MUCH';

/**
 * Derived from the object below, so an operation added there is part of the type at once.
 */
export type LoaderView = ReturnType<typeof loaderView>;

/** A proxy for the shell's splash view: each operation is one bridge call. */
export function loaderView(shell: Shell) {
  // Binds the two names first and takes the arguments later: `setTipsVisible(false)` becomes
  // `updateSplash('mTipsView', 'setVisible', [false])`. The type parameter only checks the
  // arguments at compile time.
  const command =
    <Args extends unknown[] = []>(component: string, method: string) =>
    (...args: Args) =>
      shell.updateSplash(component, method, args);
  return {
    setSplashVisible: command<[boolean]>('mSplash', 'setVisible'),
    setTipsVisible: command<[boolean]>('mTipsView', 'setVisible'),
    setTipsContent: command<[string]>('mTipsView', 'setText'),
    setMsgBoxVisible: command<[boolean]>('mMsgBox', 'setVisible'),
    setMsgBoxContent: command<[string]>('mMsgContentLabel', 'setText'),
    setErrorCode: command<[ErrorCode]>('mCurErrorCode', 'set'),
    setPatchSize: command<[kilobytes: number]>('this', 'setPatchSize'),
    downPatchFail: command<[line: string]>('this', 'downPatchFail'),
    setProgressBarFinishedCallbackTime: command<[seconds: number]>(
      'this',
      'setProgressBarFinishedCallbackTime',
    ),
    setProgressVisible: command<[boolean]>('mProgressBar', 'setVisible'),
    setProgressBarMax: command<[number]>('mProgressBar', 'setMax'),
    updateProgressValue: command<[percent: number]>('mProgressBar', 'updateValue'),
    startVirtualProcess: command('mProgressBar', 'startVirtualProcess'),
    stopVirtualProcess: command('mProgressBar', 'stopVirtualProcess'),
    setProgressBarAnimationDuration: command<[ms: number]>('mProgressBarAnimation', 'setDuration'),
    setVersionContent: command<[string]>('mVersionText', 'setText'),
  };
}
