/*
 * Builds the list of food pictures, each with an id, a name and a function that draws it. All but
 * the strawberry wrap a paint callback in `outlined` and work from back to front, because a later
 * call covers the cells of an earlier one. Shapes of one tone go through `paintPart` or
 * `paintBall`; flat details go straight onto the grid. Positions are columns and rows counted from
 * the top left, and painting with 0 cuts cells away. The strawberry is copied from rows of
 * characters instead and brings its own dark lines.
 */
import { type Drawing, outlined } from './drawing';
import {
  drawBrushLine,
  drawThickLine,
  fillCircle,
  fillEllipse,
  fillRect,
  fillRoundedRect,
  type Grid,
  makeEmptyGrid,
  paintCharacterRows,
  setPixelSafe,
} from './kit';
import {
  fillDrop,
  fillTaper,
  paintBall,
  paintPart,
  paintSprinkles,
  places,
  type Tone,
  tones,
  white,
} from './style';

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

/**
 * The character 0 has no entry here, so its cells stay empty. The black of 1 is 0xff000000 and not
 * `outlineColor`, so code that compares with `outlineColor` takes these lines for painted cells.
 */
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

/** Crossing lines on all that wears this tone: a waffle, the skin of a pineapple. */
const paintLattice = (grid: Grid, { dark, base, light }: Tone) =>
  grid.forEach((row, y) => {
    // Changes the rows in place, so the part that wears the tone must be on the grid before this
    // runs.
    row.forEach((color, x) => {
      // Two sets of diagonals, each repeating after six columns. Cell (20, 28) is on a line
      // because 48 % 6 is 0, and so is (20, 26), where -6 % 6 gives -0, which equals 0. Cell (20,
      // 25) gives 3 and -5 and keeps its colour.
      const isOnLine = (x + y) % 6 === 0 || (x - y) % 6 === 0;
      // Cells in the dark shade or in another tone are left alone, so the lattice stops at the
      // border of its part.
      if (isOnLine && (color === base || color === light)) row[x] = dark;
    });
  });

/**
 * The order matters: `drawnTemplates` keeps it when it puts the foods before the animals and
 * plants.
 */
