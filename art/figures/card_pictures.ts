/** Draws the pictures on the soldiers' cards from their figures. */
import type { FigureData } from '../../src/engine/figure/figure_data';
import { type Picture, type PictureOptions, type Pictures, svg } from '../kit';
import { drawingOf, poseOf } from './pose';

/** Number of the card picture → name of the soldier's figure. */
const faces: Record<number, string> = Object.fromEntries(
  [
    'yuanshirenzhanshi manhuangdangongshou yilongbushou',
    'julonglieren yuanshishifushou yuanshichangmaoshou bingxuejisi jianchihuqishi mengmazhanshi daolonglieren',
    'jianjiaqiangshou liannugongshou muniuliuma jiguanzhanying hulangsheshou conglinwushi',
    'qingjiajianshi lingbiannushou zhongzhuangqishi guangzhidafashi weijingzhanshi shijiuqishi',
    'tuhuoqiangshou gongjueshiwei kongtouzhadanren airenzhishengji liulangfashi minifeiting',
    'tezhongbing jiqiangshou jujishou xiaoxingzhuangjiache wurenji kexuekuangren',
    'xingjizhanshi jidizhanche jijiakuangtu feidie jidimofashi xingjizhanjian',
    'qingyanwushi xingwa xingyuan xingma xingyao xingmiao xingjishihuangzhe dengpaochaoren',
    'lanxingren_pifu1 yidalipao lanxingren wushiyingsui',
    'yuanshirenzhanshi_pifu1 yuanshirenzhanshi_pifu2 yuanshirenzhanshi_pifu3 yuanshirenzhanshi_pifu4 yuanshirenzhanshi_pifu5 yuanshirenzhanshi_pifu6 hongyanchaoren',
  ]
    .join(' ')
    .split(' ')
    .map((name, i) => [i + 1, name]),
);

/** `parts` are the pictures of the figures' parts, by path. */
export function cardPictures(figures: Record<string, FigureData>, parts: Pictures): Pictures {
  const all: Pictures = {};
  for (const [number, name] of Object.entries(faces)) {
    const figure = standing(figures[`spine/soldier/${name}`]!, parts);
    all[`images/big_icon/hero_icon/hero_icon${number}`] = figure(360, {
      scale: 1.4,
      // Screens show one large card, or the few of an age. So four share an atlas.
      group: `cards${Math.ceil(Number(number) / 4)}`,
    });
    all[`images/big_icon/hero_icon_sm/hero_icon${number}`] = figure(160, {
      scale: 1.5,
      group: 'cards_small',
    });
  }
  const beast = standing(figures['spine/soldier/nianshou']!, parts);
  all['images/big_icon/hero_icon_sm/nian_icon'] = beast(160, { scale: 1.3, group: 'cards_small' });
  return all;
}

/** Returns a function that draws the figure into a square picture of a given size. */
function standing(data: FigureData, parts: Pictures): (size: number, options: PictureOptions) => Picture {
  const pose = poseOf(data, 'idle', 0);
  const corners = pose.flatMap(({ picture, matrix: [a, b, c, d, x, y] }) =>
    [-0.5, 0.5].flatMap((u) =>
      [-0.5, 0.5].map((v) => [
        a * u * picture.width + c * v * picture.height + x,
        b * u * picture.width + d * v * picture.height + y,
      ]),
    ),
  );
  const [left, top, right, bottom] = [
    Math.min(...corners.map(([x]) => x!)),
    Math.min(...corners.map(([, y]) => y!)),
    Math.max(...corners.map(([x]) => x!)),
    Math.max(...corners.map(([, y]) => y!)),
  ];
  const drawing = drawingOf(pose, parts);
  return (size, options) => {
    const scale = (size * 0.97) / Math.max(right - left, bottom - top);
    const place = `translate(${size / 2} ${size / 2}) scale(${scale}) translate(${-(left + right) / 2} ${-(top + bottom) / 2})`;
    return svg(size, size, `<g transform="${place}">${drawing}</g>`, options);
  };
}
