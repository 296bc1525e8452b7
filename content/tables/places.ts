/*
 * Lists provinces and cities by their English names and expands each entry into a text in both
 * languages. Anhui, for example, becomes a row with the code Anhui, the Chinese name and the
 * English name Anhui. Renaming a key therefore changes the code as well as the text.
 */
import type { TableName, Tables } from '#config/Tables';
import type { Written } from '../Words';

/** The codes are the English names. */
const named = (chinese: Record<string, string>) =>
  Object.fromEntries(Object.entries(chinese).map(([en, cn]) => [en, { cn, en }]));

/**
 * Shaanxi and Shanxi are two different provinces, not a repeated one.
 */
export default {
  'place/province': named({
    Anhui: '安徽',
    Beijing: '北京',
    Chongqing: '重庆',
    Fujian: '福建',
    Gansu: '甘肃',
    Guangdong: '广东',
    Guangxi: '广西',
    Guizhou: '贵州',
    Hainan: '海南',
    Hebei: '河北',
    Heilongjiang: '黑龙江',
    Henan: '河南',
    Hubei: '湖北',
    Hunan: '湖南',
    'Inner Mongolia': '内蒙古',
    Jiangsu: '江苏',
    Jiangxi: '江西',
    Jilin: '吉林',
    Liaoning: '辽宁',
    Ningxia: '宁夏',
    Qinghai: '青海',
    Shaanxi: '陕西',
    Shandong: '山东',
    Shanghai: '上海',
    Shanxi: '山西',
    Sichuan: '四川',
    Tianjin: '天津',
    Tibet: '西藏',
    Xinjiang: '新疆',
    Yunnan: '云南',
    Zhejiang: '浙江',
  }),
  'place/city': named({
    Chengdu: '成都',
    Guangzhou: '广州',
    Hangzhou: '杭州',
    Kunming: '昆明',
    Nanjing: '南京',
    Qingdao: '青岛',
    Shenzhen: '深圳',
    Suzhou: '苏州',
    Wuhan: '武汉',
    Xiamen: '厦门',
  }),
} satisfies { [N in TableName]?: Written<Tables[N]> };
