import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { aboveView, ask, inView, present, say, tutorial } from '../tutorial';

/** The guides of the first hour. `server/hud/guides/firstHour.ts` decides when those up to 17 begin. */
export default {
  'guide/item': { [T.COMMON_PET_TICKET]: [10038, 10039], [T.PET_CLOTHES_TICKET]: [10041, 10043, 10044] },
  ...tutorial({
    guides: {
      // Building at home
      1: {
        10001: {
          node: 'entry_dotask',
          before: [
            say(
              'mia_laughing',
              '你可算来啦！我是隔壁的小满，全镇最好的木匠。也是唯一的木匠。',
              'You made it! I’m Mia from next door, the best carpenter in town. Also the only one.',
            ),
            ask(
              say(
                'mia_happy',
                '这就是奶奶的小屋。\n说实话，第一印象怎么样？',
                'So, this is Granny’s cottage. First impressions? Be honest.',
              ),
              [
                '很有……潜力',
                'It has… potential',
                say(
                  'mia_laughing',
                  '说得好！灰尘底下全是潜力。',
                  'That’s the spirit! There’s plenty of it under the dust.',
                ),
              ],
              [
                '回城的车几点开？',
                'When’s the bus back?',
                say(
                  'mia_wink',
                  '下周四。正好够我们把客厅收拾好！',
                  'Next Thursday. Just enough time to fix the living room!',
                ),
              ],
            ),
            say('mia_wink', '我列了一张清单，打开看看吧！', 'I’ve made us a list. Have a look!'),
          ],
        },
        10002: { node: 'guide_home_anpai' },
        10003: {
          node: 'guide_home_anpai',
          before: [
            say('mia_surprised', '哇，原来地板是这个颜色！', 'Wow, so that’s the colour of the floor!'),
            say(
              'mia_happy',
              '每完成一件事都能得到星星。星星越多，镇上好玩的就越多。继续吧！',
              'Every job earns a star, and stars open up the town. On to the next!',
            ),
          ],
        },
      },
      // Earning coins
      2: {
        10006: {
          node: 'entry_rotary',
          hand: 'press',
          before: [
            say(
              'mia_sad',
              '客厅越来越像样了，钱包却越来越瘪了……',
              'The room is filling up nicely. Our purse, not so much…',
            ),
            say(
              'mia_wink',
              '去包叔的甜甜圈摊吧！手准的人，在那儿从不缺金币。',
              'To Uncle Bao’s donut stall! A steady hand never leaves it without coins.',
            ),
          ],
        },
      },
      3: {
        10008: {
          node: 'guide_board_throw',
          hand: 'press',
          before: [
            say(
              'bao_laughing',
              '欢迎欢迎！别人的甜甜圈是用来吃的，\n我的是用来扎的！',
              'Welcome! Other bakers make donuts for eating. Mine are for aiming at!',
            ),
            ...inView(
              say(
                'bao_wink',
                '点一下就能扔飞刀。打中皇冠有金币，可别碰到别的飞刀哦。',
                'Tap to throw. Hit the crowns for coins, and mind the other knives.',
              ),
            ),
          ],
        },
      },
      4: {
        10009: {
          node: 'entry_home',
          hand: 'press',
          before: [
            say(
              'bao_surprised',
              '这架势，真像你奶奶！\n她当年就这样赢走了我半个店。',
              'You throw just like your granny! She once won half my shop.',
            ),
            say(
              'bao_happy',
              '金币够用了就回家看看，花完了随时再来！',
              'Take those coins home, and come back whenever you run out!',
            ),
          ],
        },
      },
      // The yard
      14: {
        10016: {
          node: 'entry_pet_backyard',
          hand: 'press',
          before: [
            say(
              'mia_laughing',
              '小宝宝需要撒欢的地方。我把后院收拾好了，快去看看还有谁住进来了！',
              'A puppy needs room to run, so I’ve fixed up the yard. Come and see who else has moved in!',
            ),
          ],
        },
      },
      15: {
        10017: {
          node: 'yard_puppy_1',
          before: aboveView(
            say(
              'mia_happy',
              '听见咕噜声了吗？\n不是打雷，是它的小肚子。',
              'Hear that rumble? It isn’t thunder. It’s a very small tummy.',
            ),
          ),
        },
        10018: {
          node: 'guide_puppy_raise',
          after: [
            say(
              'mia_wink',
              '每喂一次都会长大一点。喂满五次，就是大狗狗啦！',
              'It grows with every meal. Five meals, and it’s all grown up!',
            ),
          ],
        },
      },
      16: {
        10020: {
          node: 'yard_mate_1',
          before: [
            say(
              'mia_happy',
              '两只成年狗狗可以生一只小狗。我们来当一回红娘吧！',
              'Two grown dogs can have a puppy. Let’s play matchmaker!',
            ),
          ],
        },
        10021: { node: 'guide_mating_first' },
        10022: { node: 'guide_mating_second' },
        10023: { node: 'guide_mating_start' },
        10024: {
          node: 'guide_mating_raise',
          before: inView(
            say(
              'mia_laughing',
              '看这双耳朵！等不及的话，可以一口气把它养大。',
              'Look at those ears! If you can’t wait, raise it in one go.',
            ),
          ),
        },
      },
      17: {
        10025: {
          node: 'yard_dog_shop',
          before: [
            say(
              'bao_wink',
              '听说你家添丁了！\n狗狗商店每天都有一位新朋友免费等你。',
              'I hear the family is growing! The dog shop has a new friend for you every day, free.',
            ),
          ],
        },
      },

      // Started by their features
      20: {
        10036: {
          node: 'entry_pet_level',
          before: [
            say(
              'mia_surprised',
              '你的狗狗已经这么优秀了！是时候送它们去深造啦。',
              'Your dogs are top of the class! It’s time for higher education.',
            ),
          ],
        },
        10037: { node: 'guide_pet_level_up' },
      },
      21: {
        10038: {
          node: '',
          hand: 'none',
          before: [
            present(
              T.COMMON_PET_TICKET,
              '一张抽狗券！在后院的狗狗商店十连抽时，每张能抵一只狗狗。',
              'A dog ticket! When you draw ten dogs at the shop in your yard, each ticket pays for one.',
            ),
          ],
        },
        10039: { node: 'yard_dog_shop' },
      },
      22: {
        10041: {
          node: '',
          hand: 'none',
          before: [
            present(
              T.PET_CLOTHES_TICKET,
              '一张服装券！\n去后院给狗狗挑一身新衣服吧。',
              'A clothes ticket! Visit your yard and win your dog a new outfit.',
            ),
          ],
        },
        10043: { node: 'entry_backyard_pet_clothes' },
        10044: { node: 'guide_clothes_draw' },
      },
      23: {
        10050: {
          node: 'yard_coin_1001',
          before: inView(
            say(
              'mia_surprised',
              '狗狗们在院子里刨出金币了！\n快点一下收起来。',
              'The dogs have dug up some coins! Quick, tap to collect them.',
            ),
          ),
        },
      },
      24: {
        10051: { node: 'bank_claim' },
        10052: {
          node: 'bank_level_up',
          before: [
            say(
              'bao_happy',
              '你不在的时候，狗狗们会把收入存在这里。存钱罐越大，存得越多！',
              'Your dogs save their earnings here while you are away. A bigger bank holds more!',
            ),
          ],
        },
      },
      25: {
        10053: {
          node: 'entry_pet_handbook',
          before: [
            say(
              'granny_wink',
              '随信寄上我的狗狗图鉴。还空着好多页呢，就交给你啦！',
              'I’m sending you my old dog handbook. So many empty pages! Fill them for me, dear.',
            ),
          ],
        },
        10054: { node: 'guide_handbook_bubble' },
      },
    },
  }),
};
