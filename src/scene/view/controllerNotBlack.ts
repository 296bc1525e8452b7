import { notify } from '#core/GameFacade';
import { GameLogger } from '#log/GameLogger';

/** A mediator whose control bar is dimmed at times. */
interface BarMediator {
  readonly controlView: { readonly showBlack: boolean };
}

/** Wraps a button handler so that it does nothing while the bar is dimmed, and otherwise runs with a click sound. */
export function controllerNotBlack<M extends BarMediator, A extends unknown[], R>(
  handler: (this: M, ...args: A) => R,
): (this: M, ...args: A) => R | undefined {
  return function (...args) {
    if (this.controlView.showBlack) {
      GameLogger.Log('control view is showing black');
      return undefined;
    }
    notify('PLAY_EFFECT', 'ui_menu_open');
    return handler.apply(this, args);
  };
}
