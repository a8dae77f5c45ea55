import { CardSlotUI } from './card_slot_ui';

/** A slot for an equipped soldier card, above the list. */
export class CardEquipSoldierTopIconUI extends CardSlotUI {}
