/** By trait type. */
export const ACCESSORIES = {
  '01': { cn: '小围兜', en: 'Dinner Bib' },
  '02': { cn: '金铃铛', en: 'Jingle Bell' },
  '03': { cn: '酷墨镜', en: 'Shades' },
  '04': { cn: '棒球帽', en: 'Sports Cap' },
  '05': { cn: '爱心勋章', en: 'Heart Medal' },
  '06': { cn: '博士帽', en: 'Scholar’s Hat' },
  '07': { cn: '疾风之翼', en: 'Wind Wings' },
  '08': { cn: '四叶草', en: 'Lucky Clover' },
  '09': { cn: '小王冠', en: 'Little Crown' },
};

/** By dog kind. */
export const TOYS = {
  1001: { cn: '网球', en: 'Tennis Ball' },
  1002: { cn: '小黄鸭', en: 'Rubber Duck' },
  1003: { cn: '拔河绳', en: 'Tug Rope' },
  1004: { cn: '泰迪熊', en: 'Teddy Bear' },
  1005: { cn: '沙滩球', en: 'Beach Ball' },
  1006: { cn: '磨牙骨', en: 'Chew Bone' },
  1007: { cn: '胡萝卜', en: 'Plush Carrot' },
  1008: { cn: '小鼓', en: 'Toy Drum' },
  1009: { cn: '飞盘', en: 'Flying Disc' },
  1010: { cn: '小雪人', en: 'Snowman' },
};
