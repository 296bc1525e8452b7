/*
 * Supplies the wording for the family photo: adding or swapping a dog, the refusals and the
 * points. The unit is in the text, so 63100004 takes a bare number: 120 gives '120 pts'.
 */
import type { Texts } from '../Words';

export default {
  101224: { name: 'PHOTO_REPLACE', cn: '替换', en: 'Swap in' },
  101225: { name: 'PHOTO_ADD', cn: '加入', en: 'Join photo' },
  101226: {
    name: 'PHOTO_NO_DOG',
    cn: '去后院培育更好的狗狗吧！',
    en: 'Raise better dogs in the yard, and they can join!',
  },
  63100001: { name: 'FAMILY_PHOTO', cn: '狗狗全家福', en: 'Family Photo' },
  63100002: { name: 'DOG_IN_PHOTO', cn: '这只狗狗不能加入照片', en: 'This dog can’t join the photo' },
  63100003: { name: 'NOT_IN_PHOTO', cn: '照片里没有这只狗狗', en: 'This dog isn’t in the photo' },
  63100004: { name: 'PHOTO_POINTS', cn: '{data.num}分', en: '{data.num} pts' },
} satisfies Texts;
