import { CardSlotUI } from './card_slot_ui';

/** A slot for an equipped card, above the list of all cards. */
export class CardTabPcakageEquipIconUI extends CardSlotUI {}
