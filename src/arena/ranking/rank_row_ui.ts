import { Component } from '../../engine/component';
import type { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { showPortrait } from '../arena_look';
import type { SimpleRankPlayer } from './arena_service';

/** A row in the ranking: rank, portrait and name. */
export class RankRowUI extends Component {
  nameLabel!: Label;
  headSprite!: Sprite;
  /** Medals of the first ranks. Other ranks are shown as a number. */
  medalNodeArray: Node[] = [];
  rankLabel!: Label;

  show({ name, head, rank }: Omit<SimpleRankPlayer, 'playerID'>): void {
    this.nameLabel.text = name;
    showPortrait(this.headSprite, head, this);
    this.medalNodeArray.forEach((medal, i) => {
      medal.active = rank === i + 1;
    });
    this.rankLabel.node.active = rank > this.medalNodeArray.length;
    this.rankLabel.text = String(rank);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
