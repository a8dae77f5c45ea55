import { RivalSlotUI } from '../cards/lineup/rival_slot_ui';

/** One soldier of an opponent in the arena. */
export class PVPEnemeySoldierIconUI extends RivalSlotUI {}
