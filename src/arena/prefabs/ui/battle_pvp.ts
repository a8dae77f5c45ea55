/*
 * Builds the screen of an arena fight that the player watches. Each side gets a portrait with a
 * name, and `PVPBattleMonitorUI` receives these labels and sprites to fill them, while the head-up
 * display gets the root nodes that contain them.
 */
import { battleScreen, watchedLaneY } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud } from '../../../battle/hud/hud_parts';
import { node, use } from '../../../engine/build';
import { type Label, type Sprite, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, plainText } from '../../../ui/kit';
import { firstRow } from '../../first_row';
import { PVPBattleMonitorUI } from '../../pvp_battle_monitor_ui';

/** A player's portrait with the name beside it. The frame has the colour of the side. */
function fighter(side: 'player' | 'enemy'): { root: Node; head: Sprite; name: Label } {
  // Mirrors the layout. The player's root is at x -300 and his name runs from 56 to 276 beside it,
  // so it ends at -24. The enemy's root is at 300 and his name ends at 24, which keeps the two
  // names apart in the middle.
  const direction = side === 'player' ? 1 : -1;
  const head = sprite('head', 'icon/guardian', { w: 84, h: 84 });
  const name = plainText('name', '', {
    x: direction * 56,
    y: 4,
    w: 220,
    h: 84,
    size: 30,
    color: look.white,
    align: direction > 0 ? 'left' : 'right',
    anchor: [direction > 0 ? 0 : 1, 0.5],
  });
  const root = node(
    side,
    { x: direction * -300, y: -86 },
    sprite('back', `images/battle/round_${side}`, { w: 100, h: 100 }),
    head,
    name,
  );
  return { root, head, name };
}

export default function battlePvp(): Node {
  const player = fighter('player');
  const enemy = fighter('enemy');
  const view = use(PVPBattleMonitorUI, {
    playerNameLabel: player.name,
    playerHeadSprite: player.head,
    enemyNameLabel: enemy.name,
    enemyHeadSprite: enemy.head,
  });
  // The row and the lane share this height, so the row stays 150 below the lane if the height
  // changes.
  const laneY = watchedLaneY();
  return battleScreen('battle_pvp', enumBattleType.pvp, {
    content: [firstRow(laneY - 150), battleHud(view, { fighters: [player.root, enemy.root] })],
    // The player can only watch, so both teams start close together and stay in view.
    smallLane: { player: -285, enemy: 285 },
    laneY,
  });
}
