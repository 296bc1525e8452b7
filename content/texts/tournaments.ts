/*
 * Supplies the Chinese and English wording for the star cup and the family cup: names, countdown
 * labels, task progress, ranking tiers, refusals and the leader's talk. Everything ends up in one
 * flat table keyed by numeric id, written out by hand except for two runs of leader's lines that a
 * helper numbers. Placeholders such as {data.cnt} stay plain text here, so whoever shows a line
 * has to supply a value under that very field name. The section comments group entries for the
 * reader only, since integer keys are enumerated in ascending order whatever their place in the
 * source.
 */
import type { Texts, Words } from '../Words';

/**
 * Pairs hold Chinese first and English second. Both halves are plain strings, so a swapped pair
 * still compiles and would show the wrong language, while a missing or third string is a type
 * error. The place in the list decides the id, counted from zero: with a first id of 83403006, the
 * opening pair gets 83403006 and the tenth gets 83403015. Inserting or removing a pair in the
 * middle therefore moves each later text to another id; adding at the end leaves the existing ids
 * alone. An empty list yields no entries.
 */
type Lines = readonly (readonly [cn: string, en: string])[];

/** Lines of which the leader picks one; their ids follow each other. */
const lines = (firstId: number, list: Lines): Record<number, Words> =>
  Object.fromEntries(list.map(([cn, en], i) => [firstId + i, { cn, en }]));

/**
 * Entries without a name, such as the progress lines from 62450101 and the tiers from 62450201,
 * offer nothing but their number to find them by, so renumbering one breaks whatever holds that
 * number. The two lists at the end touch: ten lines from 83403006 reach 83403015, and the next
 * list starts at 83403016. An eleventh line in the first would take 83403016 too, and the later
 * spread would silently replace it. The compiler can't notice, because the type that `lines`
 * returns doesn't say which numbers it holds. The second list's nine lines end at 83403024.
 */
