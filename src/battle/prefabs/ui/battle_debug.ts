/*
 * Builds a panel for steering a battle by hand, with a row of soldier buttons for each team, a
 * block of skill buttons, and controls for cooldowns, team and age. No button gets a handler here:
 * `BattleDebugUI` receives the single controls directly, and the soldier and skill buttons through
 * their parent nodes.
 */
import { node, use } from '../../../engine/build';
import { BlockInput, type Button } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { fullScreen, look, patch, plainText, touchable } from '../../../ui/kit';
import { BattleDebugUI } from '../../debug/battle_debug_ui';

/**
 * These sizes put neighbours 132 apart across and 66 down. Index 7 is the third button of the
 * second row, at x 0 and y -66.
 */
const [width, height, gap] = [124, 58, 8];

/** Position of a button in rows of five. */
const place = (index: number) => ({
  x: ((index % 5) - 2) * (width + gap),
  y: -Math.floor(index / 5) * (height + gap),
});

/**
 * `w` sets the touch area and the picture together, so both keep the same size, and the caption
 * stays 14 narrower than they are.
 */
function choice(name: string, caption: string, at: { x: number; y: number }, w = width): Button {
  return touchable(
    name,
    { ...at, w, h: height },
    patch(
      'Background',
      'ui/button_blue',
      { w, h: height },
      plainText('Label', caption, { w: w - 14, h: 40, size: 24, color: look.white }),
    ),
  );
}

/**
 * A function and not a constant, because each team needs buttons of its own: a node can have only
 * one parent.
 */
const soldiers = () => [0, 1, 2, 3, 4].map((i) => choice(`Skill${i + 1}`, '', place(i)));
const title = (words: string, y: number) =>
  plainText('title', words, { x: -328, y, size: 26, color: look.white, anchor: [0, 0.5] });

export default function battleDebug(): Node {
  const closeButton = choice('CloseButton', 'close', { x: 260, y: 292 });
  const clearCDButton = choice('ClearCD', '清技能冷却', { x: -252, y: 292 }, 150);
  const switchTeamButton = choice('SwitchTeam', '换阵营', { x: 260, y: -62 });
  const enemyAgeButton = choice('SwitchAge', '', { x: 260, y: 90 }, 150);
  const teamSkillLabel = title('', -62);
  // The names `Skill1` to `Skill5` occur in both soldier rows and again among the skills, so a
  // button must be looked up within its root.
  const selfRoot = node('self', { y: 172 }, soldiers());
  const enemyRoot = node('enemy', { y: 22 }, soldiers());
  const skills = Array.from({ length: 10 }, (_, i) => choice(`Skill${i + 1}`, '', place(i)));
  // Ten skills fill two rows, so index 10 starts a third one, at x -264 and y -132.
  const skillRoot = node('skills', { y: -130 }, skills, choice('Skill', '飞机技能', place(10)));
  return node(
    'battle_debug',
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    use(BattleDebugUI, {
      closeButton,
      clearCDButton,
      switchTeamButton,
      teamSkillLabel,
      enemyAgeButton,
      selfRoot,
      enemyRoot,
      skillRoot,
    }),
    // Placed above the lane, so that the battle, which continues, stays visible.
    node(
      'root',
      { y: 275 },
      patch('panel', 'ui/bar_back', { w: 704, h: 690, opacity: 225 }),
      title('我方出兵', 224),
      title('敌方出兵', 90),
      teamSkillLabel,
      closeButton,
      clearCDButton,
      switchTeamButton,
      enemyAgeButton,
      selfRoot,
      enemyRoot,
      skillRoot,
    ),
  );
}
