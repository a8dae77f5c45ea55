import { LocalModule } from '../framework/local_module';
import type { AttributeSystem } from './attribute_system';

/**
 * The parts of cards, skins and talents that the army and other features use. The model extends a class of this file
 * instead of `LocalModule`, and they find it with `getModule(CardOwner)`.
 */

/** The fields of a card's row that other features read. */
export interface CardEntry {
  id: number;
  name: string;
  desc: string;
  icon: string;
  bigIcon: string;
  /** 3, 4 or 5. */
  quality: number;
  type: string;
  /** The age that unlocks the card. 100 means that no age does. */
  unlockAge: number;
  /** Number of fragments that the player gets instead of a card that he already has. */
  cardToFragments: number;
  attributeType1: string;
  attributePos1: string;
  attributeType2?: string;
  attributePos2?: string;
}

export interface OwnedCard {
  readonly entry: CardEntry;
  readonly record: { equiped: boolean };
  /** On a soldier's card, the soldier's icon. */
  readonly icon: string;
  readonly bigIcon: string;
  isSoldierCard: boolean;
  soldier?: unknown;
  /** 0 when the player doesn't own the card. */
  getLevel(): number;
  isActive(): boolean;
  isLevelFull(): boolean;
  isLevelFullWithLevel(level: number): boolean;
  getLevelAttributeValue1(level: number): number;
  getLevelAttributeValue2(level: number): number;
}

export abstract class CardOwner extends LocalModule {
  /** Also returns cards that the player doesn't own. Undefined for an unknown id. */
  abstract getCard(id: number): OwnedCard | undefined;
  /** Returns 1 and changes nothing when the player already owns the card. */
  abstract addCard(id: number): number;
  abstract addCardFragment(id: number, count: number): void;
  /** A quality of 0 means any quality. */
  abstract randomCard(quality: number): { id: number } | undefined;
  abstract randomMaxAgeCard(quality: number): { id: number } | undefined;
  /** Chooses among the cards that the player owns. 0 means any quality or any age. */
  abstract randomCardFragment(quality?: number, age?: number): { id: number } | undefined;
  /** True if the player owns such a card and it still needs fragments. */
  abstract isCanRandomCardFragment(quality: number, age: number): boolean;
}

export interface WornSkin {
  readonly entry: { id: number; avatar: number; icon: string; bigIcon: string; skillID?: number[] };
}

export abstract class SkinOwner extends LocalModule {
  abstract getActiveSkinBySoldierID(soldierID: number): WornSkin | undefined;
  /** Puts the skin on its soldier. Returns 0, or an error code. */
  abstract activeSkin(id: number): number;
}

/** The talents of the hero in the single-hero tower. */
export abstract class TalentOwner extends LocalModule {
  abstract getMaxHPAdd(): number;
  abstract getAttackAdd(): number;
}

/** The player's attributes. `LocalAttribute` implements it. */
export abstract class PlayerAttributes extends LocalModule {
  abstract attributeSystem: AttributeSystem;
}
