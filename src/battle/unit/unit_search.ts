import { Component } from '../../engine/component';
import { enumTeam } from '../battle_type';
import { Fighter } from './fighter';

export enum eSearchRelation {
  self = 0,
  friendly = 1,
  hostile = 2,
  /** The other soldier of the event that triggered a buff. */
  target = 3,
}

export enum eSearchType {
  invalid = 0,
  distance = 1,
  random = 2,
  lowestHP = 3,
  distance250 = 4,
  ground = 5,
}

interface Candidate {
  fighter: Fighter;
  distance: number;
  /** Hit points divided by the maximum, 0 to 1. */
  health: number;
}

/** Finds the targets of a unit's skills and buffs. */
export class UnitSearch extends Component {
  /**
   * Returns at most `count` soldiers, or all if it is 0. `type` can leave out flyers or distant soldiers, and can prefer the
   * nearest or the weakest ones.
   */
  searchSoldier(relation: eSearchRelation, type: eSearchType, count: number): Fighter[] {
    const own = this.getComponent(Fighter);
    if (!own) return [];
    if (relation === eSearchRelation.self) return [own];
    const found = this.findCandidates(own, relation === eSearchRelation.friendly, type);
    if (count && count < found.length) {
      if (type === eSearchType.lowestHP) found.sort((a, b) => a.health - b.health);
      else if (type === eSearchType.distance || type === eSearchType.distance250) {
        found.sort((a, b) => a.distance - b.distance);
      }
      found.length = count;
    }
    return found.map(({ fighter }) => fighter);
  }

  private findCandidates(own: Fighter, friendly: boolean, type: eSearchType): Candidate[] {
    const field = own.unit.battleManager;
    if (!field) return [];
    const ofPlayer = (own.unit.teamID === enumTeam.player) === friendly;
    const isNear = type === eSearchType.distance250;
    const radius = isNear ? 250 : 9999;
    // Flyers are higher above the lane than this radius, so for their search only the distance along the lane counts.
    const ignoresHeight = isNear && own.avatarEntry.height > 0;
    const found: Candidate[] = [];
    for (const fighter of (ofPlayer ? field.playerSoldierDic : field.enemySoldierDic).values()) {
      if (type === eSearchType.ground && fighter.avatarEntry.height) continue;
      const rise = ignoresHeight ? 0 : fighter.node.y - this.node.y;
      const distance = Math.hypot(fighter.node.x - this.node.x, rise);
      const { hp, maxHP } = fighter.unitHealth;
      if (distance < radius) found.push({ fighter, distance, health: hp / maxHP });
    }
    return found;
  }
}
