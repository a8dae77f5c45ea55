/*
 * Plays the line-up editor of three dialogs in one running game, with real touches at screen
 * positions. Each case records where cards and slots rest, then taps those places both during and
 * after a slide. The cases share the game and its seven cards, so each one destroys its dialog at
 * the end.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../../tests/support/bench';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { touches } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { LocalCardPackage } from '../local_card_package';
import { LineupEditorUI } from './lineup_editor_ui';

let game: Bench;

beforeAll(async () => {
  game = await openNewGame();
  const cards = sGGame.localModel.getModule(LocalCardPackage);
  for (const id of [31, 32, 33, 34, 35, 36, 37]) cards.addCard(id);
  // Waits until the last picture of the intro has faded out.
  await game.run(2);
}, 60000);

/** Taps a position on the screen. `game.tap` would not tap a covered node. */
async function tapAt({ x, y }: Vec2): Promise<void> {
  touches.begin(0, x, y);
  // The press and the release fall in separate frames, so about 1/30 s of game time passes in each
  // tap.
  await game.run(1 / 60);
  touches.end(0, x, y);
  await game.run(1 / 60);
}

test.each(['dungeon_team_change', 'pvp_team_change', 'nian_team_change'])(
  'in %s, cards slide into a gap, and a tap has no effect until they stop',
  async (name) => {
    sGUI.openDialogUI(`prefabs/ui/${name}`);
    await game.waitFor(name);
    await game.run(0.5);
    const dialog = game.get(name);
    const editor = dialog.getComponent(LineupEditorUI)!;
    const placesOf = (list: Node) =>
      list.children.filter((node) => node.active).map((node) => node.localToScreen({ x: 0, y: 0 }));
    const list = placesOf(editor.soldierWaitSelectRoot);
    const slots = placesOf(editor.soldierSelectedRoot);
    // A copy keeps the starting order for the comparisons below, whatever the editor does with its
    // array.
    const soldiers = [...editor.soldierWaitSelectArray];

    await tapAt(list[0]);
    const [next] = placesOf(editor.soldierWaitSelectRoot);
    // One frame after the release, the first remaining card is still between the second place and
    // the first.
    expect(next.x).toBeGreaterThan(list[0].x + 5);
    expect(next.x).toBeLessThan(list[1].x);
    await tapAt(list[1]);
    expect(editor.soldierSelectedArray).toEqual(soldiers.slice(0, 1));
    await game.run(0.5);
    // Six cards now fill the first six of seven places.
    expect(placesOf(editor.soldierWaitSelectRoot)).toEqual(list.slice(0, -1));
    for (let choice = 0; choice < 2; choice++) {
      await tapAt(list[0]);
      await game.run(0.5);
    }
    expect(editor.soldierSelectedArray).toEqual(soldiers.slice(0, 3));

    // The slots above close their gaps, too.
    await tapAt(slots[0]);
    // This tap comes during the slide, so only the first soldier leaves and the second and third
    // stay.
    await tapAt(slots[1]);
    expect(editor.soldierSelectedArray).toEqual(soldiers.slice(1, 3));
    await game.run(0.5);
    await tapAt(slots[0]);
    expect(editor.soldierSelectedArray).toEqual(soldiers.slice(2, 3));
    sGNode.destoryNode(dialog);
  },
);
