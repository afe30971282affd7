import { drawThickLine, fillEllipse } from '../kit';
import { type Drawing, outlined } from './drawing';
import {
  blush,
  fillDrop,
  paintBall,
  paintBody,
  paintCheeks,
  paintEyes,
  paintPart,
  paintSmile,
  tones,
  white,
} from './style';

export const animals: readonly Drawing[] = [
  {
    id: 'animal_01_cat_v2',
    name: '小猫',
    isNew: true,
    isHot: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.orange, (tail, orange) => {
        drawThickLine(tail, 27, 36, 35, 33, orange, 2.6);
        drawThickLine(tail, 35, 33, 36, 28, orange, 2.6);
      });
      paintBody(grid, tones.orange);
      paintPart(grid, tones.orange, (head, orange) => {
        fillEllipse(head, 20, 18, orange, 17.4, 11.4);
        for (const side of [-1, 1])
          fillDrop(head, 20 + side * 15, 3, 20 + side * 10, 12, orange, 1.4, 7);
      });
      for (const side of [-1, 1])
        fillDrop(grid, 20 + side * 13, 6, 20 + side * 12, 9, blush, 1.4, 2.6);
      for (const x of [15, 20, 25])
        fillDrop(grid, x, 8, x, x === 20 ? 12 : 10, tones.orange.dark, 2, 1);
      fillEllipse(grid, 20, 24, white, 5.4, 3.4);
      paintEyes(grid, 18, 8);
      paintCheeks(grid, 23, 12);
      paintSmile(grid, 21);
    }),
  },
  {
    id: 'animal_02_dog_v2',
    name: '小狗',
    isNew: true,
  },
  {
    id: 'animal_03_bunny_v2',
    name: '小兔',
    isNew: true,
    draw: outlined((grid) => {
      paintBody(grid, tones.cream);
      paintPart(grid, tones.cream, (head, fur) => {
        fillEllipse(head, 20, 22, fur, 16.4, 10.4);
        for (const side of [-1, 1])
          fillDrop(head, 20 + side * 8, 4, 20 + side * 7, 16, fur, 3.8, 3.8);
      });
      for (const side of [-1, 1])
        fillDrop(grid, 20 + side * 8, 5, 20 + side * 8, 12, tones.pink.light, 1.4, 2);
      paintPart(grid, tones.orange, (carrot, orange) =>
        fillDrop(carrot, 17, 35, 27, 35, orange, 3, 1),
      );
      paintBall(grid, 12, 35, tones.fresh, 2.4);
      paintEyes(grid, 22, 8);
      paintCheeks(grid, 27, 12);
      paintSmile(grid, 25, tones.pink.dark);
    }),
  },
  {
    id: 'animal_04_panda_v2',
    name: '熊猫',
    isHot: true,
  },
  {
    id: 'animal_05_bear_v2',
    name: '小熊',
  },
  {
    id: 'animal_06_fox_v2',
    name: '小狐狸',
  },
  {
    id: 'animal_07_chick_v2',
    name: '小鸡',
  },
  {
    id: 'animal_08_frog_v2',
    name: '小青蛙',
  },
  {
    id: 'animal_09_turtle_v4',
    name: '小乌龟',
  },
  {
    id: 'animal_10_penguin_v3',
    name: '企鹅',
    isHot: true,
  },
  {
    id: 'animal_11_koala_v2',
    name: '考拉',
  },
  {
    id: 'animal_12_pig_v3',
    name: '小猪',
  },
  {
    id: 'animal_13_cow_v6',
    name: '奶牛',
  },
  {
    id: 'animal_14_tiger_v6',
    name: '小老虎',
  },
  {
    id: 'animal_15_sheep_v3',
    name: '小绵羊',
  },
  {
    id: 'animal_16_octopus_v2',
    name: '章鱼',
  },
  {
    id: 'animal_17_whale_v5',
    name: '鲸鱼',
  },
  {
    id: 'animal_18_dino_v5',
    name: '小恐龙',
    isNew: true,
  },
  {
    id: 'animal_19_bee_v5',
    name: '小蜜蜂',
  },
  {
    id: 'animal_20_butterfly_v7',
    name: '蝴蝶',
  },
];
