import { RivalSlotUI } from '../cards/lineup/rival_slot_ui';

/** One soldier of an arena team. */
export class PVPEnemeySoldierIconUI extends RivalSlotUI {}
