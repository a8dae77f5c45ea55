import { Component } from '../../engine/component';
import { enumTeam } from '../battle_type';
import { Fighter } from './fighter';

export enum eSearchRelation {
  self = 0,
  friendly = 1,
  hostile = 2,
  /** The other soldier of the event that fired a buff. */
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
  /** Hit points as a part of all. */
  health: number;
}

/** Finds the soldiers on whom a unit's skill or buff acts. */
export class UnitSearch extends Component {
  /** At most `count` of them, 0 for all; the nearest or weakest first when the search asks for them. */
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
