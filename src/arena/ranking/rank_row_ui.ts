import { Component } from '../../engine/component';
import type { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { showPortrait } from '../arena_look';
import type { SimpleRankPlayer } from './arena_service';

/** Who holds which place of the ranking. */
export class RankRowUI extends Component {
  nameLabel!: Label;
  headSprite!: Sprite;
  /** For the first places; the others show their number. */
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
