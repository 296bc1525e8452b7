/*
 * Sets how shares are carried out, what helping a friend gives, which messages appear, and the
 * questions of the FAQ. The share type is the key that joins the help, click and feedback tables,
 * so a new kind of help needs a row in each of the three. Group shares have messages but no row
 * among the helps.
 */
import type { Tables } from '#config/Tables';
import { SHARE_TYPE as S } from '#platform/share/enums';
import type { ShareActionType } from '#platform/share/share';
import type { FeedbackStyle } from '#share/feedback/feedbackText';

/**
 * The enums are imported as types only and have no value at run time, so the numbers are written
 * out. The annotation ties each one to its member.
 */
const CHANNEL_SHARE: ShareActionType.CHANNEL_SHARE = 3;
const WATCH_AD: ShareActionType.WATCH_AD = 5;
/**
 * Used for feedback on the six kinds of help. Group shares use REWARD there, as all rows of the
 * click texts do.
 */
const PLAYER: FeedbackStyle.PLAYER = 1;
const REWARD: FeedbackStyle.REWARD = 3;

/** A share whose id isn't listed goes the way of 30000001. */
const THROUGH_HOST = [
  30000001, 30000002, 30000003, 30000004, 30000006, 30000013, 30000029, 30000057, 30000074, 30000087,
  30000092, 30000093, 100340, 61000002,
];

/**
 * Wraps a text as the row for result 0, with its id as a string: 63300020 becomes '63300020'. The
 * ids don't quite follow the order of the rows, since walking the dog has 63300026 and the group
 * share 63300025.
 */
const success = (textId: number, style: FeedbackStyle) => ({ 0: { cTextId: String(textId), style } });
/**
 * One object serves five kinds of help, so a change here reaches them all. Only fruit orders give
 * more, with 1,000 coins and a limit of 10.
 */
const thanks = { iFollowerCoin: 500, iFollowerLimit: 5 };

/** Sharing, what followed links give, and the FAQ. */
export default {
  'share/action': {
    ...Object.fromEntries(THROUGH_HOST.map((id) => [id, { iShareType: CHANNEL_SHARE }])),
    // Help with fruit for players who follow nobody.
    61000013: { iShareType: WATCH_AD },
  } satisfies Tables['share/action'],

  'share/args': {
    DOG_FOOD: 40,
    INVITATIONS: 3,
    GROUP_RED_BAG_SHARES: 6,
    ADS: 10,
  } satisfies Tables['share/args'],

  'share/help': {
    [S.SHARE_HELP_ORDER]: { iFollowerCoin: 1000, iFollowerLimit: 10 },
    [S.SHARE_HELP_DOG_FOOD]: thanks,
    [S.SHARE_HELP_STRENGTH]: thanks,
    [S.SHARE_HELP_SKILL_POINT]: thanks,
    [S.SHARE_HELP_SAVE_PET]: thanks,
    [S.SHARE_HELP_WALK_DOG]: thanks,
  } satisfies Tables['share/help'],

  'click_click/text': {
    [S.SHARE_HELP_ORDER]: success(63300020, REWARD),
    [S.SHARE_HELP_DOG_FOOD]: success(63300021, REWARD),
    [S.SHARE_HELP_STRENGTH]: success(63300022, REWARD),
    [S.SHARE_HELP_SKILL_POINT]: success(63300023, REWARD),
    [S.SHARE_HELP_SAVE_PET]: success(63300024, REWARD),
    [S.SHARE_HELP_WALK_DOG]: success(63300026, REWARD),
    [S.SHARE_GROUP_SHARE]: success(63300025, REWARD),
  } satisfies Tables['click_click/text'],

  'share/feedback_text': {
    [S.SHARE_HELP_ORDER]: success(63300030, PLAYER),
    [S.SHARE_HELP_DOG_FOOD]: success(63300031, PLAYER),
    [S.SHARE_HELP_STRENGTH]: success(63300032, PLAYER),
    [S.SHARE_HELP_SKILL_POINT]: success(63300033, PLAYER),
    [S.SHARE_HELP_SAVE_PET]: success(63300034, PLAYER),
    [S.SHARE_HELP_WALK_DOG]: success(63300036, PLAYER),
    [S.SHARE_GROUP_SHARE]: success(63300035, REWARD),
  } satisfies Tables['share/feedback_text'],

  'customer_service/faq': [
    { iQuestionID: 63300101, iAnswerID: 63300102 },
    { iQuestionID: 63300103, iAnswerID: 63300104 },
    { iQuestionID: 63300105, iAnswerID: 63300106 },
    { iQuestionID: 63300107, iAnswerID: 63300108 },
    { iQuestionID: 63300109, iAnswerID: 63300110 },
    { iQuestionID: 63300111, iAnswerID: 63300112 },
  ] satisfies Tables['customer_service/faq'],
};
