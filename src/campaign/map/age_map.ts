import { sAgeConfig } from '../../data/age_config';
import { node, use } from '../../engine/build';
import { type Clip, playing, sprite, track } from '../../engine/components';
import { frames } from '../../engine/frames';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { fullScreen, look, patch, text } from '../../ui/kit';
import { mapMarker } from './map_marker';
import { mapRoad } from './road';
import { stageSpot } from './stage_spot';
import { WorldMapUI } from './world_map_ui';

/** y of the next stage on the screen: about the middle between the panels at the top and at the bottom. */
const showHeight = 110;
/** y of the first stage while the map is scrolled to its start, and of the last stage at its end. */
const endHeight = -76;
/** Distance from the last stage to the upper edge of the picture. */
const pictureAbove = 880;
const width = 960;

/** Background colour by age, visible until the picture is loaded. */
const backgroundColors = [0x8fce4a, 0xdff1fb, 0xecc878, 0x6fbf4f, 0xb9a86a, 0x86c96a, 0xcfe6fa, 0xe0764a];

const hovering: Clip = {
  name: 'hovering',
  loop: true,
  tracks: [track('', 'y', [0, 0, 'sineInOut'], [1.6, 12, 'sineInOut'], [3.2, 0])],
};

/** The layouts "prefabs/ui/world_map_age1" to "prefabs/ui/world_map_age8": the map of an age with its stages. */
export function ageMap(path: string): Node {
  const age = Number(path.at(-1));
  const { stages, height } = mapRoad(age);
  const lastStage = stages.at(-1)!;
  const strips = pictureStrips(age, endHeight + height + pictureAbove);
  const levelRoot = node(
    'level_root',
    { y: endHeight },
    stages.map((place, i) => stageSpot(i + 1, place)),
  );
  const show = node('current_level_show', { y: showHeight });
  // The height is the distance by which the map can scroll.
  const map = node(
    'map',
    { w: width, h: height },
    strips,
    nextAge(age, { x: lastStage.x < 0 ? 244 : -244, y: endHeight + height + 196 }),
    levelRoot,
  );
  return node(
    `world_map_age${age}`,
    { w: 720, h: 1280 },
    fullScreen(),
    use(WorldMapUI, {
      age,
      levelRoot,
      currentLevelShowNode: show,
      mapNode: map,
      posPrefab: mapMarker,
      strips,
    }),
    patch('land', 'ui/white', { color: backgroundColors[age - 1] }, fullScreen()),
    map,
    show,
  );
}

/** The parts of the map's picture, from top to bottom. */
function pictureStrips(age: number, top: number): Node[] {
  const strips: Node[] = [];
  for (let edge = top; ; ) {
    const path = `images/world_map/age${age}/strip${strips.length + 1}`;
    const info = frames.find(path);
    if (!info) return strips;
    const y = edge - info.height / 2;
    // The additional unit covers the gap that would be visible between two strips at some scales.
    strips.push(sprite('strip', path, { y, w: width, h: info.height + 1, active: false }).node);
    edge -= info.height;
  }
}

/** The emblem of the next age, above the last stage. In the last age, a trophy. */
function nextAge(age: number, place: Vec2): Node {
  const next = sAgeConfig.getEntry(age + 1);
  return node(
    'next_age',
    place,
    node(
      'hover',
      {},
      playing(hovering),
      sprite('halo', 'kit/halo', { w: 240, h: 240 }),
      sprite('icon', next?.icon ?? 'icon/trophy', { w: 116, h: 116 }),
      !!next && [
        patch('plate', 'ui/tip', { y: -78, w: 176, h: 46 }),
        text('name', next.name, { y: -77, w: 156, h: 40, size: 28, color: look.white }),
      ],
    ),
  );
}