export const food: readonly Drawing[] = [
  {
    id: 'food_01_strawberry',
    name: '草莓',
    width: 31,
    height: 37,
    isNew: true,
    isHot: true,
    // Returns a finished grid by itself, without `outlined`, since the rows already hold the dark
    // lines.
    draw: () => {
      // Rows come first here, so 37 is the height and 31 the width. Both must match the fields
      // above and the size of `strawberryRows`: `paintCharacterRows` writes without a bounds
      // check, so a surplus row would throw and a longer one would widen the grid.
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
      // The cup narrows from 14 cells on each side of column 20 at row 24 to 10 at row 38. It
      // comes first so that the icing can lie over its upper edge.
      paintPart(grid, tones.blue, (cup, blue) => fillTaper(cup, 20, 24, 38, blue, 14, 10));
      // The pleats lean inwards with the cup: the outermost on the right runs from column 30 at
      // the top to column 28 at the foot.
      for (const pleat of [-2, -1, 0, 1, 2])
        drawBrushLine(grid, 20 + pleat * 5, 24, 20 + pleat * 4, 38, tones.blue.light);
      // The icing is stacked from the bottom up, so each smaller tier overlaps the one below. This
      // first one also covers the upper ends of the pleats.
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
    draw: outlined((grid) => {
      paintPart(grid, tones.dough, (cone, dough) => fillTaper(cone, 20, 22, 38, dough, 13, 2));
      // Has to follow the cone, whose cells it recolours.
      paintLattice(grid, tones.dough);
      paintPart(grid, tones.mint, (scoop, mint) => {
        fillEllipse(scoop, 20, 19, mint, 16.4, 7.4);
        // Drips along the lower edge. In column 7 the ellipse ends at row 23, while the disc there
        // hangs down to row 26.
        for (const x of [7, 14, 23, 32]) fillCircle(scoop, x, 23, mint, 3.8);
      });
      for (const [x, y] of places('7,18 11,22 19,23 26,22 32,18'))
        fillRect(grid, x, y, 2, 2, tones.cocoa.base);
      paintPart(grid, tones.cream, (scoop, cream) => fillEllipse(scoop, 20, 12, cream, 12.4, 8.4));
      paintPart(grid, tones.cocoa, (sauce, cocoa) => {
        fillEllipse(sauce, 20, 8, cocoa, 9.4, 4.4);
        // Each drip falls straight from row 9 to its own y. Radius 2 stamps blocks of 3 × 3, so
        // the drip is three cells wide and ends one row below y.
        for (const [x, y] of places('12,12 18,15 24,11 28,13'))
          drawThickLine(sauce, x, 9, x, y, cocoa, 2);
      });
      paintBall(grid, 20, 4, tones.red, 3.4);
    }),
  },
  {
    id: 'food_04_milktea',
    name: '奶茶',
    isHot: true,
    draw: outlined((grid) => {
      // The straw is seven cells wide and its last stamp reaches row 15. The cup begins at row 12
      // and is painted later, so it hides that end.
      paintPart(grid, tones.pink, (straw, pink) => drawBrushLine(straw, 28, 4, 25, 12, pink, 7));
      paintPart(grid, tones.dough, (cup, tea) => fillTaper(cup, 20, 12, 38, tea, 15, 11));
      paintPart(grid, tones.cream, (foam, milk) => {
        // Follows the sides of the cup, which has narrowed from 15 to about 14 by row 17.
        fillTaper(foam, 20, 12, 17, milk, 15, 14);
        for (const x of [9, 18, 29]) fillCircle(foam, x, 18, milk, 3.8);
      });
      for (const [x, y] of places('13,35 20,35 27,35 16,30 24,30 9,29 31,29')) {
        fillCircle(grid, x, y, tones.cocoa.dark, 2.6);
        // A glint up and to the left of the middle. It lies inside the pearl, because a disc of
        // radius 2.6 is a 5 × 5 block without its corners.
        setPixelSafe(grid, x - 1, y - 1, tones.brown.light);
      }
      paintPart(grid, tones.sky, (lid, sky) => fillRoundedRect(lid, 2, 9, 37, 5, 2, sky));
    }),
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
        // Discs along the lower edge make the glaze run: the one at (20, 31) takes it from row 31
        // down to row 34.
        for (const [x, y] of places('6,23 13,29 20,31 28,29 34,22'))
          fillCircle(glaze, x, y, pink, 4);
      });
      // Three ellipses, each smaller than the last: a dark rim, the inner side of the dough and
      // then 0 for the hole. In another order a larger one would cover a smaller one or fill the
      // hole again.
      fillEllipse(grid, 20, 18, tones.pink.dark, 7.4, 5.4);
      fillEllipse(grid, 20, 20, tones.dough.base, 6.4, 4.4);
      fillEllipse(grid, 20, 19, 0, 4.4, 3.4);
      paintSprinkles(grid, '8,14 11,9 20,4 26,9 32,13 29,21 24,26 14,28 9,21 15,11 19,29');
    }),
  },
  {
    id: 'food_06_pizza',
    name: '披萨片',
    draw: outlined((grid) => {
      paintPart(grid, tones.yellow, (slice, cheese) => {
        fillTaper(slice, 20, 8, 38, cheese, 17, 0);
        // A string of melted cheese that hangs free of the slice. At row 29 the slice ends near
        // column 25, while this line covers columns 26 to 30.
        drawThickLine(slice, 28, 12, 28, 29, cheese, 2.6);
      });
      for (const [x, y] of places('11,15 25,17 18,27')) paintBall(grid, x, y, tones.red, 4.4);
      for (const [x, y] of places('17,15 14,21 24,24')) fillRect(grid, x, y, 2, 2, tones.leaf.base);
      paintPart(grid, tones.tan, (crust, tan) => {
        // Both halves of the crust meet at (20, 6), two rows above their outer ends, which gives a
        // slight arch. They come last to cover the straight upper edge of the cheese.
        drawThickLine(crust, 6, 8, 20, 6, tan, 4.8);
        drawThickLine(crust, 20, 6, 34, 8, tan, 4.8);
      });
    }),
  },
  {
    id: 'food_07_burger',
    name: '汉堡',
    draw: outlined((grid) => {
      // The burger is stacked from the bottom up, so each layer overlaps the upper edge of the one
      // before.
      paintPart(grid, tones.orange, (bun, orange) =>
        fillRoundedRect(bun, 4, 28, 33, 11, 5, orange),
      );
      paintPart(grid, tones.cocoa, (meat, cocoa) => fillRoundedRect(meat, 2, 25, 37, 6, 3, cocoa));
      paintPart(grid, tones.yellow, (cheese, yellow) => {
        fillRect(cheese, 4, 23, 33, 3, yellow);
        // A corner of the cheese slice that hangs over the meat, from seven cells on each side of
        // column 14 at row 26 to one at row 31.
        fillTaper(cheese, 14, 26, 31, yellow, 7, 1);
      });
      fillRect(grid, 4, 18, 33, 6, tones.red.base);
      paintPart(grid, tones.fresh, (salad, green) => {
        // Ellipses side by side give the salad a wavy edge, and the strip below ties them
        // together.
        for (const x of [5, 13, 20, 27, 35]) fillEllipse(salad, x, 17, green, 3.4, 4.4);
        fillRect(salad, 2, 16, 37, 3, green);
      });
      paintPart(grid, tones.orange, (bun, orange) => {
        fillEllipse(bun, 20, 16, orange, 17.4, 14.4);
        // Cuts the ellipse down to a dome that ends at row 16. The erasing belongs on `bun`: on
        // `grid` it would wipe out the layers painted in rows 17 to 38.
        fillRect(bun, 0, 17, 40, 22, 0);
      });
      for (const [x, y] of places('12,8 19,5 26,8 15,12 22,11 30,12'))
        fillRect(grid, x, y, 2, 2, tones.cream.base);
    }),
  },
  {
    id: 'food_08_sushi',
    name: '寿司',
    draw: outlined((grid) => {
      paintPart(grid, tones.cream, (rice, cream) => {
        // The centres are 8 apart and each half width is 5.8, so the ellipses overlap into one
        // block with a bumpy edge.
        for (const x of [8, 16, 24, 32]) fillEllipse(rice, x, 27, cream, 5.8, 8.4);
      });
      paintPart(grid, tones.coral, (salmon, coral) => {
        fillEllipse(salmon, 20, 18, coral, 18.4, 12.4);
        // Hollows the salmon from below so that the rice shows. In column 20 the first ellipse
        // reaches row 30, and this one leaves it only down to row 24.
        fillEllipse(salmon, 20, 31, 0, 15.4, 6.4);
      });
      // The columns come in neighbouring pairs because the brush is one cell wide, so each stripe
      // is two. The gap between 11 and 26 is where the band goes, over columns 16 to 24.
      for (const x of [4, 5, 10, 11, 26, 27, 32, 33])
        drawBrushLine(grid, x, 22, x + 3, 11, tones.orange.light);
      paintPart(grid, tones.coal, (band, nori) => fillRect(band, 16, 6, 9, 30, nori));
    }),
  },
  {
    id: 'food_09_onigiri',
    name: '饭团',
    draw: outlined((grid) => {
      paintPart(grid, tones.cream, (rice, cream) => {
        // A fan of thick lines from one top to each column of the base fills a triangle with round
        // corners. With radius 9.7 it spans columns 2 to 38 and rows 2 to 38.
        for (let x = 11; x < 30; x++) drawThickLine(rice, 20, 11, x, 29, cream, 9.7);
      });
      for (const [x, y] of places('20,7 15,13 24,14 19,19 29,21 9,24'))
        fillRect(grid, x, y, 2, 2, y % 2 ? tones.coral.base : tones.leaf.base);
      paintPart(grid, tones.coal, (band, nori) => fillRect(band, 13, 25, 15, 14, nori));
    }),
  },
  {
    id: 'food_10_hotdog',
    name: '热狗',
    draw: outlined((grid) => {
      paintPart(grid, tones.dough, (bun, dough) => {
        // The halves of the bun run parallel, one on each side of the sausage. The sausage starts
        // earlier and ends later on the diagonal, so both of its ends stick out.
        drawThickLine(bun, 14, 10, 30, 26, dough, 8.7);
        drawThickLine(bun, 10, 14, 26, 30, dough, 8.7);
      });
      paintPart(grid, tones.coral, (sausage, coral) =>
        drawThickLine(sausage, 7, 7, 33, 33, coral, 5.8),
      );
      // Each round draws one step of a staircase, down and then right. The first ends at (17, 14)
      // and the next starts at (18, 15), so the mustard looks unbroken.
      for (const at of [8, 16, 24]) {
        drawThickLine(grid, at + 2, at - 1, at + 2, at + 6, tones.yellow.base, 1.4);
        drawThickLine(grid, at + 2, at + 6, at + 9, at + 6, tones.yellow.base, 1.4);
      }
    }),
  },
  {
    id: 'food_11_fries',
    name: '薯条',
    draw: outlined((grid) => {
      for (const [x, y] of places('5,9 12,5 20,2 27,4 34,8 9,12 16,10 23,11 30,12'))
        paintPart(grid, tones.yellow, (fry, yellow) =>
          drawBrushLine(fry, x, y + 2, 20 + Math.round((x - 20) * 0.8), 30, yellow, 5),
        );
      paintPart(grid, tones.red, (box, red) => {
        fillTaper(box, 20, 16, 38, red, 18, 14);
        // Cuts the curved opening, in column 20 down to row 21. Cutting `box` and not `grid` is
        // what spares the fries behind it.
        fillEllipse(box, 20, 15, 0, 13.4, 6.4);
      });
      for (const x of [7, 18, 29]) fillRect(grid, x, 24, 5, 13, white);
    }),
  },
  {
    id: 'food_12_coffee',
    name: '咖啡杯',
    draw: outlined((grid) => {
      paintBall(grid, 20, 33, tones.sky, 18.4, 5.4);
      paintPart(grid, tones.blue, (handle, blue) => {
        fillEllipse(handle, 31, 18, blue, 7.4, 8.4);
        // The hole sits one column right of the handle's centre, which leaves three cells on the
        // right and five on the left. The cup follows and covers most of that left side.
        fillEllipse(handle, 32, 18, 0, 3.4, 4.4);
      });
      paintPart(grid, tones.blue, (cup, blue) => {
        fillEllipse(cup, 16, 10, blue, 14.4, 7.4);
        fillTaper(cup, 16, 10, 24, blue, 14, 13);
        fillEllipse(cup, 16, 24, blue, 13.4, 10.4);
      });
      // Rim, coffee and milk lie on top of each other, largest first.
      fillEllipse(grid, 16, 10, tones.sky.light, 13.4, 6.4);
      fillEllipse(grid, 16, 10, tones.brown.base, 11.4, 5.4);
      // Two discs and a taper that narrows to a point at row 14 form a heart.
      for (const x of [14, 18]) fillCircle(grid, x, 9, tones.cream.base, 2.6);
      fillTaper(grid, 16, 10, 14, tones.cream.base, 4, 0);
    }),
  },
  {
    id: 'food_13_apple',
    name: '苹果',
    draw: outlined((grid) => {
      paintPart(grid, tones.red, (apple, red) => {
        // Two mirrored drops, around columns 13 and 27 at the top, leave a dip between them for
        // the stem.
        for (const side of [-1, 1])
          fillDrop(apple, 20 + side * 7, 20, 20 + side * 5, 29, red, 11.8, 9.8);
      });
      drawThickLine(grid, 20, 12, 22, 4, tones.brown.base, 2);
      paintPart(grid, tones.fresh, (leaf, green) => fillDrop(leaf, 26, 7, 34, 3, green, 4.4, 1.4));
      fillEllipse(grid, 8, 18, white, 1.4, 3.4);
    }),
  },
  {
    id: 'food_14_banana',
    name: '香蕉',
    draw: outlined((grid) => {
      // from the stem to the tip: where a stretch begins and ends, and how thick it is there
      for (const stretches of [
        '29,6,32,18,3,7 32,18,27,29,7,7 27,29,17,36,7,2',
        '27,6,25,15,3,7 25,15,16,23,7,7 16,23,4,27,7,2',
      ])
        paintPart(grid, tones.yellow, (banana, yellow) => {
          // A stretch starts where the one before it ended and with the same thickness, for
          // example 7 at (32, 18), so the curve has no steps.
          for (const [x0, y0, x1, y1, r0, r1] of places(stretches))
            fillDrop(banana, x0, y0, x1, y1, yellow, r0, r1);
        });
      // One stem covers the upper ends of both bananas, which start at (29, 6) and (27, 6).
      fillRect(grid, 26, 1, 5, 5, tones.brown.base);
      fillCircle(grid, 4, 27, tones.brown.base, 2);
      fillCircle(grid, 17, 36, tones.brown.base, 2);
    }),
  },
  {
    id: 'food_15_watermelon',
    name: '西瓜片',
    draw: outlined((grid) => {
      // The radii shrink while the centre stays, so the larger slices remain visible only as bands
      // along the round side.
      for (const [tone, radius] of [
        [tones.leaf, 21.7],
        [tones.cream, 18.7],
        [tones.red, 16.7],
      ] as const)
        paintPart(grid, tone, (slice, color) => {
          fillCircle(slice, 17, 17, color, radius);
          // Erases a triangle that is 34 wide at row 0 and ends at row 34, which removes the cells
          // with x + y up to 34. What remains is the lower right half of the disc, so the seeds
          // below need a sum above 34.
          fillTaper(slice, 0, 0, 34, 0, 34, 0);
        });
      for (const [x, y] of places('27,11 22,17 17,22 11,27 26,20 20,27'))
        fillRect(grid, x, y, 2, 3, tones.cocoa.dark);
    }),
  },
  {
    id: 'food_16_pineapple',
    name: '菠萝',
    draw: outlined((grid) => {
      paintBall(grid, 20, 25, tones.yellow, 14.4, 13.4);
      // After the fruit, whose cells it recolours.
      paintLattice(grid, tones.yellow);
      // The leaves fan out from one foot at (20, 13). The upright one is last in the list and so
      // lies in front.
      for (const [x, y] of places('5,8 35,8 11,3 29,3 20,2'))
        paintPart(grid, tones.leaf, (leaf, green) => fillDrop(leaf, 20, 13, x, y, green, 4.8, 1.4));
    }),
  },
  {
    id: 'food_17_avocado',
    name: '牛油果',
    draw: outlined((grid) => {
      paintPart(grid, tones.leaf, (skin, green) =>
        fillDrop(skin, 28, 10, 17, 23, green, 8.8, 15.7),
      );
      // The flesh follows the same axis as the skin with radii that are 2 smaller, then 2 smaller
      // again, so each border has an even width.
      fillDrop(grid, 28, 10, 17, 23, tones.fresh.base, 6.8, 13.7);
      fillDrop(grid, 28, 10, 17, 23, tones.fresh.light, 4.8, 11.7);
      paintBall(grid, 17, 24, tones.brown, 7.4);
    }),
  },
  {
    id: 'food_18_carrot',
    name: '胡萝卜',
    draw: outlined((grid) => {
      for (const [x, y] of places('21,5 34,19 33,6'))
        paintPart(grid, tones.fresh, (leaf, green) => fillDrop(leaf, 26, 14, x, y, green, 2, 4.8));
      paintPart(grid, tones.orange, (carrot, orange) =>
        fillDrop(carrot, 21, 19, 4, 36, orange, 9.8, 1.4),
      );
      for (const [x, y] of places('14,16 19,23 9,24'))
        drawBrushLine(grid, x, y, x + 4, y + 4, tones.orange.dark);
    }),
  },
  {
    id: 'food_19_lollipop',
    name: '棒棒糖',
    draw: outlined((grid) => {
      drawThickLine(grid, 26, 26, 37, 37, tones.cream.base, 2);
      paintBall(grid, 16, 16, tones.purple, 14.4);
      // A clockwise spiral from the top, (16, 4), inwards. The reach shrinks by 5 a turn and gets
      // to 0 after 2.4 turns. A step of 0.01 moves at most about 0.75 of a cell, so the discs
      // leave no gaps.
      for (let turn = 0; turn < 2.4; turn += 0.01) {
        const [angle, reach] = [turn * 2 * Math.PI, 12 - turn * 5];
        const [x, y] = [16 + Math.sin(angle) * reach, 16 - Math.cos(angle) * reach];
        fillCircle(grid, x, y, white, 1.8);
      }
      for (const [x, y] of places('33,22 22,33'))
        paintPart(grid, tones.pink, (bow, pink) => fillDrop(bow, 28, 28, x, y, pink, 2.6, 4.8));
      paintBall(grid, 28, 28, tones.pink, 3.4);
    }),
  },
  {
    id: 'food_20_cookie',
    name: '曲奇',
    draw: outlined((grid) => {
      paintPart(grid, tones.tan, (cookie, tan) => {
        fillCircle(cookie, 20, 20, tan, 18.8);
        // Three overlapping discs of 0 take a bite with a scalloped edge out of the upper right.
        for (const [x, y] of places('29,3 36,4 37,12')) fillCircle(cookie, x, y, 0, 6.4);
      });
      for (const [x, y] of places('12,9 21,13 8,19 17,22 29,21 12,30 22,31 31,29'))
        paintBall(grid, x, y, tones.cocoa, 2.4);
    }),
  },
];
