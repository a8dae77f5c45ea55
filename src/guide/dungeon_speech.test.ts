/*
 * Checks at two window sizes that the guide's speech panel leaves important nodes of the dungeon
 * dialogs visible. The test prepares the progress of a late game, plays guide 24 and then opens
 * the win dialog for guide 28. `hiddenAt` plays up to a step and returns the names of the covered
 * nodes, so an empty list means success.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { GuidedPlayer } from '../../tests/support/guided_player';
import { overlap } from '../engine/math';

test.each([
  [1440, 900],
  [375, 812],
])(
  'in the dungeon the speech panel covers no headings, gifts or buttons (%i x %i)',
  async (width, height) => {
    const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
    const { game } = player;
    game.host.resize(width, height);
    const { sGGame } = await import('../framework/g_game');
    const { sGUI } = await import('../ui/g_ui');
    const { sPataBuffConfig } = await import('../data/pata_buff_config');
    const { LocalStage } = await import('../campaign/local_stage');
    const { LocalPata } = await import('../towers/pata/local_pata');
    const { LocalGuide } = await import('./local_guide');
    const { localModel } = sGGame;
    Object.assign(localModel.getModule(LocalStage), { currentPassStageID: 40, currentBattleStageID: 41 });
    // Leaves guides 24 and 28 unfinished, the two whose steps are measured below.
    for (let guide = 1; guide < 28; guide++)
      if (guide !== 24) localModel.getModule(LocalGuide).finishGuide(guide);

    /** Plays until the step `lesson` is open. Returns the nodes that the speech panel covers. */
    const hiddenAt = async (lesson: string, dialog: string, ...names: string[]) => {
      for (let i = 0; i < 300 && player.lesson !== lesson; i++) {
        // While no step is open, a dialog may be in the way, so the player confirms or closes it.
        if (player.lesson) await player.follow();
        else (await player.press('button_determine')) || (await player.press('close'));
        await game.run(0.2);
      }
      expect(player.lesson).toBe(lesson);
      await game.run(2);
      return names.filter((name) =>
        overlap(player.speech!, game.get(`${dialog}/${name}`).getBoundingBoxToWorld()),
      );
    };
    for (const lesson of ['24_5', '24_6'])
      expect(await hiddenAt(lesson, 'dungeon_team_change', 'button_battle', 'heading_lineup')).toEqual([]);

    // Guide 24 must be over before the win dialog is opened for guide 28.
    while (player.lesson) {
      await player.follow();
      await game.run(0.2);
    }
    const gifts = Object.values(sPataBuffConfig.config).slice(0, 3);
    // The gifts are added before the dialog opens, so that there are some to cover.
    localModel
      .getModule(LocalPata)
      .getPataWaitCollectBuffArray()
      .push(...gifts.map(({ id }) => id));
    sGUI.openDialogUI('prefabs/ui/dungeon_settlement_win');
    for (const lesson of ['28_1', '28_2'])
      expect(
        await hiddenAt(lesson, 'dungeon_settlement_win', 'banner', 'earnings', 'gifts', 'button_get_all'),
      ).toEqual([]);
  },
  60_000,
);
