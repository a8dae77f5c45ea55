import { type Content, give, node, use } from '../../engine/build';
import { type Button, type Label, progress, row, sprite, Widget } from '../../engine/components';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { fitRow, fullScreen, iconButton, look, patch, plainText, text, touchable } from '../../ui/kit';
import soldierProgressTip from '../prefabs/ui/soldier_progress_tip';
import type { BattleHud } from './battle_hud';
import { GameRecorderOpen } from './game_recorder_open';
import { MainUI } from './main_ui';

const barLength = 600;

/** A caption and a value on a dark plate. */
export function plate(name: string, caption: string, value: Label): Node {
  return patch(
    name,
    'ui/chip',
    { w: 300, h: 54 },
    fitRow(
      'row',
      { room: 268, spacingX: 4 },
      text('caption', caption, { size: 27, color: look.white }),
      value,
    ),
  ).node;
}

export const plateText = (name: string): Label => plainText(name, '', { size: 32, color: look.gold });

const speedButton = (name: string, icon: string, key: string, y: number): Button =>
  touchable(
    name,
    { x: 300, y, w: 84, h: 100, active: false },
    sprite('icon', icon, { y: 10, w: 76, h: 80 }),
    text('label', key, { y: -38, w: 110, h: 32, size: 25, color: look.white }),
  );

/** The progress of both sides: a line that grows from both ends, with an icon for each soldier above it. */
function frontLine(view: BattleHud): Node {
  const fill = (side: string, x: number, anchor: number) =>
    patch('fill', `images/battle/front_${side}`, { x, w: 0, h: 20, anchor: [anchor, 0.5] });
  const own = fill('player', -barLength / 2, 0);
  const foes = fill('enemy', barLength / 2, 1);
  const playerProgressBar = progress('player', { bar: own, totalLength: barLength }, own);
  const enemyProgressBar = progress('enemy', { bar: foes, totalLength: barLength }, foes);
  const battleNode = sprite('fight', 'images/battle/fight', { w: 56, h: 56, active: false }).node;
  const tips = node('tips', { x: -barLength / 2, y: 36, w: barLength, h: 54, anchor: [0, 0.5] });
  give(view, {
    playerProgressBar,
    enemyProgressBar,
    battleNode,
    // Omitted in a battle without a screen, to save time.
    soldierProgressTipRoot: director.isWatched ? tips : undefined,
    soldierProgressTipPrefab: soldierProgressTip,
  });
  return node(
    'front_line',
    { y: -10 },
    patch('back', 'images/battle/front_back', { w: barLength + 8, h: 28 }),
    playerProgressBar,
    enemyProgressBar,
    tips,
    battleNode,
  );
}

interface HudContent {
  /** Shown beside the clock. */
  title?: Node;
  /** Shown below the progress line. The buttons for the speed move down for it. */
  fighters?: Content;
  /** The buttons at the lower edge. Undefined in battles that the player only watches. */
  controls?: Node;
}

/** The information and buttons of a battle. They are hidden when the battle ends. */
export function battleHud(view: BattleHud, { title, fighters, controls }: HudContent): Node {
  const clock = plateText('time');
  const speedY = fighters ? -206 : -96;
  const speed1 = speedButton('button_speedx1', 'images/battle/speed1', 'ui.labelButtonSpeed1', speedY);
  const speed2 = speedButton('button_speedx2', 'images/battle/speed2', 'ui.labelButtonSpeed2', speedY);
  const settings = iconButton('button_set_up', 'images/battle/settings', {
    x: 300,
    y: speedY - 104,
    w: 76,
    h: 76,
    active: false,
  });
  const root = node(
    'battle_ui',
    { w: 720, h: 1280 },
    fullScreen(),
    use(MainUI, { buttonSetting: settings }),
    node(
      'top',
      { w: 720, h: 250 },
      use(Widget, { top: 6 }),
      row(
        'plates',
        { y: 92, w: 720, h: 54, justify: 'center', spacingX: 20 },
        title,
        plate('clock', 'ui.labeBattleTimeName', clock),
      ),
      frontLine(view),
      fighters,
      speed1,
      speed2,
      settings,
      node('recorder', { x: -286, y: speedY - 10 }, use(GameRecorderOpen)),
    ),
    controls ?? node('main_ui', {}, node('skill_layout')),
  );
  give(view, {
    battleUIRoot: root,
    battleTimeLabel: clock,
    speedx1Button: speed1,
    speedx2Button: speed2,
  });
  return node('hud', { w: 720, h: 1280 }, fullScreen(), view, root);
}
