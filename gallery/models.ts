import { LocalSoldierPackage } from '../src/army/local_soldier';
import { game } from '../src/bundles/game';
import { LocalStage } from '../src/campaign/local_stage';
import { LocalCardPackage } from '../src/cards/local_card_package';
import { sCurrencyConfig } from '../src/data/currency_config';
import { slotBuffID } from '../src/data/pata_buff_config';
import { LocalCurrency } from '../src/economy/local_currency';
import { assets } from '../src/engine/assets';
import { Component } from '../src/engine/component';
import { director } from '../src/engine/director';
import { MemoryStorage } from '../src/engine/headless_host';
import { host } from '../src/engine/host';
import { LocalNian } from '../src/events/local_nian';
import { sLocalBattleNianEvent } from '../src/events/local_nian_event';
import { sGAppEvent } from '../src/framework/g_app_event';
import { sGGame } from '../src/framework/g_game';
import { sGLog } from '../src/framework/g_log';
import { LocalBuildingPackage } from '../src/home/local_building_package';
import { sChannelConfigManager } from '../src/platform/channel_config_manager';
import { enumChannelType } from '../src/platform/common_channel_config';
import { LocalPata } from '../src/towers/pata/local_pata';
import { LocalXbjq } from '../src/towers/xbjq/local_xbjq';
import { sGAudio } from '../src/ui/g_audio';
import { sGRes } from '../src/ui/g_res';
import { i18n } from '../src/ui/i18n';
import '../src/shell/launch_init';
import '../src/shell/game_init';

const { localModel } = sGGame;

/** Starts the texts and models for a new player, without the rest of the game. */
export async function startModels(): Promise<void> {
  // The browser stores the real save for the same address. So the gallery uses its own storage.
  Object.assign(host, { storage: new MemoryStorage() });
  await new Promise((loaded) => i18n.dynamicLoad('zh', loaded));
  i18n.init('zh');
  assets.register({ game });
  sGRes.setDefaultBundle('game', true);
  sChannelConfigManager.init(enumChannelType.test);
  sGLog.init(false);
  sGAudio.init();
  sGGame.init();
  localModel.enterGame();
}

/** Gives the player the progress after a stage, with matching buildings and cards, and 1234 of each currency. */
export function growTo(stage: number): void {
  const stages = localModel.getModule(LocalStage);
  stages.currentPassStageID = stage;
  stages.currentBattleStageID = stages.currentPassStageEntry.nextID;

  const buildings = localModel.getModule(LocalBuildingPackage);
  const { age } = stages.currentPassStageEntry;
  while (buildings.getCurrentAge() < age) {
    buildings.testAllUpgrade();
    buildings.upgradeAge();
  }
  for (const building of buildings.getAgeBuildings(age)) {
    building.record.level = Math.ceil(building.getMaxLevel() / 2);
  }

  const cards = localModel.getModule(LocalCardPackage);
  for (const card of cards.getCardArray()) {
    const { id, unlockAge } = card.entry;
    if (unlockAge > age || id % 5 === 3) continue;
    cards.addCard(id);
    cards.addCardFragment(id, (id * 37) % 130);
    card.record.level = 1 + (id % 7);
  }

  const purse = localModel.getModule(LocalCurrency);
  for (const currency of Object.values(sCurrencyConfig.config)) purse.set(currency, 1234);
  // Reloads the save, because some features open only at the start of the game.
  localModel.save();
  localModel.reload();
}

/** Wins floors of the dungeon of time. The bonus after the last one isn't chosen yet. */
export function climbTower(floors: number): void {
  const tower = localModel.getModule(LocalPata);
  const owned = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  for (let floor = 1; floor <= floors; floor++) {
    tower.collectPataBuff(
      tower.getPataWaitCollectBuffArray().findIndex((id) => id === slotBuffID || floor % 2 === 0),
    );
    tower.confirmSoldierArray(owned.slice(-tower.getPataSlotCount()).map(({ entry }) => entry.id));
    tower.onVictory();
    tower.gotoNext(floor);
  }
}

/** Wins floors of the hero's tower. Always takes the first bonus, and leaves the rewards uncollected. */
export function climbHeroTower(floors: number): void {
  const tower = localModel.getModule(LocalXbjq);
  for (let floor = 1; floor <= floors; floor++) {
    tower.collectXbjqBuff(0);
    for (const _enemy of tower.getSpawnIndexArray()) tower.onAddSoldier(120 + floor, 14.5 + floor);
    tower.onVictory();
    tower.gotoNext(floor);
  }
}

/** Emits the events that the application emits in every frame. */
export class Clock extends Component {
  override update(dt: number): void {
    director.emit(sGAppEvent.beforeUpdate, dt);
  }

  override lateUpdate(): void {
    director.emit(sGAppEvent.lateUpdate);
  }
}

/** Fights the beast of the new year in a number of battles. `damage` is the damage in the last one. */
export function meetBeast(battles: number, damage: number): void {
  const nian = localModel.getModule(LocalNian);
  const owned = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  nian.confirmSoldierArray(owned.slice(-12).map(({ entry }) => entry.id));
  for (let battle = 0; battle < battles; battle++) nian.onVictory();
  nian.addDamage(damage);
  sGGame.emit(sLocalBattleNianEvent.victory, damage);
}
