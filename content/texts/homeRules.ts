import type { Texts } from '../Words';

/** The outcomes of building a home. The client tells some refusals apart by their wording, so keep them distinct. */
export default {
  100013: {
    name: 'HOUSE_UNLOCK_FAILED',
    cn: '新房子解锁失败，请确认金币是否足够',
    en: 'Couldn’t unlock the house. Do you have enough coins?',
  },
  100021: { cn: '这件家具已经修好了', en: 'This has already been repaired' },
  100022: { cn: '任务已经更新', en: 'Your task has moved on' },
  100025: { cn: '这一步已经完成了', en: 'This step is already done' },
  100060: { name: 'SET_UNLOCKED', cn: '套装解锁成功！', en: 'Set unlocked!' },
  100062: { name: 'COLOR_UNLOCKED', cn: '新颜色解锁成功！', en: 'New colour unlocked!' },
  200626: { cn: '请先完成当前的任务', en: 'Finish your current task first' },
  61499001: { cn: '找不到这位玩家的家', en: 'This player’s home can’t be found' },
  61499002: { cn: '任务还没有完成', en: 'The task isn’t finished yet' },
  61499003: { cn: '奖励已经领取过了', en: 'You have already claimed this' },
  61499004: { cn: '这个区域还不能装修', en: 'This area can’t be opened yet' },
  61499005: { cn: '这件家具还不能换成这个样式', en: 'This look isn’t available here' },
  61499006: { cn: '装修完这个区域后才能解锁套装', en: 'Finish this area to unlock its sets' },
  61499007: { cn: '先把这座房子装修完吧', en: 'Finish this house first' },
  61499008: { cn: '这座房子还没有解锁', en: 'This house isn’t unlocked yet' },
  61499009: { cn: '豪华别墅还没有开放', en: 'The mansion isn’t open yet' },
} satisfies Texts;
