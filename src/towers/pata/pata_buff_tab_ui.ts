import { TabDialogUI } from '../../ui/widgets/tab_dialog_ui';

export enum ePataBuffTabType {
  history = 0,
  /** The sums of all bonuses. */
  worldMap = 1,
}

/** The dialog with the player's gifts since the last reset. */
export class PataBuffTabUI extends TabDialogUI {}
