import type { Texts } from '../Words';

/** The bets on the peak championship. */
export default {
  101373: { name: 'BET_PLACED', cn: '已押注', en: 'Your bet' },
  101374: { name: 'CHOOSE_STAKE', cn: '选择押注金额', en: 'Choose your stake' },
  101375: { name: 'MATCH_DECIDING', cn: '正在结算…', en: 'The match is being decided…' },
  101376: { name: 'NEXT_BET_IN', cn: '下一场竞猜：', en: 'The next match opens in ' },
  101377: { name: 'NEXT_BET_SOON', cn: '下一场竞猜准备中…', en: 'The next match is about to open…' },
  101378: { name: 'GUESSED_WRONG', cn: '没有猜中', en: 'Wrong guess!' },
  101379: { name: 'GUESSED_RIGHT', cn: '猜中了', en: 'Right guess!' },
  101380: { name: 'BET_STAGE', cn: '{data.top_num}强争夺战', en: 'Fight for the Last {data.top_num}' },
  101381: { name: 'BET_SEMI_FINAL', cn: '决赛争夺战', en: 'Semi-final' },
  101382: { name: 'BET_FINAL', cn: '冠军争夺战', en: 'The Final' },
  62620001: { name: 'BETS_CLOSED', cn: '这场比赛不能再押注了', en: 'You can’t bet on this match any more' },
  62620002: {
    name: 'CONFIRM_BET',
    cn: '押{data.name}赢？\n猜中翻倍，猜错就没有啦。',
    en: 'Bet on {data.name}?\nYou get twice the stake back if you are right.',
  },
  62620003: { name: 'PLACE_BET', cn: '押注', en: 'Bet' },
  62620004: {
    name: 'BET_RULES',
    cn: '晋级赛的每一轮都有一场比赛可以押注，开战前2小时截止。\n猜中的玩家拿回双倍金币。',
    en: 'You can bet on one match of each knockout stage, until 2 hours before it begins.\nWhoever is right gets twice the stake back.',
  },
  62620005: {
    name: 'PLAYS_IN_MATCH',
    cn: '这场比赛有你参加，不能押注哦',
    en: 'You can’t bet on a match that you play in',
  },
  62620006: { name: 'BETS_CLOSE_IN', cn: '截止倒计时', en: 'Bets close in' },
  62620007: { name: 'MATCH_STARTS_IN', cn: '开战倒计时', en: 'Match starts in' },
} satisfies Texts;
