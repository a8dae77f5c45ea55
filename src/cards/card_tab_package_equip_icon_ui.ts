import { CardSlotUI } from './card_slot_ui';

/** A card that goes to battle, above the player's collection. */
export class CardTabPcakageEquipIconUI extends CardSlotUI {}
