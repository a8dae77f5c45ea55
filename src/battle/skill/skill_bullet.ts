import { LocalSkillPackage } from '../../army/local_skill';
import { GameDefine } from '../../data/game_define';
import { Component } from '../../engine/component';
import { host } from '../../engine/host';
import { sGGame } from '../../framework/g_game';
import type { BattleField } from '../battle_field';
import { BattleBullet } from '../bullet/battle_bullet';
import { sLocalBattleEvent } from '../local_battle_event';
import { eUnitHurtType } from '../unit/unit_event';

/** Battle seconds between two effects of the trail. */
const _oneBulletTime = 0.033;
/** Radius of the boulders' splash damage. */
const splashRange = 100;

/** Adds a trail to a skill's bullet, and an explosion where it ends. */
abstract class SkillBullet extends Component {
  battleManager: BattleField | null = null;
  protected readonly trail: string = '';
  protected readonly explosion: string = '';
  private _passTime = 0;

  override onEnable(): void {
    this._passTime = 0;
    this.battleManager = null;
    if (this.trail) sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    // The end of the battle also removes bullets. They don't explode then.
    if (this.battleManager?.node.activeInHierarchy) this.explode(this.battleManager);
  }

  protected explode(field: BattleField): void {
    if (this.explosion) this.leave(field.createParticle.bind(field), this.explosion);
  }

  protected addTrail(field: BattleField): void {
    this.leave(field.createParticle.bind(field), this.trail);
  }

  protected leave(create: BattleField['createParticle'], path: string): void {
    const { x, y, angle, scale } = this.node;
    create(path, x + 15 * host.random(), y, angle, scale, {});
  }

  protected takeField(): BattleField {
    this.battleManager ??= this.getComponent(BattleBullet)!.battleManager;
    return this.battleManager;
  }

  private battleUpdate(dt: number): void {
    this._passTime += dt;
    if (this._passTime <= _oneBulletTime) return;
    this._passTime = 0;
    this.addTrail(this.takeField());
  }
}

/** `battleManager` is set with the first effect of the trail. A stone that ends earlier doesn't explode. */
export class BattleSkillStoneBullet extends SkillBullet {
  protected override readonly trail = GameDefine.prefabParticleStoneFire;
  protected override readonly explosion = GameDefine.prefabParticleStoneBomb;

  protected override addTrail(field: BattleField): void {
    this.leave(field.createParticleZero.bind(field), this.trail);
  }
}

/** For boulders and tornadoes. With the catapult's totem, they also damage enemies near the place where they end. */
export class BattleSkillTonecastnBullet extends SkillBullet {
  protected override readonly trail = GameDefine.prefabParticleStonecastnFire;
  protected override readonly explosion = GameDefine.prefabParticleStonecastnBomb;

  override onEnable(): void {
    super.onEnable();
    this.takeField();
  }

  protected override explode(field: BattleField): void {
    super.explode(field);
    const skill = sGGame.localModel.getModule(LocalSkillPackage).getSkill(6)!;
    const damage = skill.getAttr3();
    if (!damage) return;
    const { playerSoldierDic, enemySoldierDic, localBattle } = field;
    for (const fighter of (localBattle.debugEnemyOperate ? playerSoldierDic : enemySoldierDic).values()) {
      const distance = Math.hypot(fighter.node.x - this.node.x, fighter.node.y - this.node.y);
      if (distance < splashRange) fighter.onHurt(null, damage, eUnitHurtType.normal);
    }
  }
}

export class BattleSkillEarthquakeBullet extends SkillBullet {
  protected override readonly explosion = GameDefine.prefabParticleStoneBomb;

  override onEnable(): void {
    super.onEnable();
    this.takeField();
  }
}

export class BattleSkillPlaneBullet extends SkillBullet {
  protected override readonly explosion = GameDefine.prefabParticlePlaneMissileBomb;

  override onEnable(): void {
    super.onEnable();
    this.takeField();
  }
}
