import { LocalCardPackage } from '../cards/local_card_package';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { LocalBuildingPackage } from '../home/local_building_package';

/** The campaign's battles. So far it only knows how strong the player is. */
export class LocalBattleStage extends GModule {
  getBattleScore(): number {
    const { localModel } = sGGame;
    return (
      localModel.getModule(LocalCardPackage).getBattleScore() +
      localModel.getModule(LocalBuildingPackage).getBattleScore()
    );
  }
}
