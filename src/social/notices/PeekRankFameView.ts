/*
 * Fills a popup that announces either a hall-of-fame entry or an avatar frame won with it.
 * `showNotice` keeps the notice, picks texts and pictures by `notice_type` and `rank_type`, and
 * for a frame also draws the player's own head. The kept notice is what `closeComplete` later
 * reads to tell the server which ranking was seen.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getItemConfig } from '#config/items';
import { getPeakRankAvatar } from '#config/ranks';
import { ENTERED_HALL_OF_FAME, FRAME_OF_HONOUR, HALL_OF_FAME } from '#config/TextId';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import type { FameNotice } from './wire';

const FRAMES = {
  world_rank: { text: 101254, image: 'frame/fra_head01_4.png', item: '12001' },
  world_pet_rank: { text: 101255, image: 'frame/fra_doghead01_4.png', item: '12002' },
} as const;

/** Celebrates a place in the hall of fame. Closing it reports the notice as seen. */
export class PeekRankFameView extends ui.game.RankFameUI {
  private curNoticeInfo?: FameNotice;

  override init(): void {
    super.init();
    this.btnDone.onClick(this, this.closeView);
    this.success_Loop.play(0, true);
  }

  showNotice(notice: FameNotice): void {
    this.curNoticeInfo = notice;
    const { rank_type, notice_type, peek_cur_rank, peak_server_level } = notice;
    const hasFrame = notice_type === 'frame';
    const { text, image, item } = FRAMES[rank_type];
    this.boxFifty.visible = hasFrame;
    this.imgTrophy.visible = !hasFrame;
    this.text02.text = GameLanguage.getTextById(hasFrame ? FRAME_OF_HONOUR : HALL_OF_FAME);
    this.text01.text = GameLanguage.getTextById(hasFrame ? text : ENTERED_HALL_OF_FAME);
    // An entry notice needs just the trophy and texts; the rest concerns the head inside
    // `boxFifty`, hidden by now.
    if (!hasFrame) return;
    // Without a server level the ranking's fixed item is used, so `world_rank` gives '12001'. With
    // one, the lookup takes the rank plus one: a `peek_cur_rank` of 0 asks for 1.
    const won =
      peak_server_level === undefined
        ? item
        : getPeakRankAvatar(rank_type, peek_cur_rank + 1, peak_server_level);
    // The ranking's own frame stands in for one that the item table doesn't have.
    const avatar = getItemConfig()[won] ? won : '';
    this.HeadFrame.visible = !avatar;
    this.HeadFrame.skin = ResManager.getResDir(image);
    showHead(this.box_head, '', { icon: PlayerProxy.getCurPlayerProxy().userIcon, avatar }, '');
  }

  override closeComplete(): void {
    const rank_type = this.curNoticeInfo?.rank_type;
    // Closed before any notice was set, the view has no ranking to report and sends nothing.
    if (rank_type) GameMessageMgr.ask('peek_rank/cancel_notice', { rank_type }, undefined, quietly);
    super.closeComplete();
  }
}
