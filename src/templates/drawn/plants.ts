/*
 * Builds the list of plant pictures, each a paint callback wrapped in `outlined`. The callbacks
 * work from back to front: what is painted later covers the feet and joints of what came before,
 * so the order of calls shapes the picture. Many plants are symmetric around column 20 and use a
 * `side` of -1 and 1 to mirror a shape. Shared forms come from the plant shapes, and painting with
 * 0 cuts notches and hollows.
 */
import { type Drawing, outlined } from './drawing';
import { drawBrushLine, drawThickLine, fillCircle, fillEllipse, fillRect } from './kit';
import {
  drawBlossom,
  drawHeartLeaf,
  drawPineTier,
  drawPot,
  fillLeaf,
  paintLeaf,
  paintPetals,
} from './plantShapes';
import { fillDrop, fillRing, paintBall, paintPart, places, tones, white } from './style';

/**
 * `drawnTemplates` keeps this order and puts the plants after the foods and animals.
 */
export const plants: readonly Drawing[] = [
  {
    id: 'plant_01_tulip',
    name: '郁金香',
    isNew: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 20, 20, 37, tones.leaf.base, 1.6);
      for (const side of [-1, 1]) {
        paintPart(grid, tones.fresh, (leaf, green) => {
          // The leaf bends where its two drops meet, nine columns from the middle at row 31. Both
          // have radius 3.4 there, so the bend is smooth.
          fillDrop(leaf, 20 + side * 2, 37, 20 + side * 9, 31, green, 1.6, 3.4);
          fillDrop(leaf, 20 + side * 9, 31, 20 + side * 15, 20, green, 3.4, 1);
        });
        paintPart(grid, tones.red, (petal, red) =>
          fillDrop(petal, 20 + side * 5, 16, 20 + side * 10, 4, red, 7, 1.4),
        );
      }
      // The middle petal comes after the outer two and lies in front of them.
      paintPart(grid, tones.red, (petal, red) => fillDrop(petal, 20, 17, 20, 3, red, 7, 1.4));
    }),
  },
  {
    id: 'plant_02_sunflower',
    name: '向日葵',
    isHot: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 28, 20, 37, tones.leaf.base, 1.6);
      for (const side of [-1, 1])
        paintLeaf(grid, tones.fresh, 20 + side * 2, 36, 20 + side * 17, 27, 4.8);
      // An orange disc behind the petals shows through the gaps between them.
      paintBall(grid, 20, 16, tones.orange, 10.4);
      paintPetals(grid, tones.yellow, 20, 16, 11, 14, 3.8, 1.4);
      // Covers the inner ends of the petals.
      paintBall(grid, 20, 16, tones.cocoa, 6.4);
      for (const [x, y] of places('19,12 15,15 21,15 18,19 23,18'))
        fillRect(grid, x, y, 2, 1, tones.tan.base);
    }),
  },
  {
    id: 'plant_03_rose',
    name: '玫瑰',
    isNew: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 26, 20, 37, tones.leaf.base, 1.6);
      fillEllipse(grid, 20, 28, tones.leaf.base, 4.4, 2.4);
      for (const side of [-1, 1])
        paintLeaf(grid, tones.fresh, 20 + side * 2, 36, 20 + side * 16, 26, 4.4);
      // Three balls around one centre, largest first, since a larger one painted later would hide
      // the smaller ones.
      paintBall(grid, 20, 11, tones.red, 12.4, 9.4);
      paintBall(grid, 20, 11, tones.red, 8.4, 7.4);
      paintBall(grid, 20, 11, tones.red, 4.4, 4.4);
      // The outer petals grow wider on their way down to the middle, from 3.4 to 6.4. The front
      // petal follows and covers the place where they meet.
      for (const side of [-1, 1])
        paintPart(grid, tones.red, (petal, red) =>
          fillDrop(petal, 20 + side * 11, 12, 20 + side * 3, 21, red, 3.4, 6.4),
        );
      paintPart(grid, tones.red, (petal, red) => fillDrop(petal, 20, 19, 20, 22, red, 5.4, 5.4));
    }),
  },
  {
    id: 'plant_04_daisy',
    name: '小雏菊',
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 28, 20, 37, tones.leaf.base, 1.6);
      for (const x of [3, 37]) paintLeaf(grid, tones.fresh, 20, 36, x, 30, 3.8);
      // Eleven petals whose tips are wider than their middles, 3.4 against 3, which makes them
      // blunt.
      paintPetals(grid, tones.snow, 20, 16, 11, 12, 3, 3.4);
      paintBall(grid, 20, 16, tones.yellow, 5.4);
    }),
  },
  {
    id: 'plant_05_cactus',
    name: '仙人掌盆栽',
    isHot: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.fresh, (cactus, green) => {
        drawThickLine(cactus, 20, 28, 20, 14, green, 8);
        // Each arm leaves the trunk at row y, runs out to column x and then rises by the height.
        // The left one turns at (6, 23) and ends at (6, 17).
        for (const [x, y, height] of places('6,23,6 34,20,8')) {
          drawThickLine(cactus, 20, y, x, y, green, 3.4);
          drawThickLine(cactus, x, y, x, y - height, green, 3.4);
        }
      });
      for (const [x, y] of places('16,13 24,14 20,17 25,20 15,20 20,24 34,15 6,20'))
        fillRect(grid, x, y, 1, 2, tones.fresh.dark);
      paintPart(grid, tones.pink, (flower, pink) => fillRing(flower, 20, 6, pink, 5, 3, 2.4));
      fillCircle(grid, 20, 6, tones.yellow.base, 1.4);
      // The pot follows the cactus and hides its round foot.
      paintPart(grid, tones.clay, (pot, clay) => drawPot(pot, 9, 23, 9, clay));
      // The rim covers columns 8 to 32 and so stands out one cell on each side of the pot. It must
      // come after the pot, whose first two rows it covers.
      paintPart(grid, tones.clay, (rim, clay) => fillRect(rim, 8, 28, 25, 4, clay));
    }),
  },
  {
    id: 'plant_06_potted',
    name: '盆栽绿植',
    draw: outlined((grid) => {
      // The leaves at the back come first. All five start at (20, 28), where the rim of the pot
      // later covers their feet.
      for (const [x, y] of places('9,4 31,4')) paintLeaf(grid, tones.leaf, 20, 28, x, y, 5.4);
      for (const [x, y] of places('3,15 37,15 20,3'))
        paintLeaf(grid, tones.fresh, 20, 28, x, y, 5.4);
      paintPart(grid, tones.blue, (pot, blue) => drawPot(pot, 9, 23, 9, blue));
      paintPart(grid, tones.blue, (rim, blue) => fillRect(rim, 8, 28, 25, 4, blue));
    }),
  },
  {
    id: 'plant_07_mushroom',
    name: '蘑菇',
    isNew: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.cream, (stem, cream) => {
        drawThickLine(stem, 20, 20, 20, 33, cream, 6);
        fillEllipse(stem, 20, 34, cream, 8.4, 4.4);
      });
      paintPart(grid, tones.red, (cap, red) => {
        fillEllipse(cap, 20, 18, red, 18.4, 16.4);
        // Cuts the underside into an arch: the cap ends at row 23 in the middle and hangs lower
        // towards its sides. On `grid` instead of `cap` this would erase the stem.
        fillEllipse(cap, 20, 36, 0, 24, 12);
      });
      for (const [x, y, radius] of places('18,9,4 8,18,3 30,14,4 20,20,3'))
        fillCircle(grid, x, y, white, radius - 0.2);
    }),
  },
  {
    id: 'plant_08_clover',
    name: '四叶草',
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 20, 33, 37, tones.leaf.dark, 1.6);
      // Each heart is 9 cells from the middle and points its tip towards it.
      const leaves = [
        [20, 11, 'down'],
        [20, 29, 'up'],
        [11, 20, 'right'],
        [29, 20, 'left'],
      ] as const;
      for (const [x, y, tip] of leaves)
        paintPart(grid, tones.fresh, (leaf, green) => drawHeartLeaf(leaf, x, y, 7.7, tip, green));
      // The notch in each heart.
      for (const [x, y, width, height] of places('20,2,1,5 20,34,1,5 2,20,5,1 34,20,5,1'))
        fillRect(grid, x, y, width, height, 0);
      // Joins the leaves: the upper tip ends at row 18, which is where this disc begins.
      fillCircle(grid, 20, 20, tones.fresh.dark, 2.6);
    }),
  },
  {
    id: 'plant_09_maple',
    name: '枫叶',
    isHot: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 24, 21, 37, tones.clay.dark, 1.4);
      paintPart(grid, tones.coral, (leaf, red) => {
        // Where each begins and ends beside the middle vein, and how wide it is there.
        const lobes = places('0,23,0,10,8,5 0,23,10,17,7,4');
        const tips = places(
          '0,10,0,2,4,1 2,13,7,6,4,1 10,17,13,9,3,1 10,17,18,11,4,1 10,18,17,21,4,1 2,26,12,31,4,1',
        );
        // The x values are distances from column 20, so one list serves both halves. 10,17,18,11
        // runs from (30, 17) to (38, 11) on the right and from (10, 17) to (2, 11) on the left.
        for (const side of [-1, 1])
          for (const [x0, y0, x1, y1, radius0, radius1] of [...lobes, ...tips])
            fillDrop(leaf, 20 + side * x0, y0, 20 + side * x1, y1, red, radius0, radius1);
      });
      // The veins spread from (20, 26) and must follow the leaf to lie on it.
      for (const [x, y] of places('20,6 7,14 33,14 12,28 28,28'))
        drawBrushLine(grid, 20, 26, x, y, tones.yellow.base);
    }),
  },
  {
    id: 'plant_10_pine',
    name: '松树',
    draw: outlined((grid) => {
      paintPart(grid, tones.brown, (trunk, brown) => fillRect(trunk, 17, 30, 7, 9, brown));
      // The lowest tier is first, so each higher one overlaps the top of the tier below.
      for (const [top, bottom, halfTop, halfBottom] of places('18,34,3,16 10,25,2,13 2,15,0,9'))
        paintPart(grid, tones.fresh, (tier) => {
          // `drawPineTier` uses the base colour of `tones.fresh` itself, so the tone given to
          // `paintPart` has to stay the same one.
          drawPineTier(tier, top, bottom, halfTop, halfBottom);
          // Hollows the lower edge. In column 20 it clears the last two rows of the tier, while
          // the outer corners keep hanging down.
          fillEllipse(tier, 20, bottom + 1, 0, halfBottom - 2, 2.4);
        });
    }),
  },
  {
    id: 'plant_11_palm',
    name: '椰子树',
    draw: outlined((grid) => {
      paintBall(grid, 20, 36, tones.yellow, 17.4, 2.4);
      paintPart(grid, tones.tan, (trunk, tan) => {
        // The trunk leans and thins out in two stretches that meet at (18, 24) with radius 3.
        fillDrop(trunk, 16, 34, 18, 24, tan, 3.8, 3);
        fillDrop(trunk, 18, 24, 22, 12, tan, 3, 2.6);
      });
      for (const [x, y, tipX, tipY] of places(
        '12,6,3,10 30,6,37,11 11,12,5,21 31,12,35,21 16,5,11,3',
      ))
        paintPart(grid, tones.leaf, (frond, green) => {
          // A frond goes from the crown at (21, 11) to a bend, where it is widest, and from there
          // to its pointed tip.
          fillDrop(frond, 21, 11, x, y, green, 2, 3.4);
          fillDrop(frond, x, y, tipX, tipY, green, 3.4, 1);
        });
      // The coconuts come last to hang in front of the fronds.
      for (const x of [19, 25]) paintBall(grid, x, 14, tones.brown, 2.4);
    }),
  },
  {
    id: 'plant_12_bamboo',
    name: '竹子',
    draw: outlined((grid) => {
      // Leaves before stalks: their feet lie in columns 10 and 24, the right edges of the two
      // stalks, which then cover them.
      for (const [x, y, tipX, tipY] of places(
        '10,13,24,2 10,13,30,8 24,26,37,15 24,26,38,26 24,26,36,35 10,26,19,36',
      ))
        paintLeaf(grid, tones.leaf, x, y, tipX, tipY, 3);
      // Segments are 12 rows high and start 12 rows apart, so they stack without a gap. The last
      // two rows of each are one cell wider on both sides and form the knot.
      for (const [x, y] of places('17,27 17,15 3,27 3,15 3,3'))
        paintPart(grid, tones.fresh, (joint, green) => {
          fillRect(joint, x, y, 8, 12, green);
          fillRect(joint, x - 1, y + 10, 10, 2, green);
        });
    }),
  },
  {
    id: 'plant_13_cotton',
    name: '棉花',
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 26, 20, 37, tones.brown.base, 1.6);
      paintLeaf(grid, tones.fresh, 20, 36, 37, 28, 3.8);
      // Five overlapping balls make one fluffy boll, with the lower two in front.
      for (const [x, y] of places('20,9 10,14 30,14 15,19 25,19'))
        paintBall(grid, x, y, tones.snow, 7.4);
      // The husk is painted over the cotton, as three points that spread from (20, 27).
      for (const [x, y] of places('5,20 35,20 20,16'))
        paintPart(grid, tones.brown, (husk, brown) => fillDrop(husk, 20, 27, x, y, brown, 4, 1));
    }),
  },
  {
    id: 'plant_14_lotus',
    name: '荷花',
    isNew: true,
    draw: outlined((grid) => {
      paintBall(grid, 20, 34, tones.leaf, 18.4, 4.4);
      for (const [x, y] of places('10,5 30,5 20,2 2,15 38,15'))
        paintPart(grid, tones.pink, (petal, pink) => fillLeaf(petal, 20, 34, x, y, pink, 6.4));
      // A second set of shorter petals from the same foot. Their tips end at rows 11 and 14, so
      // the first set still shows behind them.
      for (const [x, y] of places('9,14 31,14 20,11'))
        paintPart(grid, tones.blossom, (petal, pink) => fillLeaf(petal, 20, 34, x, y, pink, 6));
    }),
  },
  {
    id: 'plant_15_monstera',
    name: '龟背竹叶',
    draw: outlined((grid) => {
      drawThickLine(grid, 20, 24, 22, 37, tones.leaf.dark, 1.6);
      paintPart(grid, tones.leaf, (leaf, green) => {
        for (const side of [-1, 1]) {
          fillEllipse(leaf, 20 + side * 8, 21, green, 10.4, 12.4);
          fillDrop(leaf, 20 + side * 6, 16, 20, 2, green, 9, 1);
        }
        // The cuts need a loop of their own after both halves are filled. Each widens from radius
        // 1 near the middle to 2.2 at the border, so the slits open outwards.
        for (const side of [-1, 1])
          for (const [x0, y0, x1, y1] of places('6,11,15,4 7,17,19,11 7,24,19,20'))
            fillDrop(leaf, 20 + side * x0, y0, 20 + side * x1, y1, 0, 1, 2.2);
      });
      drawBrushLine(grid, 20, 6, 20, 30, tones.leaf.light);
    }),
  },
  {
    id: 'plant_16_acorn',
    name: '橡果',
    draw: outlined((grid) => {
      paintPart(grid, tones.tan, (nut, tan) => {
        fillEllipse(nut, 20, 20, tan, 14.4, 14.4);
        fillDrop(nut, 20, 28, 20, 37, tan, 6, 1);
      });
      fillDrop(grid, 12, 23, 14, 28, tones.tan.light, 1.6, 1);
      // Painted before the cap, which begins at row 6 and so covers the foot of the stalk at row
      // 8.
      drawThickLine(grid, 20, 8, 23, 3, tones.cocoa.base, 2);
      paintPart(grid, tones.cocoa, (cap, brown) => {
        fillEllipse(cap, 20, 17, brown, 17.4, 11.4);
        // Arches the lower edge of the cap, which then ends at row 18 in column 20 and lets the
        // nut show.
        fillEllipse(cap, 20, 28, 0, 24, 9);
      });
      // The middle row of dots is shifted sideways against the other two, which gives the look of
      // scales.
      for (const [x, y] of places(
        '14,9 20,9 26,9 10,13 17,13 23,13 30,13 7,17 14,17 20,17 26,17 33,17',
      ))
        fillRect(grid, x, y, 2, 2, tones.brown.light);
    }),
  },
  {
    id: 'plant_17_lavender',
    name: '薰衣草',
    draw: outlined((grid) => {
      const buds = places('0,0 -2,3 2,4 0,7 -2,9 2,10 0,13 -2,15 2,16 0,19');
      // The third number is the lean: -1 for the left flower, 1 for the right and 0 for the
      // upright one.
      for (const [x, y, lean] of places('5,6,-1 35,6,1 20,3,0')) {
        drawThickLine(grid, x - lean * 4, y + 16, 20, 30, tones.leaf.base, 1.4);
        // Lower buds move towards the middle. On the left flower the last one has dy = 19, so it
        // shifts by 4 from column 5 to column 9, the column in which its stalk begins.
        for (const [dx, dy] of buds)
          paintBall(grid, x + dx - Math.round((lean * dy) / 5), y + dy, tones.purple, 2.4);
      }
      for (const x of [13, 20, 27]) drawThickLine(grid, 20, 31, x, 37, tones.leaf.base, 1.4);
      // The tie comes last and covers the point where the stalks cross.
      paintBall(grid, 20, 31, tones.pink, 4, 2.4);
    }),
  },
  {
    id: 'plant_18_berrybranch',
    name: '红果枝',
    draw: outlined((grid) => {
      drawThickLine(grid, 3, 36, 32, 5, tones.brown.base, 1.4);
      // Each leaf starts on or next to the branch, so its foot has to move along if the branch
      // does.
      for (const [x0, y0, x1, y1] of places('9,30,2,16 18,20,7,6 27,11,19,2'))
        paintLeaf(grid, tones.fresh, x0, y0, x1, y1, 4);
      for (const [x, y] of places('15,30 25,33 23,24 33,26 32,14'))
        paintBall(grid, x, y, tones.red, 4.4);
    }),
  },
  {
    id: 'plant_19_sprout',
    name: '小芽',
    draw: outlined((grid) => {
      paintBall(grid, 20, 35, tones.brown, 17.4, 3.4);
      // The stalk runs down into the soil, so it is painted after it.
      drawThickLine(grid, 20, 18, 20, 32, tones.leaf.base, 1.6);
      for (const x of [3, 37]) paintLeaf(grid, tones.fresh, 20, 19, x, 5, 6.4);
    }),
  },
  {
    id: 'plant_20_cherryblossom',
    name: '樱花枝',
    isNew: true,
    draw: outlined((grid) => {
      drawThickLine(grid, 3, 37, 36, 4, tones.cocoa.base, 1.6);
      drawThickLine(grid, 20, 20, 31, 28, tones.cocoa.base, 1.4);
      for (const [x, y] of places('32,9 31,30')) {
        paintPart(grid, tones.blossom, (flower, pink) => {
          // A disc of the tone behind the small blossom fills the gaps between its petals.
          fillCircle(flower, x, y, pink, 4);
          drawBlossom(flower, x, y);
        });
        // Repaints the 3 × 3 cells that `drawBlossom` fills as the heart, so one plain yellow
        // replaces its two.
        fillCircle(grid, x, y + 1, tones.yellow.base, 2);
      }
      // The large flower lies over the branch. Its petals end about 13 cells from the centre, and
      // the cuts that follow sit at 12, right at their outer edge.
      paintPetals(grid, tones.blossom, 15, 17, 5, 8, 4, 5);
      fillRing(grid, 15, 17, 0, 5, 12, 1.4); // a notch in each petal
      fillRing(grid, 15, 17, tones.pink.dark, 5, 4, 1.4);
      fillCircle(grid, 15, 17, tones.yellow.base, 2.6);
    }),
  },
];
