import { TabDialogUI } from '../../ui/widgets/tab_dialog_ui';

export enum ePataBuffTabType {
  history = 0,
  /** What all gifts give together. */
  worldMap = 1,
}

/** The gifts of the climb: as they came, and summed up. */
export class PataBuffTabUI extends TabDialogUI {}