export default {
  62450001: { name: 'STAR_TOURNAMENT_NAME', cn: '星星赛', en: 'Star Cup' },
  62450002: { name: 'FAMILY_TOURNAMENT_NAME', cn: '小区赛', en: 'Family Cup' },
  62450003: { name: 'TOURNAMENT_GIFT', cn: '目标礼物', en: 'Target gift' },
  62450004: {
    name: 'TOURNAMENT_GIFT_LEFT',
    cn: '比赛结束了，这是你已经达成却忘了领取的礼物。',
    en: 'The cup is over. Here is the gift that you had earned but not claimed.',
  },
  62450005: { name: 'MEMBER_REWARD', cn: '小区赛个人奖励', en: 'Family Cup: your own reward' },
  62450006: {
    name: 'MEMBER_REWARD_FOR',
    cn: '你在所有邻居中贡献排名第{data.place}，谢谢你为小区出力！',
    en: 'You finished No.{data.place} among all neighbours. Thank you for giving your all!',
  },
  62450007: { name: 'TASK_HAS_CHANGED', cn: '任务已经更新啦', en: 'This task has changed' },
  62450008: { name: 'FAMILY_TASK_NOT_DONE', cn: '任务还没有完成哦', en: 'This task isn’t finished yet' },
  62450009: { name: 'INSTANT_FINISHES_USED_UP', cn: '次数已达上限', en: 'No more instant finishes today' },
  62450010: { name: 'CONTRIBUTORS_PASSED', cn: '超越了{data.val0}', en: 'Ahead of {data.val0}' },
  62450011: { name: 'FINISH_TASK_NOW', cn: '立即完成', en: 'Finish now' },
  62450012: {
    name: 'INSTANT_FINISHES_LEFT',
    cn: '(今日剩余次数：{data.val0})',
    en: '({data.val0} more today)',
  },

  // The HUD
  101109: { name: 'TOURNAMENT_OVER', cn: '已结束', en: 'Ended' },
  101110: { name: 'TODAYS_TASKS_DONE', cn: '今日任务已完成', en: 'All done today' },

  // The star tournament
  62450013: { name: 'EARN_NEW_STARS', cn: '获得新的星星', en: 'Earn new stars' },
  101127: { name: 'GO_AND_EARN_STARS', cn: '去赚星星', en: 'Earn stars' },
  101128: { name: 'CLAIM_FINAL_REWARD', cn: '领取奖励', en: 'Claim reward' },
  101129: { name: 'FINAL_REWARD_CLAIMED', cn: '下届再见', en: 'See you next time' },

  // The family tournament
  101077: { name: 'TOURNAMENT_ENDS_IN', cn: '距离结束', en: 'Ends in' },
  101078: { name: 'TOURNAMENT_BEGINS_IN', cn: '距离下一届', en: 'Next one in' },
  101079: {
    name: 'FAMILY_NOT_IN_TOURNAMENT',
    cn: '你的小区没有参加这届比赛',
    en: 'Your family isn’t in this cup',
  },
  101080: { name: 'NOT_IN_TOURNAMENT', cn: '你还没有加入小区', en: 'You aren’t in a family yet' },
  101081: {
    name: 'JOIN_TO_COMPETE',
    cn: '加入一个小区，和邻居们一起比赛吧！',
    en: 'Join one, and compete together with your neighbours!',
  },
  101125: {
    name: 'FOUNDED_TOO_LATE',
    cn: '新小区从下一届开始参赛，先和邻居们热热身吧！',
    en: 'New families start in the next cup. Warm up with your neighbours!',
  },
  101126: {
    name: 'WAIT_FOR_NEXT_TOURNAMENT',
    cn: '下一届比赛就要开始了，准备好了吗？',
    en: 'The next cup begins soon. Are you ready?',
  },
  101074: { name: 'LEADERS_TASK', cn: '小区长，带大家冲呀！', en: 'Leader, show them how it’s done!' },
  101075: { name: 'MEMBERS_TASK', cn: '为小区出一份力吧！', en: 'Do your bit for the family!' },
  101100: {
    name: 'TASKS_DONE_OF',
    cn: '今日 {data.cnt}/{data.threshold}',
    en: 'Today {data.cnt}/{data.threshold}',
  },
  101101: { name: 'TASKS_DONE', cn: '今日完成 {data.cnt}', en: 'Done today: {data.cnt}' },
  101102: {
    name: 'TASK_LIMIT_REACHED',
    cn: '今天的任务都完成啦，明天再来！',
    en: 'All of today’s tasks are done. See you tomorrow!',
  },
  300851: { name: 'NO_TASK_NOW', cn: '现在没有任务', en: 'There is no task right now' },
  101123: { name: 'TASK_NEVER_EXPIRES', cn: '不限时', en: 'No time limit' },
  101124: { name: 'FREE_FINISHES_LEFT', cn: '免费完成({data.val0})', en: 'Finish free ({data.val0})' },
  101478: { name: 'HIGHEST_CONTRIBUTION', cn: '最高贡献 {data.star}', en: 'Family best {data.star}' },
  50010105: { name: 'FAMILY_SCORE_IS', cn: '小区总分 {data.cnt}', en: 'Family score {data.cnt}' },
  62450014: {
    name: 'GIFT_NOT_EARNED',
    cn: '小区总分达标，并且你也完成过任务，就能领取啦',
    en: 'Yours once your family has this score and you have finished a task',
  },
  301016: { name: 'MEMBER_REWARDS', cn: '个人奖励', en: 'Member Rewards' },

  // The progress of each kind of task
  62450101: { cn: '消耗体力 {data.cnt}/{data.threshold}', en: 'Use energy {data.cnt}/{data.threshold}' },
  62450102: { cn: '赚取金币 {data.cnt}/{data.threshold}', en: 'Earn coins {data.cnt}/{data.threshold}' },
  62450103: { cn: '花费金币 {data.cnt}/{data.threshold}', en: 'Spend coins {data.cnt}/{data.threshold}' },
  62450104: { cn: '获得星星 {data.cnt}/{data.threshold}', en: 'Earn stars {data.cnt}/{data.threshold}' },
  62450105: { cn: '收集狗粮 {data.cnt}/{data.threshold}', en: 'Collect food {data.cnt}/{data.threshold}' },

  // The tiers of the ranking of all members
  62450201: { cn: '前3%', en: 'Top 3%' },
  62450202: { cn: '前10%', en: 'Top 10%' },
  62450203: { cn: '前30%', en: 'Top 30%' },
  62450204: { cn: '前60%', en: 'Top 60%' },
  62450211: { cn: '全镇楷模', en: 'The town’s pride' },
  62450212: { cn: '热心邻居', en: 'Star neighbours' },
  62450213: { cn: '得力帮手', en: 'Great helpers' },
  62450214: { cn: '谢谢参与', en: 'Good neighbours' },

  // What the leader says
  83403001: {
    name: 'LEADER_WANTS_PROSPERITY',
    cn: '再涨{data.amount}点繁荣度，我们就升级啦！一起加油！',
    en: 'Only {data.amount} more prosperity until our next division. Let’s go!',
  },
  83403002: {
    name: 'MORE_PROSPERITY_WANTED',
    cn: '离下一个级别还差{data.amount}点繁荣度，就看大家的了！',
    en: '{data.amount} more prosperity, and we move up. I’m counting on you!',
  },
  83403003: {
    name: 'LEADER_CHEERS',
    cn: '邻居，你好呀！每完成一个任务，我们就离冠军更近一步。',
    en: 'Hello, neighbour! Every task brings us closer to the top.',
  },
  83403004: {
    name: 'LEADER_ON_LAST_DAY',
    cn: '最后一天啦！现在可不是躺在沙发上的时候！',
    en: 'It’s the last day! This is no time for the sofa!',
  },
  83403005: {
    name: 'LEADER_AT_THE_TOP',
    cn: '我们已经是最高级别啦，可别让别人追上来！',
    en: 'We’re in the top division. Don’t let anyone catch up!',
  },
  ...lines(83403006, [
    ['好样的！前面那家已经能看见了！', 'Well done! We can see the leaders now!'],
    ['继续追，他们跑不掉的！', 'Keep going, they can’t get away!'],
    ['差距又小了一点！', 'We’re closing the gap!'],
    ['我听见他们在喘气了！', 'I can hear them panting!'],
    ['再来一个，再来一个！', 'One more! One more!'],
    ['这速度，连狗狗都追不上！', 'Even the dogs can’t keep up with you!'],
    ['你一个人顶我们半个小区！', 'You’re worth half a family!'],
    ['漂亮！冠军在向我们招手。', 'Lovely! The top is waving at us.'],
    ['稳住，我们能赢！', 'Steady now. We can win this!'],
    ['今晚加餐，你先挑！', 'Treats tonight, and you choose first!'],
  ]),
  ...lines(83403016, [
    ['太棒了！全小区都在为你鼓掌！', 'Brilliant! The whole street is clapping!'],
    ['完成得真快，喝口水再来！', 'That was quick! Have a drink, then another?'],
    ['有你在，我一点都不担心。', 'With you around, I never worry.'],
    ['我就知道你行！', 'I knew you could do it!'],
    ['这一分，值得放烟花！', 'That calls for fireworks!'],
    ['狗狗们都给你竖尾巴了！', 'Tails up for you!'],
    ['小区的荣誉榜要写不下你的名字了。', 'We’re running out of room on the honours board.'],
    ['谢谢你，好邻居！', 'Thank you, good neighbour!'],
    ['干得漂亮！下一个任务也交给你啦。', 'Beautifully done! The next one is yours, too.'],
  ]),
} satisfies Texts;
