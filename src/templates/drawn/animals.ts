/*
 * Holds twenty animal pictures as paint steps rather than as tables of pixels. Each entry hands
 * its steps to outlined, which makes an empty grid, runs them and then adds the dark line, so the
 * steps leave the outer contour alone. Painting goes from back to front: what lies behind comes
 * first and the face comes late, so swapping steps can hide a shape. Animals that face the viewer
 * are mirrored around column 20 by loops over side, while those seen from the side take their face
 * from paintProfile.
 */
import { type Drawing, outlined } from './drawing';
import {
  drawBrushLine,
  drawThickLine,
  fillCircle,
  fillEllipse,
  fillRect,
  type Grid,
  outlineColor,
  setPixelSafe,
} from './kit';
import {
  blush,
  fillDrop,
  fillRing,
  fillTaper,
  paintBall,
  paintBody,
  paintCheeks,
  paintEye,
  paintEyes,
  paintPart,
  paintSmile,
  places,
  tones,
  white,
} from './style';

/** A smile on a face without a nose. */
function paintGrin(grid: Grid, x: number, y: number) {
  // With x = 20 and y = 22 the bar covers columns 19 to 21 on row 23, and the ends land on columns
  // 18 and 22 of row 22. The ends sit one row higher, which bends the mouth upward.
  fillRect(grid, x - 1, y + 1, 3, 1, outlineColor);
  for (const end of [x - 2, x + 2]) setPixelSafe(grid, end, y, outlineColor);
}

/** The face of an animal that looks to the left, around its eye. */
function paintProfile(grid: Grid, x: number, y: number) {
  // Mouth and cheek are both placed from the eye. For an eye at 8, 18 the grin centres on column 6
  // from row 23 and the blush on 13, 23, so the mouth lies ahead of the eye and the cheek behind
  // it.
  paintEye(grid, x, y);
  paintGrin(grid, x - 2, y + 5);
  fillEllipse(grid, x + 5, y + 5, blush, 2.5, 1.2);
}

/**
 * Favourites are matched by id, so a changed id drops the picture from the favourites of those who
 * chose it under the old one.
 */
