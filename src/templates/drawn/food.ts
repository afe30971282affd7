import { drawBrushLine, fillCircle, fillEllipse, makeEmptyGrid, paintCharacterRows } from '../kit';
import { type Drawing, outlined } from './drawing';
import { fillTaper, paintBall, paintPart, paintSprinkles, places, tones } from './style';

// biome-ignore format: a row of the picture is a line
const strawberryRows = [
  '0000000000000000000000000000000',
  '0000000000000000000000000000000',
  '0000000000000000000000000000000',
  '0000000000000000110000000000000',
  '00000000000000019a1000000000000',
  '0000000000110001910011000000000',
  '0000000000191019a101a1000000000',
  '0000000111199119a11aa1111000000',
  '00000019999a99a9aaaaaaaaa100000',
  '00000001aa999999999aaaaa1000000',
  '0000000011b999999999a1110000000',
  '0000000001999b9999b99a100000000',
  '00000001199a11999a11aaa11000000',
  '00000012211121999a1311133100000',
  '0000012262222219a13333333310000',
  '0000012005222221133233333310000',
  '0000122004222222222230330331000',
  '0000128742202222022230333331000',
  '0000128424222222022223333331000',
  '0000122422222222222223333331000',
  '0000124225222202222023303331000',
  '0000122220222222222233333331000',
  '0000012222222222222233333310000',
  '0000012222225222252230333310000',
  '0000001222220222202233333100000',
  '0000001222222222222333333100000',
  '0000000122022222223333331000000',
  '0000000012222220233333310000000',
  '0000000001222222330333100000000',
  '0000000000122022330331000000000',
  '0000000000013022333310000000000',
  '0000000000001333333100000000000',
  '0000000000000133331000000000000',
  '0000000000000011110000000000000',
  '0000000000000000000000000000000',
  '0000000000000000000000000000000',
  '0000000000000000000000000000000',
];

const strawberryColors = {
  '1': 0xff000000,
  '2': 0xffe10328,
  '3': 0xffa90404,
  '4': 0xffff6633,
  '5': 0xffffcccc,
  '6': 0xfffcc1dd,
  '7': 0xfff7dad4,
  '8': 0xfffcc6ac,
  '9': 0xffabe84f,
  a: 0xff1d9b54,
  b: 0xff197045,
};

export const food: readonly Drawing[] = [
  {
    id: 'food_01_strawberry',
    name: '草莓',
    width: 31,
    height: 37,
    isNew: true,
    isHot: true,
    draw: () => {
      const grid = makeEmptyGrid(37, 31);
      paintCharacterRows(grid, strawberryRows, strawberryColors);
      return grid;
    },
  },
  {
    id: 'food_02_cupcake',
    name: '杯子蛋糕',
    isNew: true,
    isHot: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.blue, (cup, blue) => fillTaper(cup, 20, 24, 38, blue, 14, 10));
      for (const pleat of [-2, -1, 0, 1, 2])
        drawBrushLine(grid, 20 + pleat * 5, 24, 20 + pleat * 4, 38, tones.blue.light);
      paintBall(grid, 20, 23, tones.pink, 17.4, 5.4);
      paintBall(grid, 20, 16, tones.pink, 13.4, 5.4);
      paintBall(grid, 20, 10, tones.pink, 8.4, 4.4);
      paintBall(grid, 20, 5, tones.red, 3.6);
      paintSprinkles(grid, '8,21 13,15 17,22 25,16 29,22 19,15');
    }),
  },
  {
    id: 'food_03_icecream',
    name: '冰淇淋',
    isNew: true,
  },
  {
    id: 'food_04_milktea',
    name: '奶茶',
    isHot: true,
  },
  {
    id: 'food_05_donut',
    name: '甜甜圈',
    isNew: true,
    isHot: true,
    draw: outlined((grid) => {
      paintBall(grid, 20, 20, tones.dough, 18.4);
      paintPart(grid, tones.pink, (glaze, pink) => {
        fillEllipse(glaze, 20, 17, pink, 17.4, 14.4);
        for (const [x, y] of places('6,23 13,29 20,31 28,29 34,22'))
          fillCircle(glaze, x, y, pink, 4);
      });
      fillEllipse(grid, 20, 18, tones.pink.dark, 7.4, 5.4);
      fillEllipse(grid, 20, 20, tones.dough.base, 6.4, 4.4);
      fillEllipse(grid, 20, 19, 0, 4.4, 3.4);
      paintSprinkles(grid, '8,14 11,9 20,4 26,9 32,13 29,21 24,26 14,28 9,21 15,11 19,29');
    }),
  },
  {
    id: 'food_06_pizza',
    name: '披萨片',
  },
  {
    id: 'food_07_burger',
    name: '汉堡',
  },
  {
    id: 'food_08_sushi',
    name: '寿司',
  },
  {
    id: 'food_09_onigiri',
    name: '饭团',
  },
  {
    id: 'food_10_hotdog',
    name: '热狗',
  },
  {
    id: 'food_11_fries',
    name: '薯条',
  },
  {
    id: 'food_12_coffee',
    name: '咖啡杯',
  },
  {
    id: 'food_13_apple',
    name: '苹果',
  },
  {
    id: 'food_14_banana',
    name: '香蕉',
  },
  {
    id: 'food_15_watermelon',
    name: '西瓜片',
  },
  {
    id: 'food_16_pineapple',
    name: '菠萝',
  },
  {
    id: 'food_17_avocado',
    name: '牛油果',
  },
  {
    id: 'food_18_carrot',
    name: '胡萝卜',
  },
  {
    id: 'food_19_lollipop',
    name: '棒棒糖',
  },
  {
    id: 'food_20_cookie',
    name: '曲奇',
  },
];
