import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';

test('where the channel has its own form of a dialog, that one opens, each time and under its own name', async () => {
  const bench = await openNewGame();
  const { sGUI } = await import('../ui/g_ui');
  for (let visit = 0; visit < 2; visit++) {
    sGUI.openDialogUI('prefabs/ui/shop_bottom');
    await bench.run(0.5);
    expect(sGUI.getTopName()).toBe('shop_bottom');
    await bench.tap('shop_bottom/no_thanks');
    expect(sGUI.getTopName()).toBe('map_home_bottom');
  }
});