export const animals: readonly Drawing[] = [
  {
    id: 'animal_01_cat_v2',
    name: '小猫',
    isNew: true,
    isHot: true,
    draw: outlined((grid) => {
      paintPart(grid, tones.orange, (tail, orange) => {
        // Both strokes share the point 35, 33, which gives the tail its bend: outward first, then
        // up to row 28.
        drawThickLine(tail, 27, 36, 35, 33, orange, 2.6);
        drawThickLine(tail, 35, 33, 36, 28, orange, 2.6);
      });
      paintBody(grid, tones.orange);
      paintPart(grid, tones.orange, (head, orange) => {
        fillEllipse(head, 20, 18, orange, 17.4, 11.4);
        // With side at -1 and 1 the ear tips land on columns 5 and 35 and the bases on 10 and 30.
        // Each ear widens from 1.4 to 7 and belongs to the same part as the head.
        for (const side of [-1, 1])
          fillDrop(head, 20 + side * 15, 3, 20 + side * 10, 12, orange, 1.4, 7);
      });
      for (const side of [-1, 1])
        fillDrop(grid, 20 + side * 13, 6, 20 + side * 12, 9, blush, 1.4, 2.6);
      // The middle stripe reaches down to row 12, the outer two only to row 10.
      for (const x of [15, 20, 25])
        fillDrop(grid, x, 8, x, x === 20 ? 12 : 10, tones.orange.dark, 2, 1);
      // Reaches from about row 21 to 27, so it has to come before the smile on row 21, which it
      // would otherwise cover.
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
    draw: outlined((grid) => {
      paintPart(grid, tones.dough, (tail, fur) => fillDrop(tail, 27, 35, 35, 30, fur, 2.6, 2));
      paintBody(grid, tones.dough);
      // The collar takes rows 29 to 31. The head painted next reaches down to about row 30, so in
      // the middle only the lower edge of the collar stays visible.
      fillRect(grid, 12, 29, 17, 3, tones.red.base);
      paintBall(grid, 20, 18, tones.dough, 16.4, 12.4);
      // The ears are parts of their own, painted after the head so that they hang over it.
      for (const side of [-1, 1])
        paintPart(grid, tones.brown, (ear, brown) =>
          fillDrop(ear, 20 + side * 11, 7, 20 + side * 15, 21, brown, 2.6, 3.8),
        );
      fillDrop(grid, 20, 9, 20, 24, white, 1.4, 5.8);
      fillRect(grid, 19, 27, 3, 3, tones.pink.dark);
      paintEyes(grid, 18, 7);
      paintCheeks(grid, 23, 9);
      fillEllipse(grid, 20, 21, outlineColor, 2.4, 1.4);
      paintSmile(grid, 22);
      // Last of all, so the tag lies on top of the collar and its lower edge hangs below it.
      paintBall(grid, 20, 32, tones.yellow, 2.4);
    }),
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
      // Thinner than the 3.8 of the ear beneath, so a cream rim stays around the pink.
      for (const side of [-1, 1])
        fillDrop(grid, 20 + side * 8, 5, 20 + side * 8, 12, tones.pink.light, 1.4, 2);
      // The carrot lies flat on row 35 and thins from 3 at column 17 to 1 at column 27.
      paintPart(grid, tones.orange, (carrot, orange) =>
        fillDrop(carrot, 17, 35, 27, 35, orange, 3, 1),
      );
      // The green reaches to about column 14.4 and so touches the thick end of the carrot, which
      // begins near 14.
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
    draw: outlined((grid) => {
      paintBody(grid, tones.coal);
      // The ears come before the head, which covers their lower halves: they reach down to about
      // row 12, and the head starts near row 6.
      for (const side of [-1, 1]) paintBall(grid, 20 + side * 12, 7, tones.coal, 5.4);
      paintBall(grid, 20, 18, tones.snow, 17.4, 12.4);
      // Each patch slants outward from 7 to 9 columns off the middle between rows 17 and 21. The
      // eyes on row 19, 8 columns off, fall right between those ends.
      for (const side of [-1, 1])
        fillDrop(grid, 20 + side * 7, 17, 20 + side * 9, 21, tones.coal.base, 4, 4.6);
      paintEyes(grid, 19, 8);
      paintCheeks(grid, 26, 12);
      paintSmile(grid, 23);
      // Two leaves fork from 30, 33 to rows 30 and 37. The bamboo stem covers their shared root
      // afterwards, with darker joints on columns 13, 20 and 27.
      for (const y of [30, 37]) fillDrop(grid, 30, 33, 36, y, tones.leaf.base, 3, 1);
      fillRect(grid, 8, 33, 30, 3, tones.fresh.base);
      for (const x of [13, 20, 27]) fillRect(grid, x, 33, 1, 3, tones.fresh.dark);
    }),
  },
  {
    id: 'animal_05_bear_v2',
    name: '小熊',
    draw: outlined((grid) => {
      paintBody(grid, tones.brown, tones.dough.light);
      paintPart(grid, tones.brown, (head, brown) => {
        fillEllipse(head, 20, 18, brown, 16.4, 12.4);
        for (const side of [-1, 1]) fillEllipse(head, 20 + side * 12, 7, brown, 5.4, 5.4);
      });
      for (const side of [-1, 1]) {
        fillCircle(grid, 20 + side * 12, 7, tones.dough.base, 3);
        // The two drops point at each other, from column 13 to 19 and from 27 to 21, thinning from
        // 3.6 to 1. The darker dot on column 20 then covers the gap and makes the knot of a bow.
        fillDrop(grid, 20 + side * 7, 33, 20 + side, 33, tones.red.base, 3.6, 1);
      }
      fillCircle(grid, 20, 33, tones.red.dark, 2);
      fillEllipse(grid, 20, 24, tones.dough.light, 6.4, 4.4);
      paintEyes(grid, 18, 8);
      paintCheeks(grid, 23, 12);
      fillEllipse(grid, 20, 21, outlineColor, 2.4, 1.4);
      paintSmile(grid, 22);
    }),
  },
  {
    id: 'animal_06_fox_v2',
    name: '小狐狸',
    draw: outlined((grid) => {
      paintPart(grid, tones.carrot, (tail, fur) => fillDrop(tail, 29, 32, 34, 30, fur, 5, 4.6));
      // The white tip goes over the tail but before the body, which keeps the whole tail behind
      // the fox.
      fillDrop(grid, 35, 30, 36, 27, white, 3, 1.4);
      paintBody(grid, tones.carrot);
      paintPart(grid, tones.carrot, (head, fur) => {
        // Wide at the brow with 11 and narrow at the chin with 4; the side points added in the
        // loop give the cheeks their tufts.
        fillDrop(head, 20, 16, 20, 26, fur, 11, 4);
        for (const side of [-1, 1]) {
          fillDrop(head, 20 + side * 13, 3, 20 + side * 9, 13, fur, 1.4, 6);
          fillDrop(head, 20 + side * 17, 21, 20 + side * 8, 19, fur, 1.4, 7);
        }
      });
      for (const side of [-1, 1]) {
        fillDrop(grid, 20 + side * 13, 5, 20 + side * 12, 9, tones.cocoa.base, 1, 2);
        // The white runs inward from columns 5 and 35 to 18 and 22 on row 26. It must precede the
        // nose and the smile, which lie across its inner ends.
        fillDrop(grid, 20 + side * 15, 22, 20 + side * 2, 26, white, 1.4, 3.4);
      }
      paintEyes(grid, 18, 8);
      fillEllipse(grid, 20, 23, outlineColor, 2.4, 1.4);
      paintSmile(grid, 24);
    }),
  },
  {
    id: 'animal_07_chick_v2',
    name: '小鸡',
    draw: outlined((grid) => {
      paintPart(grid, tones.yellow, (chick, yellow) => {
        fillEllipse(chick, 20, 17, yellow, 14.4, 12.4);
        fillDrop(chick, 23, 2, 20, 6, yellow, 1.4, 2.6);
        for (const side of [-1, 1])
          fillDrop(chick, 20 + side * 17, 15, 20 + side * 10, 22, yellow, 1.4, 4);
      });
      paintEyes(grid, 15, 7);
      paintCheeks(grid, 20, 10);
      paintBall(grid, 20, 18, tones.carrot, 3.4, 2.4);
      paintPart(grid, tones.snow, (shell, snow) => {
        fillEllipse(shell, 20, 26, snow, 15.4, 12.4);
        // Colour 0 empties rows 0 to 26 of the shell, so only the lower part of the ellipse is
        // left as a bowl.
        fillRect(shell, 0, 0, 40, 27, 0);
        // The teeth stand on rows 23 to 26, inside the emptied area, so they must follow the wipe.
        // Their centres are 6 columns apart and each grows to 3 on either side, so the bases meet
        // without a gap.
        for (const x of [8, 14, 20, 26, 32]) fillTaper(shell, x, 23, 26, snow, 0, 3);
      });
    }),
  },
  {
    id: 'animal_08_frog_v2',
    name: '小青蛙',
    draw: outlined((grid) => {
      for (const side of [-1, 1]) paintBall(grid, 20 + side * 11, 36, tones.fresh, 6.4, 2.4);
      paintBody(grid, tones.fresh, tones.fresh.light);
      paintPart(grid, tones.fresh, (head, green) => {
        fillEllipse(head, 20, 20, green, 17.4, 10.4);
        for (const side of [-1, 1]) fillEllipse(head, 20 + side * 10, 9, green, 6.4, 6.4);
      });
      // The mouth is what remains of this dark ellipse once the same shape in green is laid over
      // it one row higher: a thin curve along the lower edge. The order of the two lines matters.
      fillEllipse(grid, 20, 20, outlineColor, 9.4, 5.4);
      fillEllipse(grid, 20, 19, tones.fresh.base, 9.4, 5.4);
      for (const side of [-1, 1]) fillEllipse(grid, 20 + side * 10, 9, white, 4.4, 4.4);
      // The numbers are the row and the distance from column 20; they match the white eyeballs
      // centred on row 9, 10 columns to each side.
      paintEyes(grid, 9, 10);
      paintCheeks(grid, 22, 13);
    }),
  },
  {
    id: 'animal_09_turtle_v4',
    name: '小乌龟',
    draw: outlined((grid) => {
      paintPart(grid, tones.fresh, (tail, green) => fillDrop(tail, 30, 32, 37, 34, green, 3, 1.4));
      for (const x of [16, 30]) paintBall(grid, x, 34, tones.fresh, 4.4, 4.4);
      paintBall(grid, 23, 19, tones.clay, 14.4, 13.4);
      // The text holds pairs of column and row, here the three pale spots on the shell.
      for (const [x, y] of places('23,12 31,19 23,23'))
        fillEllipse(grid, x, y, tones.dough.base, 3.4, 3.4);
      paintPart(grid, tones.dough, (rim, dough) => drawThickLine(rim, 10, 29, 35, 29, dough, 2.6));
      // The head comes after shell and rim so that it lies in front of both.
      paintBall(grid, 11, 20, tones.fresh, 9.4, 9.4);
      paintProfile(grid, 8, 18);
    }),
  },
  {
    id: 'animal_10_penguin_v3',
    name: '企鹅',
    isHot: true,
    draw: outlined((grid) => {
      for (const side of [-1, 1]) {
        paintBall(grid, 20 + side * 6, 36, tones.carrot, 5.4, 2.4);
        paintPart(grid, tones.navy, (wing, navy) =>
          fillDrop(wing, 20 + side * 12, 20, 20 + side * 17, 27, navy, 4, 1.6),
        );
      }
      // One drop with 14 at both ends serves as head and body together.
      paintPart(grid, tones.navy, (body, navy) => fillDrop(body, 20, 15, 20, 22, navy, 14, 14));
      fillEllipse(grid, 20, 26, white, 10.4, 8.4);
      // The two ovals centre on columns 14 and 26 and are 6.4 wide to each side, so they just
      // overlap in the middle and leave a dark notch above the beak.
      for (const side of [-1, 1]) fillEllipse(grid, 20 + side * 6, 15, white, 6.4, 7.4);
      paintEyes(grid, 15, 7);
      paintCheeks(grid, 20, 9);
      paintBall(grid, 20, 19, tones.carrot, 3.4, 2.4);
    }),
  },
  {
    id: 'animal_11_koala_v2',
    name: '考拉',
    draw: outlined((grid) => {
      paintBody(grid, tones.grey);
      paintPart(grid, tones.grey, (head, grey) => {
        fillEllipse(head, 20, 19, grey, 13.4, 11.4);
        for (const side of [-1, 1]) fillRing(head, 20 + side * 11, 11, grey, 7, 4, 4);
      });
      for (const side of [-1, 1]) fillRing(grid, 20 + side * 12, 12, white, 5, 2, 2.6);
      paintEyes(grid, 19, 8);
      paintCheeks(grid, 24, 10);
      fillEllipse(grid, 20, 20, outlineColor, 3.4, 4.4);
      // Both drops meet at 29, 33 with the same thickness of 3.4 and thin out toward their far
      // ends, so they read as one bent leaf.
      paintPart(grid, tones.fresh, (leaf, green) => {
        fillDrop(leaf, 20, 36, 29, 33, green, 1.4, 3.4);
        fillDrop(leaf, 29, 33, 37, 28, green, 3.4, 1);
      });
    }),
  },
  {
    id: 'animal_12_pig_v3',
    name: '小猪',
    draw: outlined((grid) => {
      paintBall(grid, 32, 33, tones.blossom, 4.4);
      // The lighter ellipse one cell smaller on the same centre leaves a narrow dark ring, the
      // curl of the tail.
      fillEllipse(grid, 33, 33, tones.pink.dark, 2.5, 2.5);
      fillEllipse(grid, 33, 33, tones.blossom.base, 1.5, 1.5);
      paintBody(grid, tones.blossom, tones.blossom.light);
      paintBall(grid, 20, 18, tones.blossom, 17.4, 12.4);
      for (const side of [-1, 1])
        paintPart(grid, tones.pink, (ear, pink) =>
          fillDrop(ear, 20 + side * 15, 11, 20 + side * 10, 7, pink, 1.4, 4.6),
        );
      paintEyes(grid, 18, 10);
      paintCheeks(grid, 24, 12);
      paintBall(grid, 20, 22, tones.pink, 6.4, 4.4);
      // With a width of 2 the nostrils cover columns 17 to 18 and 22 to 23, equally far from
      // column 20, though 17 and 22 look lopsided.
      for (const x of [17, 22]) fillRect(grid, x, 21, 2, 3, tones.cocoa.dark);
    }),
  },
  {
    id: 'animal_13_cow_v6',
    name: '奶牛',
    draw: outlined((grid) => {
      paintBody(grid, tones.snow, tones.blossom.base);
      for (const side of [-1, 1]) {
        paintPart(grid, tones.dough, (horn, dough) =>
          fillDrop(horn, 20 + side * 10, 3, 20 + side * 8, 9, dough, 1.6, 2.6),
        );
        paintPart(grid, tones.coal, (ear, coal) =>
          fillDrop(ear, 20 + side * 16, 14, 20 + side * 10, 11, coal, 2.6, 3.8),
        );
      }
      paintBall(grid, 20, 18, tones.snow, 14.4, 12.4);
      // The spot is on one side only. It comes before the eyes because the right one, on column
      // 28, lies inside it.
      fillEllipse(grid, 28, 14, tones.coal.base, 4.8, 6.4);
      paintEyes(grid, 16, 8);
      paintBall(grid, 20, 25, tones.blossom, 11.4, 5.4);
      for (const x of [15, 24]) fillRect(grid, x, 23, 2, 3, tones.cocoa.dark);
      paintBall(grid, 20, 34, tones.yellow, 3.4);
      // The slit of the bell, on rows 35 to 37 of the yellow ball.
      fillRect(grid, 20, 35, 1, 3, tones.cocoa.dark);
    }),
  },
  {
    id: 'animal_14_tiger_v6',
    name: '小老虎',
    draw: outlined((grid) => {
      paintPart(grid, tones.orange, (tail, orange) => {
        drawThickLine(tail, 27, 36, 33, 36, orange, 3);
        drawThickLine(tail, 33, 36, 33, 30, orange, 3);
      });
      // Crosses the upright stroke of the tail as a stripe, between its ends on rows 36 and 30.
      fillRect(grid, 31, 32, 5, 2, outlineColor);
      paintBody(grid, tones.orange);
      paintPart(grid, tones.orange, (head, orange) => {
        fillEllipse(head, 20, 18, orange, 17.4, 12.4);
        for (const side of [-1, 1]) fillEllipse(head, 20 + side * 13, 7, orange, 5.4, 5.4);
      });
      for (const side of [-1, 1]) {
        fillCircle(grid, 20 + side * 13, 7, white, 3);
        // Each pair gives a distance from the middle and a row. For 16,15 the stripe runs from
        // column 4 to 7 on the left and from 36 to 33 on the right.
        for (const [x, y] of places('16,15 16,20 14,25'))
          fillDrop(grid, 20 + side * x, y, 20 + side * (x - 3), y, outlineColor, 1.4, 1);
      }
      fillEllipse(grid, 20, 24, white, 6.4, 4.4);
      // This upright joins the three crossbars, which start on rows 7, 11 and 15 and cover columns
      // 17 to 23.
      fillRect(grid, 20, 8, 1, 8, outlineColor);
      for (const y of [7, 11, 15]) fillRect(grid, 17, y, 7, 2, outlineColor);
      paintEyes(grid, 18, 8);
      paintSmile(grid, 21, tones.pink.dark);
    }),
  },
  {
    id: 'animal_15_sheep_v3',
    name: '小绵羊',
    draw: outlined((grid) => {
      for (const x of [14, 26]) paintBall(grid, x, 36, tones.cocoa, 2.6, 2.4);
      // The balls of wool go from bottom to top in mirrored pairs such as 28 and 12, and later
      // ones overlap earlier ones. The face covers the middle, and three smaller curls then fall
      // over the forehead.
      for (const [x, y] of places('20,31 28,29 12,29 33,22 7,22 33,14 7,14 27,8 13,8 20,6'))
        paintBall(grid, x, y, tones.snow, 5.4);
      for (const side of [-1, 1])
        paintPart(grid, tones.dough, (ear, skin) =>
          fillDrop(ear, 20 + side * 15, 21, 20 + side * 8, 16, skin, 2, 3),
        );
      paintBall(grid, 20, 20, tones.dough, 11.4, 9.4);
      for (const [x, y] of places('26,11 14,11 20,10')) paintBall(grid, x, y, tones.snow, 4.4);
      paintEyes(grid, 20, 6);
      paintCheeks(grid, 25, 7);
      paintSmile(grid, 24, tones.pink.dark);
    }),
  },
  {
    id: 'animal_16_octopus_v2',
    name: '章鱼',
    draw: outlined((grid) => {
      paintPart(grid, tones.coral, (octopus, coral) => {
        fillEllipse(octopus, 20, 16, coral, 16.4, 14.4);
        // Three arms on each side start on row 25, still inside the head that reaches to about row
        // 30, so no gap can open between them.
        for (const side of [-1, 1]) {
          fillDrop(octopus, 20 + side * 10, 25, 20 + side * 16, 32, coral, 4, 2.6);
          fillDrop(octopus, 20 + side * 7, 25, 20 + side * 10, 36, coral, 4, 2.6);
          fillDrop(octopus, 20 + side * 3, 25, 20 + side * 4, 37, coral, 4, 2);
        }
      });
      paintEyes(grid, 18, 8);
      paintCheeks(grid, 23, 12);
      paintBall(grid, 20, 23, tones.coral, 3.4);
      fillCircle(grid, 20, 23, outlineColor, 2);
    }),
  },
  {
    id: 'animal_17_whale_v5',
    name: '鲸鱼',
    draw: outlined((grid) => {
      paintPart(grid, tones.sky, (spout, sky) => {
        fillRect(spout, 14, 5, 3, 9, sky);
        for (const side of [-1, 1])
          fillDrop(spout, 15 + side * 2, 4, 15 + side * 6, 7, sky, 2.6, 2);
      });
      paintPart(grid, tones.blue, (whale, blue) => {
        fillEllipse(whale, 17, 25, blue, 15.4, 12.4);
        // The tail narrows from 8 to 2.6 on its way up to 33, 15, and the two flukes spread from
        // there to columns 29 and 37.
        fillDrop(whale, 25, 29, 33, 15, blue, 8, 2.6);
        for (const x of [29, 37]) fillDrop(whale, 33, 14, x, 8, blue, 2.6, 1.6);
      });
      fillEllipse(grid, 15, 33, white, 11.4, 3.4);
      paintProfile(grid, 9, 22);
    }),
  },
  {
    id: 'animal_18_dino_v5',
    name: '小恐龙',
    isNew: true,
    draw: outlined((grid) => {
      // The spikes come first as full balls; the green body then hides their inner sides and
      // leaves a row of bumps along the back.
      for (const [x, y] of places('22,4 27,8 28,14 27,20 30,25'))
        paintBall(grid, x, y, tones.orange, 3.4);
      paintPart(grid, tones.mint, (dino, green) => {
        // The two drops share the point 32, 34 and the thickness 4, so the tail bends upward
        // without a step.
        fillDrop(dino, 22, 33, 32, 34, green, 5, 4);
        fillDrop(dino, 32, 34, 37, 27, green, 4, 1);
        fillEllipse(dino, 19, 29, green, 9.4, 9.4);
        fillEllipse(dino, 18, 12, green, 10.4, 10.4);
        fillEllipse(dino, 11, 16, green, 9.4, 6.4);
      });
      fillEllipse(grid, 15, 31, tones.lemon.light, 4.4, 6.4);
      paintPart(grid, tones.mint, (arm, green) => fillDrop(arm, 19, 27, 13, 29, green, 2.6, 2));
      paintBall(grid, 21, 36, tones.mint, 5.4, 2.4);
      paintProfile(grid, 13, 12);
    }),
  },
  {
    id: 'animal_19_bee_v5',
    name: '小蜜蜂',
    draw: outlined((grid) => {
      // The feelers end on row 17, below the top edge of the body near row 14, so the body painted
      // later hides their lower ends.
      for (const x of [5, 12]) {
        drawBrushLine(grid, x, 8, x + 3, 17, outlineColor);
        fillCircle(grid, x, 8, tones.coal.base, 1.4);
      }
      // The far wing on 32 comes first and the near one on 22 overlaps it; both run together at
      // 24, 20.
      for (const x of [32, 22])
        paintPart(grid, tones.sky, (wing, sky) => fillDrop(wing, x, 9, 24, 20, sky, 6, 2));
      paintPart(grid, tones.yellow, (bee, yellow) => {
        fillEllipse(bee, 19, 25, yellow, 16.4, 11.4);
        fillDrop(bee, 33, 25, 38, 25, yellow, 3, 1);
      });
      // Here the second number is half a stripe's length and not a row. The stripe on column 22
      // runs from row 17 to 33, the one on 29 only from 19 to 31, since the body narrows toward
      // the sting.
      for (const [x, half] of places('22,8 29,6'))
        drawThickLine(grid, x, 25 - half, x, 25 + half, tones.coal.dark, 2.6);
      paintProfile(grid, 10, 23);
    }),
  },
  {
    id: 'animal_20_butterfly_v7',
    name: '蝴蝶',
    draw: outlined((grid) => {
      for (const side of [-1, 1]) {
        drawBrushLine(grid, 20 + side, 14, 20 + side * 3, 4, outlineColor);
        fillCircle(grid, 20 + side * 3, 4, tones.coal.base, 1.4);
        paintPart(grid, tones.pink, (wing, pink) =>
          fillDrop(wing, 20 + side * 10, 30, 20, 24, pink, 7, 3),
        );
        // Painted after the lower wing, so the upper one overlaps it where they meet.
        paintPart(grid, tones.purple, (wing, purple) =>
          fillDrop(wing, 20 + side * 13, 9, 20 + side * 10, 17, purple, 5.6, 8.4),
        );
        for (const [x, y] of places('14,8 15,15'))
          fillCircle(grid, 20 + side * x, y, tones.yellow.light, 2.6);
        fillCircle(grid, 20 + side * 12, 31, white, 2.6);
      }
      // Body and head follow the loop because they cover the inner edges of all four wings.
      paintBall(grid, 20, 29, tones.cocoa, 3.4, 7.4);
      paintBall(grid, 20, 19, tones.yellow, 7.4, 7.4);
      paintEyes(grid, 18, 4);
      paintGrin(grid, 20, 22);
    }),
  },
];
