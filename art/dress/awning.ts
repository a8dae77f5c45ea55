import { clip, dark, light, linear, type Picture, path, repeat, svg } from '../kit';
import { box } from './outline';
import type { Theme } from './set';

const [stripes, edge, width] = [12, 19, 642];

/** An awning below the upper frame of a panel that is 680 wide. It is clipped to the panel's corners. */
export function awning({ corners, radius, tabOff }: Theme): Picture {
  const w = width / stripes;
  const cloth = repeat(stripes, (i) => {
    const fill = i % 2 ? '#fffaf0' : light(tabOff, 0.08);
    const d = `M${i * w} 0H${(i + 1) * w}V64A${w / 2} 24 0 0 1 ${i * w} 64Z`;
    return path(d, linear([light(fill, 0.1), fill, dark(fill, 0.14)]));
  });
  const hem = `M0 0H${width}V64${repeat(stripes, () => `a${w / 2} 24 0 0 1 -${w} 0`)}Z`;
  const shade = `<g transform="translate(0 7)" opacity=".22">${path(hem, '#2a1440')}</g>`;
  const inside = path(box(corners, -edge, -edge, width + edge * 2, 400, radius, edge), '#ffffff');
  return svg(width, 96, `<g clip-path="${clip(inside)}">${shade}${cloth}</g>`);
}
