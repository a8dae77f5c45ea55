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

/** Soldiers on each side at most. */
const most = 30;

/**
 * Two armies on the field of the campaign: "fight?age=4&foes=5&every=1.5" lets soldiers of age 4 come against those
 * of age 5, one on each side every 1.5 seconds, for as long as somebody watches. "&soldier=2006" sends only one kind,
 * "&cast=4" casts a skill every few seconds, "&panel" opens the developers' panel. "&stage=12" says what is fought,
 * "&screen=battle_pvp" where, "&bonus" takes all bonuses. With "&waves" it comes as it stands: in the arena a team of
 * "&score=3000".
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
  const general = use(General, {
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
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), general);
};

/** For the arena, the player's latest soldiers against a team of this score; for the new year's beast, as many as may. */
function chooseTeams(score: number): void {
  const teams = sGGame.localModel.getModule(LocalPVP);
  const owned = sGGame.localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  const nian = sGGame.localModel.getModule(LocalNian);
  nian.confirmSoldierArray(owned.slice(-nian.getNianSlotCount()).map(({ entry }) => entry.id));
  const { name, head, id, level } = teams.getEnemyByScore(score);
  teams.confirmSoldierArray(owned.slice(-id.length).map(({ entry }) => entry.id));
  teams.readyBattle(name, head, id, level);
}

/** Moves the hub on in place of the application, and sends soldiers of both sides. */
class General extends Component {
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
    if (field.playerSoldierDic.size < most) {
      field.addSoldierByLevel(this.own[this.sent % this.own.length], player, 1, 0);
    }
    if (field.enemySoldierDic.size < most) {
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
