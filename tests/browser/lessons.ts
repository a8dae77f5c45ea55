import type { Player } from '../support/player';

/** Taps through the guide's speech panel. */
export async function listen(player: Player): Promise<void> {
  await player.waitFor('press_tip');
  await player.tap('guide_speak/tap');
}

/** Taps the node that the guide's hand points to, after the frame around it has stopped moving. */
export async function follow(player: Player, hand: string, name: string): Promise<void> {
  await player.waitFor(`finger_click_${hand}`);
  await player.run(0.5);
  await player.tap(name);
}

export async function upgradeFirstHouse(player: Player): Promise<void> {
  await listen(player);
  await follow(player, 'bottom_right', 'goods_tips');
  await listen(player);
  await listen(player);
  await follow(player, 'bottom_right', 'bt1/building_bt1/button_upgrade');
  await player.run(1);
}
