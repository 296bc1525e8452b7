import { PetManager } from '#dogs/model/PetManager';
import { Box, CanvasImage, clock, type Touch } from '#engine';
import { debugMode } from '#log/debugMode';
import { miniHost } from '#platform/miniHost';
import { PlayerProxy } from '#player/PlayerProxy';

/** By stars, or by the worth of the player's adult dogs. */
export type OpenRankType = 'star' | 'price';

/**
 * Shows the host's shared canvas. The friends' data never reaches the game: a separate script in the host's open data
 * context draws the ranking, and takes its commands from here.
 */
export class OpenRankList extends Box {
  private readonly context = miniHost()?.getOpenDataContext?.();
  /** The last position of the finger that scrolls the list. */
  private lastY: number | undefined;

  constructor(width: number, height: number) {
    super();
    this.size(width, height);
    this.on('press', this, this.onPress);
    this.on('move', this, this.onMove);
    this.on('pressEnd', this, () => {
      this.lastY = undefined;
    });
    const canvas = this.context?.canvas;
    if (!canvas) return;
    const image = new CanvasImage(Object.assign(canvas, { width, height }));
    this.addChild(image);
    // The script draws on its own schedule and can't say when.
    clock.frameLoop(1, image, image.refresh);
  }

  showRank(rankType: OpenRankType): void {
    const { userIcon: avatarUrl, nickname, star } = PlayerProxy.getCurPlayerProxy();
    const cloudScore = rankType === 'star' ? star : PetManager.getInstance().getAllPetPrice();
    // Testers' scores stay out of the live rankings.
    const prefix = debugMode.IS_DEBUG || debugMode.IS_TESTING ? 'inner_' : '';
    this.command('InitOpenRank', { type: prefix + rankType, mydata: { avatarUrl, nickname, cloudScore } });
  }

  private onPress({ stageY }: Touch): void {
    this.lastY = stageY;
  }

  private onMove({ stageY }: Touch): void {
    if (this.lastY === undefined) return;
    this.command('ScrollRank', { deltaY: this.lastY - stageY });
    this.lastY = stageY;
  }

  private command(cmd: 'InitOpenRank' | 'ScrollRank', data: object): void {
    this.context?.postMessage({ cmd, data });
  }
}
