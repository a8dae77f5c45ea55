import { CardInfoUI } from './card_info_ui';

/** The card of a skill or a totem. */
export class CardSkillInfoUI extends CardInfoUI {}
