import type { Texts } from '../Words';

/** The pet page, the pets' travels, and the photos of the home. */
export default {
  100184: { cn: '这次一共出门{data.val0}', en: 'The trip took {data.val0}' },
  100185: { cn: '第{data.val0}次旅行', en: 'Trip {data.val0}' },
  100186: { cn: '购买', en: 'Buy' },
  100187: { cn: '{data.val0}已出门 {data.val1}', en: '{data.val0} has been out for {data.val1}' },
  100188: { name: 'ALBUM_TAB', cn: '相册({data.val0})', en: 'Album ({data.val0})' },
  100190: { cn: '已装好', en: 'Packed' },
  100339: { name: 'PHOTO_TAKEN', cn: '咔嚓！照片拍好了', en: 'Click! Photo taken' },
  100340: { cn: '看看我家的小可爱！', en: 'Look at my little darling!' },
  101212: { name: 'LATEST_RETURN', cn: '最晚{data.time}后到家', en: 'Home within {data.time}' },
  30000002: { cn: '我的小屋焕然一新，快来看看！', en: 'My home has a new look. Come and see!' },
  80000021: { cn: '{data.name}回家啦，还给你带了礼物！', en: '{data.name} is home, with a present for you!' },
  80000022: { cn: '第{data.time}次旅行归来', en: 'Back from trip {data.time}' },
  80000023: { name: 'ON_TRIP', cn: '第{data.time}次旅行中', en: 'On trip {data.time}' },
  61600201: { cn: '收拾行李 {data.val0}/{data.val1}', en: 'Packing for the trip: {data.val0}/{data.val1}' },
  61600202: { name: 'BAG_NOT_PACKED', cn: '行李还没收拾好', en: 'The bag is not packed yet' },
  61600203: {
    name: 'TRAVEL_CHANGED',
    cn: '旅行的状态变了，请再看一看',
    en: 'The trip has changed. Please look again',
  },
  61600204: { name: 'PACKED_ALREADY', cn: '这件行李已经装好了', en: 'That is already packed' },
  61600205: {
    name: 'AREA_LOCKED',
    cn: '先给前面每个地区拍下一半的风景吧',
    en: 'Photograph half of each earlier region first',
  },
  61600206: { name: 'TOO_FEW_STARS', cn: '星星还不够', en: 'You need more stars' },
} satisfies Texts;
