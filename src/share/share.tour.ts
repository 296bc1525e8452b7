/*
 * Defines the tour's stops for the share pages, where each key names a stop and its function
 * brings a game to the state to be shown. Most stops go through `stop`, which starts a game, runs
 * one action and lets time pass. The recording stops start a board, yard or home tour themselves
 * and hand it to showRecordButton. Actions reach their page by a notification, by a request, or by
 * opening the view directly.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import { stage } from '#engine';
import { ScreenRecorder } from '#platform/channels/byteDance/ScreenRecorder';
import { sdkPlatform } from '#platform/sdkPlatform';
import { SHARE_TYPE } from '#platform/share/enums';
import { sendUseSingleItem } from '#player/requests/items';
import { openView } from '#scene/view/openView';
import { MINUTE } from '#server/time/days';
import type { TourStops } from '#tools/tour/stops';
import { tourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { tourYard } from '#tools/tour/tourYard';
import { FriendRankView } from './friendRank/FriendRankView';
import { openGroupRedBag } from './groupRedBag/GroupShareRewardView';
import { createRecordView } from './record/RecordVideioView';
import { WechatServiceGuideView } from './support/faq/WechatServiceGuideView';

type Game = Awaited<ReturnType<typeof tourGame>>;

/** A stop that shows what `act` opens. */
const stop = (act: (game: Game, language: string) => unknown) => async (language: string) => {
  // Every stop starts a game of its own. The action is awaited before time advances, so an
  // asynchronous one has finished by then and the page still gets the full 1200 to open.
  const game = await tourGame({ star: 60 });
  await act(game, language);
  await game.advance(1200);
};

/** Asks customer service two questions, of which the first has been answered. */
async function askService(game: Game, language: string): Promise<void> {
  const texts =
    language === 'en'
      ? [
          'My puppy',
          'My puppy has not grown since yesterday, though I fed it. What can I do?',
          'Can I rename my dog?',
        ]
      : ['小狗长不大', '我的小狗从昨天起就没有长大，明明已经喂过狗粮了，该怎么办？', '可以给狗狗改名字吗？'];
  // Element 0 is the title that both questions share, so the loop sends elements 1 and 2. Time
  // moves three minutes before each, which keeps their timestamps apart.
  for (const ask of texts.slice(1)) {
    game.skip(3 * MINUTE);
    await game.ask('customer_service/ask_question', { title: texts[0]!, ask });
  }
  // This makes KefuCommand read the module switch. Until that has happened it ignores
  // SHOW_KEFU_VIEW, and the questions page wouldn't open.
  notify('KEFU_REDPOINT');
}

/** Shows the record button, during a recording. */
async function showRecordButton(game: Game): Promise<void> {
  // The host's functions are empty, so no real capture starts. The recorder has to be in place
  // before createRecordView, which opens nothing without one, and tryToRecord comes first because
  // the button's mediator reads `recordTime` as it opens.
  const recorder = new ScreenRecorder({ start() {}, stop() {}, onStart() {}, onStop() {} });
  sdkPlatform()!.screenRecorder = recorder;
  recorder.tryToRecord();
  createRecordView();
  await game.advance(1200);
}

/**
 * The `follower` and `sharer` stops show one kind of link from both ends: in the first the shown
 * player follows the link of neighbour12, in the second neighbour12 follows the shown player's.
 */
export default {
  'share/feedback/follower': stop((game) =>
    notify('SHARE_LOGIC', {
      shareType: 'help_dog_food',
      playerId: game.as('neighbour12').player.user_id,
      query: {},
    }),
  ),
  'share/feedback/redPacket': stop((game) =>
    notify('SHARE_FEED_BACK', {
      feedBackType: 'helpOther',
      data: {
        share_type: SHARE_TYPE.SHARE_GROUP_SHARE,
        succ: 0,
        name: game.as('neighbour12').player.name,
        icon: '',
        gender: 1,
        player_id: 'neighbour12',
        reward_list: [{ type: T.COIN, amount: 1200 }],
      },
    }),
  ),
  'share/feedback/sharer': stop((game) =>
    game.as('neighbour12').request('social/follow_share_link', {
      share_type: 'help_dog_food',
      player_id: game.userId,
      query: {},
    }),
  ),
  'share/feedback/rescue': stop(() => notify('SHARE_FEED_BACK', { feedBackType: 'sharePet' })),
  'share/feedback/rested': stop(() => notify('SHARE_FEED_BACK', { feedBackType: 'petSaveBySelf' })),
  'share/redBag/ready': stop((game) => {
    // Puts one red bag into the player's bag, so that the request to use it has an item to spend.
    game.player.bag[T.GROUP_RED_BAG] = 1;
    sendUseSingleItem(T.GROUP_RED_BAG);
  }),
  'share/redBag/opened': stop(() => openGroupRedBag({ reward_list: [{ type: T.COIN, amount: 10_000 }] })),
  'share/inner': stop(() =>
    notify('SHOW_INNER_SHARE', {
      pos: { x: stage.width / 2, y: stage.height / 2 },
      shareTitle: '',
      shareImg: '',
    }),
  ),
  'share/record/board': async () => showRecordButton(await tourGame({ star: 300 })),
  'share/record/yard': async () => showRecordButton(await tourYard(undefined, { star: 150 })),
  'share/record/home': async () => showRecordButton(await tourHome()),
  'share/rating': stop(() => notify('SHOW_COMMENT_VIEW')),
  'share/desktop': stop(() => notify('SHOW_DESKTOP_GUIDE')),
  'share/friendRank': stop(() => openView(FriendRankView, { layer: UI_ZORDER_POPUP })),
  'share/support/guide': stop(() => WechatServiceGuideView.show()),
  'share/support/centre': stop(() => notify('SHOW_USER_CENTER_VIEW')),
  'share/support/faq': stop(() => notify('SHOW_FAQ_VIEW')),
  'share/support/questions': stop(async (game, language) => {
    // The questions are asked before the page opens, because the page requests its list as soon as
    // it exists.
    await askService(game, language);
    notify('SHOW_KEFU_VIEW');
  }),
  'share/support/chat': stop(async (game, language) => {
    await askService(game, language);
    notify('SHOW_SERVICE_CHAT_VIEW');
  }),
} satisfies TourStops;
