import { drawThickLine, fillCircle, fillRect } from '../kit';
import { type Drawing, outlined } from './drawing';
import { drawPot } from './plantShapes';
import { fillDrop, fillRing, paintPart, places, tones } from './style';

export const plants: readonly Drawing[] = [
  {
    id: 'plant_01_tulip',
    name: '郁金香',
    isNew: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 20, 20, 37, tones.leaf.base, 1.6);
      for (const side of [-1, 1]) {
        paintPart(grid, tones.fresh, (leaf, green) => {
          fillDrop(leaf, 20 + side * 2, 37, 20 + side * 9, 31, green, 1.6, 3.4);
          fillDrop(leaf, 20 + side * 9, 31, 20 + side * 15, 20, green, 3.4, 1);
        });
        paintPart(grid, tones.red, (petal, red) =>
          fillDrop(petal, 20 + side * 5, 16, 20 + side * 10, 4, red, 7, 1.4),
        );
      }
      paintPart(grid, tones.red, (petal, red) => fillDrop(petal, 20, 17, 20, 3, red, 7, 1.4));
    }),
  },
  {
    id: 'plant_02_sunflower',
    name: '向日葵',
    isHot: true,
  },
  {
    id: 'plant_03_rose',
    name: '玫瑰',
    isNew: true,
  },
  {
    id: 'plant_04_daisy',
    name: '小雏菊',
  },
  {
    id: 'plant_05_cactus',
    name: '仙人掌盆栽',
    isHot: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.fresh, (cactus, green) => {
        drawThickLine(cactus, 20, 28, 20, 14, green, 8);
        for (const [x, y, height] of places('6,23,6 34,20,8')) {
          drawThickLine(cactus, 20, y, x, y, green, 3.4);
          drawThickLine(cactus, x, y, x, y - height, green, 3.4);
        }
      });
      for (const [x, y] of places('16,13 24,14 20,17 25,20 15,20 20,24 34,15 6,20'))
        fillRect(grid, x, y, 1, 2, tones.fresh.dark);
      paintPart(grid, tones.pink, (flower, pink) => fillRing(flower, 20, 6, pink, 5, 3, 2.4));
      fillCircle(grid, 20, 6, tones.yellow.base, 1.4);
      paintPart(grid, tones.clay, (pot, clay) => drawPot(pot, 9, 23, 9, clay));
      paintPart(grid, tones.clay, (rim, clay) => fillRect(rim, 8, 28, 25, 4, clay));
    }),
  },
  {
    id: 'plant_06_potted',
    name: '盆栽绿植',
  },
  {
    id: 'plant_07_mushroom',
    name: '蘑菇',
    isNew: true,
  },
  {
    id: 'plant_08_clover',
    name: '四叶草',
  },
  {
    id: 'plant_09_maple',
    name: '枫叶',
    isHot: true,
  },
  {
    id: 'plant_10_pine',
    name: '松树',
  },
  {
    id: 'plant_11_palm',
    name: '椰子树',
  },
  {
    id: 'plant_12_bamboo',
    name: '竹子',
  },
  {
    id: 'plant_13_cotton',
    name: '棉花',
  },
  {
    id: 'plant_14_lotus',
    name: '荷花',
    isNew: true,
  },
  {
    id: 'plant_15_monstera',
    name: '龟背竹叶',
  },
  {
    id: 'plant_16_acorn',
    name: '橡果',
  },
  {
    id: 'plant_17_lavender',
    name: '薰衣草',
  },
  {
    id: 'plant_18_berrybranch',
    name: '红果枝',
  },
  {
    id: 'plant_19_sprout',
    name: '小芽',
  },
  {
    id: 'plant_20_cherryblossom',
    name: '樱花枝',
    isNew: true,
  },
];
