import { CardSlotUI } from './card_slot_ui';

/** A soldier that goes to battle, above those that could. */
export class CardEquipSoldierTopIconUI extends CardSlotUI {}
