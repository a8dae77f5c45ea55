/*
 * Builds the list of parts that a chest dialog places in its own tree. The two labels that depend
 * on the stage are made first, because the same objects go into the tree and into
 * TreasureChestPreviewUI, which fills them in later.
 */
import { turning } from '../../economy/reward_motion';
import { use } from '../../engine/build';
import { playing, sprite } from '../../engine/components';
import { look, patch, plainText, sectionTitle, text } from '../../ui/kit';
import { TreasureChestPreviewUI } from './treasure_chest_preview_ui';

/** The common parts of both chest dialogs: the chest, its stage and its contents. */
export function chestParts() {
  // Empty until init of TreasureChestPreviewUI sets the name of the stage.
  const stage = plainText('label_stage', '', { y: 64, w: 480, h: 50, size: 40, color: look.heading });
  const count = plainText('label_count', '', { x: -116, y: -136, w: 190, h: 46, size: 40, color: look.gold });
  // Each call makes new parts, so the dialogs share no nodes. The caption of the tech points is a
  // fixed text, so no label is handed over for it.
  return [
    use(TreasureChestPreviewUI, { stageLabel: stage, countLabel: count }),
    sprite('rays', 'ui/rays', { y: 182, w: 330, h: 330 }, playing(turning)),
    sprite('chest', 'icon/chest', { y: 186, w: 190, h: 173 }),
    stage,
    sectionTitle('label_rewards', 'ui.labelTreasureChestPreviewTips2', { y: 8 }),
    patch('well', 'ui/well', { y: -94, w: 500, h: 152 }),
    sprite('diamonds', 'images/main/main75', { x: -116, y: -76, w: 100, h: 100 }),
    count,
    sprite('tech_points', 'images/main/main70', { x: 116, y: -76, w: 100, h: 100 }),
    text('label_time', 'ui.labelTreasureChestPreviewTips1', {
      x: 116,
      y: -136,
      w: 236,
      h: 46,
      size: 29,
      color: look.gold,
    }),
  ];
}
