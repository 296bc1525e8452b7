/*
 * Maps the names that code uses to the words sent over the wire, in four tables that `CMD` offers
 * together. `sameNames` covers words that are alike on both sides; an explicit pair covers the
 * others, so `CMD.MAIN.sevenday` stands for `7d`. Renaming a listed word therefore changes what is
 * sent; to rename it in code alone, take it out of the list and write a pair. A sender combines
 * one word of `MAIN` with one of `SUB`, as `ConfCommand` does with `conf` and `get_batch_conf`.
 * Nothing here records which pairs belong together, so that stays with the sender.
 */
import { sameNames } from '#util/sameNames';

/** Main commands, by the name that code uses. */
const MAIN = {
  // biome-ignore format: a word list reads best as a block
  ...sameNames(
    'achieve', 'auth', 'guide', 'rotary', 'realtime_rank', 'home', 'conf', 'stream', 'user', 'bag', 'pet',
    'pet_clothes', 'pet_feed', 'pet_event', 'pet_travel', 'breed_pet_achieve', 'breed_pet_share', 'pet_market',
    'msg', 'item', 'rank', 'daily', 'donut', 'invite', 'social', 'log', 'ad', 'ad_market', 'npc', 'walkingdog',
    'order', 'session', 'profile', 'exchangeCat', 'red_point', 'knife_challenge', 'crown_challenge',
    'crown_tournament', 'crown_draw_lottery', 'small_goal', 'lucky_bag', 'family', 'ship', 'family_pk',
    'family_peak_pk', 'furniture_share', 'furniture_invite', 'skill', 'star_tournament', 'family_tournament',
    'puzzle', 'market', 'customer_service', 'mail', 'cdkey', 'user_buff', 'redis_rank_reward', 'week_card',
    'present', 'common_reward', 'popout_market', 'liveness', 'desktop_guide', 'view', 'share_coin', 'pet_battle',
    'pet_arena', 'market_control', 'avatar', 'account_service', 'open_server', 'fate_link', 'cute_house', 'title',
    'bubble', 'statistics', 'monthly_gift', 'utils', 'growth_diary', 'pet_handbook', 'pet_gift_pack', 'steal_food',
    'post_auth', 'home_diary', 'lock_breed_pet', 'dog_adventure', 'dog_accessory', 'qxpush', 'furniture_score',
    'dog_develop', 'gamble_auth',
  ),
  pet_breed: 'breed_pet',
  pet_super_breed: 'breed_pet_super',
  sevenday: '7d',
  repeat_sevenday: 'repeat_7d',
  novice_task: 'newbie_task',
  peek_fame_rank: 'peek_rank',
} as const;

