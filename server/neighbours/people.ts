import type { PlayerState } from '../State';

/** Names alternate between women and men. Half are Chinese and half are Latin, so that pages are seen with both. */
const NAMES = `
  Maya Leo 糖糖 阿福 Poppy Oscar 小桃子 大橙子 Hazel Finn 奶茶半糖 柴犬队长 Luna Theo 朵朵 豆包爸爸 Clementine Max 云朵棉花糖 老周
  Ivy Jasper 布丁妈妈 阿哲 Daisy Hugo 小鹿 风筝 Ruby Milo 草莓甜甜圈 石头 Nora Felix 安安 遛狗的小陈 Olive Sam 柚子 可乐加冰
  Willow Barnaby 米粒 北北 Zoe Otis 晚风 大白 Maple Archie 樱桃 土豆 Juniper Ben 汤圆 山海 Bella Toby 星星 元宝`
  .trim()
  .split(/\s+/);

const PLACES = [
  ['Zhejiang', 'Hangzhou'],
  ['Sichuan', 'Chengdu'],
  ['Guangdong', 'Shenzhen'],
  ['Shandong', 'Qingdao'],
  ['Jiangsu', 'Suzhou'],
  ['Fujian', 'Xiamen'],
  ['Yunnan', 'Kunming'],
] as const;

const MOST_STARS = 480;

/** Who the neighbours are. Their stars rise from 1 to the game's maximum, with half of them below 120. */
export function people(): Pick<PlayerState, 'user_id' | 'name' | 'gender' | 'star' | 'province' | 'city'>[] {
  return NAMES.map((name, i) => {
    const [province, city] = PLACES[i % PLACES.length]!;
    const star = 1 + i + Math.round((MOST_STARS - NAMES.length) * (i / (NAMES.length - 1)) ** 2.2);
    return { user_id: `neighbour${i + 1}`, name, gender: i % 2 === 0 ? 2 : 1, star, province, city };
  });
}
