import { LocalPVP } from '../../src/arena/local_pvp';
import { LocalSoldierPackage } from '../../src/army/local_soldier';
import { enumTeam } from '../../src/battle/battle_type';
import { LocalBattle } from '../../src/battle/local_battle';
import { VMBattle } from '../../src/battle/vm_battle';
import { LocalStage } from '../../src/campaign/local_stage';
import { sSoldierConfig } from '../../src/data/soldier_config';
import { node, use } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { director } from '../../src/engine/director';
import { LocalNian } from '../../src/events/local_nian';
import { sGAppEvent } from '../../src/framework/g_app_event';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { growTo, startModels } from '../models';
import type { Page } from '../page';

/** Highest number of soldiers on each side. */
const maxSoldiers = 30;

/**
 * A battle without end, on the battlefield of the game: "fight?age=4&foes=5&every=1.5":
 *
 *   age=4               age of the player's soldiers
 *   foes=5              age of the enemy's soldiers. Default: `age`.
 *   every=1.5           seconds between two soldiers on each side, 1 by default
 *   soldier=2006        id of the only kind of soldier
 *   cast=4              skill that is used after every eighth soldier
 *   panel               opens the panel for developers
 *   stage=12            stage of the campaign
 *   screen=battle_pvp   layout of the battle, which also decides about the mode
 *   bonus               takes all bonuses at the start
 *   waves               a real battle of the game instead of the soldiers above
 *   score=3000          score of the opponent's team in the arena
 */
const fight: Page = async (query) => {
  await startModels();
  const stages = sGGame.localModel.getModule(LocalStage);
  const stage = Number(query.get('stage') ?? 1);
  if (query.has('waves') && stage > 1) growTo(stage - 1);
  stages.currentPassStageID = Math.max(1, stage - 1);
  stages.currentBattleStageID = stage;
  chooseTeams(Number(query.get('score')));
  const age = Number(query.get('age') ?? 1);
  const foes = Number(query.get('foes') ?? age);
  const kinds = (of: number) => {
    const only = Number(query.get('soldier'));
    const ids = Object.values(sSoldierConfig.config).map(({ id }) => id);
    return only ? [only] : ids.filter((id) => Math.floor(id / 1000) === of);
  };
  const spawner = use(SoldierSpawner, {
    own: kinds(age),
    foes: kinds(foes),
    every: Number(query.get('every') ?? 1),
    skill: Number(query.get('cast')),
    isReal: query.has('waves'),
  });
  setTimeout(() => {
    sGUI.reset();
    sGUI.openStackUI(`prefabs/ui/${query.get('screen') ?? 'battle'}`);
    if (query.has('bonus')) {
      setTimeout(() => sGGame.localModel.getModule(LocalBattle).selectAllBattleStartBuff(), 3000);
    }
    if (query.has('panel')) setTimeout(() => sGUI.openDialogUI('prefabs/ui/battle_debug'), 1000);
  }, 100);
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), spawner);
};

/** Sets the teams for the arena, against an opponent with this score, and for the beast of the new year. */
function chooseTeams(score: number): void {
  const teams = sGGame.localModel.getModule(LocalPVP);
  const owned = sGGame.localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  const nian = sGGame.localModel.getModule(LocalNian);
  nian.confirmSoldierArray(owned.slice(-nian.getNianSlotCount()).map(({ entry }) => entry.id));
  const { name, head, id, level } = teams.getEnemyByScore(score);
  teams.confirmSoldierArray(owned.slice(-id.length).map(({ entry }) => entry.id));
  teams.readyBattle(name, head, id, level);
}

/** Emits the application's events for each frame, and adds soldiers on both sides. */
class SoldierSpawner extends Component {
  own: number[] = [];
  foes: number[] = [];
  every = 1;
  skill = 0;
  isReal = false;
  private sent = 0;

  override update(dt: number): void {
    director.emit(sGAppEvent.beforeUpdate, dt);
    const field = sGViewModel.getModule(VMBattle).battleManager;
    if (!field) return;
    if (!field.battleStep) field.startBattle();
    if (this.isReal) return;
    for (const base of [field.playerBuildingBase, field.enemyBuildingBase]) base.unitHealth.hp = 1e6;
    if (sGGame.localModel.getModule(LocalBattle).battlePassTime < this.sent * this.every) return;
    const { player, enemy } = enumTeam;
    if (field.playerSoldierDic.size < maxSoldiers) {
      field.addSoldierByLevel(this.own[this.sent % this.own.length], player, 1, 0);
    }
    if (field.enemySoldierDic.size < maxSoldiers) {
      field.addSoldierByLevel(this.foes[this.sent % this.foes.length], enemy, 1, 0);
    }
    this.sent++;
    if (this.skill && this.sent % 8 === 0) field.skills.useSkill(this.skill);
  }

  override lateUpdate(): void {
    director.emit(sGAppEvent.lateUpdate);
  }
}

export default fight;