/** Sub-commands of all main commands; one name may serve several. */
// biome-ignore format: a word list reads best as a block
const SUB = sameNames(
  // the connection and the first data
  'pre_do_auth', 'do_auth_app', 'do_auth_bd', 'do_auth_fb', 'do_auth_op', 'do_auth_qqmini', 'do_auth_ts',
  'do_auth_tt', 'do_auth_wx', 'keep_alive', 'get_account_info', 'get_server_list', 'register_common',
  'register_world_channel', 'finish_stream', 'stop_stream', 'test_log', 'client_log', 'get_block_users', 'query_platform_switch',
  'get_conf_md5', 'get_batch_conf', 'get_specific_conf', 'get_user_info', 'get_pets', 'get_bag', 'get_skills',
  'get_achieves', 'event_tracking', 'sync_prop',
  // messages and social features
  'channel_info', 'push_msg', 'world_chat_msg', 'get_world_chat_msg', 'send_sys_text', 'send_world_msg',
  'damage_other', 'daut_pet', 'follow_share_link', 'share_gift', 'super_damage_other', 'profile_basic_info',
  'give_msg_item', 'send_chat_msg', 'batch_get_mail_reward', 'batch_see_mail', 'get_mail_list', 'get_mail_reward',
  'see_mail', 'ask_question', 'get_questions', 'subscribe', 'syn_regid', 'get_invite_reward', 'get_present',
  'present_list_info', 'dyn_fate_link_request', 'dyn_fate_link_success', 'fate_link_state',
  'get_fate_link_task_info', 'get_fate_link_task_reward', 'link_response',
  // the board and its modes
  'commit_box', 'query_box', 'commit_challenge_result', 'query_challenge_info', 'conclude_draw', 'draw_lottery',
  'query_crown_draw_lottery_info', 'exchange_tournament_reward', 'query_tournament_info',
  'query_tournament_reward_info', 'request_give_tournament_reward', 'get_competitor_digest', 'get_competitor_list',
  'get_small_goal_reward', 'query_small_goal_info', 'puzzle_info', 'make_donut',
  // the home
  'do_guide_task', 'do_task', 'set_pos_color', 'set_pos_set', 'show_date', 'exchange_pet', 'get_stall_info',
  'query_furniture_score_data', 'query_progress_reward', 'furniture_share_option', 'pop_in_home',
  'query_growth_diary_data', 'abandon_steal_food', 'find_next_visit_backyard', 'pull_backyard_show_data',
  'pull_candidate_list', 'pull_visit_record', 'query_like', 'query_steal_food', 'unread_record_check',
  'update_alarm_bell',
  // dogs
  'change_pet_name', 'steal_pet_red_bag', 'touch_head', 'bank_level_up', 'buy_bank_time', 'get_bank_reward',
  'mate_pets', 'query_bank_info', 'query_pet_info', 'req_mate', 'set_accept_mate', 'show_off_pet',
  'query_super_breed_info', 'try_super_breed', 'get_pet_achieve_reward', 'query_pet_achieve',
  'first_pet_share_option', 'try_first_pet_share', 'try_get_first_share_pet', 'get_new_breed_pet_reward',
  'unlock_breed_pet', 'get_area_travel_history', 'get_area_travel_reward', 'query_area_travel_info',
  'query_travel_info', 'start_area_travel', 'query_pet_gift_pack_info', 'showed_pet_gift_pack',
  'buy_recommend_giftpack', 'get_pet_handbook_progress_info', 'get_recommend_giftpack_info', 'get_unlock_reward',
  'pet_handbook_pay_reward', 'query_pet_handbook_info', 'get_dog_accessory_data', 'guide_state', 'purchase_goods',
  'purchase_ticket', 'roll', 'shop', 'abandon_challenge', 'challenge', 'discard_abandon_treasure_box', 'explore',
  'get_dog_adventure_data', 'open_abandon_treasure_box', 'open_treasure_box', 'purchase_promote_ticket',
  'select_treasure_box', 'dog_develop_data', 'open_kind',
  // the market, items and rewards
  'view_ad', 'discard_item', 'use_item', 'buy_item', 'buy_item_for_send', 'pop_flash_sale_gift',
  'pre_create_order', 'query_common_paid_gift', 'query_flash_sale_gift', 'query_market', 'query_market_ext_info',
  'query_month_first_purchase_info', 'query_month_first_purchase_reward', 'query_pop_market_icon',
  'get_multiple_paid_gift', 'buy_gift', 'buy_pet_level_package', 'get_week_card_reward', 'week_card_info',
  'week_card_reward_info', 'get_reward', 'open_task', 'query_task', 'get_liveness_progress_reward',
  'query_bubble_list', 'query_title_list', 'query_avatar', 'sevenday_get_reward_state', 'sevenday_start_next',
  'buy_fast_promotion_gift', 'cancel_open_server_guide', 'get_pre_crown_battle_reward', 'query_open_server_data',
  'query_open_server_guide', 'show_in_crown', 'cancel_red_point', 'get_red_point_by_type', 'multi_get_red_point',
  // families and ranks
  'auto_recruit', 'auto_recruit_info', 'complete_family_task', 'create_family', 'family_list', 'get_family_detail',
  'get_family_leader_basic_info', 'get_family_msg', 'player_family', 'send_family_msg', 'update_family_read_index',
  'get_pk_progress_reward', 'pk_attack', 'pk_fight_result', 'pk_member_list', 'pk_pre_fight', 'pk_rival_base',
  'query_pk_progress', 'immediate_do_task', 'get_peek_fame_notice_info', 'buy_arena_ticket',
  'get_arena_daily_reward', 'get_challenge_list', 'get_record_list', 'query_score_rank_list',
  'query_user_rank_list', 'get_rank', 'get_peek_rank', 'get_pet_rank', 'get_pre_peak_settlement_reward',
  'get_simplify_rank', 'query_pre_peak_settlement_reward',
);

/**
 * Kept apart from `MAIN`, although `auth` and `stream` are in both. The words are equal strings,
 * so a comparison with the wrong table would still succeed at run time and hide the mix-up; take
 * the word from the table that belongs to the field being read. Both sides use the same four
 * words, so no explicit pairs are needed. Which of the sub types below may come with which of
 * these is not recorded here.
 */
const CTRL_TYPE = sameNames('data', 'auth', 'sys', 'stream');

/**
 * `finish_stream` and `stop_stream` are also in `SUB`, with the same text, so the string alone
 * does not tell a control sub type from a sub-command. `404` needs an explicit pair because a name
 * that starts with a digit cannot follow a dot: `CTRL_SUB_TYPE.error_404` works where the bare
 * number would need brackets. Its value is the string `'404'`, so a strict comparison with the
 * number 404 is false. The pair comes after the spread and would win over a listed word of the
 * same name; keep that order when adding others.
 */
const CTRL_SUB_TYPE = {
  // biome-ignore format: a word list reads best as a block
  ...sameNames(
    'no_user_data', 'not_auth', 'format_error', 'cmd_denied', 'finish_stream', 'stop_stream', 'maintain', 'busy',
    'retry', 'review', 'replace_stream', 'channel_error',
  ),
  error_404: '404',
} as const;

/** Wire names for the frame-level code in this folder. Features name a request by its `main/sub` key in `Requests`. */
export const CMD = { MAIN, SUB, CTRL_TYPE, CTRL_SUB_TYPE } as const;
