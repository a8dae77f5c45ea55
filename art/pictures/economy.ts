/** Packs of card fragments: blue, purple and orange, in seven tiers. */
import {
  at,
  circle,
  dark,
  emoji,
  lettering,
  light,
  linear,
  type Picture,
  path,
  rect,
  repeat,
  shadow,
  svg,
} from '../kit';

/**
 * The position in this list is part of the icon number below, so a new order would swap the icons
 * of the colours.
 */
const colors = ['#2f9df4', '#a457f0', '#ff9420'];

function pack(color: string, tier: number): Picture {
  // Nine teeth, 9 units apart, for the upper edge from left to right. The lower edge in `bag` runs
  // back from right to left, so that the outline closes without crossing the bag.
  const teeth = (y: number, up: number) => repeat(9, (i) => `L${24 + i * 9} ${y - up} L${28.5 + i * 9} ${y}`);
  const bag = `M24 18 ${teeth(18, 7)} L100 18 Q94 60 100 104 L100 104 ${repeat(
    9,
    (i) => `L${96 - i * 9} 111 L${91.5 - i * 9} 104`,
  )} L24 104 Q30 60 24 18Z`;
  return shadow(
    svg(
      124,
      124,
      path(
        bag,
        linear([light(color, 0.35), color, dark(color, 0.15)]),
        `stroke="${dark(color, 0.55)}" stroke-width="5" stroke-linejoin="round"`,
      ) +
        rect(28, 22, 68, 6, 3, '#ffffff66') +
        rect(28, 94, 68, 6, 3, dark(color, 0.3)) +
        path('M36 34 Q32 60 36 88 L44 88 Q40 60 44 34Z', '#ffffff55') +
        at(emoji('puzzle-piece', { size: 50, saturate: 1.3 }), 64, 60) +
        circle(98, 98, 17, dark(color, 0.6)) +
        circle(98, 98, 13.5, '#ffe27a') +
        lettering(String(tier), 98, 98.5, 21, '#5a2b1c'),
    ),
    { y: 3, blur: 2 },
  );
}

const pictures: Record<string, Picture> = {};
// Tiers 1 to 6 fill 19 to 24 in blue, 25 to 30 in purple and 31 to 36 in orange. Tier 7 takes 37,
// 38 and 39, so no number is used twice.
for (let tier = 1; tier <= 7; tier++) {
  colors.forEach((color, i) => {
    // Tier 7 was added later, so its icons have the last numbers.
    const icon = tier < 7 ? 18 + tier + i * 6 : 37 + i;
    pictures[`images/main/buff_icon/buff_icon${icon}`] = pack(color, tier);
  });
}
export default pictures;
