/*
 * Connects the season's dialog and its quest cells to LocalQuestPataActivity. The dialog inherits
 * the claiming from QuestClaimsUI and adds a sound, while the cell just names its module and its
 * offer.
 */
import { sAudioConfig } from '../../data/audio_config';
import { sGGame } from '../../framework/g_game';
import { ActivityCellUI } from '../../quests/activity_cell_ui';
import { QuestClaimsUI } from '../../quests/quest_claims_ui';
import { sGAudio } from '../../ui/g_audio';
import { LocalQuestPataActivity } from './local_quest_pata_activity';

export class QuestActivityPataUI extends QuestClaimsUI {
  protected get model(): LocalQuestPataActivity {
    return sGGame.localModel.getModule(LocalQuestPataActivity);
  }

  override onEnable(): void {
    super.onEnable();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }
}

export class QuestActivityPataCellUI extends ActivityCellUI {
  /**
   * The class itself, not an instance as in `model` above.
   */
  override owner = LocalQuestPataActivity;
  override offer = 'questActivityPata' as const;
}
