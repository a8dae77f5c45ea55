/*
 * Builds a row of up to five soldiers on a stage and fills it when it is enabled. `teamParade`
 * creates the nodes and hands the same figures to the component, whose `onEnable` picks the team,
 * hides spare places and centres the rest. Each figure sits in a body inside a place, so that the
 * mirroring, the jump and the position act on different nodes.
 */
import { type LocalSoldier, LocalSoldierPackage } from '../../army/local_soldier';
import type { Lineup } from '../../cards/lineup/lineup';
import { sAvatarConfig } from '../../data/avatar_config';
import { type NodeProps, node } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Clip, figure, playing, sprite, track, withComponent } from '../../engine/components';
import type { Figure } from '../../engine/figure/figure';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { LocalBattle } from '../local_battle';

const most = 5;
const size = 1.55;

/** Shows the player's soldiers in a result dialog. */
export class TeamParade extends Component {
  places!: Figure[];
  /** The soldiers that fought. Undefined means the soldiers of the campaign. */
  lineup?: Pick<Lineup, 'getSoldierArray'>;
  /** Scale of a single soldier. */
  alone = size;

  private get team(): LocalSoldier[] {
    const { localModel } = sGGame;
    if (!this.lineup) return localModel.getModule(LocalBattle).soldierArrayEquiped;
    const roster = localModel.getModule(LocalSoldierPackage);
    // An id without a soldier in the roster yields an empty array, which `flatMap` drops, so the
    // team can be shorter than the lineup.
    return this.lineup.getSoldierArray().flatMap((id) => roster.getSoldier(id) ?? []);
  }

  override onEnable(): void {
    const team = this.team.slice(0, most);
    for (const [i, place] of this.places.entries()) {
      const soldier = team[i];
      // Goes from the figure up over `body` to the place, and so depends on the nesting built in
      // `teamParade`.
      const root = place.node.parent!.parent!;
      root.active = !!soldier;
      if (!soldier) continue;
      const look = sAvatarConfig.getEntry(soldier.avatar)!;
      // Centres the row around 0: three soldiers stand at -118, 0 and 118, two at -59 and 59.
      root.x = (i - (team.length - 1) / 2) * 118;
      root.scale = team.length > 1 ? size : this.alone;
      // Soldiers on the left look to the right, those on the right look to the left.
      place.node.scaleX = (look.spineFaceRight ? 1 : -1) * (root.x > 0 ? -1 : 1);
      sGNode.setSpine(place, look.spine, 'idle', this);
    }
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}

/** Each soldier jumps at a different time. */
const jump = (i: number): Clip => {
  // Keeps neighbours from jumping in order: for `i` from 0 to 4 the starts are 0, 0.39, 0.13, 0.52
  // and 0.26.
  const start = ((i * 3) % 5) * 0.13;
  const up = 0.2;
  return {
    name: 'jump',
    loop: true,
    duration: 1 + (i % 3) * 0.12,
    tracks: [
      track(
        '',
        'y',
        [0, 0],
        [start, 0, 'quadOut'],
        [start + up, 18 + (i % 2) * 7, 'quadIn'],
        [start + up * 2, 0],
      ),
      track(
        '',
        'scaleY',
        [0, 1],
        [start, 0.9, 'quadOut'],
        [start + 0.1, 1.06],
        [start + up * 2, 1, 'quadOut'],
        [start + up * 2 + 0.07, 0.86, 'quadIn'],
        [start + up * 2 + 0.18, 1],
      ),
    ],
  };
};

interface ParadeProps extends NodeProps, Partial<Pick<TeamParade, 'lineup' | 'alone'>> {
  cheers: boolean;
}

export function teamParade(name: string, { cheers, ...place }: ParadeProps): TeamParade {
  const places = Array.from({ length: most }, () => figure('figure'));
  return withComponent(TeamParade, name, { ...place, places }, [
    sprite('stage', 'images/settlement/stage', { w: 620, h: 110 }),
    places.map((each, i) => {
      const body = node('body', {}, cheers && playing(jump(i)), each);
      // Odd indexes stand at y -6 with z 1, even ones at y 8 with z 0, which staggers the row.
      return node(`place${i + 1}`, { y: (i % 2) * -14 + 8, z: i % 2 }, body);
    }),
  ]);
}
