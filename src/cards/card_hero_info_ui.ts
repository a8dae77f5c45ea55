import { CardInfoUI } from './card_info_ui';

/** A soldier's card. */
export class CardHeroInfoUI extends CardInfoUI {}
