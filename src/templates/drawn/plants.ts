import type { Drawing } from './drawing';

export const plants: readonly Drawing[] = [
  {
    id: 'plant_01_tulip',
    name: '郁金香',
    isNew: true,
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
