/*
 * Shows a player's name, portrait and team in a dialog. `init` stores the player and picks the
 * heading, and `refresh` then builds one slot for each soldier.
 */
import type { PVPPlayerData } from '../../battle/pvp_player_data';
import { maxLineupSlots } from '../../cards/lineup/lineup';
import { soldierSlots } from '../../cards/lineup/soldier_slot';
import type { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { ArenaDialog } from '../arena_dialog';
import { showPortrait } from '../arena_look';
import { PVPEnemeySoldierIconUI } from '../pvp_enemey_soldier_icon_ui';

/** A player of the ranking with his team. */
export class ArenaRankPlayerPopUI extends ArenaDialog<[player: PVPPlayerData, isOwn: boolean]> {
  nameLabel!: Label;
  headSprite!: Sprite;
  soldierRoot!: Node;
  /** Heading above the player's own team. `otherHeadingNode` is for all other teams. */
  ownHeadingNode!: Node;
  otherHeadingNode!: Node;
  private player?: PVPPlayerData;

  /**
   * Works before or after the dialog is enabled. Before, it only stores the player and `onEnable`
   * draws him; after, it draws at once.
   */
  init(player: PVPPlayerData, isOwn = false): void {
    this.player = player;
    this.ownHeadingNode.active = isOwn;
    this.otherHeadingNode.active = !isOwn;
    if (this.enabledInHierarchy) this.refresh();
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { player, soldierRoot } = this;
    // The dialog can be enabled before `init` has given it a player.
    if (!player) return;
    this.nameLabel.text = player.name;
    showPortrait(this.headSprite, player.head, this);
    // Loops over a copy, because destroying a node can remove it from `children` and the loop
    // would then skip some.
    for (const old of [...soldierRoot.children]) old.destroy();
    const count = player.id.length;
    // A computer team can be larger than any player's team.
    const size = count > maxLineupSlots ? { columns: 6, slot: 90 } : {};
    const slots = soldierSlots('soldiers', { count, sound: '', ...size });
    slots.children.forEach((slot, i) => {
      const view = slot.addComponent(new PVPEnemeySoldierIconUI());
      // Index i of the arrays describes one soldier. A missing level counts as 1 and a missing
      // skin as 0, so three ids with the levels [5] give the levels 5, 1 and 1.
      view.init(player.id[i], player.level[i] ?? 1, player.skin?.[i] ?? 0);
    });
    soldierRoot.addChild(slots);
  }
}
