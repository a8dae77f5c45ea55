import { LocalCardPackage } from '../cards/local_card_package';
import { LocalModule } from '../framework/local_module';
import { LocalBuildingPackage } from '../home/local_building_package';

/** The campaign's battles. So far it only knows how strong the player is. */
export class LocalBattleStage extends LocalModule {
  getBattleScore(): number {
    const { localModel } = this;
    return (
      localModel.getModule(LocalCardPackage).getBattleScore() +
      localModel.getModule(LocalBuildingPackage).getBattleScore()
    );
  }
}
