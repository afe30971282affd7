import type { Drawing } from './drawing';

export const animals: readonly Drawing[] = [
  {
    id: 'animal_01_cat_v2',
    name: '小猫',
    isNew: true,
    isHot: true,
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
