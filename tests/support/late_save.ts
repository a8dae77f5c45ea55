/** Prints the storage of a player who has played for weeks and can enter the fifth age. */
import { LocalPVP } from '../../src/arena/local_pvp';
import { LocalSoldierPackage } from '../../src/army/local_soldier';
import { registerBundles } from '../../src/bundles';
import { LocalStage } from '../../src/campaign/local_stage';
import { LocalCardPackage } from '../../src/cards/local_card_package';
import { sDailyGiftConfig } from '../../src/data/daily_gift_config';
import { sGuidexConfig } from '../../src/data/guidex_config';
import { LocalBenefits } from '../../src/economy/local_benefits';
import { HeadlessHost, MemoryStorage } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import { sGGame } from '../../src/framework/g_game';
import { LocalGuide } from '../../src/guide/local_guide';
import { LocalBuildingPackage } from '../../src/home/local_building_package';
import { LocalCheckinBeginner } from '../../src/shop/local_checkin_beginner';
import { LocalPata } from '../../src/towers/pata/local_pata';
import { enumLanguageType, sGLanguage } from '../../src/ui/g_language';
import { sGRes } from '../../src/ui/g_res';

const host = new HeadlessHost(Date.now());
const storage = new MemoryStorage();
host.storage = storage;
setHost(host);
for (const level of ['log', 'debug', 'info', 'warn'] as const) console[level] = () => {};
await import('../../src/shell/launch_init');
await import('../../src/shell/game_init');
registerBundles();
// The texts must be loaded, because the save contains some, such as the player's name in the arena.
await new Promise((done) => sGLanguage.init(enumLanguageType.zh, done));
await sGRes.preloadGameBundle('game', true);
const { localModel } = sGGame;
localModel.init();
localModel.enterGame();

const home = localModel.getModule(LocalBuildingPackage);
while (home.getCurrentAge() < 4) {
  home.testAllUpgrade();
  home.upgradeAge();
}
home.testAllUpgrade();
localModel.getModule(LocalCardPackage).pullTest();
const stages = localModel.getModule(LocalStage);
stages.currentPassStageID = 120;
stages.currentBattleStageID = stages.currentPassStageEntry.nextID;
// Collects the daily rewards, so that their dialogs don't open.
localModel.getModule(LocalCheckinBeginner).checkIn(false);
for (const { id } of Object.values(sDailyGiftConfig.config))
  localModel.getModule(LocalBenefits).collectReward(id);
const guide = localModel.getModule(LocalGuide);
for (const { id } of Object.values(sGuidexConfig.config)) guide.finishGuide(id);
// Chooses one soldier for the arena and the dungeon of time.
const [{ entry }] = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
localModel.getModule(LocalPVP).confirmSoldierArray([entry.id]);
localModel.getModule(LocalPata).confirmSoldierArray([entry.id]);
localModel.save();

const save = storage.keys().map((key) => [key, storage.getItem(key)]);
process.stdout.write(JSON.stringify(Object.fromEntries(save)));
process.exit(0);
