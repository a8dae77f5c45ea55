/*
 * Fills three groups of buttons, one for the soldiers of each side and one for the skills, and
 * passes clicks on as events or as calls to the running battle. Which side uses the skills is a
 * flag in LocalBattle, and the chosen enemy age is static, so neither is lost when the panel
 * closes. A change of age or side sets up the affected buttons again.
 */
import { LocalSkillPackage } from '../../army/local_skill';
import { type LocalSoldier, LocalSoldierPackage } from '../../army/local_soldier';
import { type AgeRow, sAgeConfig } from '../../data/age_config';
import { Component } from '../../engine/component';
import { type Button, Label } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { LocalBuildingPackage } from '../../home/local_building_package';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { look } from '../../ui/kit';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import { VMBattle } from '../vm_battle';

/** The developers' panel. It adds soldiers to both sides and uses skills, without gold and cooldowns. */
export class BattleDebugUI extends Component {
  /** The age whose soldiers the enemy's buttons add. Kept until the game is closed. */
  static enemyAgeEntry: AgeRow | undefined;

  closeButton!: Button;
  clearCDButton!: Button;
  switchTeamButton!: Button;
  teamSkillLabel!: Label;
  enemyAgeButton!: Button;
  selfRoot!: Node;
  enemyRoot!: Node;
  skillRoot!: Node;

  private get battle(): LocalBattle {
    return sGGame.localModel.getModule(LocalBattle);
  }

  override onLoad(): void {
    this.closeButton.node.on('click', () => sGNode.destoryNode(this.node), this);
    // The flag is only set to true here, and the panel has no button that takes it back.
    this.clearCDButton.node.on('click', () => (this.battle.debugNoCD = true), this);
    this.switchTeamButton.node.on('click', this.switchTeam, this);
    this.enemyAgeButton.node.on('click', this.nextAge, this);
  }

  override onEnable(): void {
    // Takes the age from the enemy's base level only while none is set, so reopening the panel
    // keeps the chosen one.
    BattleDebugUI.enemyAgeEntry ??= sAgeConfig.getEntry(this.battle.enemyBaseLevel);
    this._refershSoldier();
    this.refreshTeam();
  }

  switchTeam(): void {
    this.battle.debugEnemyOperate = !this.battle.debugEnemyOperate;
    this.refreshTeam();
  }

  private nextAge(): void {
    // Starts at 1 when no age is set. With a maxAge of 6, age 5 leads to 6, and 6 leads to 7,
    // which wraps to 1.
    const next = (BattleDebugUI.enemyAgeEntry?.id ?? 0) + 1;
    const { maxAge } = sGGame.localModel.getModule(LocalBuildingPackage);
    BattleDebugUI.enemyAgeEntry = sAgeConfig.getEntry(next > maxAge ? 1 : next);
    this._refershSoldier();
  }

  private refreshTeam(): void {
    const { teamSkillLabel, battle } = this;
    teamSkillLabel.text = battle.debugEnemyOperate ? '敌方技能' : '我方技能';
    teamSkillLabel.node.color = this.getTeamColor();
    this._refershSkill();
  }

  private getTeamColor(): number {
    return this.battle.debugEnemyOperate ? look.off : look.white;
  }

  _refershSoldier(): void {
    const age = BattleDebugUI.enemyAgeEntry;
    // Without an age the list is empty, which hides the enemy's buttons.
    const foes = age ? sGGame.localModel.getModule(LocalSoldierPackage).getSoldierArrayByAge(age.id) : [];
    // The buttons are named from Skill1 on, but both sources of soldiers count from 0.
    for (let i = 1; i <= 5; i++) {
      this.offerSoldier(this.selfRoot, i, this.battle.getSoldierEquiped(i - 1), true);
      this.offerSoldier(this.enemyRoot, i, foes[i - 1], false);
    }
    if (age) setCaption(this.enemyAgeButton.node, i18n.t(age.name));
  }

  private offerSoldier(
    root: Node,
    place: number,
    soldier: LocalSoldier | undefined,
    isPlayer: boolean,
  ): void {
    // The handler can rely on the soldier, because offer adds no handler when it is undefined.
    this.offer(root.getChildByName(`Skill${place}`), soldier, () =>
      sGGame.emit(sLocalBattleEvent.addSoldierByBuy, soldier!.entry.id, isPlayer),
    );
  }

  _refershSkill(): void {
    // Looked up once for each refresh. Without a battle, the buttons can be shown but do nothing.
    const field = sGViewModel.getModule(VMBattle).battleManager;
    const skills = sGGame.localModel.getModule(LocalSkillPackage);
    for (let id = 1; id <= 10; id++) {
      const choice = this.skillRoot.getChildByName(`Skill${id}`);
      this.offer(choice, skills.getSkill(id), () => field?.skills.useSkill(id), this.getTeamColor());
    }
    const plane = this.skillRoot.getChildByName('Skill')!;
    // This button doesn't go through offer, so its old handler has to be removed here.
    plane.targetOff(this);
    plane.on('click', () => field?.skills.useSkillPlane(), this);
  }

  /** Sets up a button with the name of the card. Hides it when `what` is undefined. */
  private offer(
    choice: Node | null,
    what: { card?: { entry: { name: string } } } | undefined,
    act: () => void,
    color?: number,
  ): void {
    if (!choice) return;
    choice.active = !!what;
    // Refreshes run repeatedly on the same nodes. Without this, one click would act once for each
    // refresh, and old handlers would still add the previous age's soldiers.
    choice.targetOff(this);
    if (!what) return;
    choice.on('click', act, this);
    if (what.card) setCaption(choice, i18n.t(what.card.entry.name), color);
  }
}

function setCaption(choice: Node, text: string, color?: number): void {
  const label = choice.find('Background/Label')!.getComponent(Label)!;
  label.text = text;
  if (color !== undefined) label.node.color = color;
}
