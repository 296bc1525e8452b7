/*
 * Draws its coins from the shared pool and gives each a path: from the start, over a scattered
 * burst offset, to the counter. The constructor only prepares them; nothing flies until
 * `playCoins` runs. Each coin reports back to `land`, which returns it to the pool.
 */
import { notify } from '#core/GameFacade';
import { clock, Handler, Node } from '#engine';
import { existPlaying } from '#res/sound/effects';
import { around, BURST, type FlyBody } from './burst';
import { releaseCoin, takeCoin } from './coinPool';
import { pulse } from './pulse';
import type { SingleGoldCoinAni } from './SingleGoldCoinAni';

declare module '#core/Notifications' {
  interface Notifications {
    /** Coins or items have reached their counter. */
    GOLDCOINANI_COMPLETE: void;
  }
}

/** The maximum random offset of a coin from its position in the burst. */
const SCATTER = 75;
/**
 * A flight lasts 1.3 times its `BURST` time, so coins land between 910 and 1430 ms. The sound
 * starts before the first landing, the pulse just after it.
 */
const PULSE_AFTER = 1000;
const SOUND_AFTER = 750;

/** Ten coins that fly to a counter, whatever the amount. Destroys itself when the last one lands. */
export class GoldCoinAniSprite extends Node {
  private readonly coins: SingleGoldCoinAni[] = [];
  private landed = 0;

  constructor(private readonly body: FlyBody) {
    super();
    const { startX, startY, destX, destY, itemScale = 0, offScaleX = 1, offScaleY = 1 } = body;
    // Without an `itemScale` the spread scales are ignored too. With 0.5 and an `offScaleX` of 2,
    // x = -160 stays -160.
    const [scaleX, scaleY] = itemScale ? [itemScale * offScaleX, itemScale * offScaleY] : [1, 1];
    for (const { x, y } of BURST) {
      const coin = takeCoin();
      coin.updateCoinProps({
        from: { x: startX, y: startY },
        over: { x: startX + x * scaleX + around(SCATTER), y: startY + y * scaleY + around(SCATTER) },
        to: { x: destX, y: destY },
      });
      coin.setEndCall(Handler.once(this, this.land, coin));
      coin.playRandomSpin();
      this.coins.push(this.addChild(coin));
    }
  }

  playCoins(withSound = true): void {
    for (const [i, coin] of this.coins.entries()) coin.playMove(BURST[i]!.ms);
    if (this.body.endNode) clock.once(PULSE_AFTER, this, pulse, this.body.endNode, 1.1, 3);
    if (!withSound) return;
    notify('PLAY_EFFECT', 'ui_money_come');
    clock.once(SOUND_AFTER, this, this.playEndSound);
  }

  private land(coin: SingleGoldCoinAni): void {
    // The tenth coin has one of the shortest flights, so this goes out at about 910 ms, while
    // slower coins are still in the air.
    if (coin === this.coins.at(-1)) notify('GOLDCOINANI_COMPLETE');
    releaseCoin(coin);
    this.landed++;
    if (this.landed === this.coins.length) this.destroy();
  }

  private playEndSound(): void {
    if (!existPlaying('ui_money_end')) notify('PLAY_EFFECT', 'ui_money_end');
  }
}
