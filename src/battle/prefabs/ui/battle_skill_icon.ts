/*
 * Builds the button of one skill: a face with picture, frame and stars, a cooldown ring around it,
 * and a flash. `BattleSkillPanelIcon` receives these parts and the `wake` clip.
 */
import { node, use } from '../../../engine/build';
import { clips, progress, sprite, track } from '../../../engine/components';
import type { Clip } from '../../../engine/components/clip';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { look, plainText, touchable } from '../../../ui/kit';
import { BattleSkillPanelIcon } from '../../bar/battle_skill_panel_icon';

/** Played when the skill becomes ready, to attract attention. */
const wake: Clip = {
  name: 'wake',
  duration: 0.5,
  tracks: [
    track('face', 'scale', [0, 1, 'quadOut'], [0.12, 1.25, 'quadInOut'], [0.3, 0.94, 'quadInOut'], [0.42, 1]),
    track('flash', 'scale', [0, 0.8, 'quadOut'], [0.5, 1.7]),
    track('flash', 'opacity', [0, 255], [0.12, 255], [0.5, 0]),
  ],
};

export default function battleSkillIcon(): Node {
  const icon = sprite('icon', '', { y: 2, w: 84, h: 84 });
  const frame = sprite('frame', 'images/battle/skill', { w: 120, h: 124 });
  const starLabel = plainText('star', '', { x: 42, y: -42, w: 40, h: 32, size: 28, color: look.white });
  // A ring that fills clockwise from the top.
  const ring = sprite('ring', 'images/battle/skill_ready', {
    w: 164,
    h: 164,
    scale: [-1, 1],
    fillType: 'radial',
    fillStart: 0.25,
  });
  // In this mode the progress sets how much of the ring is filled, not its size. The ring is
  // passed twice: as the bar to change and as the child to show.
  const cooldownProgressBar = progress('cooldown', { mode: 'filled', bar: ring }, ring);
  const wakeAnim = clips(wake);
  // The flash and the ring, both 164 wide, come before the face, so the face, 120 wide, covers
  // their middle and leaves the rim visible. The clip sits on this root because its tracks address
  // `face` and `flash` as children.
  const root = touchable(
    'battle_skill_icon',
    { w: 120, h: 124, sound: '' },
    wakeAnim,
    sprite('flash', 'images/battle/skill_ready', { w: 164, h: 164, opacity: 0, glow: true }),
    cooldownProgressBar,
    node('face', {}, frame, icon, starLabel),
  );
  // Added only now, because the component needs the finished button as its `clickButton`.
  root.node.addComponent(
    use(BattleSkillPanelIcon, { icon, frame, cooldownProgressBar, wakeAnim, starLabel, clickButton: root }),
  );
  return nameForGuide(root, root);
}
