import { host } from '../../engine/host';
import type { Node } from '../../engine/node';
import { sGViewModel } from '../../framework/g_view_model';
import { fetchUntilLoaded } from '../../ui/fetch_pictures';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { essentialPictures } from '../battle_pictures';
import { VMBattle } from '../vm_battle';
import type { BattleManager } from './battle_manager';

/** Seconds without a new picture until the message is shown. */
const patience = 8;

/**
 * Keeps the loading screen until the land, the bases and the soldiers are loaded. If no more pictures arrive, a message lets
 * the player leave the battle.
 */
export async function awaitPictures(field: BattleManager): Promise<void> {
  if (!host.loadSheet) return;
  let message = null as Node | null;
  const tell = () => {
    const leave = () => sGViewModel.getModule(VMBattle).exitBattle(false);
    message = sGUI.openMessageBoxOKUI(i18n.t('loading.noNetwork'), leave, true);
  };
  const keepWaiting = () => {
    if (!message) field.scheduleOnce(tell, patience);
  };
  field.lacksPictures = true;
  keepWaiting();
  await fetchUntilLoaded(essentialPictures(field.localBattle), () => field.isValid, keepWaiting);
  field.lacksPictures = false;
  field.unschedule(tell);
  if (message?.isValid) sGNode.destoryNode(message);
}
